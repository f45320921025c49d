/*
 * Keeps the gems set in a player's holes and moves them between holes and bag. A request is
 * checked against the system and, unless it fills all holes, against the one hole it names; then a
 * trade pays for the change, and the hole is rewritten after that trade has succeeded. The holes
 * are sent back after every request, refused or not. The same searches for a better gem and for a
 * possible upgrade also drive the red dot.
 */
import {
  CS1240_BaoShiInfoSchema,
  type CS1241_BaoShi,
  CS1241_BaoShiSchema,
  SC1240_BaoShiInfoSchema,
} from '#proto/equippos';
import { ItemContainerTypeEnum } from '#proto/item';
import { equipmentDots, equipmentSystems } from '../../../src/modules/equipment/tables';
import { gemTables } from '../../../src/modules/gem/tables';
import type { TbGem } from '../../../src/modules/gem/TbGem';
import { GemOperation, materialsOf, upgradesOf } from '../../../src/modules/gem/terms';
import { refuse } from '../amounts';
import { on } from '../feature';
import { type Held, inventoryOf, itemTemplate } from '../items/Inventory';
import type { Player } from '../Player';
import { demand, meets } from '../rules/conditions';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { demandOpen, isOpen } from '../rules/systems';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

export const TIP_TOO_FEW_GEMS = 15_124;
export const TIP_NO_GEM_FITS = 15_125;

/** The gems by kind and hole, joined by "_". A gem is bound once it has been set. */
const gemsOf = (player: Player) => player.keep<Record<string, string | undefined>>('gems', () => ({}));
/**
 * Kind 1 and place 3 give "1_3". The same key finds the hole's table row and the player's gem.
 */
const keyOf = ({ id, place }: Pick<TbGem, 'id' | 'place'>) => `${id}_${place}`;
const gemIn = (player: Player, hole: TbGem) => gemsOf(player)[keyOf(hole)];

const allHoles = () => Object.values(rowsOf(gemTables.gemData));
const openHoles = (player: Player) =>
  allHoles().filter((hole) => meets(player, hole.openProperty, hole.openPropertyPar));
const bagOf = (player: Player): Held[] => inventoryOf(player).all([ItemContainerTypeEnum.BACKPACK]);
/**
 * An empty hole has level 0, so any fitting gem of level 1 or more is better than none.
 */
const levelOf = (id: string | undefined) => (id ? Number(itemTemplate(id)?.useMagicPropar) : 0);
const fits = (hole: TbGem, id: string) => hole.mosaicSubType.includes(String(itemTemplate(id)?.subType));

/**
 * Built at the first upgrade lookup and then shared by all players.
 */
let upgrades: Map<string, string> | undefined;

/** What a gem becomes, and what the bag has for that. */
function upgradeOf(player: Player, gem: string | undefined) {
  const mixes = rowsOf(gemTables.gemMixData);
  // Undefined for an empty hole as well as for a gem that becomes nothing further.
  const id = gem && (upgrades ??= upgradesOf(mixes)).get(gem);
  if (!id) return undefined;
  // The 1 provided stands for the gem already in the hole, so what is listed as taken has to come
  // from the bag alone.
  return {
    id,
    ...materialsOf(mixes, (one) => inventoryOf(player).count(one), { id, count: 1, provided: 1 }),
  };
}

/** The bag's best gem for a hole, if it is better than the one in it. */
function betterGem(player: Player, hole: TbGem, bag = bagOf(player)): string | undefined {
  const least = levelOf(gemIn(player, hole));
  // Strictly higher, so a gem of equal level is not exchanged for its like.
  const better = bag.filter(({ id }) => fits(hole, id) && levelOf(id) > least);
  return better.sort((a, b) => levelOf(b.id) - levelOf(a.id))[0]?.id;
}

/** Trades the hole's gem for one of the bag, or for none. */
function swap(player: Player, hole: TbGem, gem: string | undefined): boolean {
  const old = gemIn(player, hole);
  // The new gem goes out and the old one comes back in one trade. If it fails, the hole keeps its
  // gem.
  if (!trade(player, gem ? [items(gem)] : [], old ? [items(old)] : [])) return false;
  // Taking off stores undefined under the key, which readers of the record have to skip.
  gemsOf(player)[keyOf(hole)] = gem;
  return true;
}

