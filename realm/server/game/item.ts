/*
 * Answers a player's requests about his items: using, moving, destroying and sorting them, adding
 * bag cells, and changing gear. A request names a stack by `realId` too, and is dropped when that
 * no longer matches what he holds. Changes of cells run in `inventory.transaction`, whose callback
 * returns false to give them up. The longest path is that of using: `use` and `useAll` both go
 * through `refusalOf`, which answers with a tip, 0 for success or `TOLD` for silence.
 */
import { create } from '@bufbuild/protobuf';
import {
  CS2890_ItemExtendGridSchema,
  CS303_ItemsUseSchema,
  CS304_EquipPutOnSchema,
  CS305_EquipGetOffSchema,
  CS307_BatchItemsUseSchema,
  CS314_InitItemsSchema,
  CS316_ItemsMoveSchema,
  CS317_ItemsDropSchema,
  CS318_ItemsClearUpSchema,
  CS320_OneKeyBatchUseSchema,
  CS321_ItemsDeleteSchema,
  ItemChangeSource,
  ItemContainerTypeEnum,
  ItemInfoSchema,
  SC303_ItemsUseSchema,
  SC304_EquipPutOnSchema,
  SC305_EquipGetOffSchema,
  SC314_InitItemsSchema,
} from '#proto/item';
import { CS46_UseHuiChengFuSchema, CS47_UseRandomFuSchema } from '#proto/map';
import { HOME_SCROLL, RANDOM_SCROLL } from '../../../src/core/commonItems';
import {
  TIP_BAG_FULL,
  TIP_LEAVE_FIRST,
  TIP_LEVEL_TO_USE,
  TIP_NONE_LEFT,
} from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import { isWorn, lackFor } from '../../../src/core/helpers/wearing';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import { ItemContainControl } from '../../../src/modules/bag/ItemContainControl';
import { priceOfCells, propsTables } from '../../../src/modules/bag/tables';
import {
  HEALING,
  REMOTE_WAREHOUSE,
  restAfter,
  usedAtOnce,
  WAREHOUSE_KEEPER,
} from '../../../src/modules/bag/terms';
import { shopTables } from '../../../src/modules/shop/tables';
import { TIP_STORE_FULL } from '../../../src/modules/treasure/terms';
import { userTables } from '../../../src/modules/user/tables';
import { allowsUse } from '../../../src/world/scene/mapKinds';
import { refuse, setAmounts, tell } from '../amounts';
import { isInPk } from '../combat/carriedBuffs';
import { on } from '../feature';
import { equipTemplate, inventoryOf, itemTemplate } from '../items/Inventory';
import { dress, lookOf, looks } from '../items/looks';
import { outfitOf } from '../items/raiseWorn';
import { starterBag, starterGear } from '../items/starterBag';
import { type Use, uses as plainUses } from '../items/uses';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { buyBack, buyBackAll, spareOf, usableBy } from '../rules/needless';
import { trade } from '../rules/trade';
import { isNearPerson } from '../scene/isNear';
import { mapRow } from '../scene/mapRow';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { TIP_STONE_NEEDED } from './goldEquipment';
import { hasPrivilege } from './privilege';
import { mayEmptyStore } from './treasure';
import { grantedCells, withheldCells } from './weekMonthCard';

const TIP_FAR_FROM_WAREHOUSE = 5113;
export const TIP_NOT_IN_PK = 1107;
export const TIP_RESTS = 1106;

const { BACKPACK, WAREHOUSE, LotteryStore } = ItemContainerTypeEnum;

const TIP_NOTHING_TO_USE = 1100;
const TIP_NOT_FOR_JOB = 1101;
const TIP_NO_MORE_CELLS = 5112;

// ---------------------------------------------------------------- using

/** Milliseconds by which a request may come too soon, for the way is not always equally long. */
const EARLY = 500;
/**
 * Refusals that a smaller number may get round; with any other one the whole request fails.
 */
