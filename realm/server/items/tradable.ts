import { ItemContainerTypeEnum } from '#proto/item';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { type Held, inventoryOf, templateOf } from './Inventory';

const { BACKPACK } = ItemContainerTypeEnum;
export const TIP_NOT_TRADABLE = 25_110;

/** What lasts for a while only stays with its owner: the other side could not see how soon it ends. */
export const isTradable = (held: Held | undefined): held is Held =>
  !!held && !held.bind && !held.expires && !!templateOf(held.id)?.marketInfo;

/** Inside a transaction: puts into the bag what was taken out somewhere, or tells that it is full. */
export const handTo = (player: Player, held: Held): boolean =>
  inventoryOf(player).stow(BACKPACK, { ...held }) || refuse(player, TIP_BAG_FULL);
