import { ItemContainerTypeEnum } from '#proto/item';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { type Held, inventoryOf, templateOf } from './Inventory';

const { BACKPACK } = ItemContainerTypeEnum;
export const TIP_NOT_TRADABLE = 25_110;

/** What lasts for a while only stays with its owner: the other side could not see how soon it ends. */
export const isTradable = (held: Held | undefined): held is Held =>
  !!held && !held.bind && !held.expires && !!templateOf(held.id)?.marketInfo;

/** Inside a transaction: puts into the bag what was taken out somewhere, or tells that it is full. */
export function handTo(player: Player, held: Held): boolean {
  if (!inventoryOf(player).stow(BACKPACK, { ...held })) return refuse(player, TIP_BAG_FULL);
  did(player, { kind: 'receive', id: held.id });
  return true;
}