const MAY_TAKE_FEWER = [TIP_BAG_FULL, TIP_NO_MORE_CELLS, TIP_NONE_LEFT];
/** In place of a tip. */
const TOLD = -1;

/** A stack as a request names it; `index` is the player's choice, where the item has one. */
interface Wish {
  itemContainerType: number;
  position: number;
  /**
   * Compared with the stack now in the cell, so that a late request doesn't hit whatever has taken
   * its place.
   */
  realId: string;
  index?: number;
}

/** The tip that says why nothing was used; 0 when it was, `TOLD` when he has heard it already. */
function refusalOf(player: Player, wish: Wish, count: number): number {
  const { itemContainerType: container, position, realId, index = 0 } = wish;
  const inventory = inventoryOf(player);
  const held = inventory.at(container, position);
  const template = held && itemTemplate(held.id);
  if (container !== BACKPACK || !template || held.realId !== realId) return TOLD;
  // A number that `usedAtOnce` would change is turned down, not cut to size.
  if (count !== usedAtOnce(template, held.count, count)) return TOLD;
  // What he has besides keeps him from using none of these.
  const useless = Math.max(0, held.count - usableBy(player, held.id));
  // The smaller of two numbers: with 10 held, 7 of them usable and 5 spare by `spareOf`, `useless`
  // is 3, so 3 are spare and 7 useful.
  const spare = Math.min(useless, spareOf(player, container, position));
  const useful = held.count - spare;
  // He asked for more than is of use, so the spare part is bought back first and the rest goes
  // through all the checks again. Of 10 with 3 spare, 3 are sold and 7 used. If nothing is useful,
  // the sale alone is the success.
  if (count > useful) {
    if (!buyBack(player, container, position, spare)) return TOLD;
    return useful ? refusalOf(player, wish, useful) : 0;
  }
  const effect = player.game.named('uses', template.useMagicProId);
  if (!effect) return TOLD;
  // This tip needs the level as well, which a returned number can't carry. It is told here, and
  // `TOLD` keeps the caller from adding another.
  if (template.lv > player.common.lv) {
    tell(player, TIP_LEVEL_TO_USE, template.lv);
    return TOLD;
  }
  if (!allowsUse(template.useMagicProId, mapRow(player))) return TIP_LEAVE_FIRST;
  // Rests are noted under the template's key, so items that share a key also share their rest.
  const { key, ms } = restAfter(template);
  const rests = player.visit('itemRests', (): Record<string, number | undefined> => ({}));
  const now = player.game.now();
  if ((rests[key] ?? 0) > now) return TIP_RESTS;
  if (template.useMagicProId === HEALING && isInPk(player)) return TIP_NOT_IN_PK;
  const cost = readEntries(template.consumePropertyId, [template.consumePropertyPar.join()]);
  // Takes the units and their cost and runs the effect, all in one transaction, so that a refusal
  // by the effect gives up the rest too. A trial gives it up even after success: it only finds out
  // whether the number would pass. Neither the deed nor the rest is noted then.
  const run = (units: number, isTrial = false): number => {
    let refusal = TOLD;
    const isUsed = inventory.transaction(() => {
      // If the stack or the cost can't be taken, `refusal` is still `TOLD`, and the caller adds no
      // tip.
      if (!inventory.take(container, position, units) || !trade(player, cost, [], { times: units }))
        return false;
      refusal = effect(player, template.useMagicPropar, units, { itemId: template.id, index });
      return !refusal && !isTrial;
    });
    if (isUsed) did(player, { kind: 'use', id: template.id, count: units });
    // With a rest of 3000 ms the next use is let through after 2500.
    if (isUsed && ms) rests[key] = now + ms - EARLY;
    return refusal;
  };
  const refusal = run(count);
  // Success ends here as well, since 0 isn't in the list.
  if (!MAY_TAKE_FEWER.includes(refusal)) return refusal;
  // As many as the bag has room for, or has still to grow.
  let fits = 0;
  // Finds the largest number that passes, by trials with halved steps. For 10 asked and room for 6
  // the steps are 8, 4, 2 and 1: 8 fails, 4 passes, 6 passes, 7 fails. The full number is left
  // out, as it has just been refused.
  for (let step = 2 ** Math.floor(Math.log2(count)); step >= 1; step /= 2)
    if (fits + step < count && !run(fits + step, true)) fits += step;
  // What boxes bring is drawn anew, and may need more.
  while (fits > 0 && run(fits)) fits--;
  // `fits` is now the number really used. If it fell to 0, the refusal of the full number is the
  // one to tell.
  return fits ? 0 : refusal;
}

