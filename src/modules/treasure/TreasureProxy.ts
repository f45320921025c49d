/*
 * Carries the messages of the treasure hunt between the server and the model. The senders only
 * ask; the answers come back through the listeners set up in init, which write them into the
 * shared TreasureModel and then announce the change by an event. The result of a draw is the
 * exception: it opens a window with the prizes and leaves the model as it is.
 */
import * as lottery from '#proto/lottery';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { loadCode } from '../../ui/loadAtlases';

export class TreasureProxy extends Single {
  static get instance(): TreasureProxy {
    return single(TreasureProxy);
  }

  init() {
    ClientSocket.listen(lottery.SC680_LotteryInfoSchema, this, this.onLotteryIDResult);
    ClientSocket.listen(lottery.SC682_LotteryRecordUpdateSchema, this, this.onLotteryRecordUpdateResult);
    ClientSocket.listen(lottery.SC683_LotteryDrawSchema, this, this.onLotteryDrawResult);
    ClientSocket.listen(lottery.SC684_LotteryRecordSchema, this, this.onLotteryRecordResult);
    ClientSocket.listen(lottery.SC688_LotteryWishValueSchema, this, this.onLotteryWishValueResult);
  }

  sendLotteryInfo() {
    ClientSocket.send(lottery.CS680_LotteryInfoSchema);
  }

  sendLotteryDraw(drawCount: number, auto = false) {
    ClientSocket.send(lottery.CS683_LotteryDrawSchema, { drawCount, auto });
  }

  sendLotteryRecord(type: lottery.LotteryLogEnum) {
    ClientSocket.send(lottery.CS684_LotteryRecordSchema, { type });
  }

  /** Moves as much from the store into the bag as that holds. */
  sendLotteryTake() {
    ClientSocket.send(lottery.CS687_LotteryTakeSchema);
  }

  private onLotteryIDResult(info: lottery.SC680_LotteryInfo) {
    const { treasure } = Global.model;
    // Announced only when the pool changes; curID starts at 1, so a first answer with id 1 sends
    // no such event. The other fields are still the old ones at this moment, so a listener that
    // needs them should wait for TREASURE_UPDATE_DATA.
    if (info.id !== treasure.curID) {
      treasure.curID = info.id;
      MessageManager.event(EventEnum.TREASURE_UPDATE_ID);
    }
    treasure.integral = info.score;
    treasure.myCount = info.totalCount;
    treasure.todayRewardId = info.todayRewardId;
    treasure.wishValue = info.wishValue;
    MessageManager.event(EventEnum.TREASURE_UPDATE_DATA);
  }

  private onLotteryRecordResult({ type, record }: lottery.SC684_LotteryRecord) {
    // The empty list of older records makes this answer replace what was held for the kind.
    this.storeRecords(type, record, []);
  }

  private onLotteryRecordUpdateResult({ type, record }: lottery.SC682_LotteryRecordUpdate) {
    // An update goes in front of the records already held; if none are, it becomes the whole list.
    this.storeRecords(type, record, Global.model.treasure.recordData.get(type) ?? []);
  }

  private storeRecords(
    type: lottery.LotteryLogEnum,
    fresh: readonly lottery.LotteryRecord[],
    older: readonly lottery.LotteryRecord[],
  ) {
    const { treasure } = Global.model;
    // Must happen before the event, because the list's cells choose their text by the type of the
    // record.
    treasure.upDateRecord(type, fresh);
    treasure.recordData.set(type, [...fresh, ...older]);
    MessageManager.event(EventEnum.TREASURE_RECORD, type);
  }

  private async onLotteryDrawResult({ itemID }: lottery.SC683_LotteryDraw) {
    // Loaded at the first draw; if no code comes back, no window is opened.
    const code = await loadCode(() => import('./ItemGetAwardModule'), 'the prizes of a hunt');
    if (code) AppModule.getInstance().showView(code.ItemGetAwardModule, itemID);
  }

  private onLotteryWishValueResult({ wishValue }: lottery.SC688_LotteryWishValue) {
    Global.model.treasure.wishValue = wishValue;
    MessageManager.event(EventEnum.TREASURE_UPDATE_WISH);
  }
}
