import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { MarketModel } from './MarketModel';
import { MarketProxy } from './MarketProxy';

export const models = { market: MarketModel, marketProxy: MarketProxy };

export const windows = {
  [UIEnum.MARKET]: async () => (await import('./MarketModule')).MarketModule,
  [UIEnum.MARKET_BUY]: async () => (await import('./buy/MarketBuyTipMediator')).MarketBuyTipMediator,
  [UIEnum.MARKET_SALE]: async () => (await import('./sale/MarketSaleTipMediator')).MarketSaleTipMediator,
};

export const start = () => MarketProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    MARKET_MY_DATA: [];
    MARKET_RECORD: [];
    MARKET_ALL_DATA: [category: string];
  }
}
