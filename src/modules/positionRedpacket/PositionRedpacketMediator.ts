import type { RedPacketData } from '#proto/redpacket';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { showAmount } from './packetParts';
import { NOT_GRABBED } from './PositionRedpacketModel';
import { PositionRedpacketUI } from './PositionRedpacketUI';
import { MAIN_POSITION_REDPACKET } from './terms';

const TEXT_GREETING = 3410;
const TIP_NO_PACKET = 532;
const GLOW = 'hongbaoanniu';
const LARGE_AMOUNT = 999_999;

/** The first open red packet: its owner and the button that grabs a share; then the amount, and who else grabbed. */
export class PositionRedpacketMediator extends UIBase<InstanceType<typeof PositionRedpacketUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}PositionRedpacket.atlas`];
  private _key = '';

  override get mdrName() {
    return 'PositionRedpacketMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new PositionRedpacketUI());
    this.mobileScaleShow(ui);
    ui.btn_rob.on('click', this, this.grab);
    ui.on('close', this, this.forget);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.OFFICIAL_RED_PACKET_INFO, this.refresh);
    this.subscribe(EventEnum.GET_OFFICIAL_RED_PACKET, this.refresh);
    this.subscribe(EventEnum.CLOSE_RED_PACKET, (uid) => uid === this._key && this.hide());
  }

  protected override opened() {
    const { positionRedpacket: packets, positionRedpacketProxy } = Global.model;
    // An answer to a grab may have come after the last closing.
    packets.goldnum = NOT_GRABBED;
    this._view.box_record.visible = false;
    this._key = packets.allRedPacketkey.keys[0] ?? '';
    positionRedpacketProxy.getinfo(this._key);
    this.refresh();
  }

  private refresh() {
    const ui = this._view;
    const { positionRedpacket: packets, user } = Global.model;
    const info = packets.currentInfo;
    const kind = info && packets.OfficialRedPacket[info.id];
    if (!kind) return;
    const isGrabbed = packets.goldnum !== NOT_GRABBED;
    ui.img_head.skin = user.getroleicon(info.sex);
    ui.lb_name.text = info.name;
    ui.lb_position.text = contributions.entityFacts?.officeName?.(Number(info.param)) ?? '';
    ui.lb_text.text = Lang.get(TEXT_GREETING);
    ui.box_robredpacket.visible = !isGrabbed;
    ui.box_record.visible = isGrabbed;
    if (isGrabbed) this.showResult(info);
    ui.lb_num.text = `${kind.count - info.list.length}/${kind.count}`;
    ui.lb_now.text = packets.grabsLeftText(info.count);
    if (info.count >= packets.max) UIManager.hide(MAIN_POSITION_REDPACKET);
    this.invite(!isGrabbed);
  }

  private invite(isOn: boolean) {
    const { btn_rob } = this._view;
    if (isOn) this.playEffect(btn_rob, GLOW, btn_rob.width / 2, btn_rob.height / 2, { blend: 'add' });
    else this.removeEffect(GLOW, 0, btn_rob);
    UIHelper.showBtnRedPoint(btn_rob, isOn);
  }

  private showResult({ id, uid, list }: RedPacketData) {
    const ui = this._view;
    const packets = Global.model.positionRedpacket;
    const { specialnum, type } = packets.OfficialRedPacket[id];
    ui.box_money.visible = packets.goldnum > 0;
    ui.lb_text3.visible = !ui.box_money.visible;
    showAmount(ui.lb_money, packets.goldnum, LARGE_AMOUNT);
    packets.liminum = specialnum;
    packets.allRedPacketkey.remove(uid);
    MessageManager.event(EventEnum.OFFICIAL_RED_PACKET_STATE);
    ui.list_record.array = list.map(({ key, value }) => ({
      name: key,
      amount: value,
      type,
      isLucky: value >= specialnum,
    }));
  }

  private grab() {
    const { positionRedpacket: packets, positionRedpacketProxy, tips } = Global.model;
    if (packets.currentInfo) return positionRedpacketProxy.grab(packets.currentInfo.uid);
    tips.showTip(TIP_NO_PACKET);
    this.hide();
  }

  /** A packet without a share left is open no more. */
  private forget() {
    const packets = Global.model.positionRedpacket;
    const info = packets.currentInfo;
    packets.goldnum = NOT_GRABBED;
    this.invite(false);
    if (!info || info.list.length < (packets.OfficialRedPacket[info.id]?.count ?? 0)) return;
    packets.allRedPacketkey.remove(info.uid);
    MessageManager.event(EventEnum.OFFICIAL_RED_PACKET_STATE);
  }
}
