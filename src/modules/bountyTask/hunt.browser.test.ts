import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC728_BountyTaskShowSchema, TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { LinkVo } from '../../core/tables/LinkVo';
import { tableOf } from '../../core/testModels';
import { MINUTE } from '../../core/timeUnits';
import { line } from '../../kit/host/line';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { UIManager } from '../../ui/UIManager';
import { testField } from '../../world/auto/testField';
import { FightClock } from '../../world/combat/FightClock';
import { HangUpModel } from '../../world/scene/HangUpModel';
import { TbHangUpData } from '../../world/scene/MapCfgClientVo';
import { SystemMgr } from '../../world/SystemMgr';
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
  // The hunting ground of his level is where he stands.
  vi.spyOn(HangUpModel.instance, 'HangUpDataByLv').mockReturnValue(new TbHangUpData());
  vi.spyOn(HangUpModel.instance, 'isAsGoodHere').mockReturnValue(true);
  const goHangUp = vi.spyOn(SystemMgr.prototype, 'goHangUp');
  const bountyTask = BountyTaskModel.instance;
  vi.spyOn(bountyTask, 'bountyIdTask', 'get').mockReturnValue(
    tableOf(
      BountyTaskVo,
      'id',
      ['TD1', 'TD2'].map((id) => ({ id, link: 1700, tales: [['1', '', '']] })),
    ),
  );
  const magicPars = ['m', '12', '10', 'M1'];
  const { run } = testField({
    assist: new Assist(),
    bountyTask,
    guideManager: { onTaskChange() {} },
    task: { moveAndKill() {} },
    taskProxy: TaskProxy.instance,
  });
  const { autoPlay, user } = Global.model;
  Object.assign(user, {
    goOnTask,
    linkVos: tableOf(LinkVo, 'id', [{ id: 1700, magicFace: GameEnum.MOVE_KILL, magicPars, otherParams: [] }]),
  });
  const isOn = vi.spyOn(FightClock.instance, 'isOn', 'get');
  const tell = (status?: TaskStatusEnum, id = 'TD1') => {
    const taskData = status ? { id, status, completedCount: 8 } : undefined;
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

  // Who takes another sets off for that; but not who has been sent elsewhere before the realm has answered.
  let meanwhile = () => {};
  const answer = vi.spyOn(line, 'whenAnswered').mockImplementation((ready) => {
    run(200);
    meanwhile();
    tell(ACCEPTED, 'TD2');
    ready();
  });
  const hide = vi.spyOn(UIManager, 'hide');
  for (const isSentOff of [false, true]) {
    tell(ACCEPTED);
    bountyTask.goTask();
    if (isSentOff) meanwhile = hunt;
    hide.mockClear();
    bountyTask.accept('TD2');
    expect([autoPlay.plan.hasSideTask, hide.mock.calls.length > 0]).toEqual([!isSentOff, !isSentOff]);
    autoPlay.stopAll();
  }
  for (const mock of [answer, hide]) mock.mockRestore();

  // What the player does for his story by his own hand meanwhile leads on in that; what comes of the hunt itself, behind it.
  goOnTask.mockClear();
  for (const isByHand of [false, true]) {
    tell(ACCEPTED);
    bountyTask.goTask();
    if (isByHand) autoPlay.takeOver();
    TaskProxy.instance.continueTask();
    run(2000);
    expect(goOnTask.mock.calls.length).toBe(Number(isByHand));
  }
  goOnTask.mockClear();

  // Behind the end of the story he hunts on where he is, and once the player is away where it is worth it.
  Object.assign(user, { mainTaskRests: true, mainTaskOver: true });
  Object.assign(Global.model.scene, { currentMap: { autoMainTask: true } });
  stage.event('down');
  finish();
  isOn.mockReturnValue(false);
  run(2000);
  expect([autoPlay.plan.isHunt, autoPlay.plan.aim, goHangUp.mock.calls.length]).toEqual([true, undefined, 0]);
  isOn.mockReturnValue(true);
  run(5 * MINUTE);
  expect([goHangUp.mock.calls.length, goOnTask.mock.calls.length]).toEqual([1, 0]);
  run(6 * MINUTE);
  expect(goHangUp).toHaveBeenCalledOnce();
  finish();
  isOn.mockReturnValue(false);
  run(5 * MINUTE + 2000);
  expect(goHangUp).toHaveBeenCalledTimes(2);
});
