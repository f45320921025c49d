/*
 * Lets a player exchange souls for dragon pieces and raise the pieces that he wears, supplies the
 * rules for resolving them, and works out the red dots for all three. It keeps no state of its
 * own: the next step follows from the phase of the worn piece, and prices come from the tables.
 * Both requests first check that their system is open.
 */
import { CS327_DragonEquipUpSchema, CS328_DragonChangeSchema } from '#proto/item';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { GameEnum } from '../../../src/core/GameEnum';
import { readItemPair } from '../../../src/core/helpers/goods';
import {
  type DragonEquipChangVo,
  type DragonEquipVo,
  dragonSystems,
  dragonTables,
  nextStepKey,
  outdoes,
} from '../../../src/modules/dragonEquip/tables';
import { fillsAll } from '../../../src/modules/dragonEquip/terms';
import { UIEnum } from '../../../src/ui/UIEnum';
import { tell } from '../amounts';
import { on } from '../feature';
import { equipTemplate } from '../items/Inventory';
import { raiseWorn, sparePieces, wornAt } from '../items/raiseWorn';
import type { Player } from '../Player';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const { LZ_WUQI: FIRST, LZ_XIEZI: LAST } = EquipPosEnum;
/**
 * Both ends belong to the range, hence the 1 that is added.
 */
const slots = Array.from({ length: LAST - FIRST + 1 }, (_, i) => FIRST + i);

/**
 * An empty slot counts as phase 0, which leads to its first step. There is no row beyond the top,
 * so the result is undefined there.
 */
const nextStep = (player: Player, slot: number): DragonEquipVo | undefined =>
  rowsOf(dragonTables.dragonequipvos)[nextStepKey(slot, wornAt(player, slot)?.phase ?? 0)];

/**
 * Rows without a cost are left out for the request and the red dot alike, so neither reads a price
 * that isn't there.
 */
const pricedOffers = () =>
  Object.values(rowsOf(dragonTables.dragonexchangvos)).filter((one) => one.costValue);

function raise(player: Player, slot: number) {
  if (!demandOpen(player, dragonSystems.raise)) return;
  const step = nextStep(player, slot);
  // Despite its name, `propertyValues` holds the price of the step, as one item pair.
  if (step) raiseWorn(player, slot, step.currentequipid, [readItemPair(step.propertyValues)]);
  else tell(player, TIP_LADDER_TOP);
}

function exchange(player: Player, id: string) {
  const offer = pricedOffers().find((one) => one.id === id);
  if (offer && demandOpen(player, dragonSystems.exchange))
    trade(player, [readItemPair(offer.costValue)], [items(id)]);
}

export const messages = [
  on(CS327_DragonEquipUpSchema, (player, { pos }) => raise(player, pos)),
  on(CS328_DragonChangeSchema, (player, { itemId }) => exchange(player, itemId)),
];

/**
 * While the system is closed, no piece has a rule.
 */
export const resolveRules = (player: Player) =>
  isOpen(player, dragonSystems.resolve) ? rowsOf(dragonTables.dragonresolve) : {};

export function redDots(player: Player) {
  const open = isOpen(player, dragonSystems.window);
  // Nothing counts as held while the window is closed, which also keeps the third dot dark without
  // a check of its own.
  const held = open ? sparePieces(player) : [];
  const spares = held.filter(({ subType }) => subType === GameEnum.DRAGON_EQUIP);
  const isWanted = ({ id, costValue }: DragonEquipChangVo) => {
    const piece = equipTemplate(id);
    // An offer without a template counts as owned, so it never lights the dot. Otherwise worn and
    // held pieces both count towards filling its slots.
    const isOwned = !piece || fillsAll(piece, (slot) => !!wornAt(player, slot), held);
    return !isOwned && canPay(player, [readItemPair(costValue)]);
  };
  const callsForAction = (slot: number) => {
    const worn = wornAt(player, slot);
    if (spares.some((spare) => spare.poss.includes(slot) && outdoes(spare, worn))) return true;
    // An empty slot calls for action only through a spare piece, even if he could pay for its
    // first step.
    const step = worn && nextStep(player, slot);
    return !!step && canPay(player, [readItemPair(step.propertyValues)]);
  };
  return {
    [`${UIEnum.DRAGONEQUIP}_0`]: open && pricedOffers().some(isWanted),
    [`${UIEnum.DRAGONEQUIP}_1`]: open && slots.some(callsForAction),
    // Only for pieces that would be of no use.
    [`${UIEnum.DRAGONEQUIP}_2`]: spares.some(
      (spare) => !spare.poss.some((slot) => outdoes(spare, wornAt(player, slot))),
    ),
  };
}
