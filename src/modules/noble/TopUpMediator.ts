/*
 * Shows the offers of plain gold, the vouchers that the player holds and what one is worth.
 * Opening filters and sorts the rows and hands them to the list, whose handler finds each one
 * again by its place. Later news redraws the head alone.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { TOPUP_ITEM } from '../../core/helpers/goods';
import { UIBase } from '../../ui/UIBase';
import type { TopUpVo } from '../user/tables';
import { TopUpUI } from './TopUpUI';

/** Pictures of ever larger heaps. */
const HEAPS = 8;

/** Gold for vouchers: the rows of the top-up table that bring nothing else. */
export class TopUpMediator extends UIBase<InstanceType<typeof TopUpUI>> {
  /**
   * The rows on show, in the list's order. They must be set before the list's array, since the
   * handler reads them from here.
   */
  private _rows: TopUpVo[] = [];

  override get mdrName() {
    return 'TopUpMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new TopUpUI());
    ui.btn_vouchers.on('click', this, () => Global.model.assist.toLink(GameEnum.LINK_ID_DAILY_PACKS));
    ui.list_topUp.renderHandler = (cell, place) => {
      // This index is a column of the row, not its place in the list; the pay button needs the
      // former, the picture the latter.
      const { index, diamondNum } = this._rows[place];
      // Place 0 shows heap 1, and from place 7 on the picture stays heap 8.
      cell.img_heap.skin = `Noble/heap${Math.min(place + 1, HEAPS)}.png`;
      cell.lb_gold.text = `${diamondNum} 元宝`;
      cell.pay.show(index);
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.NOBLE_INFO, this.refresh);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.refresh);
  }

  protected override opened() {
    this._rows = Object.values(Global.model.user.topUpVo)
      .filter((row) => row.diamondNum && !row.doSomethingMagicName)
      .sort((a, b) => a.id - b.id);
    this._view.list_topUp.array = this._rows;
    this._view.vouchers.showHeld(TOPUP_ITEM);
    this._view.lb_rate.text = `一张换${Global.model.user.chargeRatio}元宝`;
    this.refresh();
  }

  private refresh() {
    this._view.head.refresh();
  }
}
