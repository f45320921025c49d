/*
 * Keeps the investment plans that a player has bought and pays out their rows as they fall due. A
 * plan begins in one of two ways, bought for gold by request or granted as the reward `e_Invest`,
 * and both end in `begin`. The day and the due rows are worked out from the start time and the
 * claimed ids whenever they are needed, so nothing has to run when a day passes.
 */
import {
  CS836_InvestInitInfoSchema,
  CS837_InvestActiveSchema,
  CS838_InvestReceiceRewardSchema,
  SC836_InvestInitInfoSchema,
} from '#proto/activity';
import { daysBetween } from '../../../src/core/helpers/days';
import { HefuActivity } from '../../../src/modules/hefuActivity/terms';
import { investTables } from '../../../src/modules/invest/tables';
import { isDue, PAID_PLAN } from '../../../src/modules/invest/terms';
import { userTables } from '../../../src/modules/user/tables';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { itemPairs } from '../rules/itemPairs';
import { demandOpen } from '../rules/systems';
import { TIP_BOUGHT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const ID_INVEST = 29_112;

/** The plans that he has bought, by their type. */
const plans = (player: Player) =>
  player.keep('invest', (): Record<number, { began: number; ids: number[] } | undefined> => ({}));

/**
 * The day of the purchase is day 1: two days later it is day 3. 0 means that he has no such plan.
 */
function dayOf(player: Player, type: number): number {
  const plan = plans(player)[type];
  return plan ? daysBetween(plan.began, player.game.now()) + 1 : 0;
}

function dueRows(player: Player, type: number) {
  const plan = plans(player)[type];
  if (!plan) return [];
  // Rows already claimed are left out here, which is what keeps a row from being paid twice.
  return Object.values(rowsOf(investTables.tbInvestData))
    .filter(({ module, id }) => module === type && !plan.ids.includes(id))
    .filter((row) => isDue(row, dayOf(player, type), (code, value) => meets(player, code, value)));
}

function show(player: Player, type: number) {
  const plan = plans(player)[type];
  player.send(SC836_InvestInitInfoSchema, {
    active: !!plan,
    day: dayOf(player, type),
    investData: { ids: plan?.ids },
    type,
  });
}

/**
 * This overwrites a plan of the same type along with its claimed ids, so both callers first make
 * sure that there is none.
 */
function begin(player: Player, type: number): true {
  plans(player)[type] = { began: player.game.now(), ids: [] };
  show(player, type);
  return true;
}

export const messages = [
  on(CS836_InvestInitInfoSchema, (player, { type }) => show(player, type)),

  on(CS837_InvestActiveSchema, (player, { type }) => {
    // The setting lists the prices by plan type: with `100,200`, type 1 costs 200. A type beyond
    // the list gives NaN, which `!count` below turns away just like a price of 0.
    const count = Number(rowsOf(userTables.gameSet).investDiamondNum.value.split(',')[type]);
    // The paid plan is never sold for gold; it begins only through `rewards`.
    if (type === PAID_PLAN || !count || plans(player)[type] || !demandOpen(player, ID_INVEST)) return;
    if (trade(player, [{ of: 'gold', count }])) begin(player, type);
  }),

  on(CS838_InvestReceiceRewardSchema, (player, { id, type }) => {
    // Searching the due rows alone covers several refusals at once: no plan, another plan's row,
    // one not yet due and one already claimed.
    const row = dueRows(player, type).find((one) => one.id === id);
    // The id is noted only when the trade went through, so a refused payment can be asked for
    // again.
    if (row && trade(player, [], itemPairs(row.rewardParam))) plans(player)[type]?.ids.push(id);
    // Sent after a refusal as well, so that the page shows what really holds.
    show(player, type);
  }),
];

export const rewards: Feature['rewards'] = {
  e_Invest: (player) => (plans(player)[PAID_PLAN] ? refuse(player, TIP_BOUGHT) : begin(player, PAID_PLAN)),
};

export const redDots = (player: Player) => ({
  Invest_0: dueRows(player, 0).length,
  Invest_1: dueRows(player, PAID_PLAN).length,
  // The merge's window has the same page.
  [`${HefuActivity}_4`]: dueRows(player, PAID_PLAN).length,
});
