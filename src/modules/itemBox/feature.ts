import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { itemBoxTables } from './tables';
import { ITEM_USE_AWARD, TREASURE_BOX_SELECT_ITEM } from './terms';

export const tables = itemBoxTables;

export const windows = {
  [ITEM_USE_AWARD]: async () => (await import('./ItemUseAwardModule')).ItemUseAwardModule,
  [TREASURE_BOX_SELECT_ITEM]: async () =>
    (await import('./TreasureBoxSelectItemModule')).TreasureBoxSelectItemModule,
};

declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
