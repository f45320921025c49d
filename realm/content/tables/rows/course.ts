/*
 * Builds the rows of a course of growth: six courses, each of two rounds with five tasks in all.
 * `courses` is flattened into `tasks`, and the course rows then count those tasks to set the
 * points they need. Courses and `courseNames` meet only by position, so both lists must keep the
 * same order and length.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { POTION } from '../../../../src/core/commonItems';
import { TaskConditionType as Condition } from '../../../../src/core/tasks/TaskConditionType';
import { courseTables } from '../../../../src/modules/course/tables';
import { ID_COURSE, COURSE } from '../../../../src/modules/course/terms';
import { IRON, LUCK_STONE, SKILL_PAGE, STONE } from '../../items';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';
import { type Aim, aims } from '../tasks/aims';
import { rewardColumns } from '../tasks/branch';
import { courseNames } from '../tasks/courseNames';

const OPENS_AT = 5;
/**
 * Five tasks of 20 make the 100 points that a course asks for.
 */
const POINTS = 20;

const { level, kills, hunt, story, bounties, recycle, recycleTasks, buy } = aims;

/** The rounds of each course: the level at which one begins, and what it asks for, by numbers that players keep for good. */
const courses: [level: number, aims: Record<number, Aim>][][] = [
  [
    [5, { 1: level(8), 2: kills(10), 3: story('横冲直撞') }],
    [10, { 4: level(12), 5: story('灰狼成群') }],
  ],
  [
    [12, { 1: level(20), 2: kills(30), 3: buy(1) }],
    [20, { 4: story('寨主伏诛'), 5: bounties(1) }],
  ],
  [
    [20, { 1: level(30), 2: recycle(5), 3: bounties(3) }],
    [30, { 4: hunt('幽魂', 15), 5: story('镇洞石王') }],
  ],
  [
    [35, { 1: level(45), 2: hunt('黑风寨主', 1), 3: recycleTasks(2) }],
    [45, { 4: bounties(10), 5: kills(200) }],
  ],
  [
    [50, { 1: level(70), 2: hunt('镇洞石王', 1), 3: recycle(40) }],
    [70, { 4: bounties(20), 5: kills(500) }],
  ],
  [
    [80, { 1: level(100), 2: hunt('镇洞石王', 5), 3: recycleTasks(9) }],
    [100, { 4: bounties(40), 5: kills(1000) }],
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

/**
 * Picked by task number less one, so the numbers within a course must stay from 1 to 5.
 */
const gifts = [POTION, IRON, STONE, SKILL_PAGE, LUCK_STONE];

/**
 * The rounds are joined before `place` is counted, so `sort` runs on through both: tasks 1 to 3
 * get 0 to 2, tasks 4 and 5 get 3 and 4.
 */
const tasks = courses.flatMap((rounds, i) =>
  rounds
    .flatMap(([from, asked], round) =>
      Object.entries(asked).map(([no, aim]) => ({ no: Number(no), from, aim, round: round + 1 })),
    )
    .map(({ no, from, aim, round }, place) => {
      const courseId = i + 1;
      // Rewards grow with the course: task 2 of course 3 gives 3000 money and 3 `IRON`.
      const [rewardIF, rewardPars] = rewardColumns({
        money: courseId * 1000,
        items: [[gifts[no - 1], courseId]],
      });
      // Task 4 of course 3 becomes `LC304`. Its `parameter1` is the level at which the round
      // begins, not the one the aim asks for.
      return {
        id: `LC${courseId}0${no}`,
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
      // The sum of 1 to `id`: 1, 3, 6, 10, 15, 21. Each row thus holds the total so far, and
      // course 3 has 6 × 100 = 600 HP.
      const sum = (id * (id + 1)) / 2;
      // `magicName` and `magicPar` pair by position. `lastId` is the course before, 0 for the
      // first.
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
