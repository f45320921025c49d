// A cycle's days run from its first payment on. When they are over and nothing waits, the next one begins at midnight.
import {
  ActivityRewardStatusEnum,
  CS849_FirstRechargeInfoSchema,
  CS850_FirstRechargeReceiveSchema,
  SC849_FirstRechargeInfoSchema,
} from '#proto/activity';
import { daysBetween } from '../../../src/core/helpers/days';
import { DayReward, type FirstTopUpVo, firstTopUpTables } from '../../../src/modules/firstTopUp/tables';
import { cycleWithout } from '../../content/tables/firstTopUpCycles';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { itemPairs } from '../rules/itemPairs';
import { isNeedless } from '../rules/needless';
import { TIP_BOUGHT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const { UNDERWAY, NORECEIVE, RECEIVE } = ActivityRewardStatusEnum;

/** `paid`, `free`, `extra` and `owned` list days: on which he paid, and whose rewards he has taken. */
interface Cycle {
  period: number;
  began: number;
  paid: number[];
  free: number[];
  extra: number[];
  /** When he has taken something last: that day's offer stays until midnight. */
  lastClaim?: number;
  /** Those whose other gift he has taken, as he had the pet. */
  owned?: number[];
}

const newCycle = (period: number): Cycle => ({ period, began: 0, paid: [], free: [1], extra: [], owned: [] });

/** Nobody is given a second egg of a pet that he has bought meanwhile. */
function ownedDays(player: Player, { period, extra, owned = [] }: Cycle): number[] {
  // The pet leads the day's gifts.
  const isPetHeld = ({ days, exAwardPar: [pet] }: FirstTopUpVo) =>
    !extra.includes(days) && isNeedless(player, pet.split(',')[0]);
  return [
    ...owned,
    ...rowsOfCycle(period)
      .filter(isPetHeld)
      .map(({ days }) => days),
  ];
}

const rowsOfCycle = (period: number, owned: readonly number[] = []) =>
  rowsOf(firstTopUpTables.days).filter((row) => row.period === cycleWithout(period, owned));

function standing(player: Player) {
  const cycle = player.keep('firstTopUp', () => newCycle(1));
  const rows = rowsOfCycle(cycle.period);
  const day = cycle.began ? daysBetween(cycle.began, player.game.now()) + 1 : 1;
  const statuses = (taken: number[], isEarned: (day: number) => boolean) =>
    rows.map(({ days }) => (taken.includes(days) ? RECEIVE : isEarned(days) ? NORECEIVE : UNDERWAY));
  const state = statuses(cycle.free, (days) => days <= day);
  const exState = statuses(cycle.extra, (days) => cycle.paid.includes(days));
  const waiting = [...state, ...exState].filter((one) => one === NORECEIVE).length;
  return { cycle, rows, day, state, exState, waiting };
}

function show(player: Player) {
  const { cycle, rows, day, waiting } = standing(player);
  const isOver = day > rows.length && !waiting;
  if (isOver && daysBetween(cycle.lastClaim ?? 0, player.game.now()) > 0) {
    // The table's last cycle comes again and again.
    Object.assign(cycle, newCycle(cycle.period + Number(rowsOfCycle(cycle.period + 1).length > 0)));
  }
  const { state, exState } = standing(player);
  const shown = cycleWithout(cycle.period, ownedDays(player, cycle));
  player.send(SC849_FirstRechargeInfoSchema, { cycle: shown, state, exState });
}

export const messages = [
  on(CS849_FirstRechargeInfoSchema, show),

  on(CS850_FirstRechargeReceiveSchema, (player, { day, index }) => {
    const { cycle, state, exState } = standing(player);
    const isFree = index === DayReward.FREE;
    if ((isFree ? state : exState)[day - 1] !== NORECEIVE) return;
    const owned = ownedDays(player, cycle);
    const row = rowsOfCycle(cycle.period, owned)[day - 1];
    if (!trade(player, [], itemPairs(row[isFree ? 'awardPar' : 'exAwardPar']))) return;
    cycle[isFree ? 'free' : 'extra'].push(day);
    cycle.lastClaim = player.game.now();
    if (!isFree && owned.includes(day)) (cycle.owned ??= []).push(day);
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

export const redDots = (player: Player) => ({ FirstCharge: standing(player).waiting });
export const newDay = show;
