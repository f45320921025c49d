// The turntable of the double-edged window: the week's top-ups earn spins, which multiply a stake of gold.
import {
  CS841_ActivityZhuanPanInfoSchema,
  CS842_ActivityZhuanPanOptSchema,
  SC841_ActivityZhuanPanInfoSchema,
  SC842_ActivityZhuanPanOptSchema,
} from '#proto/activity';
import { readEntries } from '../../../src/core/helpers/goods';
import { DOUBLE_EDGED_ACTIVITY } from '../../../src/modules/doubleEdged/terms';
import { turnplateActivityTables } from '../../../src/modules/turnplateActivity/tables';
import { Tip, TurnplateOpt } from '../../../src/modules/turnplateActivity/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { payPrize, startDraw } from '../rules/draws';
import { residentsOf } from '../rules/residents';
import { demandPage, isOpen, systemsBehind } from '../rules/systems';
import { canPay } from '../rules/trade';
import { rowsOf } from '../tables';

const DRAW = 'turnplateActivity';
const RECORDS_KEPT = 10;

/**
 * The place in this list is the number of spins taken before it: the first spin uses stage 0.
 */
const stages = () => Object.values(rowsOf(turnplateActivityTables.tbTurnplateActivityData));
/**
 * Makes a new object each time, because the week's figures are changed in place.
 */
const none = () => ({ recharge: 0, spins: 0 });
/** What he has earned before he can get at the wheel waits for him. */
const thisWeek = (player: Player) =>
  player.weekly(DRAW, (_, newest?: ReturnType<typeof none>) =>
    newest && !systemsBehind(DOUBLE_EDGED_ACTIVITY).every((id) => isOpen(player, id)) ? newest : none(),
  );
/** Names, and the gold that they have won. */
const recordsOf = (game: GameServer) =>
  game.keep(DRAW, () => ({ list: [] as { key: string; value: number }[] })).list;
/**
 * With terms of 100, 500 and 1000, a recharge of 600 has earned two spins.
 */
const earned = (player: Player) =>
  stages().filter(({ termValue }) => Number(termValue) <= thisWeek(player).recharge).length;
const spinsLeft = (player: Player) => earned(player) - thisWeek(player).spins;

function show(player: Player) {
  const { recharge, spins } = thisWeek(player);
  // The first stage not yet earned, provided that the terms rise. Past the last stage it is
  // undefined, and nothing more is asked for.
  const toEarn = stages().at(earned(player));
  player.send(SC841_ActivityZhuanPanInfoSchema, {
    id: spins,
    leftCount: spinsLeft(player),
    rechargeGold: recharge,
    needRecharge: toEarn ? Number(toEarn.termValue) - recharge : 0,
    recordList: recordsOf(player.game),
  });
}

/**
 * A stake of 300 and a factor of 1.5 give 450 gold. The index stays with the sector because the
 * client is told where the wheel stops.
 */
const sectorsOf = (stage: number) => {
  const { lotteryList, costValue } = stages()[stage];
  return lotteryList.map(([times, weight], index) => ({
    index,
    gold: Math.round(Number(times) * Number(costValue)),
    weight: Number(weight),
  }));
};

function spin(player: Player) {
  if (!demandPage(player, DOUBLE_EDGED_ACTIVITY)) return;
  // Also keeps the lookup below in range, as he can't have earned more spins than there are
  // stages.
  if (spinsLeft(player) <= 0) return tell(player, Tip.NO_SPIN);
  const { spins } = thisWeek(player);
  const { costType, costValue } = stages()[spins];
  const prize = startDraw(player, DRAW, {
    cost: readEntries(costType, costValue),
    prizes: sectorsOf(spins),
    rewardOf: ({ gold }) => [{ of: 'gold', count: gold }],
    title: '幸运转盘奖励',
  });
  // A draw that doesn't come about leaves the spin and the records untouched.
  if (!prize) return;
  // Counted after the draw, whose stake and sectors belong to the stage before this step.
  thisWeek(player).spins++;
  recordsOf(player.game).unshift({ key: player.common.name, value: prize.gold });
  // The newest stands first, so cutting the list at ten drops the oldest.
  recordsOf(player.game).splice(RECORDS_KEPT);
  player.send(SC842_ActivityZhuanPanOptSchema, { index: prize.index });
}

export const messages = [
  on(CS841_ActivityZhuanPanInfoSchema, show),
  on(CS842_ActivityZhuanPanOptSchema, (player, { type }) => {
    // Any other type is taken as a claim. The new count of spins goes out then, not with the
    // result of the spin.
    if (type === TurnplateOpt.SPIN) return spin(player);
    payPrize(player, DRAW);
    show(player);
  }),
];

/** The realm's own people have spun already. */
export function start(game: GameServer) {
  const records = recordsOf(game);
  // Records that are already kept stay as they are, so the list is filled just once.
  if (records.length) return;
  // The first resident gets sector 0 of stage 0, the second sector 1 of stage 1, and so on. Each
  // stage therefore needs a sector at its own index.
  for (const [i, { common }] of residentsOf(game).slice(0, stages().length).entries())
    records.push({ key: common.name, value: sectorsOf(i)[i].gold });
}

export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'topUp') return;
  // Added without asking whether the wheel is open to him, so that early top-ups are not lost.
  thisWeek(player).recharge += deed.gold;
  show(player);
}

export function redDots(player: Player) {
  const left = spinsLeft(player);
  // The stage is looked up only with a spin left, since after the last one there is none at that
  // index.
  const stage = left > 0 && stages()[thisWeek(player).spins];
  const canSpin = stage && canPay(player, readEntries(stage.costType, stage.costValue));
  // The dot shows the spins left, but only if he can pay the next stake.
  return { [`${DOUBLE_EDGED_ACTIVITY}_3`]: canSpin && left };
}
