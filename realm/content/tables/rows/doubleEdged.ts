/*
 * Sets up the festival of the dual blades: one system entry with five tabs, the activities shown
 * on its pages, and a few texts. Small helpers shape the gifts and tie an activity to its tab and
 * red dot. The festival takes its opening level from the dual blades themselves, and its main gift
 * is the steel that they consume.
 */
import { DOUBLE_EDGED, DOUBLE_EDGED_ACTIVITY } from '../../../../src/modules/doubleEdged/terms';
import { BLADE_STEEL } from '../../items';
import { activity, type Gift, type Reward, weekly } from '../activities';
import { blades } from '../bladeLooks';
import {
  coins,
  EventPoints,
  loginWeek,
  luckStones,
  rechargeDays,
  starStones,
  stepGifts,
  tiers,
} from '../eventGifts';
import { laterLevels } from '../laterLevels';
import { texts } from '../rows';
import { system } from '../systems';

/**
 * Tabs are numbered right after it, from 28141 to 28145 in the order of their names.
 */
const SYSTEM = 28_140;

const steel = (count: number): Gift => [BLADE_STEEL, count];
/**
 * Pages count from 0 and tabs from 1: page 4 is tab 5, while its dot still ends in `_4`. The page
 * has to match the position of the name in the system's `tabs`.
 */
const onPage = (page: number) => ({
  panel: DOUBLE_EDGED,
  tab: page + 1,
  dot: `${DOUBLE_EDGED_ACTIVITY}_${page}`,
});
const good = (points: number, gives: Gift, times: number): Reward => ({
  otherparam: points,
  gives: [gives],
  times,
});

/**
 * The blade tiers run from 1 to `blades.length`, and the steel grows by ten with each: 10 for the
 * first, 20 for the second. The last recharge reward repeats the 300 and 3 given to
 * `rechargeDays`, so a change to one belongs in both.
 */
export default [
  ...system({
    id: SYSTEM,
    name: '双刃庆典',
    level: laterLevels.dualBlades,
    icon: 'bladeFestival',
    window: DOUBLE_EDGED_ACTIVITY,
    menu: { place: 'top', lines: 2, sort: 927 },
    popup: 'none',
    tabs: ['登录送礼', '藏锋阁', '双刃竞技', '幸运转盘', '连充豪礼'].map((name, i) => ({
      id: SYSTEM + 1 + i,
      name,
    })),
  }),
  ...activity({
    id: 'srzs01',
    title: '登录送礼',
    about: '累计登录，领取寒星铁',
    ...onPage(0),
    subs: loginWeek(0, (day) => steel(2 * day)),
  }),
  ...activity({
    id: 'srzs02',
    title: '藏锋阁',
    about: `每日登录 +${EventPoints.aDay} 分，每 ${EventPoints.killsForOne} 只怪物 +1 分，每消费 1 元宝 +1 分`,
    ...onPage(1),
    runs: weekly(),
    kind: 'pointsShop',
    subs: [
      good(20, steel(2), 1),
      good(100, steel(5), 10),
      good(150, luckStones(2), 3),
      good(400, starStones(2), 2),
      good(60, coins(20_000), 0),
    ],
  }),
  ...activity({
    id: 'srzs03',
    title: '双刃竞技',
    about: '双刃每进一阶，都有一份奖励',
    ...onPage(2),
    subs: tiers(
      'reachBladeOrder',
      blades.map((_, i) => i + 1),
    ).map((tier, i) => ({
      ...tier,
      gives: [steel(10 * (i + 1)), ...stepGifts(i)],
    })),
  }),
  ...activity({
    id: 'srzs05',
    title: '连充豪礼',
    about: '每天用满30张充值券充值，记为一天；每周记满三天，再得终极大奖',
    ...onPage(4),
    runs: weekly(),
    subs: [
      ...rechargeDays(300, 3, 2),
      { needs: { rechargeDays: '300,3' }, otherparam: 3, gives: [steel(60)] },
    ],
  }),
  texts({ 3349: '兑换好礼', 3350: '已累计登录{n}天', 3357: '积分说明' }),
];
