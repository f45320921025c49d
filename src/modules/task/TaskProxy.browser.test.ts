import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { SC701_ClickTaskSchema, SC727_ZhiXianTaskPushSchema, TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { MessageManager } from '../../core/MessageManager';
import { TbZhiXianTask } from '../../core/tables/TbZhiXianTask';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { timer } from '../../kit/time/Timer';
import { layers } from '../../ui/layers';
import { Turns } from '../../ui/Turns';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { PickupManager } from '../../world/drops/PickupManager';
import { BranchTaskModel } from './BranchTaskModel';
import { TaskProxy } from './TaskProxy';

test('the main line does not lead out of a dungeon, and goes on behind it, also from its last window', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const aWhile = () => timer.update(timer.currTimer + 1000);
  const goOnTask = vi.fn(() => true);
  const scene = { checkShow: () => false, delSelObj() {} };
  giveModels({ scene, user: { goOnTask }, autoPlay: {} });
  TaskProxy.instance.continueTask();
  aWhile();
  aWhile();
  expect(goOnTask).not.toHaveBeenCalled();

  scene.checkShow = () => true;
  MessageManager.event(EventEnum.Exit_COPY);
  aWhile();
  MessageManager.event(EventEnum.Exit_COPY);
  aWhile();
  expect(goOnTask).toHaveBeenCalledTimes(1);

  scene.checkShow = () => false;
  UIManager.changeMainUIVisible(false);
  TaskProxy.instance.continueTask();
  aWhile();
  TaskProxy.instance.clearMessage();
  UIManager.changeMainUIVisible(true);
  scene.checkShow = () => true;
  MessageManager.event(EventEnum.Exit_COPY);
  aWhile();
  expect(goOnTask).toHaveBeenCalledTimes(2);
});

test('who has fought by hand fetches his loot before he walks to the next task', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const goOnTask = vi.fn(() => true);
  const startAutoFight = vi.fn();
  const drops = { isDrop: true };
  vi.spyOn(PickupManager.instace, 'hasNear', 'get').mockReturnValue(true);
  giveModels({
    scene: { checkShow: () => true, delSelObj() {} },
    user: { goOnTask, data: { pickItem: 0 } },
    autoPlay: { myState: GameEnum.HAND_CONTROL, startAutoFight },
    drops,
    settings: { isOn: () => true },
    props: { emptyCellNum: 1 },
  });
  TaskProxy.instance.continueTask();
  timer.update(timer.currTimer + 1000);
  expect([startAutoFight.mock.calls.length, goOnTask.mock.calls.length]).toEqual([1, 0]);
  // As he takes the last piece, more falls.
  MessageManager.event(EventEnum.CONTINUE_TASK);
  timer.update(timer.currTimer + 1000);
  expect(goOnTask).not.toHaveBeenCalled();
  drops.isDrop = false;
  MessageManager.event(EventEnum.CONTINUE_TASK);
  timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledOnce();
});

test('who has done his task first fights off who is upon him, but not for ever', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const goOnTask = vi.fn(() => true);
  const fightOff = vi.fn(() => true);
  const userData = { taskData: { id: '1', status: TaskStatusEnum.ACCEPTED } };
  giveModels({
    scene: { checkShow: () => true, delSelObj() {} },
    user: { goOnTask, userData, curTaskVo: { completeInterrupt: [] } },
    autoPlay: { myState: GameEnum.AUTO_FIGHT },
    entityMgr: { getEntityByType: () => [], getEntity: () => undefined },
    drops: {},
    selfDefence: { fightOff },
  });
  const kill = (status: TaskStatusEnum) => {
    TaskProxy.instance['taskRspd'](create(SC701_ClickTaskSchema, { id: '1', status }));
    for (let i = 0; i < 5; i++) timer.update(timer.currTimer + 1000);
  };
  kill(TaskStatusEnum.COMPLETED);
  expect(goOnTask).not.toHaveBeenCalled();
  fightOff.mockReturnValueOnce(false).mockReturnValueOnce(false);
  timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledOnce();
  kill(TaskStatusEnum.ACCEPTED);
  expect(goOnTask).toHaveBeenCalledOnce();
  for (let i = 0; i < 30; i++) timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledTimes(2);
});

