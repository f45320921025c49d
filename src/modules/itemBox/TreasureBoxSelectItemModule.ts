/*
 * Opens a choice for a stack of boxes and passes the chosen position on with the use request.
 * `show` checks the stack against the tables and fills the fields, `opened` turns them into the
 * list, selecting an option calls `describe`, and the button calls `receive`. The place of an
 * option in `_awards` is also its index in the list and in the request, so the three must keep one
 * order.
 */
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import type { Items } from '../../core/helpers/goods';
import { Trace } from '../../core/Trace';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { readOptions } from './options';
import { ReceiveGiftUI } from './ReceiveGiftUI';

const TIP_CHOOSE_FIRST = 457;
const OPTION_WIDTH = 72;

/** Lets the player pick what a box gives. Whoever opens it leaves the stack and the number in the player's state. */
export class TreasureBoxSelectItemModule extends UIBase<InstanceType<typeof ReceiveGiftUI>> {
  private _realId = '';
  /** Boxes that are opened at once. */
  private _count = 1;
  private _awards: readonly Items[] = [];

  override get mdrName() {
    return 'TreasureBoxSelectItemModule';
  }

  /**
   * Looked up again at each use, so a stack that has gone meanwhile gives undefined.
   */
  private get record(): ItemInfo | undefined {
    return Global.model.props.getItem(this._realId);
  }

  protected override initMdr() {
    const ui = (this._view = new ReceiveGiftUI());
    this.mobileScaleShow(ui);
    ui.list_award.selectHandler = (index) => this.describe(this._awards[index]);
    ui.btn_receive.on('click', this, this.receive);
    new CloseHandle(this, ui.btn_close);
  }

  override show() {
    const { props, tabBase } = Global.model;
    const record = props.getItem(props.curLinkUsePropID ?? '');
    if (!record) return Trace.error(`curLinkUsePropID ==> ${props.curLinkUsePropID}`);
    const template = props.getItemVoById(record.id);
    if (!template || !tabBase.tbSelectItemData[record.id])
      return Trace.error(`自选宝箱表找不到ID ==> ${record.id}`);
    // The fields are set before `super.show()`, as `opened` reads them; a failed check above
    // leaves the window unopened.
    this._realId = record.realId;
    // One request opens one stack at most, and one box unless the item allows more.
    this._count = props.usedAtOnce(template, record.count, props.userAllCount ?? 1);
    this._awards = readOptions(template.useMagicPropar);
    super.show();
  }

  protected override opened() {
    const { lbTitle, list_award: list, box_list } = this._view;
    const template = Global.model.props.itemVos[this.record!.id];
    lbTitle.text = template.name;
    lbTitle.color = template.color;
    // Three options with gaps of 2 take 3 * 74 - 2 = 220 and start at 75; six would take 442, so
    // the list is cut to 370 and starts at 0.
    list.width = Math.min(box_list.width, this._awards.length * (OPTION_WIDTH + list.spaceX) - list.spaceX);
    list.x = (box_list.width - list.width) / 2;
    // Nothing is chosen at first, which `receive` tests for.
    list.selectedIndex = -1;
    // An unbound option of 5 from 3 boxes becomes "_I0200001*15".
    list.array = this._awards.map(({ id, count, bind }) => `${bind ? '' : '_'}${id}*${count * this._count}`);
    list.scrollTo(0);
    this.showDescription(false);
  }

  private describe(option?: Items) {
    const template = option && Global.model.props.getPropVoByID(option.id);
    // Index -1 finds no option, and the hint stays.
    if (!template) return;
    const { lb_name, htm_dec } = this._view;
    lb_name.text = template.name;
    lb_name.color = template.color;
    htm_dec.html = template.des;
    this.showDescription(true);
  }

  private showDescription(isShown: boolean) {
    this._view.box_dec.visible = isShown;
    this._view.lb_hint.visible = !isShown;
  }

  private receive() {
    const { props, propsProxy, tips } = Global.model;
    const index = this._view.list_award.selectedIndex;
    if (index < 0) return void tips.showTip(TIP_CHOOSE_FIRST);
    const { record, _count: count } = this;
    if (record) {
      // An emptied box makes room.
      const gain = { ...this._awards[index], count: this._awards[index].count * count };
      // Without room the window stays open and nothing is sent.
      if (!props.checkBagCellNum(props.cellsFor([gain], [{ ...record, count }]))) return;
      propsProxy.useProp(record, index, count);
    }
    this.hide();
  }
}
