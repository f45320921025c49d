/*
 * Registers the item box windows and shows the award window when the server reports what a random
 * box gave. `windows` maps a term to an import that runs when its function is called. `start` must
 * run first, or the report finds no listener.
 */
import { SC332_UseRandomItemResultSchema } from '#proto/item';
import type { Read } from '../../core/tables/readLater';
import { ClientSocket } from '../../net/ClientSocket';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { itemBoxTables } from './tables';
import { ITEM_USE_AWARD, TREASURE_BOX_SELECT_ITEM } from './terms';

export const tables = itemBoxTables;

export const windows = {
  [ITEM_USE_AWARD]: async () => (await import('./ItemUseAwardModule')).ItemUseAwardModule,
  [TREASURE_BOX_SELECT_ITEM]: async () =>
    (await import('./TreasureBoxSelectItemModule')).TreasureBoxSelectItemModule,
};

export const start = () =>
  ClientSocket.listen(SC332_UseRandomItemResultSchema, windows, (result) =>
    UIManager.show(ITEM_USE_AWARD, result),
  );

/**
 * Types alone: the merged interface makes this feature's tables known on `TabBaseModel`.
 */
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
