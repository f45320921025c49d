// A cycle's days run from its first payment on. The next cycle begins when they are over and nothing waits.
import {
  ActivityRewardStatusEnum,
  CS849_FirstRechargeInfoSchema,
  CS850_FirstRechargeReceiveSchema,
  SC849_FirstRechargeInfoSchema,
} from '#proto/activity';
import { daysBetween } from '../../../src/core/helpers/days';
import { DayReward, firstTopUpTables } from '../../../src/modules/firstTopUp/tables';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { itemPairs } from '../rules/itemPairs';
import { TIP_BOUGHT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const { UNDERWAY, NORECEIVE, RECEIVE } = ActivityRewardStatusEnum;

/** `paid`, `free` and `extra` list days: on which he paid, and whose rewards he has taken. */
const newCycle = (period: number) => ({
  period,
  began: 0,
  paid: Array<number>(),
  free: [1],
  extra: Array<number>(),
});
const rowsOfCycle = (period: number) => rowsOf(firstTopUpTables.days).filter((row) => row.period === period);

function standing(player: Player) {
  const cycle = player.keep('firstTopUp', () => newCycle(1));
  const rows = rowsOfCycle(cycle.period);
  const day = cycle.began ? daysBetween(cycle.began, player.game.now()) + 1 : 1;
  const statuses = (taken: number[], isEarned: (day: number) => boolean) =>
    rows.map(({ days }) => (taken.includes(days) ? RECEIVE : isEarned(days) ? NORECEIVE : UNDERWAY));
  const state = statuses(cycle.free, (days) => days <= day);
  const exState = statuses(cycle.extra, (days) => cycle.paid.includes(days));
  return { cycle, rows, day, state, exState, waits: [...state, ...exState].includes(NORECEIVE) };
}

function show(player: Player) {
  const { cycle, rows, day, waits } = standing(player);
  if (day > rows.length && !waits) {
    // The table's last cycle comes again and again.
    Object.assign(cycle, newCycle(cycle.period + Number(rowsOfCycle(cycle.period + 1).length > 0)));
  }
  const { state, exState } = standing(player);
  player.send(SC849_FirstRechargeInfoSchema, { cycle: cycle.period, state, exState });
}

export const messages = [
  on(CS849_FirstRechargeInfoSchema, show),

  on(CS850_FirstRechargeReceiveSchema, (player, { day, index }) => {
    const { cycle, rows, state, exState } = standing(player);
    const isFree = index === DayReward.FREE;
    if ((isFree ? state : exState)[day - 1] !== NORECEIVE) return;
    if (!trade(player, [], itemPairs(rows[day - 1][isFree ? 'awardPar' : 'exAwardPar']))) return;
    cycle[isFree ? 'free' : 'extra'].push(day);
    show(player);
  }),
];

export const rewards: Feature['rewards'] = {
  e_FirstRecharge(player) {
    const { cycle, rows, day } = standing(player);
    const today = Math.min(day, rows.length);
    if (cycle.paid.includes(today)) return refuse(player, TIP_BOUGHT);
    cycle.began ||= player.game.now();
    cycle.paid.push(today);
    show(player);
    return true;
  },
};

export const redDots = (player: Player) => ({ FirstCharge: standing(player).waits });
export const newDay = show;
