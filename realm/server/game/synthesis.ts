/*
 * Turns a request for a product into a paid craft. A recipe must first be among those offered to
 * the player, by level, server day and usefulness; then payment, wearing and storing happen in one
 * inventory transaction, so a failure in one undoes the others. The red dot walks the same offered
 * recipes, but asks in addition whether the product is wanted.
 */
import { CS2160_SynthesisSchema, ItemContainerTypeEnum, SC2160_SynthesisSchema } from '#proto/item';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { readEntries } from '../../../src/core/helpers/goods';
import { lackFor } from '../../../src/core/helpers/wearing';
import type { MixtureItemVo } from '../../../src/modules/bag/MixtureVo';
import { propsTables } from '../../../src/modules/bag/tables';
import { isOutdone, mostMade } from '../../../src/modules/bag/terms';
import {
  isOffered,
  isOnlyUse,
  materialCosts,
  replacedByCraft,
} from '../../../src/modules/forging/synthesis/terms';
import { forgingSystems } from '../../../src/modules/forging/terms';
import { refuse, tell } from '../amounts';
import { on } from '../feature';
import { wouldWear } from '../items/gear';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { serverDay } from '../rules/calendar';
import { standingOf } from '../rules/conditions';
import { did } from '../rules/deeds';
import { demandOpen, isOpen } from '../rules/systems';
import { canPay, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const TIP_NOT_OFFERED = 16_105;
const TIP_MADE = 16_106;

/**
 * Adds the kind 'synthesis' to the deeds by declaration merging, so that `did` accepts it with
 * these two fields.
 */
declare module '../rules/deeds' {
  interface Deeds {
    synthesis: { id: string; count: number };
  }
}

/** The same as his client's book of recipes: what would gain him nothing is left out. */
function offered(player: Player): MixtureItemVo[] {
  const { common, game } = player;
  const day = serverDay(game);
  // Groups are filtered before their recipes, so a closed group hides recipes that would be open
  // by themselves. An id without a row becomes an empty list and drops out in the flatMap.
  return Object.values(rowsOf(propsTables.mixturefunc))
    .filter((group) => isOffered(group, common.lv, day))
    .flatMap(({ itemIDS }) => itemIDS.flatMap((id) => rowsOf(propsTables.mixtureitem)[id] ?? []))
    .filter((recipe) => isOffered(recipe, common.lv, day) && !gainsNothing(player, recipe));
}

/**
 * This is the price of a single craft; make multiplies it through `times`, while the red dot asks
 * for one.
 */
const costOf = (recipe: MixtureItemVo) => [
  ...materialCosts(recipe),
  ...readEntries(recipe.consumType, [recipe.consumBindMoney]),
];

/**
 * A product that is no equipment is never left out here. The backpack also holds other things, so
 * `pieces` may contain undefined.
 */
function gainsNothing(player: Player, { id }: MixtureItemVo): boolean {
  const product = equipTemplate(id);
  const inventory = inventoryOf(player);
  const held = [...inventory.worn, ...inventory.all([ItemContainerTypeEnum.BACKPACK])];
  const pieces = held.map((one) => equipTemplate(one.id));
  return !!product && isOutdone(product, pieces);
}

/** He would wear it at once, or its materials are good for nothing else. */
function isWanted(player: Player, recipe: MixtureItemVo): boolean {
  const piece = equipTemplate(recipe.id);
  if (!piece) return isOnlyUse(recipe, Object.values(rowsOf(propsTables.mixtureitem)));
  const isHeld = inventoryOf(player).count(recipe.id) > 0;
  return !isHeld && !lackFor(piece, player.state) && wouldWear(player, piece);
}

function make(player: Player, recipe: MixtureItemVo, count: number): boolean {
  const inventory = inventoryOf(player);
  const replaced = replacedByCraft(recipe, count, standingOf(player), equipTemplate);
  // The worn piece is looked up before the trade, which may use it up; container and position are
  // needed afterwards for the product.
  const place = replaced && inventory.worn.find(({ id }) => id === replaced);
  return inventory.transaction(() => {
    if (!trade(player, costOf(recipe), [], { times: count })) return false;
    if (place) {
      inventory.wear(place.container, place.position, recipe.id);
      did(player, { kind: 'outfit', id: recipe.id });
    }
    // One product goes on the body if a worn piece was replaced. A count of 1 then leaves 0, which
    // needs no room in the bag; without a replaced piece the whole count has to fit.
    const spare = count - Number(!!place);
    return !spare || inventory.add({ id: recipe.id, count: spare }) || refuse(player, TIP_BAG_FULL);
  });
}

function craft(player: Player, id: string, count: number) {
  if (!demandOpen(player, forgingSystems.synthesis)) return;
  // The id comes from the client and is sought among the offered recipes, so an unknown one and a
  // closed one get the same tip.
  const recipe = offered(player).find((one) => one.id === id);
  if (!recipe || count > mostMade(equipTemplate(id))) return tell(player, TIP_NOT_OFFERED);
  if (!make(player, recipe, count)) return;
  did(player, { kind: 'synthesis', id, count });
  tell(player, TIP_MADE);
}

export const redDots = (player: Player) => ({
  Forging_4:
    isOpen(player, forgingSystems.synthesis) &&
    offered(player).some((recipe) => canPay(player, costOf(recipe)) && isWanted(player, recipe)),
});

export const messages = [
  on(CS2160_SynthesisSchema, (player, { id, num }) => {
    // The answer follows whatever craft did, so a refused wish is answered as well.
    craft(player, id, num);
    player.send(SC2160_SynthesisSchema);
  }),
];
