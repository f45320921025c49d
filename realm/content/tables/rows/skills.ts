/*
 * Turns the jobs' skills into the rows of several tables: the skills, what a newcomer has, the
 * books, their prices and the branches. The first skill of a job goes one way, as its attack; the
 * others are joined to a level, a price and a book, and that one list feeds the skill rows, the
 * items, the quick purchases and the branch tables, so these agree. Meteor belongs to no job's
 * list and is added by hand wherever it is needed. The window, its links and its messages close
 * the list.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { initialSkills } from '../../../../src/core/tables/SkillLvVo';
import { propsTables } from '../../../../src/modules/bag/tables';
import { skillTables } from '../../../../src/modules/skill/tables';
import { Branch, branches, SKILL_TYPE_FORWARDLY, ROLE_SKILL } from '../../../../src/modules/skill/terms';
import { QUICKENED } from '../../../../src/world/combat/skills/coolDownOf';
import { SPARED_THERE } from '../../../../src/world/entity/spares';
import { SKILL_BOOK, SKILL_PAGE } from '../../items';
import { rows, scrollingTips, spendings, texts, tips } from '../rows';
import { quickBuy } from '../shelves';
import { jobSkills, meteor, METEOR_BOOK } from '../skills/jobSkills';
import { monsterSkills } from '../skills/monsterSkills';
import { type SkillFacts, skillRows } from '../skills/skillRows';
import { links, system } from '../systems';
import { HIGHEST_LEVEL } from './levels';

const SYSTEM = 203;
/**
 * Leads to the second page of the skill window, while link 13001 leads to the first. The tip
 * numbered 13002 is another entry that merely has the same number.
 */
export const LINK_RAISE_SKILLS = 13_002;
/**
 * Rows run from level 0 to this one, eleven for each branch. Up to the last level a branch takes 1
 * + 2 + … + 8 = 36 pages, then two rare books, for levels 8 and 9.
 */
const BRANCH_LEVELS = 10;
/** From this level of a branch on, a raise takes a rare book in place of pages. */
const RARE_BOOKS_FROM = 8;
/** By slot: the level of the player who can learn it, and its book's price in bound coins. A newcomer knows the first. */
const LEARNING = [
  { lv: 1, price: 500 },
  { lv: 8, price: 2000 },
  { lv: 16, price: 6000 },
  { lv: 26, price: 15_000 },
];

/** The page of the books that are worn, and the first of those. */
export const WORN_BOOKS_FROM = 30;

/**
 * Job 1 and slot 2 give I0410102. The fixed 0 pads the slot, so a slot must stay a single digit.
 */
export const skillBook = (job: number, slot: number) => `I0410${job}0${slot}`;

/**
 * Only the first skill of each job, which has no book and no level to reach.
 */
const attacks = [...jobSkills].map(([job, [skill]]) => ({ job, skill }));
/**
 * Slots count from 1 but LEARNING from 0: the second skill here has i = 1, so slot 2, level 8 and
 * a price of 2000. A job with more than four of these skills needs more entries in LEARNING, or
 * the level and price would be undefined.
 */
const learnt = [...jobSkills].flatMap(([job, [, ...skills]]) =>
  skills.map((skill, i) => ({ job, skill, slot: i + 1, book: skillBook(job, i + 1), ...LEARNING[i] })),
);

/** What a branch says, in a word and with its numbers, and its parameters at a level. */
const growth: Record<number, { about: string; describe: string; param(level: number): number[] }> = {
  [Branch.might]: { about: '提高技能的伤害与效果', describe: '效果提高{0}%', param: (level) => [level * 6] },
  [Branch.thrift]: {
    about: '降低施放所需的内力',
    describe: '内力消耗降低{0}%',
    // Level 10 gives 50, so the described cost is halved there.
    param: (level) => [level * 5],
  },
  [Branch.mastery]: {
    about: '施放时有几率威力大增',
    describe: '{0}%几率威力+{1}%',
    // Level 0 must stay at 0, not 7, hence the guard. Level 1 gives "10,50" and level 10 "37,50"
    // once joined; the second number never grows.
    param: (level) => [level && 7 + level * 3, 50],
  },
};

/**
 * Meteor's row has the same type but leaves out `pro`, as it is tied to no job.
 */
const ofJob = (job: number) => ({ type: SKILL_TYPE_FORWARDLY, pro: job });

/**
 * Helpers that yield several entries are spread, while each `rows` call stands as one. The
 * attacks' empty QUICKENED list comes after their own effects and so replaces any under that key.
 * Initial skills repeat the same attack for each level up to the highest. Meteor's book passes
 * slot 5 only to set its quality.
 */
