/*
 * Turns the server's trade messages into changes of the model, and the player's wishes into
 * requests. A request changes no offer or status by itself: that happens when its answer arrives,
 * and then an event tells the windows. A trade runs from invitation and pairing through the offers
 * and both locks to both confirmations. Invitations wait in the model's queue, and the notice
 * button is shown as long as that queue holds somebody.
 */
import * as common from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { TRADE, FORBID_TRANSACTION } from './terms';
import { TradeEnum, TradeTip as Tip, NOTICE_BUTTON_5 } from './TradeEnum';
import type { Trader } from './TradeModel';

const { STATUS, CONFIRM_TYPE, COMPLETE_STATUS } = TradeEnum;

/** A trade's messages. Each request is answered under its own number; the partner hears of it under the next. */
export class TradeProxy extends Single {
  static get instance(): TradeProxy {
    return single(TradeProxy);
  }

  init() {
    ClientSocket.listen(common.SC951_SendTradeCommandSchema, this, this.rspdApplyTrade);
    ClientSocket.listen(common.SC952_SendTradeCommandRespondSchema, this, this.receiveTradeApply);
    ClientSocket.listen(common.SC953_RespondTradeCommandSchema, this, this.rspdReplayTradeApply);
    ClientSocket.listen(common.SC954_RespondTradeCommandRespondSchema, this, this.receiveTradeAgree);
    ClientSocket.listen(common.SC955_TradeAddItemSchema, this, this.rspdAddItem);
    ClientSocket.listen(common.SC956_TradeAddItemRespondSchema, this, this.receiveTradeAddItem);
    ClientSocket.listen(common.SC957_TradeRemoveItemSchema, this, this.rspdRemoveItem);
    ClientSocket.listen(common.SC958_TradeRemoveItemRespondSchema, this, this.receiveTradeRemoveItem);
    ClientSocket.listen(common.SC959_TradeLockCommandSchema, this, this.rspdLockTrade);
    ClientSocket.listen(common.SC960_TradeLockCommandRespondSchema, this, this.receiveLockTrade);
    ClientSocket.listen(common.SC963_TradingCommandSchema, this, this.rspdConfirmTrade);
    ClientSocket.listen(common.SC964_TradingCommandRespondSchema, this, this.receiveConfirmTrade);
    // The blacklist may become known after invitations have come in, so those already waiting are
    // filtered again.
    MessageManager.on(EventEnum.FRIEND_LSIT_INIT, this, this.dropShunned);
  }

  // ---------------------------------------------------------------- requests

  applyTrade(playerId: string) {
    ClientSocket.send(common.CS951_SendTradeCommandSchema, { playerId });
  }

  replyTradeApply(playerId: string, playerName: string, yes: boolean) {
    // The answer travels as 1 or 0, and `pair` reads the one that comes back in the same way.
    ClientSocket.send(common.CS953_RespondTradeCommandSchema, { playerId, playerName, type: Number(yes) });
  }

  /**
   * Takes a bag cell, not a slot of the offer; the slot is given by the answer, as `indexY`.
   */
  addItem(position: number) {
    ClientSocket.send(common.CS955_TradeAddItemSchema, { currentIndexY: position });
  }

  /**
   * Here the same field carries the slot of the offer, counted from 0.
   */
  removeItem(slot: number) {
    ClientSocket.send(common.CS957_TradeRemoveItemSchema, { currentIndexY: slot });
  }

  lockTrade() {
    ClientSocket.send(common.CS959_TradeLockCommandSchema);
  }

  /** `type` is a `CONFIRM_TYPE`. */
  confirmTrade(type: number) {
    ClientSocket.send(common.CS963_TradingCommandSchema, { type });
  }

  // ---------------------------------------------------------------- invitations

  /** Asks the player about the one who has waited longest. */
  tradeApplyClickHandler() {
    const { trade, tips } = Global.model;
    // Only looks at the oldest; the entry leaves the queue once the question is answered.
    const [oldest] = trade.applyInfo;
    if (oldest) tips.showTip(Tip.ASK, (yes) => this.rspdTradeApplyTipHandler(yes), oldest.playerName);
  }

  private rspdTradeApplyTipHandler(yes: boolean) {
    const { trade } = Global.model;
    const oldest = trade.applyInfo.shift();
    // The queue may have been emptied by `dropShunned` while the question was open.
    if (!oldest) return;
    const isInSight = trade.checkEnough(['isInMyEye'], [oldest.playerId]);
    // A yes to somebody who is out of sight goes out as a refusal, so he still gets an answer.
    this.replyTradeApply(oldest.playerId, oldest.playerName, yes && isInSight);
    this.updateTradeApplyBtn();
  }

  /** Whoever is on the blacklist asks in vain. */
  private dropShunned() {
    const { friends, trade } = Global.model;
    const left = trade.applyInfo.filter(({ playerId }) => !friends.isInMyBlacklist(playerId));
    // If nobody was dropped, the notice button is left as it is.
    if (left.length === trade.applyInfo.length) return;
    // The array is readonly in the model, so it is refilled in place and not replaced.
    trade.applyInfo.splice(0, Infinity, ...left);
    this.updateTradeApplyBtn();
  }

  updateTradeApplyBtn() {
    const { trade } = Global.model;
    if (trade.applyInfo.length) showNotice(NOTICE_BUTTON_5);
    else hideNotice(NOTICE_BUTTON_5);
  }

