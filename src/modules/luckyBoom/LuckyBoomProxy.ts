/*
 * Carries the lucky boom's messages between the server and the model. A message is first written
 * to `Global.model.luckyBoom`, and then the windows are told by an event or, for a drop, by
 * opening its pop-up. Nothing arrives before `init` has registered the handlers.
 */
import * as boom from '#proto/luckyboom';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { LUCKYBOOMDROP } from './terms';

export class LuckyBoomProxy extends Single {
  static get instance(): LuckyBoomProxy {
    return single(LuckyBoomProxy);
  }

  init() {
    ClientSocket.listen(boom.SC333_LuckyBoomIconSchema, this, this.onIcon);
    ClientSocket.listen(boom.SC334_LuckyBoomOpenPanelSchema, this, this.onInfo);
    ClientSocket.listen(boom.SC336_LuckyBoomAppearSchema, this, this.onDrop);
    ClientSocket.listen(boom.SC338_LuckyBoomNoticeSchema, this, this.onNotice);
  }

  getLuckyBoomInfo() {
    ClientSocket.send(boom.CS334_LuckyBoomOpenPanelSchema);
  }

  /** Claims the oldest drop that the server holds. */
  getreward() {
    ClientSocket.send(boom.CS337_LuckyBoomReceiveSchema);
  }

  private onIcon({ count, energy, dayMaxCount, earned }: boom.SC333_LuckyBoomIcon) {
    const { luckyBoom } = Global.model;
    luckyBoom.iconcount = count;
    luckyBoom.energy = energy;
    // Where the server leaves it out, `wastesEnergy` counts by `iconcount` instead.
    luckyBoom.earned = earned;
    luckyBoom.limit = dayMaxCount;
    MessageManager.event(EventEnum.LUCKYBOOM_ICON);
  }

  /**
   * This reply says nothing of `earned` and `limit`, which keep what `onIcon` last gave them.
   */
  private onInfo({ count, energy, todayRewardList }: boom.SC334_LuckyBoomOpenPanel) {
    const { luckyBoom } = Global.model;
    luckyBoom.iconcount = count;
    luckyBoom.showItemList = todayRewardList;
    luckyBoom.energy = energy;
    MessageManager.event(EventEnum.LUCKYBOOM_INFO);
  }

  private onDrop({ itemId }: boom.SC336_LuckyBoomAppear) {
    // Added before the window is shown, as that reads the head of the list when it opens.
    Global.model.luckyBoom.GetRewardList.push(itemId);
    // Its pop-up may wait for the end of a long hunt, and he may be gone by then.
    this.getreward();
    // A pop-up that is already up needs no call: when it goes, it finds this drop in the list and
    // comes back for it.
    if (!UIManager.isShow(LUCKYBOOMDROP)) UIManager.show(LUCKYBOOMDROP);
  }

  private onNotice({ playerName, monsterId, itemId }: boom.SC338_LuckyBoomNotice) {
    // Each notice replaces the one before; there is no queue.
    Global.model.luckyBoom.noticeArr = [playerName, monsterId, itemId];
    MessageManager.event(EventEnum.LUCKYBOOM_NOTICE);
  }
}
