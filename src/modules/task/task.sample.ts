import { create } from '@bufbuild/protobuf';
import { SC727_ZhiXianTaskPushSchema, TaskStatusEnum } from '#proto/task';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MainPhoneTaskUpLvPro } from './MainPhoneTaskUpLvPro';
import { TASK_ZX_AWARD } from './terms';

export const windowSamples: WindowSamples = {
  [TASK_ZX_AWARD]: { params: () => ['ZX4101'] },
  WaysToLevel: {
    type: MainPhoneTaskUpLvPro,
    params: () => 'btnFont_yewaishaguai,50001;btnFont_xuanshangrenwu,18',
  },
};

const { ACCEPTED, COMPLETED } = TaskStatusEnum;

/** Of some branches he has the first task, and one of them waits to be handed in. */
export const told: Told = () => {
  const rows = Object.values(Global.model.tabBase.tbZhiXianTaskData);
  const firsts = rows.filter((row) => row === rows.find(({ type }) => type === row.type)).slice(0, 4);
  return [
    create(SC727_ZhiXianTaskPushSchema, {
      taskList: firsts.map(({ id }, i) => ({ id, completedCount: 1, status: i ? ACCEPTED : COMPLETED })),
    }),
  ];
};
