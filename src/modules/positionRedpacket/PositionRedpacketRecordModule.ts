import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { closeButton } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { amountClip, grabList, showAmount } from './packetParts';
import { PACKET_OF_MONEY, PacketSetting, packetSize, priceOfGrab } from './tables';

const TIP_BUY = 746;
const LARGE_AMOUNT = 1_000_000;
const foot = { y: 500, height: gap.thumb, valign: 'middle' } as const;

const PositionRedpacketRecordUI = dialog(
  'ui.modules.Daily.PositionRedpacketRecordUI',
  box(packetSize, [
    image({ skin: 'PositionRedpacket/envelope.png', ...packetSize }),
    image({ skin: 'PositionRedpacket/recordTitle.png', centerX: 0, y: 26 }),
    label({ ...text.body, text: '累计抢得', y: 84, width: packetSize.width, align: 'center' }),
    amountClip(112),
    image({ skin: 'Common/panel.png', left: 24, right: 24, y: 226, height: 270 }),
    grabList(234, 254),
    emptyNote({ name: 'empty', y: 226, width: packetSize.width, height: 270, text: '还没有抢到过红包' }),
    label({ ...text.body, ...foot, text: '今日次数：', x: 36 }),
    label({ name: 'lb_now', ...text.value, ...foot, x: 135 }),
    button({ name: 'btn_add', skin: 'Common/btn_more.png', x: 170, y: foot.y, width: 44, height: 44 }),
    label({
      name: 'lb_go',
      ...text.value,
      ...foot,
      color: color.gold,
      underline: true,
      text: '提升官职',
      right: 36,
    }),
    closeButton('btn_close'),
  ]),
);

/** What the player has grabbed of red packets; it sells more grabs. */
export class PositionRedpacketRecordModule extends UIBase<InstanceType<typeof PositionRedpacketRecordUI>> {
  /** Of the next grab that is bought; none is on sale without. */
  private _price: number | undefined;

  override get mdrName() {
    return 'PositionRedpacketRecordModule';
  }

  protected override initMdr() {
    const ui = (this._view = new PositionRedpacketRecordUI());
    this.mobileScaleShow(ui);
    ui.btn_add.on('click', this, this.buy);
    ui.lb_go.on('click', this, () => {
      this.hide();
      Global.model.assist.toLink(GameEnum.LINK_ID_OFFICIAL);
    });
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.OFFICIAL_REDPACKET_RECORD, this.refresh);
  }

  protected override opened() {
    this.inquire(() => Global.model.positionRedpacketProxy.recordInfo());
  }

  private refresh() {
    const ui = this._view;
    const { positionRedpacket: packets, user } = Global.model;
    if (!packets.record) return;
    const { totalMoney, moneyRecordList, count, todayBuyCount } = packets.record;
    showAmount(ui.lb_money, totalMoney, LARGE_AMOUNT);
    ui.list_record.array = moneyRecordList.map((amount) => ({
      name: user.playerName,
      amount,
      type: PACKET_OF_MONEY,
      isLucky: amount >= packets.liminum,
    }));
    ui.empty.showIf(!moneyRecordList.length);
    ui.lb_now.text = packets.grabsLeftText(count);
    this._price = priceOfGrab(user.getGameSetVo(PacketSetting.PURCHASES)?.value ?? '', todayBuyCount);
    ui.btn_add.visible = this._price !== undefined;
  }

  private buy() {
    const { positionRedpacketProxy, tips, user } = Global.model;
    const price = this._price;
    if (price === undefined) return;
    const answered = (yes: boolean) => {
      if (!yes) return;
      if (Number(user.gold) < price) user.diamondNotEnoughTip();
      else positionRedpacketProxy.buyRedPacteCount();
    };
    tips.showTip(TIP_BUY, answered, price);
  }
}