function use(player: Player, wish: Wish, count = 1): boolean {
  const refusal = refusalOf(player, wish, count);
  // `TOLD` is below 0, so it stays silent here but still counts as a failure in the result.
  if (refusal > 0) tell(player, refusal);
  return !refusal;
}

/**
 * Everything that he can use by the stack, but for what has him choose, and what nothing takes any more; what is refused keeps
 * nothing else back.
 */
function useAll(player: Player) {
  // Sold before the bag is listed, so the stacks that go this way aren't tried below.
  const hasSold = buyBackAll(player);
  const usable = inventoryOf(player)
    .cells(BACKPACK)
    .filter(([, { id }]) => {
      const template = itemTemplate(id);
      return template?.batch && template.useMagicProId !== 'M_SelectItem' && template.lv <= player.common.lv;
    });
  // The list was drawn up before the first use. If an earlier stack's effect has put something
  // else into a cell, the check of `realId` passes over it silently.
  const refusals = usable
    .map(([position, { realId, count }]) =>
      refusalOf(player, { itemContainerType: BACKPACK, position, realId }, count),
    )
    // What is still needed waits in the bag, each time.
    .filter((refusal) => refusal !== TIP_STONE_NEEDED);
  // He hears this only when no stack was tried and nothing was sold. Stacks that wait for a stone
  // don't count as tried.
  if (!refusals.length && !hasSold) tell(player, TIP_NOTHING_TO_USE);
  // The set tells each tip once, however many stacks were refused for the same reason.
  for (const refusal of new Set(refusals)) if (refusal > 0) tell(player, refusal);
}

/**
 * Uses one unit of the first stack with this id; without such a stack nothing happens.
 */
function useFirst(player: Player, id: string) {
  const found = inventoryOf(player)
    .cells(BACKPACK)
    .find(([, held]) => held.id === id);
  if (found) use(player, { itemContainerType: BACKPACK, position: found[0], realId: found[1].realId });
}

// ---------------------------------------------------------------- moving

const mayReachWarehouse = (player: Player) =>
  hasPrivilege(player, REMOTE_WAREHOUSE) ||
  isNearPerson(player, WAREHOUSE_KEEPER) ||
  refuse(player, TIP_FAR_FROM_WAREHOUSE);

/**
 * A `target` below 0 means any place where the stack fits. On a taken cell the two stacks change
 * places, but one from the treasure store is stowed elsewhere instead.
 */
function move(player: Player, from: number, position: number, realId: string, to: number, target: number) {
  const inventory = inventoryOf(player);
  // The treasure store can be moved out of but not into.
  const isWay = [BACKPACK, WAREHOUSE, LotteryStore].includes(from) && [BACKPACK, WAREHOUSE].includes(to);
  const held = inventory.at(from, position);
  if (!isWay || held?.realId !== realId || target >= inventory.size(to)) return;
  if (from === LotteryStore && !mayEmptyStore(player)) return;
  // Asked only when the warehouse is involved, because the check itself tells him that he is too
  // far away.
  if ([from, to].includes(WAREHOUSE) && !mayReachWarehouse(player)) return;
  const isMoved = inventory.transaction(() => {
    // Emptied first, so that a stack moved onto its own cell doesn't find itself there as `other`,
    // and stowing within the same container can use the cell again.
    inventory.set(from, position, undefined);
    const other = inventory.at(to, target);
    // Nothing is swapped into the treasure store: it is no second warehouse.
    if (target < 0 || (other && from === LotteryStore)) return inventory.stow(to, held);
    inventory.set(to, target, held);
    if (other) inventory.set(from, position, other);
    return true;
  }, ItemChangeSource.ITEMMOVE);
  // Only stowing can fail here, so the tip depends on which container had no room.
  if (!isMoved) tell(player, to === BACKPACK ? TIP_BAG_FULL : TIP_STORE_FULL);
}

