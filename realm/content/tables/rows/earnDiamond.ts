/*
 * Produces the battle pass: its settings, thirty levels of free and paid rewards, weekly tasks,
 * and the top-up entries that unlock it or sell levels. Repeatable tasks appear in each cycle,
 * while growth tasks are assigned to one cycle of one season and merged into that cycle's list.
 * Task rows hold the wording and the target; how often a task counts and what it earns stand in
 * the cycle rows, matched by task id. The constants at the top feed settings, rewards and sales
 * alike.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { earnDiamondTables } from '../../../../src/modules/earnDiamond/tables';
import {
  BUY_LEVELS,
  DO_PAY_UNLOCK_ZHANLING,
  EarnDiamondTaskEnum as Kind,
  EARN_DIAMOND,
} from '../../../../src/modules/earnDiamond/terms';
import { petLinks } from '../../../../src/modules/pet/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { weaponCutSystems } from '../../../../src/modules/weaponCut/tables';
import { wingSystems } from '../../../../src/modules/wing/tables';
import { offices } from '../activityLooks';
import { gold, luckStones, starStones, stepGifts } from '../eventGifts';
import { rows, settingRows, texts, tips } from '../rows';
import { shopLinks } from '../shelves';
import { system } from '../systems';
import { taskLinks } from '../tasks/aims';
import { forgingLinks } from './forging';

const LEVELS = 30;
/**
 * Multiplied by the number of levels to give a top-up entry its `id`: 1, 5 and 10 levels become 6,
 * 30 and 60, apart from the 68 of the unlock.
 */
const LEVEL_PRICE = 6;
/**
 * Each entry also takes the next index after `DO_PAY_UNLOCK_ZHANLING`, so the order here decides
 * the indexes.
 */
const levelsForSale = [1, 5, 10];
/**
 * Growth tasks are spread over the cycles by their place in `growth`. With six kinds, floor(i × 4
 * / 6) + 1 puts them in cycles 1, 1, 2, 3, 3 and 4, so adding or moving a kind can shift others to
 * another week.
 */
const CYCLES = 4;
const { LOGIN, KILL, SPEND_GOLD, FIELD_BOSS, FORGE } = Kind;

/** A week's tasks are worth eleven levels. */
const tasks = [
  { id: 1, type: LOGIN, taskPar: '1', taskDesc: '每日登录游戏', most: 7, exp: 50 },
  { id: 2, type: KILL, taskPar: '200', taskDesc: '击败200只怪物', most: 7, exp: 30, linkId: taskLinks.hunt },
  {
    id: 3,
    type: SPEND_GOLD,
    taskPar: '100',
    taskDesc: '消费100元宝',
    most: 4,
    exp: 50,
    linkId: shopLinks.mall,
  },
  {
    id: 4,
    type: FIELD_BOSS,
    taskPar: '2',
    taskDesc: '击败2只首领',
    most: 5,
    exp: 50,
    linkId: GameEnum.LINK_ID_YEWAI_BOSS,
  },
  {
    id: 5,
    type: FORGE,
    taskPar: '5',
    taskDesc: '锻造装备5次',
    most: 3,
    exp: 30,
    linkId: forgingLinks.strengthen,
  },
];

/** The kind, its words, where it is done, and for each season a row of that system's table with what it is called. */
const growth = [
  [Kind.PET_GRADE, '灵宠', petLinks.raisePet, [111, '2阶'], [121, '3阶']],
  [Kind.WING_GRADE, '羽翼', wingSystems.wing, [12, '2阶'], [23, '3阶']],
  [Kind.WEAPON_CUT_LEVEL, '神兵切割', weaponCutSystems.cutting, [12, '2级'], [22, '3级']],
  [Kind.OFFICIAL_GRADE, '官职', GameEnum.LINK_ID_OFFICIAL, [3, offices[2]], [5, offices[4]]],
  [Kind.BONE_GRADE, '剔骨', weaponCutSystems.bone, [12, '2级'], [22, '3级']],
  [Kind.NV_SHEN_GRADE, '神女', petLinks.raiseGoddess, [12, '2阶'], [22, '3阶']],
] as const;

/** Each comes once in a season, those of the later systems in its later weeks. */
const growthTasks = growth.flatMap(([type, name, linkId, ...goals], i) =>
  goals.map(([row, called], season) => ({
    id: type * 10 + season,
    type,
    taskPar: String(row),
    taskDesc: `${name}提升至${called}`,
    most: 1,
    exp: 100,
    linkId,
    season: season + 1,
    cycle: Math.floor((i * CYCLES) / growth.length) + 1,
  })),
);

