import { beforeEach, expect, test } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { GameEnum } from '../GameEnum';
import { TaskBaseVo } from '../tables/TaskBaseVo';
import { TbZhiXianTask } from '../tables/TbZhiXianTask';
import { giveModels, tableOf } from '../testModels';
import { goalOf } from './Goal';
import { TaskConditionType as Condition } from './TaskConditionType';
import { TaskVo } from './TaskVo';

const { ACCEPTED, COMPLETED, NONE, SUBMIT } = TaskStatusEnum;

test.each([
  [['wolf', '6'], 'wolf', 6],
  [['', 6], '', 6],
  [['6'], '', 6],
  [['look'], '', 1],
  [[], '', 1],
])('the parameters %j mean the subject "%s" and %i to reach', (params, subject, target) => {
  expect(goalOf(Condition.KILL, params)).toEqual({ type: Condition.KILL, subject, target });
});

const main = (conditiontype: number, ...conditionpars: string[]) => ({
  conditiontype,
  conditionpars,
  accept: '出发',
  completed: '回来',
});
const branch = (type: number, ...conditionpars: string[]) => ({
  type,
  conditionpars,
  accept: '巡山',
  accepttask: '杀狼',
  completetask: '多谢',
  talk: '',
  extraParam: '8',
  sort: 5,
});

beforeEach(() => {
  giveModels({
    user: {
      lv: 72,
      levelProgress: (now: number, target: number) => `${now}级/${target}级`,
      taskVos: tableOf(TaskBaseVo, 'id', [
        { id: 'hunt', ...main(Condition.KILL, 'wolf', '6') },
        { id: 'pick', ...main(Condition.GATHER, 'herb', '3') },
        { id: 'talk', ...main(Condition.TALK, '7', '1') },
        { id: 'grow', ...main(Condition.LEVEL, '80') },
        { id: 'buy', ...main(Condition.PURCHASE, '9', '2') },
      ]),
    },
    tabBase: {
      tbZhiXianTaskData: tableOf(TbZhiXianTask, 'id', [
        { id: 'hunt', ...branch(Condition.ZHI_XIAN_KILL, 'wolf', '6') },
        { id: 'visit', ...branch(Condition.ZHI_XIAN_TALK, '7', '1') },
        { id: 'gossip', ...branch(Condition.ZHI_XIAN_TALK, '0', '1') },
        { id: 'grow', ...branch(Condition.ZHI_XIAN_LEVEL, '60') },
        { id: 'errand', ...branch(Condition.ZHI_XIAN_BOSS, 'lord', '1'), talk: '救命|恩人' },
        { id: 'ore', ...branch(Condition.ZHI_XIAN_GOLD_REWARD, '4') },
        { id: 'map', ...branch(Condition.ZHI_XIAN_TREASURE_MAP, '4') },
      ]),
    },
    scene: {
      npcVos: { 7: { name: '船夫' }, 8: { name: '药农' } },
      monsterTemps: { wolf: { name: '恶狼' } },
      caijiTemplate: { herb: { name: '灵芝' } },
    },
  });
});

const task = (type: number, id: string, status: TaskStatusEnum = ACCEPTED, completedCount = 4) =>
  new TaskVo(type, { id, status, completedCount });
const mainTask = (id: string, ...state: [TaskStatusEnum?, number?]) =>
  task(GameEnum.TASK_TYPE_MAIN, id, ...state);
const branchTask = (id: string, ...state: [TaskStatusEnum?, number?]) =>
  task(Condition.ZHI_XIAN_KILL, id, ...state);

test.each([
  ['main', 'hunt', '恶狼', '(4/6)'],
  ['main', 'pick', '灵芝', '(3/3)'],
  ['main', 'talk', '船夫', ''],
  ['main', 'grow', '出发', '(72级/80级)'],
  ['main', 'buy', '出发', '(2/2)'],
  ['branch', 'visit', '巡山', ''],
  ['branch', 'grow', '巡山', '(60级/60级)'],
  ['main', 'unknown', '', ''],
] as const)('the %s task "%s" is about "%s", with the progress "%s"', (line, id, about, progress) => {
  const shown = { main: mainTask, branch: branchTask }[line](id);
  expect([shown.acceptReward, shown.stateInfo]).toEqual([about, progress]);
});

test('only a task with a row that runs or waits to be handed in is listed, those that wait first', () => {
  const states = [NONE, ACCEPTED, COMPLETED, SUBMIT];
  expect(states.map((status) => branchTask('hunt', status).isShow)).toEqual([false, true, true, false]);
  expect(branchTask('unknown').isShow).toBe(false);
  expect(branchTask('hunt', COMPLETED).sort).toBeLessThan(branchTask('hunt').sort);
});

test('who visits somebody goes to him, who helps somebody hears his thanks', () => {
  const [visit, errand] = [branchTask('visit'), branchTask('errand')];
  expect([visit.person, errand.person, branchTask('hunt').person]).toEqual(['7', '8', undefined]);
  // Nobody of that name: anybody will do.
  expect(branchTask('gossip').person).toBe('');
  expect([errand.talk, branchTask('errand', COMPLETED).talk]).toEqual(['救命', '恩人']);
});

test('a hunt that is done though kills lack has been outgrown', () => {
  const texts = [5, 6].map((kills) => branchTask('hunt', COMPLETED, kills).completed);
  expect([...texts, mainTask('hunt', COMPLETED, 5).completed]).toEqual([
    '妖物闻风而逃，点此领奖',
    '多谢',
    '回来',
  ]);
});

test('some branches end once their count is reached, some once the server says so', () => {
  const isComplete = (type: number, id: string, status: TaskStatusEnum, count: number) =>
    task(type, id, status, count).isComplete;
  const { ZHI_XIAN_GOLD_REWARD: ore, ZHI_XIAN_TREASURE_MAP: map } = Condition;
  expect([isComplete(ore, 'ore', ACCEPTED, 3), isComplete(ore, 'ore', ACCEPTED, 4)]).toEqual([false, true]);
  expect([isComplete(map, 'map', ACCEPTED, 4), isComplete(map, 'map', COMPLETED, 3)]).toEqual([false, true]);
  expect(isComplete(Condition.ZHI_XIAN_KILL, 'hunt', COMPLETED, 6)).toBe(false);
});
