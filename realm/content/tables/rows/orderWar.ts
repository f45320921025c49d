/*
 * Writes the tables of a season pass: the rewards of each level on two tracks, the experience per
 * level, the tasks, the showcased prizes and the system entry with its red dots. Level and task
 * rows are multiplied out for each season, while the experience table is shared by all seasons.
 * The showcases feed both the high track's rewards and the display tables, so the shown prize and
 * the given one come from one place.
 */
import { standIns } from '../../../../src/core/helpers/goods';
import { TaskConditionType as Condition } from '../../../../src/core/tasks/TaskConditionType';
import { orderWarTables } from '../../../../src/modules/orderWar/tables';
import {
  ORDER_WAR_SYSTEM,
  OrderWarDot,
  OrderWarTip,
  ShowcaseType,
  TaskClass,
  ORDER_WAR,
} from '../../../../src/modules/orderWar/terms';
import { gold, luckStones, starStones, stepGifts } from '../eventGifts';
import { rows, texts, tips } from '../rows';
import { redDots, system } from '../systems';
import { linkFor } from '../tasks/aims';

/** For two years. Then the first comes again. */
const seasons = Array.from({ length: 26 }, (_, i) => i + 1);
/**
 * With 26 seasons these make 780 reward rows. The experience table counts from 0 instead: row 0
 * asks for 100 and row 29 for 680.
 */
const levels = Array.from({ length: 30 }, (_, i) => i + 1);
/**
 * Levels 5, 10 and so on to 30 are great. Only 10, 20 and 30 have a showcase; the others fall back
 * to ordinary gifts.
 */
const GREAT_EVERY = 5;

/** The great rewards of the high track, by level. */
const showcases = [
  {
    id: 10,
    name: '星辰石×20',
    type: ShowcaseType.IMAGE,
    icon: 'ui/module/OrderWar/stars',
    gift: starStones(20),
  },
  {
    id: 20,
    name: '幸运石×40',
    type: ShowcaseType.IMAGE,
    icon: 'ui/module/OrderWar/stars',
    gift: luckStones(40),
  },
  { id: 30, name: '元宝×680', type: ShowcaseType.IMAGE, icon: 'ui/module/OrderWar/pass', gift: gold(680) },
];

/**
 * Plain levels cycle through gift steps 0 to 5, shifted by the season: level 3 is at step 4 in
 * season 1 and at step 5 in season 2. The second track doubles the second gift, unless a showcase
 * replaces it, and triples the money.
 */
function level(season: number, lv: number) {
  const isGreat = lv % GREAT_EVERY === 0;
  // No plain level is worth more than a great one.
  const [first, second, money] = stepGifts(isGreat ? 5 : (lv + season) % 6, isGreat ? 3 : 1);
  // A showcase's id is the level it belongs to, so changing the id moves the prize. At other
  // levels this is undefined.
  const great = showcases.find(({ id }) => id === lv)?.gift;
  return {
    season,
    lv,
    RewardPropertyPar: [first, money].join(';'),
    RewardPropertyPar2: [great ?? [second[0], second[1] * 2], [money[0], money[1] * 3]].join(';'),
    CommonShowPar: isGreat ? '1' : '',
  };
}

/**
 * The fields of a task follow the order in which the export below unpacks them: number, class,
 * condition, goal, title, description and experience.
 */
const { DAILY, WEEKLY, ONCE } = TaskClass;
/** Each by its number in the season, for good. */
const tasks = [
  [1, DAILY, Condition.KILL, '100', '击败妖物', '任何地方的妖物都算。', 100],
  [2, DAILY, Condition.HAND_IN, 'bounty,3', '完成悬赏', '揭榜除妖，交付悬赏任务。', 100],
  [3, DAILY, Condition.PURCHASE, '1', '商城购物', '在商城购买任意商品。', 100],
  [4, DAILY, Condition.COPY, '2', '通关副本', '通关任意副本。', 100],
  [5, WEEKLY, Condition.KILL, '2000', '击败妖物', '任何地方的妖物都算。', 300],
  [6, WEEKLY, Condition.COPY, '15', '通关副本', '通关任意副本。', 300],
  [7, WEEKLY, Condition.SPEND, `${standIns.gold},200`, '消费元宝', '本周累计消费元宝。', 400],
  [8, ONCE, Condition.LEVEL, '90', '提升等级', '角色达到90级。', 500],
  [9, ONCE, Condition.HAND_IN, 'bounty,60', '完成悬赏', '本赛季累计交付悬赏任务。', 800],
] as const;

/**
 * A task's id is season × 100 + number, so task 7 of season 3 is 307, and the numbers must stay
 * below 100. Goals are split at the comma: "bounty,3" becomes the kind of task and the count.
 */
export default [
  rows(
    orderWarTables.datas,
    seasons.flatMap((season) => levels.map((lv) => level(season, lv))),
  ),
  rows(
    orderWarTables.datasLV,
    levels.map((lv) => ({ lv: lv - 1, exp: 80 + 20 * lv })),
  ),
  rows(
    orderWarTables.datasTask,
    seasons.flatMap((season) =>
      tasks.map(([no, classification, conditiontype, goal, accept, completed, exp]) => ({
        season,
        classification,
        id: String(season * 100 + no),
        conditiontype,
        conditionpars: goal.split(','),
        accept,
        completed,
        linkId: linkFor[conditiontype],
        rewardPar: String(exp),
      })),
    ),
  ),
  rows(
    orderWarTables.datasGeneral,
    seasons.map((season) => ({ season, awardShow: showcases.map(({ id }) => [String(id), String(id)]) })),
  ),
  rows(
    orderWarTables.datasAwardShow,
    showcases.map(({ id, name, type, icon }) => ({ id, name, type, icon })),
  ),
  rows(
    orderWarTables.datasExpBuy,
    seasons.map((season) => ({ season, highPrice: 980 })),
  ),
  ...system({
    id: ORDER_WAR_SYSTEM,
    name: '侠义录',
    level: 72,
    icon: 'orderWar',
    window: ORDER_WAR,
    menu: { place: 'top', lines: 2 },
    popup: 'none',
    dots: Object.values(OrderWarDot),
  }),
  redDots([
    { id: OrderWarDot.REWARDS, MdrName: 'OrderWarModule', BtnInfo: 'btnWar', pos: ['100', '0'] },
    { id: OrderWarDot.TASKS, MdrName: 'OrderWarModule', BtnInfo: 'btnTask', pos: ['100', '0'] },
  ]),
  texts({ 3739: '第{season}赛季', 3740: '结束时间：Y年M月D日 h:m' }),
  tips({ [OrderWarTip.NOTHING_TO_CLAIM]: '侠义录里没有可领取的奖励' }),
];