export default [
  ...skillRows([
    ...attacks.map(({ job, skill }): SkillFacts => ({
      ...skill,
      effects: { ...skill.effects, [QUICKENED]: [] },
      row: ofJob(job),
    })),
    ...learnt.map(({ job, skill, slot, book, lv }): SkillFacts => ({
      ...skill,
      row: { ...ofJob(job), pos: `${slot}_1`, isplayname: '1' },
      learning: {
        lvUpCondition: 'checkLevel',
        lvUpPars: String(lv),
        lvUpCost: 'consumItem',
        lvUpCostPars: `${book},1`,
      },
    })),
    // Behind those of the job, for who has learned it.
    { ...meteor, row: { type: SKILL_TYPE_FORWARDLY, pos: `${LEARNING.length + 1}_1`, isplayname: '1' } },
    ...monsterSkills,
  ]),
  rows(
    initialSkills,
    attacks.flatMap(({ job, skill }) =>
      Array.from({ length: HIGHEST_LEVEL }, (_, i) => ({ job, lv: i + 1, skillid: `${skill.id}1` })),
    ),
  ),

  rows(
    propsTables.itemVos,
    [...learnt, { job: GameEnum.JOB_TYPE_FUWEN, skill: meteor, slot: 5, book: METEOR_BOOK, lv: 1 }].map(
      ({ job, skill, slot, book, lv }) => ({
        id: book,
        name: `《${skill.name}》`,
        des: `研读后习得技能“${skill.name}”。${skill === meteor ? '' : '主线任务也会传授。'}`,
        quality: slot,
        lv,
        icon: `jobBook${job}.png`,
        dropicon: `jobBook${job}.png`,
        mainType: 5,
        maxNum: 99,
        use: 1,
        useMenus: [GameEnum.ITEM_TIP_SHIYONG, GameEnum.ITEM_TIP_XIAOHUI].map(String),
        useMagicProId: 'M_LearnSkill',
        useMagicPropar: String(skill.id),
      }),
    ),
  ),
  ...learnt.map(({ book, price }) => quickBuy(book, price, { money: 'bindMoney' })),

  rows(
    skillTables.tbRoleSkillList,
    learnt.flatMap(({ skill }) =>
      branches.flatMap((type) =>
        Array.from({ length: BRANCH_LEVELS + 1 }, (_, level) => ({
          skillID: String(skill.id),
          type,
          level,
          upCost: level < RARE_BOOKS_FROM ? `${SKILL_PAGE},${level + 1}` : `${SKILL_BOOK},1`,
          param: growth[type].param(level).join(),
        })),
      ),
    ),
  ),
  rows(
    skillTables.tbRoleSkillDescribeList,
    learnt.flatMap(({ skill }) =>
      branches.map((type) => ({ skillID: String(skill.id), type, describe: growth[type].describe })),
    ),
  ),
  rows(skillTables.tbRoleSkillSetData, [
    ...branches.map((type) => ({ id: `branch${type}`, value: growth[type].about })),
    { id: 'otherWay', value: '主线也会传授' },
  ]),

  ...system({
    id: SYSTEM,
    name: '技能',
    icon: 'skill',
    window: ROLE_SKILL,
    menu: { place: 'bottom' },
    popup: 'none',
    tabs: [
      { id: 2031, name: '技能' },
      { id: 2032, name: '升级' },
      { id: 2033, name: '秘籍', level: WORN_BOOKS_FROM },
    ],
  }),
  links({
    13001: { name: '激活技能', icon: 'skill', system: SYSTEM, opens: [ROLE_SKILL, 1] },
    [LINK_RAISE_SKILLS]: { name: '升级技能', icon: 'skill', system: SYSTEM, opens: [ROLE_SKILL, 2] },
  }),
  tips({
    301: '所需道具不足',
    708: '技能升级成功',
    13001: SPARED_THERE,
    13002: '此地不能使用该攻击模式',
    13003: '已经学会该技能',
    13004: '请先激活该技能',
    13005: '不是本职业的技能',
  }),
  spendings({ 51_134: '原地复活' }),
  // It stays long enough for who is still looking where he is.
  scrollingTips({
    13009: '你被{name}击败，已在复活点醒来',
    13010: '若免费复活，又无人接着打，{name}的伤会好一半',
  }),
  texts({
    3165: '今日免费 <font color="#5fe06a">{0}</font> 次',
    3936: '你被 <font color="#ff6a55">{0}</font> 击败了',
  }),
];
