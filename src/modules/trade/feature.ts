/*
 * Connects trading with the rest of the client: its models, its window, the tooltip buttons of
 * items, the notice button and the action on another player. Item actions look the item up in the
 * trade model and send a request through the proxy, whose answer then changes the offer.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { TRADE } from './terms';
import { NOTICE_BUTTON_5 } from './TradeEnum';
import { TradeModel } from './TradeModel';
import { TradeProxy } from './TradeProxy';

export const models = { trade: TradeModel, tradeProxy: TradeProxy };
export const windows = { [TRADE]: async () => (await import('./TradeModule')).TradeModule };

export const itemPlaces: Contributions['itemPlaces'] = {
  [ItemContainerTypeEnum.ForTrade]: {
    // `getOption` gives undefined when the item cannot be moved; the filter turns that into an
    // empty list of actions.
    actions: ({ realId }) => [Global.model.trade.getOption(realId)].filter((option) => option !== undefined),
  },
};

export const itemActions: Contributions['itemActions'] = {
  [GameEnum.ITEM_TIP_TRADE_IN]({ realId }) {
    const { trade, tradeProxy } = Global.model;
    // It is offered by its cell, where something else may lie since the tooltip opened.
    const item = trade.getMyBagProps().find((one) => one.realId === realId);
    // The request names the cell where the item lies now, and a full offer shows its tip instead.
    if (item && trade.checkEnough(['lessThanMaxTradeNum'])) tradeProxy.addItem(item.position);
  },
  [GameEnum.ITEM_TIP_TRADE_OUT]({ realId }) {
    const { trade, tradeProxy } = Global.model;
    const slot = trade.isInMyProps(realId);
    // The slot is counted from 1 here and from 0 by the server, so 3 is sent as 2. With 0 the item
    // is no longer on offer and nothing is sent.
    if (slot) tradeProxy.removeItem(slot - 1);
  },
};

/**
 * Registers the listeners for the server's messages; until then no answer reaches the model.
 */
export const start = () => TradeProxy.instance.init();

export const noticeActions: Contributions['noticeActions'] = {
  [NOTICE_BUTTON_5]: () => TradeProxy.instance.tradeApplyClickHandler(),
};

export const playerActions: Contributions['playerActions'] = {
  trade({ id }) {
    const { entityMgr, trade } = Global.model;
    // What the caller knows of his level may be old.
    const lv = String(entityMgr.getEntity(id)?.dataInfo?.lv);
    // Values belong to the checks by position, and the empty string only holds the place of the
    // first, which uses none. Without an entity the level is the text 'undefined', which
    // `checkHisTradeOpen` refuses.
    if (trade.checkEnough(['checkMyTradeOpen', 'isInMyEye', 'checkHisTradeOpen'], ['', id, lv]))
      TradeProxy.instance.applyTrade(id);
  },
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Empty tuples mean that these events carry no data; listeners read the trade model instead.
  interface EventData {
    I_TRADE_ADD_ITEM: [];
    OTHER_TRADE_ADD_ITEM: [];
    LOCK_MY_TRADE: [];
    LOCK_OTHER_TRADE: [];
    ENTER_BEFORE_TRADE: [];
    I_CONFIRM_TRADE: [];
    TRADE_SUCCESS: [];
    TRADE_FAILED: [];
  }
}
