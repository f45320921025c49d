/*
 * Lets players drink potions that raise their attributes for good, up to a number that depends on
 * their level. How many of each kind a player has drunk is kept with him, and the limit, the
 * attributes and the red dot are all worked out from that count and the table rows.
 */
import {
  CS3050_YaoShuiInfoSchema,
  type CS3051_YaoShuiEat,
  CS3051_YaoShuiEatSchema,
  SC3050_YaoShuiInfoSchema,
  SC3051_YaoShuiEatSchema,
} from '#proto/yaoshui';
import { TIP_MOST_TAKEN } from '../../../src/core/commonWords';
import { type FortifiersVo, POTIONS_DOT, potionTables } from '../../../src/modules/potions/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const drunkBy = (player: Player) => player.keep<Record<string, number | undefined>>('potions', () => ({}));
const potions = () => Object.values(rowsOf(potionTables.fortifiersVos));
const countOf = (player: Player, { key }: FortifiersVo) => drunkBy(player)[key] ?? 0;
/**
 * Never negative, even if the limit at his level lies below what he has drunk.
 */
const roomFor = (player: Player, potion: FortifiersVo) =>
  Math.max(0, potion.maxAt(player.common.lv) - countOf(player, potion));
const entryOf = (player: Player, potion: FortifiersVo) => ({
  key: potion.key,
  value: countOf(player, potion),
});

function drink(player: Player, { itemId }: CS3051_YaoShuiEat) {
  const potion: FortifiersVo | undefined = rowsOf(potionTables.fortifiersVos)[itemId];
  if (!potion) return;
  if (!roomFor(player, potion)) return tell(player, TIP_MOST_TAKEN);
  // The potion is taken from him first; the count rises only if that succeeded.
  if (!trade(player, [items(itemId)])) return;
  drunkBy(player)[itemId] = countOf(player, potion) + 1;
  player.send(SC3051_YaoShuiEatSchema, { yaoShuiData: entryOf(player, potion) });
}

export const messages = [
  on(CS3050_YaoShuiInfoSchema, (player) =>
    player.send(SC3050_YaoShuiInfoSchema, {
      yaoShuiData: potions().map((potion) => entryOf(player, potion)),
    }),
  ),
  on(CS3051_YaoShuiEatSchema, drink),
];

/** As many as he may drink at his level. */
export function takesNow(player: Player, itemId: string): number | undefined {
  // An item that is no potion gives undefined, while a potion whose limit is reached gives 0, so
  // callers can tell the two apart.
  const potion: FortifiersVo | undefined = rowsOf(potionTables.fortifiersVos)[itemId];
  return potion && roomFor(player, potion);
}

/**
 * The row is asked for the effect of the whole count, not of one potion times the count. Kinds not
 * yet drunk add nothing.
 */
export const attributes = (player: Player) =>
  potions().flatMap((potion) => (countOf(player, potion) ? potion.propertysOf(countOf(player, potion)) : []));

/**
 * Lit when at least one kind is both in the bag and still allowed at his level.
 */
export const redDots = (player: Player) => ({
  [POTIONS_DOT]: potions().some(
    (potion) => roomFor(player, potion) > 0 && inventoryOf(player).count(potion.key) > 0,
  ),
});