test('who was led to the monsters of a branch task goes on with the main line once they are slain', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const goOnTask = vi.fn(() => true);
  const autoPlay = {
    hunt: { targetID: 'M2' },
    stopAutoFight: vi.fn(),
    goOnAlone: vi.fn(),
  };
  const branchTask = new BranchTaskModel();
  const row = (id: string, linkID: number) =>
    Object.assign(new TbZhiXianTask(), { id, type: linkID, linkID });
  giveModels({
    autoPlay,
    branchTask,
    drops: {},
    fightClock: {},
    scene: { checkShow: () => true, delSelObj() {} },
    selfDefence: { fightOff: () => false, strikeBack() {} },
    tabBase: { tbZhiXianTaskData: { a: row('a', 1), b: row('b', 2) } },
    user: {
      goOnTask,
      userData: { zhuanshengLv: 0 },
      zhuanshengVos: {},
      linkVos: { 1: { magicPars: ['', '', '', 'M1'] }, 2: { magicPars: ['', '', '', 'M2'] } },
    },
  });
  const tell = (id: string, status: TaskStatusEnum) => {
    TaskProxy.instance['onZhiXianRspd'](
      create(SC727_ZhiXianTaskPushSchema, { taskList: [{ id, status, completedCount: 0 }] }),
    );
    timer.update(timer.currTimer + 1000);
  };
  for (const id of ['a', 'b']) tell(id, TaskStatusEnum.ACCEPTED);
  tell('a', TaskStatusEnum.COMPLETED);
  expect(goOnTask).not.toHaveBeenCalled();
  tell('b', TaskStatusEnum.COMPLETED);
  expect(autoPlay.stopAutoFight).toHaveBeenCalled();
  expect(goOnTask).toHaveBeenCalledOnce();
});

test('a window that the task opens waits until the fight is over, and what came up after it is read', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const goOnTask = vi.fn(() => false);
  const fightClock = { isOn: false };
  giveModels({
    scene: { checkShow: () => true, delSelObj() {} },
    user: { goOnTask, mainTaskLink: { word: 'Link', params: [] } },
    autoPlay: { myState: GameEnum.HAND_CONTROL },
    drops: {},
    fightClock,
  });
  timer.update(timer.currTimer + 60000);
  // Its system has yet to be announced, and is only when he has met a boss.
  TaskProxy.instance.nextTask();
  fightClock.isOn = true;
  TaskProxy.instance.tryAgain();
  for (let i = 0; i < 30; i++) timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledTimes(1);
  fightClock.isOn = false;
  const giveWay = vi.spyOn(Turns, 'giveWay').mockReturnValue(false);
  for (let i = 0; i < 3; i++) timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledTimes(1);
  giveWay.mockReturnValue(true);
  timer.update(timer.currTimer + 1000);
  expect(goOnTask).toHaveBeenCalledTimes(2);
});

test('who steers himself, or reads a window or the chat, stays where he is, and goes on behind it unless it has led him elsewhere', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const aWhile = () => timer.update(timer.currTimer + 1500);
  const goOnTask = vi.fn(() => true);
  const autoPlay: { myState: number } = { myState: GameEnum.HAND_CONTROL };
  const scene = { checkShow: () => true, delSelObj() {}, isRockerMoving: false };
  giveModels({ scene, user: { goOnTask }, autoPlay, drops: {} });
  const readWindow = (closed: () => void) => {
    UIManager.changeMainUIVisible(false);
    TaskProxy.instance.continueTask();
    for (let i = 0; i < 3; i++) aWhile();
    expect(goOnTask).not.toHaveBeenCalled();
    UIManager.changeMainUIVisible(true);
    closed();
    aWhile();
  };
  readWindow(() => (autoPlay.myState = GameEnum.AUTO_MOVE));
  expect(goOnTask).not.toHaveBeenCalled();
  autoPlay.myState = GameEnum.HAND_CONTROL;
  readWindow(() => {});
  expect(goOnTask).toHaveBeenCalledOnce();

  const bag = new Node();
  const isLoading = vi.spyOn(UIManager, 'isLoading');
  const places = [
    [() => void (scene.isRockerMoving = true), () => void (scene.isRockerMoving = false)],
    [() => void (UiModel.isPageShown = true), () => void (UiModel.isPageShown = false)],
    [() => void layers.layUiContainer.addChild(bag), () => void bag.removeSelf()],
    [() => void isLoading.mockReturnValue(true), () => void isLoading.mockReturnValue(false)],
  ];
  for (const [i, [open, close]] of places.entries()) {
    open();
    TaskProxy.instance.continueTask();
    aWhile();
    expect(goOnTask).toHaveBeenCalledTimes(i + 1);
    close();
    aWhile();
    expect(goOnTask).toHaveBeenCalledTimes(i + 2);
  }
});
