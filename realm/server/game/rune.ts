/*
 * Keeps the runes that a player has set in numbered slots, answers the requests to set, raise and
 * tick them, and turns them into attributes. A rune is stored as its item and level; its cost, its
 * attributes and the level of the heart are worked out from the tables when asked for. Setting and
 * raising both check first, then trade with the bag, then write through `setRune`, and send their
 * own reply last. The red dot looks at the same state and tables without changing anything.
 */
import * as fuwen from '#proto/fuwen';
import { ItemContainerTypeEnum } from '#proto/item';
import { readEntries } from '../../../src/core/helpers/goods';
import type { TbPlace } from '../../../src/core/tables/simpleRecords';
import { runeTables } from '../../../src/modules/rune/tables';
import {
  attributesAt,
  costAt,
  gainsByRune,
  heartBonus,
  levelId,
  RUNE_DOT,
  RUNE_SYSTEM,
  runeTotals,
  RUNE_ESSENCE,
  takesRune,
  TIP_SLOT_CLOSED,
} from '../../../src/modules/rune/terms';
import { tell } from '../amounts';
import { on } from '../feature';
import { inventoryOf, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

export const TIP_RUNE_UNFIT = 16_110;

interface Rune {
  itemId: string;
  lv: number;
}

interface Runes {
  slots: Record<number, Rune>;
  /** Which kinds are ticked in the dialog that resolves runes: 1 or 0, by the number of the kind. */
  ticks: Record<number, number>;
}

const runesOf = (player: Player) => player.keep<Runes>('runes', () => ({ slots: {}, ticks: {} }));
const runeIn = (player: Player, pos: number): Rune | undefined => runesOf(player).slots[pos];
const setting = (key: string) => rowsOf(runeTables.tbRuneConfigData)[key].value;
const typeOf = (itemId: string): number | undefined => rowsOf(runeTables.tbRuneItemData)[itemId]?.type;
const qualityOf = (itemId: string) => itemTemplate(itemId)?.quality ?? 0;
/**
 * A row stands for a type and a level; the quality less `distinguish` picks the column in it. Were
 * `distinguish` 2, quality 4 would read column 2.
 */
const columnOf = ({ itemId }: Rune) => qualityOf(itemId) - Number(setting('distinguish'));
/**
 * Undefined past the highest level, which is how `costOf` recognises the top.
 */
const rowOf = ({ itemId, lv }: Rune, ahead = 0) =>
  rowsOf(runeTables.tbRuneUpLevelData)[levelId(typeOf(itemId) ?? 0, lv + ahead)];
const isSlotOpen = (player: Player, slot: TbPlace) => meets(player, slot.needGod, slot.addExp);

/** Nothing at the top. */
const costOf = (rune: Rune) =>
  rowOf(rune, 1) && readEntries(rowOf(rune).costMagic, [costAt(rowOf(rune), columnOf(rune)) ?? []]);

/** The heart gains a level for every so many levels of the runes. */
function heartLevel(player: Player): number {
  // The sum runs over all slots, so a fresh rune in place of a high one can lower the heart. The
  // number of entries in `addhurt` is the highest heart level.
  const levels = Object.values(runesOf(player).slots).reduce((sum, { lv }) => sum + lv, 0);
  return Math.min(
    Math.floor(levels / Number(setting('levelsPerHeart'))),
    setting('addhurt').split(';').length,
  );
}

/**
 * The red dot passes `gainsByRune` in place of the rule for putting on. An item without a type is
 * no rune and never fits. `set` includes the type standing in this very slot, which the rule also
 * gets as `old`.
 */
function fits(player: Player, pos: number, itemId: string, rule = takesRune): boolean {
  const kindOf = (id: string) => ({ type: typeOf(id) ?? 0, quality: qualityOf(id) });
  const old = runeIn(player, pos);
  const set = Object.values(runesOf(player).slots).map((rune) => kindOf(rune.itemId).type);
  return typeOf(itemId) !== undefined && rule(kindOf(itemId), old && kindOf(old.itemId), set);
}

function show(player: Player) {
  const fuWenData = Object.entries(runesOf(player).slots).map(([pos, rune]) => ({
    pos: Number(pos),
    ...rune,
  }));
  player.send(fuwen.SC2420_FuWenInfoSchema, { heartLv: heartLevel(player), fuWenData });
}

/** Only the whole state tells of the heart. */
function setRune(player: Player, pos: number, rune: Rune) {
  // Must be read before the slot is written, or no change would ever show.
  const before = heartLevel(player);
  runesOf(player).slots[pos] = rune;
  if (heartLevel(player) !== before) show(player);
}

/** What comes back into the bag when another takes its place: the rune, and all that has led it to its level. */
function releasedBy(rune: Rune) {
  // A raise from level n is paid by row n, so a rune of level 4 has cost rows 1 to 3. At level 1
  // the list is empty and only the rune goes back.
  const costs = Array.from({ length: rune.lv - 1 }, (_, i) =>
    costAt(rowOf({ ...rune, lv: i + 1 }), columnOf(rune)),
  );
  const spent = costs.reduce((sum, cost) => sum + Number(cost?.[1] ?? 0), 0);
  return spent ? [items(rune.itemId), items(RUNE_ESSENCE, spent)] : [items(rune.itemId)];
}

function putOn(player: Player, { pos, itemId }: fuwen.CS2421_FuWenPutOn) {
  const slot: TbPlace | undefined = rowsOf(runeTables.tbRunePosData)[pos];
  if (!slot || !demandOpen(player, RUNE_SYSTEM)) return;
  if (!isSlotOpen(player, slot)) return tell(player, TIP_SLOT_CLOSED, slot.addExp);
  if (!fits(player, pos, itemId)) return tell(player, TIP_RUNE_UNFIT);
  const old = runeIn(player, pos);
  // The new rune is paid and the old one returned in one trade; if that is refused, the slot stays
  // as it was.
  if (!trade(player, [items(itemId)], old ? releasedBy(old) : [])) return;
  setRune(player, pos, { itemId, lv: 1 });
  player.send(fuwen.SC2421_FuWenPutOnSchema, { pos, itemId });
}

function raise(player: Player, { pos }: fuwen.CS2422_FuWenLv) {
  const rune = runeIn(player, pos);
  if (!rune) return;
  const cost = costOf(rune);
  if (!cost) return tell(player, TIP_LADDER_TOP);
  if (!trade(player, cost)) return;
  // A new object is stored, so `rune.lv` in the reply below is still the old level.
  setRune(player, pos, { ...rune, lv: rune.lv + 1 });
  player.send(fuwen.SC2422_FuWenLvSchema, { pos, lv: rune.lv + 1 });
}

function tick(player: Player, { resolveSelect }: fuwen.CS2423_FuWenResolveSelect) {
  const tabs = setting('colorType').split(';').length;
  for (const { type, select } of resolveSelect) {
    // Kinds outside the tabs are dropped, so a request cannot add keys at will; any `select` but 1
    // counts as unticked.
    if (type >= 1 && type <= tabs) runesOf(player).ticks[type] = Number(select === 1);
  }
  player.send(fuwen.SC2423_FuWenResolveSelectSchema);
}

function showTicks(player: Player) {
  const resolveSelect = Object.entries(runesOf(player).ticks).map(([type, select]) => ({
    type: Number(type),
    select,
  }));
  player.send(fuwen.SC2424_FuWenResolveSelectInfoSchema, { resolveSelect });
}

export const messages = [
  on(fuwen.CS2420_FuWenInfoSchema, show),
  on(fuwen.CS2421_FuWenPutOnSchema, putOn),
  on(fuwen.CS2422_FuWenLvSchema, raise),
  on(fuwen.CS2423_FuWenResolveSelectSchema, tick),
  on(fuwen.CS2424_FuWenResolveSelectInfoSchema, showTicks),
];

export const attributes = (player: Player) =>
  runeTotals(
    Object.values(runesOf(player).slots).flatMap((rune) => attributesAt(rowOf(rune), columnOf(rune))),
    heartBonus(setting('addhurt'), heartLevel(player)),
  );

export function redDots(player: Player) {
  const canGain = (slot: TbPlace) => {
    const rune = runeIn(player, slot.id);
    const cost = rune && costOf(rune);
    // A raise that can be paid is enough by itself; only otherwise is the bag searched for a
    // better rune.
    if (cost && canPay(player, cost)) return true;
    // A closed slot gets an empty list, so nothing in the bag can light the dot for it.
    const bag = isSlotOpen(player, slot) ? inventoryOf(player).cells(ItemContainerTypeEnum.BACKPACK) : [];
    return bag.some(([, { id }]) => fits(player, slot.id, id, gainsByRune));
  };
  return {
    [RUNE_DOT]: isOpen(player, RUNE_SYSTEM) && Object.values(rowsOf(runeTables.tbRunePosData)).some(canGain),
  };
}