/**
 * The whole stack, or as many of it as he was asked about. Of one that he can use only in part, that goes which he can't: who
 * wants its worth doesn't throw away the rest.
 */
function destroy(player: Player, { itemContainerType: container, position, realId }: Wish, asked = 0) {
  const inventory = inventoryOf(player);
  const held = inventory.at(container, position);
  // Gear has to be taken off before it can be destroyed.
  if (held?.realId !== realId || ItemContainControl.isWorn(container)) return;
  // Without a number the whole stack is meant; 50 asked of a stack of 20 are cut to 20.
  const count = Math.min(asked || held.count, held.count);
  const spare = Math.min(count, spareOf(player, container, position));
  // As soon as some are spare, only those go: of 10 with 3 spare, a request for all 10 sells 3 and
  // leaves 7.
  if (spare) buyBack(player, container, position, spare);
  else inventory.transaction(() => inventory.take(container, position, count));
}

/**
 * The cells withheld from him lower the top: a limit of 200 with 20 withheld lets the bag grow to
 * 180.
 */
const mostCells = (player: Player) =>
  Number(rowsOf(userTables.gameSet).bagNumMax?.value) - withheldCells(player);

export const uses: Record<string, Use> = {
  ...plainUses,
  M_BagCells(player, cells, count, { itemId }) {
    const { packIndex, bagExpandCard } = player.state;
    const most = mostCells(player);
    // Refused only when the last pouch would bring nothing at all. With 100 cells, a top of 125
    // and 10 cells a pouch, three pass, since 100 + 20 is below 125, and the third brings 5; a
    // fourth is refused.
    if (packIndex + Number(cells) * (count - 1) >= most) return TIP_NO_MORE_CELLS;
    // `bagExpandCard` counts the pouches used so far, of whatever size, against the limit of the
    // one in hand. Both refusals here are in `MAY_TAKE_FEWER`, so `refusalOf` goes on to try a
    // smaller number.
    if (bagExpandCard + count > (itemTemplate(itemId)?.useCountLife ?? 0)) return TIP_NONE_LEFT;
    setAmounts(player, {
      packIndex: Math.min(packIndex + Number(cells) * count, most),
      bagExpandCard: bagExpandCard + count,
    });
    return 0;
  },
};

/** Of pouches, as many as the bag still takes; `round` tells what becomes of the last one's cells. */
const pouchesFor = (round: (count: number) => number) => (player: Player, itemId: string) => {
  const { useMagicProId, useMagicPropar: cells, useCountLife = 0 } = itemTemplate(itemId) ?? {};
  // Undefined leaves the question open for items that are no pouches, while 0 below says that no
  // more are taken.
  if (useMagicProId !== 'M_BagCells') return undefined;
  const { packIndex, bagExpandCard } = player.state;
  // With room for 25 cells and 10 a pouch, rounding up gives 3 and rounding down 2.
  const room = round((mostCells(player) - packIndex) / Number(cells));
  return Math.max(0, Math.min(room, useCountLife - bagExpandCard));
};

/**
 * Rounded up because `M_BagCells` accepts a last pouch whose cells are cut at the top.
 */
export const stillTakes = pouchesFor(Math.ceil);
/** Nobody is sold a pouch that the bag can't take whole. */
export const takesNow = pouchesFor(Math.floor);

