import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.ATTRIBUTE]: async () => (await import('./AttributeWindow')).AttributeWindow,
};

/** They stand beside equipment, the second for the player whose record `viewPlayer` holds: 333 × 580. */
export const pages = {
  AttributeModule: async () => (await import('./AttributeModule')).AttributeModule,
  AttributePlayerModule: async () => (await import('./AttributePlayerModule')).AttributePlayerModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
