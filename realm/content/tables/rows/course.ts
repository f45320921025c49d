import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { TaskConditionType as Condition } from '../../../../src/core/tasks/TaskConditionType';
import { courseTables } from '../../../../src/modules/course/tables';
import { ID_COURSE, COURSE } from '../../../../src/modules/course/terms';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { type Aim, aims } from '../tasks/aims';
import { rewardColumns } from '../tasks/branch';
import { courseNames } from '../tasks/courseNames';

const OPENS_AT = 5;
const POINTS = 20;

const { level, kills, hunt, story, bounties, recycle, recycleTasks, buy } = aims;

/** The rounds of each course: the level at which one begins, and what it asks for. */
const courses: [level: number, ...aims: Aim[]][][] = [
  [
    [5, level(8), kills(10, 5), story('横冲直撞')],
    [10, level(12), story('灰狼成群')],
  ],
  [
    [12, level(20), kills(30, 12), buy(1)],
    [20, story('寨主伏诛'), bounties(1)],
  ],
  [
    [20, level(30), recycle(5), bounties(3)],
    [30, hunt('幽魂', 15), story('镇洞石王')],
  ],
  [
    [35, level(45), hunt('黑风寨主', 1), recycleTasks(2)],
    [45, bounties(10), kills(200, 45)],
  ],
  [
    [50, level(70), hunt('镇洞石王', 1), recycle(40)],
    [70, bounties(20), kills(500, 70)],
  ],
  [
    [80, level(100), hunt('镇洞石王', 5), recycleTasks(9)],
    [100, bounties(40), kills(1000, 100)],
  ],
];

/** What the button says that leads to where a task is done. */
const linkNames: Record<number, string> = {
  [Condition.LEVEL]: '去历练',
  [Condition.KILL]: '去狩猎',
  [Condition.HAND_IN]: '去接取',
  [Condition.RECYCLE]: '去回收',
  [Condition.ZHI_XIAN_PURCHASE]: '去商城',
};

const gifts = ['I0100001', 'I0200002', 'I0200001', 'I0400001', 'I0200003'];

const tasks = courses.flatMap((rounds, i) =>
  rounds
    .flatMap(([from, ...asked], round) => asked.map((aim) => ({ from, aim, round: round + 1 })))
    .map(({ from, aim, round }, place) => {
      const courseId = i + 1;
      const [rewardIF, rewardPars] = rewardColumns({
        money: courseId * 1000,
        items: [[gifts[place], courseId]],
      });
      return {
        id: `LC${courseId}0${place + 1}`,
        courseId,
        round,
        progressValue: POINTS,
        conditions1: ['checkLevel'],
        parameter1: [String(from)],
        conditiontype: aim.type,
        extraParam: aim.subject,
        extraParam2: aim.count,
        linkID: aim.link,
        linkName: linkNames[aim.type],
        sort: place,
        rewardIF,
        rewardPars,
        accept: aim.text,
      };
    }),
);

export default [
  rows(
    courseTables.tbCourseData,
    courseNames.map((name, i) => {
      const id = i + 1;
      const sum = (id * (id + 1)) / 2;
      return {
        id,
        name,
        // All of its tasks: a reward that is left behind would be lost.
        progress: tasks.filter(({ courseId }) => courseId === id).length * POINTS,
        magicName: [P.HP, P.MIN_ATK, P.MAX_ATK, P.MIN_DEF, P.MAX_DEF],
        magicPar: [100, 4, 6, 2, 3].map((step) => String(step * sum)),
        lastId: i,
      };
    }),
  ),
  rows(courseTables.tbCourseTaskData, tasks),
  ...system({
    id: ID_COURSE,
    name: '历程',
    level: OPENS_AT,
    icon: 'course',
    window: COURSE,
    tabs: [{ id: 1731, name: '历程' }],
  }),
  links({ 791: { name: '历程', icon: 'course', system: ID_COURSE, opens: [COURSE] } }),
  texts({ 3906: '江湖历程 · 第{n}程' }),
  tips({ 17701: '历程点数不足，先完成本程的任务吧' }),
];
