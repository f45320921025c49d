/*
 * Lets a player raise several souls, one ladder for each type, and adds a suit on top of them. A
 * raise goes through the soul's ladder, which holds the steps, costs and chances, and is answered
 * with the soul's new state. The suit is not stored: it is worked out from the souls' current
 * levels whenever attributes or a blow need it, so it can't fall out of step with them.
 */
import {
  CS2344_DaoPoInfoSchema,
  CS2345_DaoPoUpSchema,
  SC2344_DaoPoInfoSchema,
  SC2345_DaoPoUpSchema,
} from '#proto/shenbing';
import { readEntries } from '../../../src/core/helpers/goods';
import { ID_DUAL_BLADES } from '../../../src/modules/dualBlades/terms';
import { knifeSoulTables, SOULS } from '../../../src/modules/knifeSoul/tables';
import { UIEnum } from '../../../src/ui/UIEnum';
import { tell } from '../amounts';
import type { Hit } from '../combat/hooks';
import { ownBlowOf } from '../combat/ownBlowOf';
import { on } from '../feature';
import type { Player } from '../Player';
import { chance } from '../rules/draws';
import { Ladder } from '../rules/Ladder';
import { TIP_INVALID } from '../rules/tips';
import { rowsOf } from '../tables';

/** Type n stands at n − 1. */
export const souls = Array.from(
  { length: SOULS },
  (_, i) =>
    new Ladder({
      name: `knifeSoul${i + 1}`,
      system: ID_DUAL_BLADES,
      // Rows of all types share one table; the ladder at index 0 takes those of type 1.
      steps: () =>
        Object.values(rowsOf(knifeSoulTables.KnifeSoulVos)).filter(({ type }) => Number(type) === i + 1),
      cost: (row) => readEntries(row.costmagic, row.costvalue),
      chance: (row) => row.propbability,
      attributes: (row) => row.propertys,
    }),
);

/**
 * Level is 0 and star undefined for a soul whose ladder gives no row for the player.
 */
const soulsOf = (player: Player) =>
  souls.map((soul, i) => ({
    type: i + 1,
    level: soul.at(player)?.Multiplicity ?? 0,
    star: soul.at(player)?.lv,
  }));

/** The highest that all three have reached. */
function suitOf(player: Player) {
  // The last row that fits wins, so the table must run from the lowest suit to the highest.
  // Undefined if not even the first is reached.
  return Object.values(rowsOf(knifeSoulTables.KnifeSoultSuit)).findLast((suit) =>
    soulsOf(player).every((soul) => suit.isReachedBy(soul)),
  );
}

export const messages = [
  on(CS2344_DaoPoInfoSchema, (player) =>
    player.send(SC2344_DaoPoInfoSchema, { shenBingData: soulsOf(player) }),
  ),
  on(CS2345_DaoPoUpSchema, (player, { type }) => {
    // Types count from 1, so 0 and anything above SOULS find no ladder and are refused.
    const soul = souls[type - 1];
    if (!soul) return tell(player, TIP_INVALID);
    // The state is read after the raise, so the answer has the new level, and it carries this one
    // soul instead of the whole list.
    if (soul.raise(player)) player.send(SC2345_DaoPoUpSchema, { shenBingData: soulsOf(player)[type - 1] });
  }),
];

export const attributes = (player: Player) => [
  ...souls.flatMap((soul) => soul.attributes(player)),
  ...(suitOf(player)?.propertys ?? []),
];

export const redDots = (player: Player) => ({
  [UIEnum.KNIFE_SOUL]: souls.some((soul) => soul.canRaise(player)),
});

export const viewed = (player: Player) => ({ shenBingBiHun: soulsOf(player) });

/** The suit's effect: now and then a blow is stronger. */
export function softens(hit: Hit) {
  // Without a blow that ownBlowOf accepts, or without a suit, the hit stays as it is and no chance
  // is drawn.
  const player = ownBlowOf(hit);
  const suit = player && suitOf(player);
  // The bonus is a share on top: with 0.5 a hit of 200 becomes 300.
  if (suit && chance(player.game) < suit.chance) hit.amount *= 1 + suit.bonus;
}
