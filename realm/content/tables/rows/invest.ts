/*
 * Lays out two seven-day investment plans, the window that shows them, and the top-up entry that
 * starts the paid one. Each day yields four rows, two for each plan, all made by `payout`. In both
 * plans the daily row takes gold and the first of the day's step gifts, while the VIP or power row
 * takes the gifts after the first.
 */
import { investTables } from '../../../../src/modules/invest/tables';
import { InvestType, PAID_PLAN, PAID_PLAN_ROW, INVEST } from '../../../../src/modules/invest/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { type Gift, giftColumns } from '../activities';
import { gold, stepGifts } from '../eventGifts';
import { questions, rows } from '../rows';
import { system } from '../systems';

const { DAILY_AWARD, VIP_AWARD, POWER_AWARD } = InvestType.MAIN_TYPE;
const days = [1, 2, 3, 4, 5, 6, 7];
/** Less than an hour's play on each evening leads to: see `npm run bench -- week`. */
const powers = [5000, 20_000, 30_000, 36_000, 42_000, 48_000, 54_000];

/**
 * The id packs its parts: module 2, type 3, day 4 gives 2304. Types must stay below 10 and days
 * below 100, or ids could coincide.
 */
function payout(module: number, type: number, day: number, conditionParam: number, gifts: Gift[]) {
  const { kinds, params } = giftColumns(gifts);
  return {
    id: module * 1000 + type * 100 + day,
    module,
    type,
    conditionParam,
    vipDay: day,
    rewardType: kinds,
    rewardParam: params,
  };
}

/**
 * The VIP condition rises every second day: 1, 1, 2, 2, 3, 3, 4. Gold over the week comes to 300 +
 * 6 * 150 = 1200 in plan 0 and 300 + 6 * 100 = 900 in the paid plan.
 */
export default [
  rows(
    investTables.tbInvestData,
    days.flatMap((day) => [
      payout(0, DAILY_AWARD, day, day, [gold(day === 1 ? 300 : 150), stepGifts(day)[0]]),
      payout(0, VIP_AWARD, day, Math.ceil(day / 2), stepGifts(day, 2).slice(1)),
      payout(PAID_PLAN, DAILY_AWARD, day, day, [gold(day === 1 ? 300 : 100), stepGifts(day + 1)[0]]),
      payout(PAID_PLAN, POWER_AWARD, day, powers[day - 1], stepGifts(day + 1, 2).slice(1)),
    ]),
  ),
  rows(userTables.gameSet, [{ id: 'investDiamondNum', value: '680' }]),
  rows(userTables.topUpVo, [
    {
      index: PAID_PLAN_ROW,
      id: 30,
      doSomethingMagicName: 'e_Invest',
      doSomethingMagicParam: String(PAID_PLAN),
    },
  ]),
  ...system({
    id: 29_112,
    name: '投资',
    level: 28,
    icon: 'invest',
    window: INVEST,
    menu: { place: 'top', lines: 2, sort: 942 },
    popup: 'none',
    tabs: [
      { id: 29_113, name: '元宝投资' },
      { id: 29_114, name: '战力投资' },
    ],
  }),
  questions({ 411: '是否花费{count}元宝进行投资？', 723: '是否充值购买这份投资计划？' }),
];
