/*
 * Drives the real trade page with pointer events on a test stage, while the models are stubs. The
 * stubbed lock answers within the same call, which is the hardest case for a double click: the
 * status has moved on before the second press.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { TradeEnum } from './TradeEnum';
import { TradeMediator } from './TradeMediator';

const { BEFORE_LOCK, LOCK, BEFORE_TRADE, TRADE } = TradeEnum.STATUS;

test('a double click locks the offer, and does not confirm the trade with it; his confirmation is shown', async () => {
  await testStage();
  vi.spyOn(console, 'warn').mockReturnValue();
  const items = () => [];
  const trade = {
    myStatus: BEFORE_LOCK as number,
    getForSaleArr: items,
    getMyProps: items,
    getOtherProps: items,
    curTradeTarget: { playerId: 'bob', playerName: 'Bob' },
    otherStatus: LOCK as number,
    // Every check passes, so the status alone decides whether a confirmation is sent.
    checkEnough: () => true,
  };
  const confirmTrade = vi.fn();
  // The other side has locked, and the answer is quick.
  giveModels({ trade, tradeProxy: { lockTrade: () => (trade.myStatus = BEFORE_TRADE), confirmTrade } });
  const page = new TradeMediator();
  page.parent = stage;
  page.show();
  const { btn_lock: button } = page.getView();
  const place = button.localToGlobal(button.width / 2, button.height / 2);
  // The second press finds BEFORE_TRADE and would confirm if it counted as a click of its own.
  pointer(stage).doubleClick(place);
  expect([trade.myStatus, confirmTrade.mock.calls.length]).toEqual([BEFORE_TRADE, 0]);
  pointer(stage).click(place);
  expect(confirmTrade).toHaveBeenCalledOnce();

  trade.otherStatus = TRADE;
  // The stub has no setter that raises the event, so it is sent by hand after the change.
  MessageManager.event(EventEnum.LOCK_OTHER_TRADE);
  expect(page.getView().lb_player.text).toBe('Bob 已确认');
});
