import {
  CS481_OpenVipPanelSchema,
  CS493_GetGoldBlessingBagInfoSchema,
  CS494_ReceiveGoldBlessingBagSchema,
  type SC481_OpenVipPanel,
  SC481_OpenVipPanelSchema,
  type SC493_GetGoldBlessingBagInfo,
  SC493_GetGoldBlessingBagInfoSchema,
} from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { BLESSING_BAG } from './tables';

/** Asks for the VIP level and the blessing bag, and keeps their model as the server tells. */
export class VIPProxy extends Single {
  /** The level of which the game was last told. */
  private _toldLv = 0;

  init() {
    ClientSocket.listen(SC481_OpenVipPanelSchema, this, this.vipInfoRspd);
    ClientSocket.listen(SC493_GetGoldBlessingBagInfoSchema, this, this.blessingBagRspd);
    MessageManager.on(EventEnum.UPDATE_ROLE_ATTRI, this, this.followPlayer);
    MessageManager.on(EventEnum.SERVER_TIME_LEAPT, this, this.callWhenRipe);
    this._toldLv = Global.model.vip.vipLv;
    this.followPlayer();
  }

  getVIPInfo() {
    ClientSocket.send(CS481_OpenVipPanelSchema);
  }

  sendGetGoldBlessingBagInfo() {
    ClientSocket.send(CS493_GetGoldBlessingBagInfoSchema);
  }

  claimGoldBlessingBag() {
    ClientSocket.send(CS494_ReceiveGoldBlessingBagSchema);
  }

  private vipInfoRspd({ vipLv, vipExp }: SC481_OpenVipPanel) {
    Global.model.vip.vipExp = vipExp;
    this.setLevel(vipLv);
    this.showBlessingBag();
  }

  private blessingBagRspd({ status, endTime }: SC493_GetGoldBlessingBagInfo) {
    Global.model.vip.blessingBag = { taken: status, endTime };
    this.showBlessingBag();
  }

  private showBlessingBag() {
    this.callWhenRipe();
    Global.model.vip.checkYuanbaofudaiOpen();
    MessageManager.event(EventEnum.GetGoldBlessingBagInfo);
  }

  /** A ripe bag calls him, wherever its button is then: it lapses at midnight. */
  private callWhenRipe() {
    const { endTime } = Global.model.vip.blessingBag;
    const wait = endTime - Global.serverTime;
    HongdianManager.instance.changeHongDian(BLESSING_BAG, endTime > 0 && wait <= 0);
    timer.clear(this, this.callWhenRipe);
    if (wait > 0) timer.once(wait, this, this.callWhenRipe);
  }

  /** As a message told it. */
  setLevel(vipLv: number) {
    Global.model.user.data.vipLv = vipLv;
    this.followPlayer();
  }

  /** The level and the sum of top-ups are properties of the player, which any message may change. */
  private followPlayer() {
    const { user, vip, systemPrem } = Global.model;
    // While the offer for the first top-up shows, it takes the place of the plain top-up.
    if (user.userData?.allRecharge && systemPrem.checkIsShowBtn(GameEnum.ID_FIRST_CHARGE)) {
      systemPrem.switchSysBtn(GameEnum.ID_FIRST_CHARGE, false);
    }
    if (vip.vipLv === this._toldLv) return;
    this._toldLv = vip.vipLv;
    MessageManager.event(EventEnum.VIP_LEVEL_UPDATE);
  }
}
