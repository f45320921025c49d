import { beforeEach, expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { TbZhiXianTask } from '../../core/tables/TbZhiXianTask';
import { TaskConditionType as Condition } from '../../core/tasks/TaskConditionType';
import { TaskVo } from '../../core/tasks/TaskVo';
import { giveModels, tableOf } from '../../core/testModels';
import { UserModel } from '../user/UserModel';
import { BranchTaskModel } from './BranchTaskModel';
import { taskObj } from './taskObj';

const { ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

const links = { link2: 'movenpc', linkpars2: ['7'], conditionpars: ['wolf', '6'], accept: '去吧' };
const taskVos = tableOf(TaskBaseVo, 'id', [
  {
    id: 'hunt',
    next: 'look',
    npc: 7,
    conditiontype: Condition.KILL,
    link1: 'MoveKill',
    linkpars1: ['m', '1', '2', 'wolf'],
    ...links,
  },
  { id: 'forge', next: '0', npc: 0, link1: 'link', linkpars1: ['50'], ...links },
  { id: 'arena', next: '0', npc: 7, conditiontype: Condition.TRIED, ...links },
  { id: 'look', next: '0', npc: 0, link1: 'open', linkpars1: ['Bag'], ...links },
  { id: 'tomorrow', next: '0', npc: 7, isSequel: true, sortID: 9, ...links },
]);
const tbZhiXianTaskData = tableOf(
  TbZhiXianTask,
  'id',
  Object.entries({ a1: 41, a2: 41, b1: 44, c1: 45, guide: 41, next: 41, hall: 51, town: 53 }).map(
    ([id, type], i) => ({
      id,
      type,
      sort: { hall: 101, town: -1 }[id] ?? 4101 + i,
      conditionpars: ['3'],
      completetask: '已完成',
    }),
  ),
);

const user = UserModel.instance;
let branchTask: BranchTaskModel;
const exeLink = vi.fn(() => true);
const state = (id: string, status: TaskStatusEnum, completedCount = 0) => ({ id, status, completedCount });
const setMain = (id: string, status: TaskStatusEnum) =>
  Object.assign(user, {
    userData: { taskData: state(id, status, 2), zhuanshengLv: 0, playerData: { commonData: { lv: 79 } } },
  });
const ids = () => taskObj(1).map(({ id }) => id);

beforeEach(() => {
  vi.spyOn(Lang, 'get').mockReturnValue('【主线】');
  Object.defineProperty(user, 'taskVos', { value: taskVos, configurable: true });
  const guides = [
    { id: 0, guideTaskIds: 'x;guide', levelCap: 80 },
    { id: 1, guideTaskIds: 'next' },
  ];
  Object.defineProperty(user, 'zhuanshengVos', { value: guides, configurable: true });
  branchTask = new BranchTaskModel();
  exeLink.mockClear();
  setMain('hunt', ACCEPTED);
  giveModels({
    user,
    branchTask,
    assist: { exeLink },
    tabBase: { tbZhiXianTaskData },
    scene: { monsterTemps: { wolf: { name: '灰狼' } } },
    bountyTask: {},
    family: {},
  });
});

test.each([
  ['hunt', ACCEPTED, true, 'MoveKill'],
  ['hunt', COMPLETED, false, 'movenpc'],
  ['hunt', SUBMIT, false, undefined],
  ['look', ACCEPTED, false, 'open'],
  ['look', ACCEPTED, true, undefined],
  ['look', COMPLETED, false, undefined],
])('going on with "%s" in status %i, walks only: %s, runs %s', (id, status, checkMove, word) => {
  setMain(id, status);
  expect(user.goOnTask(true, checkMove)).toBe(!!word);
  expect(exeLink.mock.calls.flat()[0]).toBe(word);
});

test('the main line leads to a system only once its opening has been shown', () => {
  const [forge, isSatisfyTerm, checkSysOpen] = [{ sysID: 5 }, vi.fn(() => true), vi.fn(() => false)];
  Object.defineProperty(user, 'linkVos', { value: { 50: forge }, configurable: true });
  giveModels({ systemPrem: { isSatisfyTerm, checkSysOpen } });
  setMain('forge', ACCEPTED);
  expect(user.goOnTask(true)).toBe(false);
  checkSysOpen.mockReturnValue(true);
  expect(user.goOnTask(true)).toBe(true);
});

test('a branch holds one task, and tells once that it was handed in', () => {
  const handedIn = vi.fn();
  MessageManager.on(EventEnum.ZHI_XIAN_TASK_SUBMIT, handedIn, handedIn);
  branchTask.onUpDateZxTask([state('a1', COMPLETED), state('b1', ACCEPTED), state('unknown', ACCEPTED)]);
  branchTask.onUpDateZxTask([
    state('a1', SUBMIT),
    state('a1', SUBMIT),
    state('a2', ACCEPTED),
    state('b1', SUBMIT),
  ]);
  branchTask.onUpDateZxTask([state('b1', SUBMIT)]);
  expect([handedIn.mock.calls.flat(), ids()]).toEqual([
    ['a1', 'b1'],
    ['hunt', 'a2'],
  ]);
});

test('a hunt that is done though kills lack says why', () => {
  const { ZHI_XIAN_KILL: HUNT } = Condition;
  const says = (count: number) => new TaskVo(HUNT, state('a1', COMPLETED, count)).completed;
  expect([says(1), says(3)]).toEqual(['妖物闻风而逃，点此领奖', '已完成']);
});

test('an errand is done that the main line had him try, or that he has followed himself', () => {
  const isDone = (status: TaskStatusEnum, followed: string) => {
    branchTask.followed = followed;
    branchTask.onUpDateZxTask([state('b1', status)]);
    return branchTask.isErrandDone;
  };
  expect([isDone(ACCEPTED, 'b1'), isDone(COMPLETED, 'b1'), isDone(COMPLETED, 'a1')]).toEqual([
    false,
    true,
    false,
  ]);
  setMain('arena', ACCEPTED);
  expect(branchTask.isErrandDone).toBe(false);
  setMain('arena', COMPLETED);
  expect(branchTask.isErrandDone).toBe(true);
});

test('a task that was handed in while the line was lost is gone when all are told anew', () => {
  branchTask.onUpDateZxTask([state('a1', COMPLETED), state('b1', ACCEPTED), state('guide', ACCEPTED)]);
  branchTask.forget();
  branchTask.onUpDateZxTask([state('b1', ACCEPTED)]);
  expect(ids()).toEqual(['hunt', 'b1']);
});

test('the panel lists what leads on and what he has taken on, then what is done, then what runs', () => {
  const bountyTask = {
    curBountyTask: state('TD', ACCEPTED),
    bountyTaskCount: 0,
    dayLimit: 1,
  };
  const family = { curTaskData: state('guild', COMPLETED) };
  giveModels({ bountyTask, family });
  contributions.taskRows = {
    [GameEnum.TASK_TYPE_BOUNTY]: () => taskVos.hunt,
    [GameEnum.TASK_TYPE_FAMILY]: (id) => (id ? taskVos.hunt : undefined),
  };
  branchTask.onUpDateZxTask([
    state('c1', COMPLETED),
    state('a1', ACCEPTED),
    state('guide', ACCEPTED),
    state('b1', COMPLETED),
  ]);
  expect(ids()).toEqual(['hunt', 'guide', 'TD', 'guild', 'b1', 'c1', 'a1']);
  giveModels({ family: {} });
  expect(taskObj(1)[0]).toMatchObject({ content: '灰狼', stateInfo: '(2/6)' });
  // What has neither a name nor a place is said in the task's own words.
  setMain('forge', ACCEPTED);
  expect(taskObj(1)[0]).toMatchObject({ content: '去吧' });
  // Also what he has waited for since yesterday.
  setMain('tomorrow', ACCEPTED);
  expect(ids().slice(0, 4)).toEqual(['tomorrow', 'guide', 'TD', 'b1']);

  bountyTask.bountyTaskCount = 1;
  setMain('look', SUBMIT);
  branchTask.onUpDateZxTask([state('guide', SUBMIT), state('hall', ACCEPTED)]);
  expect(ids()).toEqual(['hall', 'b1', 'c1', 'a1']);

  // Beyond the story the board is named, too, while the day has bounties.
  giveModels({ bountyTask: { bountyTaskCount: 0, dayLimit: 1 } });
  expect(ids()).toEqual(['hall', 'b1', 'c1', 'board', 'a1']);
});

test('the town leads on behind the story, until only a rebirth does', () => {
  branchTask.onUpDateZxTask(['hall', 'guide', 'town'].map((id) => state(id, ACCEPTED)));
  expect(ids()).toEqual(['hunt', 'town', 'guide', 'hall']);
  user.data.commonData.lv = 80;
  expect(ids()).toEqual(['hunt', 'guide', 'town', 'hall']);
});

test('who is reborn before he has followed the call to it still has it, also when he comes back, or is called again', () => {
  user.userData!.zhuanshengLv = 1;
  branchTask.onUpDateZxTask([state('guide', COMPLETED)]);
  expect([branchTask.zsGuideTask?.data.id, branchTask.curZxTaskData]).toEqual(['guide', []]);
  branchTask.onUpDateZxTask([state('next', COMPLETED)]);
  expect(branchTask.zsGuideTask?.data.id).toBe('guide');
  branchTask.onUpDateZxTask([state('guide', SUBMIT)]);
  expect(branchTask.zsGuideTask?.data.id).toBe('next');
});