/**
 * Shared by the top level's rewards and the show rows, which take the item id from the first
 * element. Changing a prize here changes both.
 */
const [bestFree, bestPaid] = [luckStones(10), starStones(20)];

/** What is claimed is kept by its id, so neither side of a level has a good twice. */
function level(id: number) {
  // Every fifth level also gives money on the free side, triples the step gifts and raises the
  // paid gold from 20 to 100.
  const isMilestone = id % 5 === 0;
  // The remainder keeps the step within 0 to 5, so gifts repeat every six levels: 7 uses the same
  // step as 1, and 6 uses step 0.
  const [first, second, money] = stepGifts(id % 6, isMilestone ? 3 : 1);
  // The last level swaps its first and second gift for the best prizes. At 30 it is a milestone
  // too, so the money and the 100 gold stay.
  const isTop = id === LEVELS;
  return {
    id,
    normal: [isTop ? bestFree : first, ...(isMilestone ? [money] : [])].join(';'),
    pay: [isTop ? bestPaid : second, gold(isMilestone ? 100 : 20)].join(';'),
    isFixed: Number(isMilestone),
  };
}

/**
 * The season is four cycles long, 4 × 168 = 672, so both times have to move with `CYCLES`. The
 * repeatable tasks yield 350 + 210 + 200 + 250 + 90 = 1100 points a cycle, which at 100 a level
 * makes 11 levels; four full cycles give 44, more than the 30 there are.
 */
const settings = {
  cycleTime: 168,
  seasonTime: 672,
  upgradeConsume: 100,
  buyConsume: LEVEL_PRICE,
  payLvs: levelsForSale,
  payTipLvs: [5, 10, 20, LEVELS],
  awardLv: LEVELS,
};

/**
 * `taskInfo` joins triples of id, count and points, so the login task reads `1,7,50`. The eight
 * cycle rows cover two seasons of four cycles; in the first cycle of season 1 the pet and wing
 * tasks of that season follow the five repeatable ones.
 */
export default [
  rows(earnDiamondTables.tbZhanlingConfigData, settingRows(settings)),
  rows(
    earnDiamondTables.tbZhanlingDefaultRewardData,
    Array.from({ length: LEVELS }, (_, i) => level(i + 1)),
  ),
  rows(earnDiamondTables.tbZhanlingRewardData, [
    { season: 2, id: 15, normal: String(starStones(5)), pay: String(gold(300)) },
  ]),
  rows(earnDiamondTables.tbZhanlingShowData, [
    { id: bestFree[0], modelRes: 'FirstTopUp/gift', imgRes: 'free', scale: '0.7,0.7' },
    { id: bestPaid[0], modelRes: 'FirstTopUp/chest', imgRes: 'paid', scale: '0.7,0.7' },
  ]),
  rows(
    earnDiamondTables.tbZhanlingTaskData,
    [...tasks, ...growthTasks].map(({ id, type, taskPar, taskDesc, linkId }) => ({
      id,
      type,
      taskPar,
      taskDesc,
      linkId,
    })),
  ),
  rows(
    earnDiamondTables.tbZhanlingCycleData,
    [1, 2].flatMap((season) =>
      Array.from({ length: CYCLES }, (_, i) => i + 1).map((cycle) => ({
        season,
        cycle,
        taskInfo: [...tasks, ...growthTasks.filter((task) => task.season === season && task.cycle === cycle)]
          .map(({ id, most, exp }) => [id, most, exp])
          .join(';'),
      })),
    ),
  ),
  rows(userTables.topUpVo, [
    {
      index: DO_PAY_UNLOCK_ZHANLING,
      id: 68,
      doSomethingMagicName: 'e_CertifyUnlock',
      doSomethingMagicParam: '1',
    },
    ...levelsForSale.map((levels, i) => ({
      index: DO_PAY_UNLOCK_ZHANLING + 1 + i,
      id: levels * LEVEL_PRICE,
      doSomethingMagicName: BUY_LEVELS,
      doSomethingMagicParam: String(levels),
    })),
  ]),
  ...system({
    id: 29_110,
    name: '战令',
    level: 32,
    icon: 'battlePass',
    window: EARN_DIAMOND,
    menu: { place: 'top', lines: 2, sort: 940 },
    popup: 'none',
  }),
  texts({
    3590: '次数：',
    3595: '{lv}级大奖',
    3596: '赛季剩余：',
    3598: '直升{count}级，可领',
    3599: '达到{lv}级可领',
  }),
  tips({ 29_001: '超出战令等级上限' }),
];