/** While the next cells cost less one by one, nobody is sold a pouch of them. */
export function withholds(player: Player, shopId: string): boolean {
  const { itemId = '', price = 0 } = rowsOf(shopTables.mallVos)[shopId] ?? {};
  const { useMagicProId, useMagicPropar: cells } = itemTemplate(itemId) ?? {};
  if (useMagicProId !== 'M_BagCells') return false;
  const { packIndex } = player.state;
  const next = packIndex + Number(cells);
  // Compares the same cells bought singly: if the next 10 cost 80 and the pouch 100, the pouch is
  // withheld. At equal prices it is on sale.
  return priceOfCells(rowsOf(propsTables.bagExtends), packIndex, next, grantedCells(player)) < price;
}

/** Buys bag cells, up to a number of them. */
function extend(player: Player, cells: number) {
  const { packIndex } = player.state;
  const prices = rowsOf(propsTables.bagExtends);
  // `cells` is the size wanted, not the number to add. Written as a negation, the test stops NaN
  // as well as a size that he already has.
  if (!(cells > packIndex)) return;
  if (cells > mostCells(player)) return void tell(player, TIP_NO_MORE_CELLS);
  const cost = priceOfCells(prices, packIndex, cells, grantedCells(player));
  if (trade(player, [{ of: 'gold', count: cost }])) setAmounts(player, { packIndex: cells });
}

// ---------------------------------------------------------------- wearing

declare module '../feature' {
  // A feature adds this check by exporting it, and `wear` asks those that do before it moves a
  // piece.
  interface Feature {
    /** False keeps a piece out of a slot; it tells why. */
    mayWear?(player: Player, piece: EquipVo, slot: number): boolean;
  }
}

function wear(player: Player, container: number, slot: number, realId: string) {
  const inventory = inventoryOf(player);
  const [position, held] = inventory.cells(BACKPACK).find(([, one]) => one.realId === realId) ?? [];
  const template = held && equipTemplate(held.id);
  // The position is compared with undefined because cell 0 is a valid one. When the piece isn't in
  // the bag, both values are undefined.
  if (position === undefined || !template?.poss.includes(slot) || !isWorn(template)) return;
  // The container follows from the piece's `rct`; one that doesn't match is turned down silently.
  if (container !== ItemContainControl.getZsContainType(template.rct)) return;
  const lack = lackFor(template, player.state);
  if (lack === 'lv') tell(player, TIP_LEVEL_TO_USE, template.lv);
  if (lack === 'jobs') tell(player, TIP_NOT_FOR_JOB);
  if (lack) return;
  // `every` stops at the first refusal, so he isn't given the reasons of several features at once.
  if (!player.game.hooks('mayWear').every((mayWear) => mayWear(player, template, slot))) return;
  inventory.transaction(() => {
    // What he wore goes into the cell that the new piece leaves, so a full bag is no hindrance. If
    // the slot was empty, this just clears the cell.
    inventory.set(BACKPACK, position, inventory.at(container, slot));
    inventory.set(container, slot, held);
    return true;
  });
  player.send(SC304_EquipPutOnSchema, { position: slot, realId });
  did(player, { kind: 'outfit', id: template.id });
  showLook(player, slot);
}

function takeOff(player: Player, container: number, slot: number, realId: string) {
  const inventory = inventoryOf(player);
  const held = inventory.at(container, slot);
  if (!ItemContainControl.checkIsHero1(container) || held?.realId !== realId) return;
  // Clearing the slot and stowing the piece belong together: when the bag has no room, `stow`
  // answers false and the piece stays on.
  const isOff = inventory.transaction(() => {
    inventory.set(container, slot, undefined);
    return inventory.stow(BACKPACK, held);
  });
  if (isOff) did(player, { kind: 'outfit', id: held.id });
  else tell(player, TIP_BAG_FULL);
  // The reply goes out whether or not the piece came off.
  player.send(SC305_EquipGetOffSchema);
  showLook(player, slot);
}

