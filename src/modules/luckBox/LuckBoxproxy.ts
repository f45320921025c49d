/*
 * Carries the lucky box messages between the server and the model. A reply is written to the model
 * first and then announced by an event, on which the open views read the model again. One message
 * brings the ids that wait and perhaps a box just won, the other the contents of a single box.
 * `init` has to run before any of them can arrive.
 */
import {
  CS2881_LuckBoxInfoSchema,
  CS2882_LuckBoxLotterySchema,
  CS2883_LuckBoxCloseSchema,
  type SC2880_LuckBoxIcon,
  SC2880_LuckBoxIconSchema,
  type SC2881_LuckBoxInfo,
  SC2881_LuckBoxInfoSchema,
} from '#proto/luckbox';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { messageId } from '../../net/messageId';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { loadCode } from '../../ui/loadAtlases';
import type { NewLuckBoxMediator } from './NewLuckBoxMediator';
import { CARDS, REPLY_TO_FLIP } from './tables';
import { NOTICE_BUTTON_17 } from './terms';

export class LuckBoxproxy extends Single {
  /** Of the box that was won last. */
  private _popup: NewLuckBoxMediator | undefined;

  static get instance(): LuckBoxproxy {
    return single(LuckBoxproxy);
  }

  /**
   * Both messages are also listened for under the id of a request, so the answers to a flip and to
   * a close reach the same handlers as the plain ones.
   */
  init() {
    ClientSocket.listen(SC2880_LuckBoxIconSchema, this, this.luckBoxIconRspd);
    ClientSocket.listen(SC2881_LuckBoxInfoSchema, this, this.luckBoxInfoRspd);
    ClientSocket.listen(
      SC2881_LuckBoxInfoSchema,
      this,
      this.luckBoxInfoRspd,
      messageId(CS2882_LuckBoxLotterySchema),
    );
    ClientSocket.listen(
      SC2880_LuckBoxIconSchema,
      this,
      this.luckBoxIconRspd,
      messageId(CS2883_LuckBoxCloseSchema),
    );
  }

  luckBoxInfo(id: number) {
    ClientSocket.send(CS2881_LuckBoxInfoSchema, { id });
  }

  extractLuckBox(id: number, position: number) {
    // From here until `luckBoxInfoRspd` ends the wait, the cards ignore presses, so one flip is
    // out at a time.
    Global.model.luckBox.flip.begin();
    ClientSocket.send(CS2882_LuckBoxLotterySchema, { id, position });
  }

  /** Ends a box for good. */
  closeLuckBox(id: number) {
    ClientSocket.send(CS2883_LuckBoxCloseSchema, { id });
  }

  private async luckBoxIconRspd({ ids, id }: SC2880_LuckBoxIcon) {
    const { luckBox } = Global.model;
    // Stored before the event below, because the list of boxes reads it from the model.
    luckBox.idArray = ids;
    HongdianManager.instance.changeHongDian('luckyBtn', ids.length > 0);
    if (ids.length) showNotice(NOTICE_BUTTON_17);
    else hideNotice(NOTICE_BUTTON_17);
    MessageManager.event(EventEnum.LUCKBOX_ICON);
    // An earlier popup leaves if its box is no longer among the ids. This comes before a new popup
    // takes its place in `_popup`.
    this._popup?.leaveWithout(ids);
    // Without an id only the list has changed, and there is nothing to announce.
    if (!id) return;
    const code = await loadCode(() => import('./NewLuckBoxMediator'), 'the new lucky box');
    if (code) this._popup = AppModule.getInstance().showView(code.NewLuckBoxMediator, id);
  }

  private luckBoxInfoRspd({ success, endTime, num, luckBoxItem, tyep }: SC2881_LuckBoxInfo) {
    const { luckBox } = Global.model;
    // A plain answer about a box must not end the wait for a flip that is still out.
    if (tyep === REPLY_TO_FLIP) luckBox.flip.end();
    luckBox.isTrue = success;
    luckBox.endTime = endTime;
    luckBox.num = num;
    // A list of any other length is stored as empty, which the dialog takes as a reason to close.
    luckBox.boxItem = luckBoxItem.length === CARDS ? luckBoxItem : [];
    // The kind goes along so that the dialog can play its effect for flips only.
    MessageManager.event(EventEnum.LUCKBOX_INFO, tyep);
  }
}