function inset(player: Player, hole: TbGem, realId: string) {
  // The gem has to lie in the backpack; an unknown or missing realId gets the same tip as one that
  // does not fit.
  const gem = bagOf(player).find((held) => held.realId === realId)?.id;
  return gem && fits(hole, gem) ? swap(player, hole, gem) : refuse(player, TIP_NO_GEM_FITS);
}

function upgrade(player: Player, hole: TbGem) {
  const next = upgradeOf(player, gemIn(player, hole));
  if (!next) return refuse(player, TIP_LADDER_TOP);
  if (!next.isEnough) return refuse(player, TIP_TOO_FEW_GEMS);
  const cost = next.taken.map(({ id, count }) => items(id, count));
  // The old gem is overwritten and not given back, because it was used up as one of the materials.
  if (trade(player, cost)) gemsOf(player)[keyOf(hole)] = next.id;
}

/** A gem that comes out of one hole may fill a later one. The empty ones come first: they need no room in the bag. */
function insetAll(player: Player) {
  let isAnyFound = false;
  const holes = openHoles(player);
  // Say one hole is empty, another holds level 1, and the bag has levels 3 and 2 that fit both.
  // The empty one gets 3, the other trades its 1 for 2, and the 1 ends in the bag. The second look
  // at the first hole then finds nothing better.
  for (const hole of [...holes.filter((one) => !gemIn(player, one)), ...holes]) {
    const gem = betterGem(player, hole);
    if (!gem) continue;
    isAnyFound = true;
    // A failed trade ends the whole run; gems set before it stay.
    if (!swap(player, hole, gem)) return;
  }
  if (!isAnyFound) refuse(player, TIP_NO_GEM_FITS);
}

function operate(player: Player, { id, pos, optType, realId }: CS1241_BaoShi) {
  if (!demandOpen(player, equipmentSystems.gems)) return;
  // Comes before the lookup of the hole, since this operation covers all open holes and needs no
  // valid pos.
  if (optType === GemOperation.INSET_ALL) return insetAll(player);
  const hole: TbGem | undefined = rowsOf(gemTables.gemData)[keyOf({ id, place: pos })];
  if (!hole || !demand(player, hole.openProperty, hole.openPropertyPar)) return;
  if (optType === GemOperation.INSET) inset(player, hole, realId);
  else if (optType === GemOperation.UPGRADE) upgrade(player, hole);
  else if (optType === GemOperation.TAKE_OFF) swap(player, hole, undefined);
}

/** With the empty holes: a client keeps the gem of any that is left out. */
function show(player: Player) {
  // Groups the holes by kind, one entry for each id, whether open or not.
  const holes = allHoles();
  const info = [...new Set(holes.map(({ id }) => id))].map((id) => ({
    id,
    map: holes
      .filter((hole) => hole.id === id)
      .map((hole) => ({ key: hole.place, value: gemIn(player, hole) ?? '' })),
  }));
  player.send(SC1240_BaoShiInfoSchema, { info });
}

export const messages = [
  on(CS1240_BaoShiInfoSchema, show),
  on(CS1241_BaoShiSchema, (player, request) => {
    operate(player, request);
    show(player);
  }),
];

/**
 * Emptied holes and gems without a template or attributes add nothing.
 */
export const attributes = (player: Player) =>
  Object.values(gemsOf(player)).flatMap((id) => (id && itemTemplate(id)?.propertys) || []);

export function redDots(player: Player) {
  if (!isOpen(player, equipmentSystems.gems)) return { [equipmentDots.gems]: false };
  const types = rowsOf(gemTables.gemTypeData);
  // Counts just gems whose subType has a row among the gem types; other items in the backpack
  // light no dot.
  const bag = bagOf(player).filter(({ id }) => types[itemTemplate(id)?.subType ?? 0]);
  // The filtered bag is handed on, so it is not read again for every hole.
  const canGain = (hole: TbGem) =>
    betterGem(player, hole, bag) || upgradeOf(player, gemIn(player, hole))?.isEnough;
  // Without a gem in the bag the holes are not looked at.
  return { [equipmentDots.gems]: bag.length > 0 && openHoles(player).some(canGain) };
}
