import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.ITEM_USE_AWARD]: async () => (await import('./ItemUseAwardModule')).ItemUseAwardModule,
  [UIEnum.TREASURE_BOX_SELECT_ITEM]: async () =>
    (await import('./TreasureBoxSelectItemModule')).TreasureBoxSelectItemModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
