import {
  CS2150_SaveRecycleItemIdSchema,
  CS2151_GetRecycleItemIdSchema,
  CS314_InitItemsSchema,
  type ItemInfo,
  SC2150_SaveRecycleItemIdSchema,
  SC314_InitItemsSchema,
} from '#proto/item';
import { on } from '../feature';
import type { Player } from '../Player';

/** What lies in each of the player's containers, worn equipment apart. */
function containers(player: Player) {
  return player.keep<Record<number, ItemInfo[]>>('containers', () => ({}));
}

function recycling(player: Player) {
  return player.keep('recycling', () => ({ itemId: [] as string[] }));
}

export const messages = [
  on(CS314_InitItemsSchema, (player, { itemContainerType }) => {
    const items = containers(player)[itemContainerType] ?? [];
    player.send(SC314_InitItemsSchema, { itemContainerType, items });
  }),

  on(CS2150_SaveRecycleItemIdSchema, (player, { itemId }) => {
    recycling(player).itemId = itemId;
  }),
  on(CS2151_GetRecycleItemIdSchema, (player) => {
    player.send(SC2150_SaveRecycleItemIdSchema, recycling(player));
  }),
];
