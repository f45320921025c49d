import { ItemContainerTypeEnum } from '#proto/item';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { mayChangeHands } from '../../../src/core/helpers/tradable';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { type Held, inventoryOf, templateOf } from './Inventory';

const { BACKPACK } = ItemContainerTypeEnum;
export const TIP_NOT_TRADABLE = 25_110;

export const isTradable = (held: Held | undefined): held is Held =>
  !!held && mayChangeHands(held, templateOf(held.id));

/** Inside a transaction: puts into the bag what was taken out somewhere, or tells that it is full. */
export function handTo(player: Player, held: Held): boolean {
  if (!inventoryOf(player).stow(BACKPACK, { ...held })) return refuse(player, TIP_BAG_FULL);
  did(player, { kind: 'receive', id: held.id });
  return true;
}
