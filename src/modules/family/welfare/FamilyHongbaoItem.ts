/*
 * Shows one red packet in the list and requests it when tapped. Each new packet stops the old
 * countdown, fills in the texts and derives a status from the packet, the player's limit and the
 * server time. That status picks the background and the bottom line, and on a tap it decides
 * between a request and a tip.
 */
import type { FamilyHongbaoData } from '#proto/family';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { fontSize } from '../../../ui/theme';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';
import { fitText } from '../../../ui/widgets/fitText';
import { FamilyTip } from '../terms';
import { FamilyHongbaoItemUI } from './FamilyHongbaoItemUI';

const Status = { EMPTY: 1, AT_LIMIT: 2, WAITING: 3, OPEN: 4 } as const;
const texts = { [Status.EMPTY]: 3766, [Status.AT_LIMIT]: 3763, [Status.WAITING]: 3765, [Status.OPEN]: 3764 };

export class FamilyHongbaoItem extends FamilyHongbaoItemUI {
  private _packet: FamilyHongbaoData | undefined;
  /**
   * Writes the bottom line while the packet waits. It shows one second less than it is given: 61
   * is formatted as 60.
   */
  private readonly _wait = new CountDownTimer(this, (seconds) => {
    this.lb_status.text = DateUtils.countDownFormat(seconds - 1) + Lang.get(texts[Status.WAITING]);
  });

  constructor() {
    super();
    this.on('click', this, this.grab);
  }

  set dataSource(packet: FamilyHongbaoData | undefined) {
    // Must come first: a countdown left from the former packet would write over the status line of
    // the new one.
    this._wait.stop();
    this._packet = packet;
    // The old texts stay, but a tap does nothing, as grab finds no packet.
    if (!packet) return;
    fitText(this.lb_name, packet.name, fontSize.small);
    this.lb_money.text = `共${packet.allValue}` + Global.model.family.hongbaoMoneyName;
    this.showStatus(packet);
  }

  /**
   * The order settles which status wins. An empty packet is EMPTY even for a player at his limit,
   * and the limit comes before the wait. A nextTime equal to the server time is already OPEN.
   */
  getHongbaoStatus({ value, nextTime }: FamilyHongbaoData) {
    if (value <= 0) return Status.EMPTY;
    if (Global.model.family.isHongbaoMax()) return Status.AT_LIMIT;
    return nextTime > Global.serverTime ? Status.WAITING : Status.OPEN;
  }

  private showStatus(packet: FamilyHongbaoData) {
    const status = this.getHongbaoStatus(packet);
    this.img_bg.skin = status === Status.EMPTY ? 'Family/redPacket02.png' : 'Family/redPacket01.png';
    // When the wait ends the status is worked out again rather than set to OPEN, since the limit
    // may have been reached meanwhile.
    if (status === Status.WAITING) this._wait.until(packet.nextTime, () => this.showStatus(packet));
    else this.lb_status.text = Lang.get(texts[status]);
  }

  private grab() {
    if (!this._packet) return;
    const { family, familyProxy, tips } = Global.model;
    // Not taken from what is drawn, because time and limit can move on after that.
    const status = this.getHongbaoStatus(this._packet);
    if (status === Status.EMPTY) tips.showTip(FamilyTip.PACKET_EMPTY);
    else if (status === Status.AT_LIMIT) tips.showTip(FamilyTip.PACKET_LIMIT, null, family.hongbaoMoneyName);
    else if (status === Status.WAITING) tips.showTip(FamilyTip.PACKET_WAITS);
    else familyProxy.send897_familyRedPacketReceive(this._packet.id);
  }
}