function showLook(player: Player, slot: number) {
  // Not every slot can be seen on the figure; those without an entry in `looks` change nothing for
  // others.
  const type = looks[slot];
  if (type) sceneOf(player).change(player, { [type]: lookOf(player, slot) });
}

// ---------------------------------------------------------------- coming and going

export function enter(player: Player) {
  const inventory = inventoryOf(player);
  if (inventory.isNew) {
    // The first day: gear on, and a bag to open.
    for (const gift of starterBag(player)) inventory.add(gift);
    dress(player, starterGear(player));
  }
  inventory.watchExpiry();
  // Comes last, so that a newcomer's starter gear is already among what he wears.
  player.state.items = ItemContainControl.hero1EquipContainer.flatMap((container) =>
    inventory.messages(container).map((item) => create(ItemInfoSchema, item)),
  );
}

/** What is worn counts, at every rebirth level. */
export function attributes(player: Player) {
  const inventory = inventoryOf(player);
  // A worn piece without a template adds nothing. Complete suits are added on top of the single
  // pieces.
  const ofPieces = inventory.worn.flatMap(({ id }) => {
    const piece = equipTemplate(id);
    return piece ? [...piece.propertys, ...piece.highMagicPropertys, ...piece.specialMagicPropertys] : [];
  });
  return [...ofPieces, ...outfitOf(player).activeSuits.flatMap((suit) => suit.propertys)];
}

export const messages = [
  on(CS314_InitItemsSchema, (player, { itemContainerType }) => {
    const items = inventoryOf(player).messages(itemContainerType);
    player.send(SC314_InitItemsSchema, { itemContainerType, items });
  }),
  on(CS303_ItemsUseSchema, (player, wish) => {
    // Read before the use, as the cell may be empty afterwards.
    const itemId = inventoryOf(player).at(wish.itemContainerType, wish.position)?.id;
    if (use(player, wish)) player.send(SC303_ItemsUseSchema, { itemId });
  }),
  on(CS307_BatchItemsUseSchema, (player, wish) => void use(player, wish, wish.count)),
  on(CS320_OneKeyBatchUseSchema, (player) => useAll(player)),
  on(CS46_UseHuiChengFuSchema, (player) => useFirst(player, HOME_SCROLL)),
  on(CS47_UseRandomFuSchema, (player) => useFirst(player, RANDOM_SCROLL)),

  on(CS316_ItemsMoveSchema, (player, item) => {
    const { itemContainerType, position, realId, targetItemContainerType, targetPosition } = item;
    move(player, itemContainerType, position, realId, targetItemContainerType, targetPosition);
  }),
  on(CS318_ItemsClearUpSchema, (player, { itemContainerType }) => {
    // Only the bag and the warehouse can be sorted; a request for another container is ignored.
    if (itemContainerType !== BACKPACK && itemContainerType !== WAREHOUSE) return;
    const inventory = inventoryOf(player);
    // The comma makes the callback return true, whatever `sort` returns, for anything false would
    // give the sorting up.
    const sort = () => (inventory.sort(itemContainerType), true);
    inventory.transaction(sort, ItemChangeSource.ITEMCLEARUP);
  }),
  // Nothing that a player throws away stays on the ground.
  on(CS317_ItemsDropSchema, (player, wish) => destroy(player, wish)),
  on(CS321_ItemsDeleteSchema, (player, wish) => destroy(player, wish, wish.count)),
  on(CS2890_ItemExtendGridSchema, (player, { gridNum }) => extend(player, gridNum)),

  on(CS304_EquipPutOnSchema, (player, { heroIndex, position, realId }) =>
    wear(player, heroIndex, position, realId),
  ),
  on(CS305_EquipGetOffSchema, (player, { itemContainerType, position, realId }) =>
    takeOff(player, itemContainerType, position, realId),
  ),
];
