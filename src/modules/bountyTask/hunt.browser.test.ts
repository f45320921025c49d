import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC728_BountyTaskShowSchema, TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { LinkVo } from '../../core/tables/LinkVo';
import { tableOf } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { UIManager } from '../../ui/UIManager';
import { testField } from '../../world/auto/testField';
import { FightClock } from '../../world/combat/FightClock';
import { Assist } from '../link/Assist';
import { TaskProxy } from '../task/TaskProxy';
import { BountyTaskModel } from './BountyTaskModel';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BountyTaskVo } from './tables';

await testStage();
const { ACCEPTED, COMPLETED } = TaskStatusEnum;

test('who was sent to the monsters of his bounty is paid and goes on when he is done; who hunts them for something else stays', () => {
  const jumpPage = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  const goOnTask = vi.fn(() => true);
  const goHangUp = vi.fn();
  const bountyTask = BountyTaskModel.instance;
  vi.spyOn(bountyTask, 'bountyIdTask', 'get').mockReturnValue(
    tableOf(BountyTaskVo, 'id', [{ id: 'TD1', link: 1700 }]),
  );
  const magicPars = ['m', '12', '10', 'M1'];
  const { run } = testField({
    assist: new Assist(),
    bountyTask,
    guideManager: { onTaskChange() {} },
    systems: { goHangUp },
    task: { moveAndKill() {} },
    taskProxy: TaskProxy.instance,
  });
  const { autoPlay, user } = Global.model;
  Object.assign(user, {
    goOnTask,
    linkVos: tableOf(LinkVo, 'id', [{ id: 1700, magicFace: GameEnum.MOVE_KILL, magicPars, otherParams: [] }]),
  });
  const isOn = vi.spyOn(FightClock.instance, 'isOn', 'get');
  const tell = (status?: TaskStatusEnum) => {
    const taskData = status ? { id: 'TD1', status, completedCount: 8 } : undefined;
    BountyTaskProxy.instance['onBountyTask'](create(SC728_BountyTaskShowSchema, { taskData }));
  };
  const finish = (begin = () => bountyTask.goTask()) => {
    tell(ACCEPTED);
    begin();
    isOn.mockReturnValue(true);
    run(1000);
    expect(autoPlay.plan.by).toBe('hand');
    tell(COMPLETED);
    run(2000);
  };

  const hunt = () => autoPlay.moveToTarget('m', 12, 10, 'M1', GameEnum.AUTO_MOVE_KILL);
  for (const begin of [() => autoPlay.startAutoFight(), hunt]) {
    finish(begin);
    expect([autoPlay.plan.by, jumpPage.mock.calls.length]).toEqual(['hand', 0]);
    autoPlay.stopAll();
  }

  finish();
  // From then on he only fights off who is upon him.
  expect([autoPlay.plan.aim, jumpPage.mock.calls.length]).toEqual([undefined, 0]);
  isOn.mockReturnValue(false);
  run(2000);
  // No window opens for it.
  expect([jumpPage.mock.calls.length, goOnTask.mock.calls.length]).toEqual([0, 1]);

  // He has taken it himself while he still fought.
  finish();
  tell();
  isOn.mockReturnValue(false);
  run(2000);
  expect([jumpPage.mock.calls.length, goOnTask.mock.calls.length]).toEqual([0, 2]);

  // Behind the end of the story he goes where hunting is worth it.
  Object.assign(user, { mainTaskOver: true });
  finish();
  isOn.mockReturnValue(false);
  run(2000);
  expect([goHangUp.mock.calls.length, goOnTask.mock.calls.length]).toEqual([1, 2]);
});
