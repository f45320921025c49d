import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { TradeModel } from './TradeModel';
import { TradeProxy } from './TradeProxy';

export const models = { trade: TradeModel, tradeProxy: TradeProxy };
export const windows = { [UIEnum.TRADE]: async () => (await import('./TradeModule')).TradeModule };

export const start = () => TradeProxy.instance.init();

export const noticeActions: Contributions['noticeActions'] = {
  [GameEnum.NOTICE_BUTTON_5]: () => TradeProxy.instance.tradeApplyClickHandler(),
};

export const playerActions: Contributions['playerActions'] = {
  trade({ id, lv }) {
    const { trade } = Global.model;
    if (trade.checkEnough(['checkMyTradeOpen', 'checkHisTradeOpen'], ['', String(lv)]))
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
  interface EventData {
    NOTICE_TO_LEAVE: [id: string];
  }
}
