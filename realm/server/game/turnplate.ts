// The wheel of top-ups: each gold topped up is a point.
import {
  CS2390_ZhuanPanInfoSchema,
  CS2391_ZhuanPanOpenSchema,
  CS2392_GetZhuanPanRewardSchema,
  SC2390_ZhuanPanInfoSchema,
  SC2391_ZhuanPanOpenSchema,
} from '#proto/player';
import { idOf, readRewards } from '../../../src/core/helpers/goods';
import { turnplateTables } from '../../../src/modules/turnplate/tables';
import {
  pointsAfter,
  TIP_NO_SPIN_LEFT,
  TIP_TOO_FEW_POINTS,
  TurnplateType,
  ID_TURNPLATE,
} from '../../../src/modules/turnplate/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { payPrize, startDraw } from '../rules/draws';
import { demandOpen, isOpen } from '../rules/systems';
import { rowsOf } from '../tables';

const SYSTEM = ID_TURNPLATE;
/**
 * Names both the kept list of prizes and the draw that waits to be paid, so spinning and claiming
 * must share it.
 */
const DRAW = 'turnplate';

const setting = (key: string) => rowsOf(turnplateTables.tbTurnplateConfigData)[key];
/**
 * The length of this list is also the number of spins taken; there is no separate counter.
 */
const wonBy = (player: Player) => player.keep(DRAW, () => ({ ids: [] as string[] })).ids;
const isOver = (player: Player) =>
  wonBy(player).length >= Number(setting(TurnplateType.CONFIG.MAX_NUM).parameter);
const pointsOf = (player: Player) =>
  pointsAfter(rowsOf(turnplateTables.tbTurnplateData), player.state.allRecharge, wonBy(player).length);

/**
 * Sends the whole sum topped up, not the points left after earlier spins.
 */
const show = (player: Player) =>
  player.send(SC2390_ZhuanPanInfoSchema, { haveIntegral: player.state.allRecharge, itemId: wonBy(player) });

function spin(player: Player) {
  if (!demandOpen(player, SYSTEM)) return;
  if (isOver(player)) return tell(player, TIP_NO_SPIN_LEFT);
  // Points are never deducted anywhere: what is left follows from the total topped up and the
  // spins taken. That is why the draw below has no cost.
  const { left, needed } = pointsOf(player);
  if (left < needed) return tell(player, TIP_TOO_FEW_POINTS, needed);
  const { awardTypes, parameter } = setting(TurnplateType.CONFIG.AWARDS);
  // Weights are squares of the place in the table: 1, 4, 9 and so on. Prizes already won are
  // removed afterwards, so the others keep their weights; with the third of three gone, the odds
  // are 1 to 4.
  const prizes = readRewards(awardTypes, parameter)
    .map((goods, i) => ({ goods, id: idOf(goods), weight: (i + 1) ** 2 }))
    .filter(({ id }) => !wonBy(player).includes(id));
  const prize = startDraw(player, DRAW, {
    cost: [],
    prizes,
    rewardOf: ({ goods }) => [goods],
    title: '充值转盘奖励',
  });
  // Without a prize no spin is counted and no answer is sent.
  if (!prize) return;
  // Counted now: the client asks how the wheel stands before it claims.
  wonBy(player).push(prize.id);
  player.send(SC2391_ZhuanPanOpenSchema, { haveIntegral: player.state.allRecharge, itemId: prize.id });
}

/**
 * A spin only settles the prize; the goods are handed over by the later claim.
 */
export const messages = [
  on(CS2390_ZhuanPanInfoSchema, show),
  on(CS2391_ZhuanPanOpenSchema, spin),
  on(CS2392_GetZhuanPanRewardSchema, (player) => payPrize(player, DRAW)),
];

/** That takes its button away. */
export const ready = (player: Player) => isOver(player) && show(player);

export function happened(player: Player, { kind }: Deed) {
  if (kind === 'topUp' && isOpen(player, SYSTEM)) show(player);
}

/** For which he has the points. */
const spinsLeft = (player: Player) =>
  Object.values(rowsOf(turnplateTables.tbTurnplateData)).filter(
    ({ id, consumeIntegral }) => id > wonBy(player).length && consumeIntegral <= player.state.allRecharge,
  ).length;

/**
 * False hides the dot, otherwise it is a count. After two prizes, only rows with an id above 2 can
 * count.
 */
export const redDots = (player: Player) => ({
  Turnplate: isOpen(player, SYSTEM) && !isOver(player) && spinsLeft(player),
});
