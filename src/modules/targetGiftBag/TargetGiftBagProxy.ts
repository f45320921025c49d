/*
 * Carries the messages about gift packs between the server and the model. Each handler changes the
 * model first and raises its event last, so whoever listens reads the new state. The listeners are
 * set in init, which has to run before the first request for its answer to be heard.
 */
import {
  CS3100_GetTargetGiftBagInfoSchema,
  CS3102_StopTargetGiftBagSchema,
  type SC3100_GetTargetGiftBagInfo,
  SC3100_GetTargetGiftBagInfoSchema,
  type SC3101_DrawTargetGiftBagReward,
  SC3101_DrawTargetGiftBagRewardSchema,
  type SC3103_TargetGiftBagNotice,
  SC3103_TargetGiftBagNoticeSchema,
} from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class TargetGiftBagProxy extends Single {
  init() {
    ClientSocket.listen(SC3100_GetTargetGiftBagInfoSchema, this, this.infoRspd);
    ClientSocket.listen(SC3101_DrawTargetGiftBagRewardSchema, this, this.boughtRspd);
    ClientSocket.listen(SC3103_TargetGiftBagNoticeSchema, this, this.noticeRspd);
  }

  sendGetTargetGiftBagInfo() {
    ClientSocket.send(CS3100_GetTargetGiftBagInfoSchema);
  }

  /** 1 when a rest begins, 0 when it ends. */
  sendStopTargetGiftBag(stop: number) {
    ClientSocket.send(CS3102_StopTargetGiftBagSchema, { stop });
  }

  private infoRspd({ dataList, checkStop }: SC3100_GetTargetGiftBagInfo) {
    const { targetGiftBag } = Global.model;
    // This answer replaces the whole list. Since put merges by id, a pack that is no longer in it
    // would otherwise stay.
    targetGiftBag.dataList = [];
    targetGiftBag.put(dataList);
    // A rest that began on the last connection is not known on this one.
    if (!checkStop) targetGiftBag.isRest = false;
    // Has to come after put, because a rest begins only when a pack is active.
    targetGiftBag.followRest();
    MessageManager.event(EventEnum.GetTargetGiftBagInfo);
  }

  private boughtRspd({ updateInfo }: SC3101_DrawTargetGiftBagReward) {
    const { targetGiftBag } = Global.model;
    const isKnown = updateInfo && targetGiftBag.dataList.some(({ id }) => id === updateInfo.id);
    // An update for an unknown pack is dropped; put with an empty list still sorts anew and sets
    // the menu button.
    targetGiftBag.put(isKnown ? [updateInfo] : []);
    MessageManager.event(EventEnum.DrawTargetGiftBagReward);
  }

  private noticeRspd({ newDataList }: SC3103_TargetGiftBagNotice) {
    const { targetGiftBag } = Global.model;
    targetGiftBag.put(newDataList);
    // A level gained while he rests brings the first pack whose time has to stand still.
    targetGiftBag.followRest();
    MessageManager.event(EventEnum.TargetGiftBagNotice);
  }
}