  private rspdApplyTrade() {
    Global.model.tips.showTip(Tip.INVITED_HIM);
  }

  private receiveTradeApply(applicant: Trader) {
    const { autoPlay, trade, tips, settings } = Global.model;
    const { playerId, playerName } = applicant;
    tips.showTip(Tip.HE_INVITES, null, playerName);
    // The refusal goes out at once and the applicant never enters the queue, though the player has
    // already been shown the tip.
    if (settings.isOn(FORBID_TRANSACTION)) return this.replyTradeApply(playerId, playerName, false);
    autoPlay.company = playerId;
    // Asking again does not earn a second place; the first one is kept.
    if (!trade.isRepeatApply(playerId)) trade.applyInfo.push(applicant);
    this.updateTradeApplyBtn();
  }

  private rspdReplayTradeApply(answer: common.SC953_RespondTradeCommand) {
    this.pair(answer, answer.type ? Tip.I_AGREED : Tip.I_REFUSED);
  }

  private receiveTradeAgree(answer: common.SC954_RespondTradeCommandRespond) {
    this.pair(answer, answer.type ? Tip.HE_AGREED : Tip.HE_REFUSED);
  }

  /**
   * Both sides' answers end here. A refusal only shows its tip. With an agreement the partner must
   * be set before the window is shown, because the window closes itself when it opens without one.
   */
  private pair(answer: Trader & { type: number }, tip: number) {
    const { trade, tips } = Global.model;
    tips.showTip(tip, null, answer.playerName);
    if (!answer.type) return;
    trade.curTradeTarget = answer;
    UIManager.show(TRADE);
  }

  // ---------------------------------------------------------------- the offers

  private rspdAddItem({ indexY, currentIndexY }: common.SC955_TradeAddItem) {
    const { trade } = Global.model;
    // Valid slots are 0 to 3; anything from 4 on is dropped, since the window has no row for it.
    if (indexY >= trade.maxTradeNum) return;
    // The model changes before the event, because listeners read it as they redraw.
    trade.iAddItem(indexY, currentIndexY);
    MessageManager.event(EventEnum.I_TRADE_ADD_ITEM);
  }

  private receiveTradeAddItem({ indexY, itemInfo }: common.SC956_TradeAddItemRespond) {
    const { trade } = Global.model;
    if (indexY >= trade.maxTradeNum || !itemInfo) return;
    trade.otherAddItem(indexY, itemInfo);
    MessageManager.event(EventEnum.OTHER_TRADE_ADD_ITEM);
  }

  private rspdRemoveItem({ currentIndexY }: common.SC957_TradeRemoveItem) {
    Global.model.trade.iRemoveItem(currentIndexY);
    // Removing raises the same event as adding: both call for my offer and the bag to be redrawn.
    MessageManager.event(EventEnum.I_TRADE_ADD_ITEM);
  }

  private receiveTradeRemoveItem({ currentIndexY }: common.SC958_TradeRemoveItemRespond) {
    Global.model.trade.otherRemoveItem(currentIndexY);
    MessageManager.event(EventEnum.OTHER_TRADE_ADD_ITEM);
  }

  // ---------------------------------------------------------------- locking and confirming

  private rspdLockTrade() {
    // My own lock is announced first, even if the next line moves the status on at once.
    Global.model.trade.setMyStatus(STATUS.LOCK);
    this.checkBothLocked();
  }

  private receiveLockTrade() {
    Global.model.trade.setOtherStatus(STATUS.LOCK);
    Global.model.tips.showTip(Tip.HE_LOCKED);
    this.checkBothLocked();
  }

  /**
   * Called after either lock, so the order in which they come does not matter. When mine is 1 and
   * his becomes 1, mine goes on to 2 and the button can confirm; his status stays at LOCK until he
   * confirms.
   */
  private checkBothLocked() {
    const { trade } = Global.model;
    if (trade.myStatus === STATUS.LOCK && trade.otherStatus === STATUS.LOCK)
      trade.setMyStatus(STATUS.BEFORE_TRADE);
  }

  private rspdConfirmTrade({ type, status }: common.SC963_TradingCommand) {
    // A cancellation leaves the status alone; what becomes of the trade is decided by `status`.
    if (type === CONFIRM_TYPE.CONFIRM) Global.model.trade.setMyStatus(STATUS.TRADE);
    this.complete(status);
  }

  private receiveConfirmTrade({ type, status }: common.SC964_TradingCommandRespond) {
    if (type === CONFIRM_TYPE.CONFIRM) Global.model.trade.setOtherStatus(STATUS.TRADE);
    this.complete(status);
  }

  /**
   * Runs after either side's confirmation, and with any status but success or failure it returns
   * before the reset, so a trade that waits for the second confirmation keeps its offers. Success
   * is announced by `setMyStatus`, failure by its own event, and the window closes on both.
   */
  private complete(status: number) {
    const { trade, tips } = Global.model;
    if (status === COMPLETE_STATUS.SUCCESS) {
      trade.setMyStatus(STATUS.TRADE_SUCCESS);
      tips.showTip(Tip.DONE);
    } else if (status === COMPLETE_STATUS.FAILED) {
      tips.showTip(Tip.FAILED);
      MessageManager.event(EventEnum.TRADE_FAILED);
    } else return;
    // The window does that as it closes; but it may have closed before, or be loading still.
    trade.reset();
  }
}
