/*
 * Sells the day's blessings, one series for bound money and one for experience. The day's record
 * holds one counter for each series, and that counter is also the position of the next row in its
 * table. A request takes the first row left, trades its price for the reward, moves the counter on
 * and answers.
 */
import {
  CS2860_BlessInfoSchema,
  CS2861_BlessOnceSchema,
  CS2862_LvBlessInfoSchema,
  CS2863_LvBlessOnceSchema,
  SC2860_BlessInfoSchema,
  SC2861_BlessOnceSchema,
  SC2862_LvBlessInfoSchema,
  SC2863_LvBlessOnceSchema,
} from '#proto/bless';
import type { Amount } from '../../../src/core/helpers/goods';
import { blessTables, type BlessVo, ID_BLESS } from '../../../src/modules/bless/tables';
import { on } from '../feature';
import type { Player } from '../Player';
import { drawByWeight } from '../rules/draws';
import { demandOpen, isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

/** What luck makes of the money. */
const multipliers = [
  { times: 1, weight: 70 },
  { times: 2, weight: 25 },
  { times: 5, weight: 5 },
];

const today = (player: Player) => player.daily('bless', () => ({ money: 0, exp: 0 }));
/**
 * Rows are used in table order: with a counter of 2 the third row comes first. Past the last row
 * the list is empty, and the requests below then do nothing.
 */
const moneyLeft = (player: Player) => Object.values(rowsOf(blessTables.moneyRows)).slice(today(player).money);
const expLeft = (player: Player) => Object.values(rowsOf(blessTables.expRows)).slice(today(player).exp);
const showMoney = (player: Player) =>
  player.send(SC2860_BlessInfoSchema, { ids: moneyLeft(player).map(({ id }) => id) });
const showExp = (player: Player) => player.send(SC2862_LvBlessInfoSchema, { count: today(player).exp });

/**
 * The system must be open before anything is traded. A row without a cost trades an empty price,
 * so it is free. A falsy result tells the caller to leave the counter alone.
 */
const pay = (player: Player, { cost }: BlessVo, reward: Amount) =>
  demandOpen(player, ID_BLESS) && trade(player, cost ? [{ of: 'gold', count: cost }] : [], [reward]);

export const messages = [
  on(CS2860_BlessInfoSchema, showMoney),
  on(CS2862_LvBlessInfoSchema, showExp),

  on(CS2861_BlessOnceSchema, (player) => {
    const [row] = moneyLeft(player);
    // The weights add up to 100, so a quarter of the draws double the money: an amount of 1000
    // pays 2000.
    const beiShu = drawByWeight(player.game, multipliers)?.times ?? 1;
    if (!row || !pay(player, row, { of: 'bindMoney', count: row.amount * beiShu })) return;
    // The counter must move before the answer is built, since the id sent is that of the next row,
    // or undefined after the last.
    today(player).money++;
    player.send(SC2861_BlessOnceSchema, { id: moneyLeft(player)[0]?.id, beiShu });
  }),

  on(CS2863_LvBlessOnceSchema, (player) => {
    const [row] = expLeft(player);
    if (!row || !pay(player, row, { of: 'exp', count: row.expAt(player.common.lv) })) return;
    player.send(SC2863_LvBlessOnceSchema, { count: ++today(player).exp });
  }),
];

/**
 * Counts the free rows left in both series; paid ones light no dot.
 */
export const redDots = (player: Player) => ({
  Fuli_2:
    isOpen(player, ID_BLESS) && [...moneyLeft(player), ...expLeft(player)].filter(({ cost }) => !cost).length,
});

export function newDay(player: Player) {
  showMoney(player);
  showExp(player);
}
