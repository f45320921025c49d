/*
 * Lists the red packets with what those he holds are worth, and lets him exchange them. The page
 * is drawn from the model on opening and again on each ZSRECYCLE_HONGBAO_INFO. A hand-in is
 * remembered in _asked until the next such event, which tells by the day's value whether gold has
 * come in, and if so lets the gain rise from the button.
 */
import { ColorUtils } from '../../core/ColorUtils';
import { TEXT_GOLD } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { build, label } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../../ui/AppModule';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { GonglueInfoMediator } from './GonglueInfoMediator';
import type { RedpackRowUI } from './RedpackRecoveryUI';
import { RedpackRecoveryUI } from './RedpackRecoveryUI';
import { Guide } from './tables';
import type { RedpackRecoveryVo } from './tables';

const TEXT_GAINED = 3884;
const flight = { rise: 50, time: 1000 } as const;

type Row = InstanceType<typeof RedpackRowUI>;

/** Red packets are handed in for gold. */
export class RedpackRecoveryMediator extends UIBase<InstanceType<typeof RedpackRecoveryUI>> {
  /** A hand-in that the server has not answered yet, and the day's value before it. */
  private _asked: { row: Row; gain: number; before: number } | undefined;

  override get mdrName() {
    return 'RedpackRecoveryMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new RedpackRecoveryUI());
    // The index counts in the same array that refresh gives to the list, so row and packet belong
    // together.
    ui.list_redpack.renderHandler = (row, index) =>
      this.drawRow(row, Global.model.goldRecovery.redpackRecovery[index]);
    ui.btn_gonglue.on('click', this, () => GonglueInfoMediator.open(Guide.RED_PACKETS));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZSRECYCLE_HONGBAO_INFO, this.heard);
  }

  protected override opened() {
    // Forgets a hand-in left from an earlier opening, whose gain would otherwise rise on the first
    // answer to this one.
    this._asked = undefined;
    this.refresh();
    this.inquire(() => Global.model.goldRecoveryProxy.send2104_ZsRecycleHongbaoInfo());
  }

  override hide() {
    AppModule.getInstance().hideView(GonglueInfoMediator);
    super.hide();
  }

  private refresh() {
    const ui = this._view;
    const { totalServerCumulative, curDayValue, redpackRecovery } = Global.model.goldRecovery;
    ui.fc_total.value = totalServerCumulative;
    ui.lb_count.text = String(curDayValue);
    ui.list_redpack.array = redpackRecovery;
  }

  private heard() {
    const asked = this._asked;
    // Taken out before anything else, so that one hand-in shows its gain at most once.
    this._asked = undefined;
    this.refresh();
    // An unchanged value means that nothing was gained, so no note rises. With 20 before and 170
    // now, it does.
    if (asked && Global.model.goldRecovery.curDayValue !== asked.before)
      this.fly(asked.row.btn_opt, asked.gain);
  }

  private drawRow(row: Row, packet: RedpackRecoveryVo) {
    const { props } = Global.model;
    const template = props.getItemVoById(packet.itemId);
    const held = props.getPropCount(packet.itemId);
    row.box_prop.hasName = false;
    row.box_prop.dataSource = template;
    row.lb_name.text = template?.name ?? '';
    row.lb_name.color = template?.color ?? color.text;
    row.lb_each.text = `拥有 ${held} 个，每个 ${packet.gold} 元宝`;
    row.lb_count.text = String(held * packet.gold);
    row.btn_opt.disabled = held < 1;
    // A row is drawn again at every refresh. Without taking off the former handler they would pile
    // up, and one click would send several requests.
    row.btn_opt.offAllCaller(this);
    row.btn_opt.on('click', this, () => this.handIn(row, packet));
    UIHelper.showBtnRedPoint(row.btn_opt, held > 0);
  }

  private handIn(row: Row, { itemId, gold }: RedpackRecoveryVo) {
    const { props, goldRecovery, goldRecoveryProxy } = Global.model;
    // The gain is worked out before sending, while the packets are still counted: 3 held at 50
    // each give 150. The request itself names the item but no number.
    this._asked = { row, gain: props.getPropCount(itemId) * gold, before: goldRecovery.curDayValue };
    goldRecoveryProxy.send2105_ZsRecycleHongbaoRecycle(itemId);
    // Asks for the new totals right after the hand-in; `heard` needs them to compare with
    // `before`.
    goldRecoveryProxy.send2104_ZsRecycleHongbaoInfo();
  }

  private fly(from: Node, gain: number) {
    // The middle of the button's top edge, carried over into the view's own coordinates because
    // the note becomes a child of the view, not of the row. A button 136 wide starts it at 68, 0
    // of its own space.
    const start = from.localToGlobal(from.width / 2, 0);
    const { x, y } = this._view.globalToLocal(start.x, start.y);
    const words = `${Lang.get(TEXT_GAINED)}${Lang.get(TEXT_GOLD)}：${gain}`;
    const note = build(
      label({ ...text.overlay, color: ColorUtils.yellowStr, text: words, anchorX: 0.5, x, y }),
    );
    this._view.addChild(note);
    // The note is destroyed at the end of its flight; otherwise an invisible label would stay in
    // the view after each hand-in.
    Tween.to(note, { y: y - flight.rise, alpha: 0 }, flight.time, { onComplete: () => note.destroy() });
  }
}
