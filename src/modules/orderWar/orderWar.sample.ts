import { create } from '@bufbuild/protobuf';
import { SC1400_OpenOrderWarPanelSchema, SC1404_OpenOrderWarTaskPanelSchema } from '#proto/orderwar';
import { TaskStatusEnum } from '#proto/task';
import type { Told } from '../../../gallery/spokenRealm';
import { Global } from '../../core/Global';
import { LevelState } from './terms';

const { CLAIMABLE, CLAIMED } = LevelState;
const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

const SEASON = 1;

/** Of six levels he has claimed two, and of the high track one. Of each kind of tasks, the second waits to be handed in. */
export const told: Told = () => {
  const tasks = Object.values(Global.model.orderWar.datasTask).filter(({ season }) => season === SEASON);
  const placeOf = (task: (typeof tasks)[number]) =>
    tasks.filter(({ classification }) => classification === task.classification).indexOf(task);
  return [
    create(SC1400_OpenOrderWarPanelSchema, {
      season: SEASON,
      seasonEndTime: new Date(2027, 0, 31).getTime(),
      curLv: 6,
      curExp: 100,
      status: [0, 1],
      highStatus: [CLAIMED, CLAIMABLE, CLAIMABLE],
    }),
    create(SC1404_OpenOrderWarTaskPanelSchema, {
      taskList: tasks.map((task) => ({
        id: task.id,
        completedCount: 1,
        status: [ACCEPTED, COMPLETED, SUBMIT][placeOf(task)] ?? ACCEPTED,
      })),
    }),
  ];
};
