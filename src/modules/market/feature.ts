/*
 * Gathers what the market adds to the program: its models, tables, windows, and what can be done
 * with items in the place for sale. Selling starts from itemActions, which either refuses or has
 * the market model open the dialog. The declarations at the end merge the types of these same
 * objects into shared interfaces, which is how Global.model.market gets its type.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { MarketModel } from './MarketModel';
import { MarketProxy } from './MarketProxy';
import { marketTables } from './tables';
import { MARKET_SALE, MARKET_BUY, MARKET } from './terms';

export const models = { market: MarketModel, marketProxy: MarketProxy };
export const tables = marketTables;

/**
 * Each entry is a function with its own import, so a window's module is loaded when the window is
 * first called for. Importing it at the top would load it together with this feature.
 */
export const windows = {
  [MARKET]: async () => (await import('./MarketModule')).MarketModule,
  [MARKET_BUY]: async () => (await import('./buy/MarketBuyTipMediator')).MarketBuyTipMediator,
  [MARKET_SALE]: async () => (await import('./sale/MarketSaleTipMediator')).MarketSaleTipMediator,
};

export const itemPlaces: Contributions['itemPlaces'] = {
  [ItemContainerTypeEnum.ForSale]: { actions: () => [GameEnum.ITEM_TIP_SALE] },
};

const TIP_TOO_MANY_OFFERS = 135;

export const itemActions: Contributions['itemActions'] = {
  [GameEnum.ITEM_TIP_SALE](record) {
    const { market, tips } = Global.model;
    // Every entry of myData counts, also one that is no longer on sale. With a limit of 8, the
    // eighth listing can still be made, and an attempt at a ninth brings the tip.
    if (market.myData.length >= market.terms.mostListings) tips.showTip(TIP_TOO_MANY_OFFERS);
    else market.showSale(record);
  },
};

export const start = () => MarketProxy.instance.init();

/** Who can list no more is not asked to sell. */
export function enter() {
  if (Global.model.market.isOpen) MarketProxy.instance.sendAuctionMax();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Each tuple lists what a listener is handed. MARKET_ALL_DATA names the category that has come;
  // the other two carry nothing, so their listeners read the model.
  interface EventData {
    MARKET_MY_DATA: [];
    MARKET_RECORD: [];
    MARKET_ALL_DATA: [category: string];
  }
}
