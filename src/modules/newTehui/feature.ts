/*
 * Registers the special offers: the model, the window and three pages, all but the model imported
 * on first use.
 */
import type { Instances } from '../../core/ModelFacade';
import { NewTehuiModel } from './NewTehuiModel';
import { NewTehui } from './terms';

export const models = { newTehui: NewTehuiModel };

export const windows = { [NewTehui]: async () => (await import('./NewTehuiModule')).NewTehuiModule };

/**
 * Each key equals the mdrName of its page. The two cumulative pages are offered here only, since
 * the window of this feature lists just the discount packs.
 */
export const pages = {
  DiscountGiftMediator: async () => (await import('./DiscountGiftMediator')).DiscountGiftMediator,
  CumulativeConsumeMediator: async () =>
    (await import('./CumulativeConsumeMediator')).CumulativeConsumeMediator,
  CumulativeChargeMediator: async () => (await import('./CumulativeChargeMediator')).CumulativeChargeMediator,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
