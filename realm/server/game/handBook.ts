/*
 * Raises handbook cards level by level, each step paid with the card's own item. The player's
 * state holds just a level by card key; costs and attributes are read from the row for that key
 * and level. The same rows tell which items are still wanted, what the levels give him and when
 * the red dot is lit.
 */
import {
  CS2370_HandBookInfoSchema,
  CS2371_HandBookUpSchema,
  SC2370_HandBookInfoSchema,
  SC2371_HandBookUpSchema,
} from '#proto/handbook';
import {
  type HandBookEntryVo,
  handBookTables,
  type HandBookVo,
  ID_HANDBOOK,
} from '../../../src/modules/handBook/tables';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { takenBy } from '../rules/materials';
import { demandOpen, isOpen } from '../rules/systems';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

/** By card. */
const levelsOf = (player: Player) => player.keep('handBook', (): Record<string, number> => ({}));
/**
 * Level 3 of a card `a` is the row `a_3`. Undefined means that there is no such level, which is
 * how a card at its top is recognised.
 */
const rowOf = (key: string, level: number): HandBookVo | undefined =>
  rowsOf(handBookTables.HandBookVos1)[`${key}_${level}`];
const entries = () => Object.values(rowsOf(handBookTables.HandBookListVos2));
/**
 * A card that was never raised counts as level 0, so its next row is that of level 1.
 */
const nextOf = (player: Player, { id }: HandBookEntryVo) => rowOf(id, (levelsOf(player)[id] ?? 0) + 1);

export const messages = [
  on(CS2370_HandBookInfoSchema, (player) => {
    const info = Object.entries(levelsOf(player)).map(([key, value]) => ({ key, value }));
    player.send(SC2370_HandBookInfoSchema, { info });
  }),

  on(CS2371_HandBookUpSchema, (player, { key }) => {
    const entry = entries().find(({ id }) => id === key);
    const next = entry && nextOf(player, entry);
    // The trade stands last because it takes the items; the checks before it must have passed by
    // then.
    if (!next || !demandOpen(player, ID_HANDBOOK) || !trade(player, [items(entry.typeitemid, next.cost)]))
      return;
    levelsOf(player)[key] = next.level;
    player.send(SC2371_HandBookUpSchema, { key, level: next.level });
  }),
];

export const stillTakes = takenBy({
  rows: () => Object.values(rowsOf(handBookTables.HandBookVos1)),
  cost: ({ key, cost }) =>
    entries().flatMap(({ id, typeitemid }) => (id === key ? [items(typeitemid, cost)] : [])),
  // A level not yet reached is paid for once, others no more: at level 2, row 2 gives 0 and row 3
  // gives 1.
  times: (player, { key, level }) => Number(level > (levelsOf(player)[key] ?? 0)),
});

/**
 * Only the row of the present level counts; the rows below it are not added up.
 */
export const attributes = (player: Player) =>
  Object.entries(levelsOf(player)).flatMap(([key, level]) => rowOf(key, level)?.propertys ?? []);

/**
 * A card without a next row costs Infinity here, so no number of items lights the dot for it.
 */
export const redDots = (player: Player) => ({
  HandBook_0:
    isOpen(player, ID_HANDBOOK) &&
    entries().some(
      (entry) => inventoryOf(player).count(entry.typeitemid) >= (nextOf(player, entry)?.cost ?? Infinity),
    ),
});
