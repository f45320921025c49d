import { NewTehui } from './terms';

export const windows = { [NewTehui]: async () => (await import('./NewTehuiModule')).NewTehuiModule };

export const pages = {
  DiscountGiftMediator: async () => (await import('./DiscountGiftMediator')).DiscountGiftMediator,
  CumulativeConsumeMediator: async () =>
    (await import('./CumulativeConsumeMediator')).CumulativeConsumeMediator,
  CumulativeChargeMediator: async () => (await import('./CumulativeChargeMediator')).CumulativeChargeMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
