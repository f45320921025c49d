import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC728_BountyTaskShowSchema, TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../../core/GameEnum';
import { giveModels, tableOf } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { UIManager } from '../../ui/UIManager';
import { TaskProxy } from '../task/TaskProxy';
import { BountyTaskModel } from './BountyTaskModel';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BountyTaskVo } from './tables';

const { ACCEPTED, COMPLETED } = TaskStatusEnum;

test('who was led to the monsters of his bounty is led to its reward when he is done; who fights there of his own accord stays', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const jumpPage = vi.spyOn(UIManager, 'jumpPage').mockReturnValue();
  const goOnTask = vi.fn(() => true);
  const strikeBack = vi.fn();
  const fightClock = { isOn: true };
  const autoPlay = {
    myState: GameEnum.AUTO_FIGHT,
    hunt: undefined as { targetID: string } | undefined,
    stopAutoFight: vi.fn(),
    goOnAlone() {},
  };
  const bountyTask = BountyTaskModel.instance;
  vi.spyOn(bountyTask, 'bountyIdTask', 'get').mockReturnValue(
    tableOf(BountyTaskVo, 'id', [{ id: 'TD1', link: 1700 }]),
  );
  giveModels({
    autoPlay,
    bountyTask,
    drops: {},
    fightClock,
    guideManager: { onTaskChange() {} },
    scene: { checkShow: () => true, delSelObj() {} },
    selfDefence: { fightOff: () => false, strikeBack },
    taskProxy: TaskProxy.instance,
    user: { goOnTask, linkVos: { 1700: { magicPars: ['1002', '30', '40', 'M1'] } } },
  });
  const tell = (status?: TaskStatusEnum) => {
    const taskData = status ? { id: 'TD1', status, completedCount: 8 } : undefined;
    BountyTaskProxy.instance['onBountyTask'](create(SC728_BountyTaskShowSchema, { taskData }));
  };
  const aWhile = () => {
    for (let i = 0; i < 5; i++) timer.update(timer.currTimer + 1000);
  };
  const finish = (prey?: string) => {
    autoPlay.hunt = prey ? { targetID: prey } : undefined;
    tell(ACCEPTED);
    tell(COMPLETED);
    aWhile();
  };

  finish();
  finish('M2');
  fightClock.isOn = false;
  aWhile();
  expect(autoPlay.stopAutoFight).not.toHaveBeenCalled();
  expect(jumpPage).not.toHaveBeenCalled();

  fightClock.isOn = true;
  finish('M1');
  // From now on he only fights off who is upon him.
  expect(strikeBack).toHaveBeenCalledOnce();
  expect(jumpPage).not.toHaveBeenCalled();
  fightClock.isOn = false;
  aWhile();
  expect(jumpPage).toHaveBeenCalledOnce();
  expect(goOnTask).not.toHaveBeenCalled();

  // He has taken it himself while he still fought.
  fightClock.isOn = true;
  finish('M1');
  tell();
  fightClock.isOn = false;
  aWhile();
  expect([jumpPage.mock.calls.length, goOnTask.mock.calls.length]).toEqual([1, 1]);
});
