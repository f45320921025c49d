/*
 * Fills the tables of the tower shared between servers: its layers, the rewards by rank and the
 * price of revival, plus the hall through which it is reached. Layers come from a shared list and
 * get first-arrival gifts by their number, while rank rewards scale from a single size per
 * bracket.
 */
import { empyrealTables } from '../../../../src/modules/empyreal/tables';
import { CROSS_HALL_SYSTEM, EmpyrealTip, CROSS_HALL } from '../../../../src/modules/empyreal/terms';
import { SKILL_PAGE } from '../../items';
import { empyrealLayers } from '../empyrealLayers';
import { luckStones, stepGifts, stones } from '../eventGifts';
import { rows, texts, tips } from '../rows';
import { links, system } from '../systems';

export const CROSS_HALL_LEVEL = 85;

/**
 * A rank or a range of ranks with the size of its reward. First place, at size 6, gets 48 stones,
 * 6 luck stones and 12 skill pages; ranks 11 to 100, at size 1, get 8, 1 and 2.
 */
const places = [
  ['1', 6],
  ['2', 4],
  ['3', 3],
  ['4,10', 2],
  ['11,100', 1],
] as const;

/**
 * Layer gifts stay nested arrays of strings, whereas rank rewards are joined into one string.
 * Layers count from 1 and gift steps from 0, hence `layer - 1`.
 */
export default [
  rows(
    empyrealTables.tbEmpyrealMapData,
    empyrealLayers.map(({ id, layer, killNum, punishModel }) => ({
      id,
      layer,
      killNum,
      punishModel,
      rewardArr: stepGifts(layer - 1).map((gift) => gift.map(String)),
    })),
  ),
  rows(
    empyrealTables.tbEmpyrealRewardList,
    places.map(([rank, size]) => ({
      rank,
      reward: [stones(8 * size), luckStones(size), [SKILL_PAGE, 2 * size]].join(';'),
    })),
  ),
  rows(empyrealTables.tbEmpyrealConfigData, [{ id: 'rebirthConsume', value: '20' }]),
  ...system({
    id: CROSS_HALL_SYSTEM,
    name: '跨服大厅',
    level: CROSS_HALL_LEVEL,
    icon: 'crossHall',
    window: CROSS_HALL,
    menu: { place: 'top' },
    popup: 'none',
  }),
  links({
    [CROSS_HALL_SYSTEM]: {
      name: '跨服大厅',
      icon: 'crossHall',
      system: CROSS_HALL_SYSTEM,
      opens: [CROSS_HALL, 1],
    },
  }),
  texts({
    3408: '服',
    3557: '本层死亡复活不会降层',
    3558: '返回复活点可能降层',
    3559: '返回复活点会降一层',
    3560: '返回复活点须从头再来',
  }),
  tips({
    [EmpyrealTip.CLOSED]: '九天至尊塔尚未开启',
    [EmpyrealTip.RULES]: [
      '1. 各服侠客同登一塔，击败守卫或其他宗门的侠客可得积分，层数越高积分越多；每名对手每轮只计一次积分。',
      '2. 达到本层的击杀数后，可立即升层或随下次传送升层，首次到达有奖励。',
      '3. 在高层倒下后，返回复活点可能降层，原地复活则不会。',
      '4. 个人积分第一者持有至尊宝箱，活动结束时宝箱归他；其余奖励按个人与宗门排名，通过邮件发放。',
    ].join('\\n'),
    [EmpyrealTip.EARNED_ASCENT]: '击杀已达成，下次传送时升层',
  }),
];
