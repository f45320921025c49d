/*
 * Fills the shared trade model with sample data, so that the trade window can be shown with an
 * offer from both sides, and once more with both statuses already moved on.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { TRADE } from './terms';
import { TradeEnum } from './TradeEnum';

const { STATUS } = TradeEnum;

function offer() {
  const { trade } = Global.model;
  trade.curTradeTarget = { playerId: 'sample', playerName: '东方未明' };
  trade.otherAddItem(0, itemInfo('I0200004', 5));
  const [mine] = trade.getMyBagProps();
  if (mine) trade.iAddItem(0, mine.position);
}

/** Both have locked what they offer. */
function lock() {
  // The offer comes first; the statuses are then written straight onto the model.
  offer();
  Object.assign(Global.model.trade, { myStatus: STATUS.BEFORE_TRADE, otherStatus: STATUS.LOCK });
}

export const windowSamples: WindowSamples = {
  [TRADE]: { params: offer },
  TradeLocked: { of: TRADE, withoutRealm: true, params: lock },
};
