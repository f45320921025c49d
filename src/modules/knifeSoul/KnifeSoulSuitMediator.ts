/*
 * Lists the suits that `suitlist` picks for the given souls, with how many souls reach each. The
 * dialog's height follows the number of rows, so `opened` works it out and scales the window last.
 */
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogInset } from '../../ui/frame/dialogFrame';
import { UIBase } from '../../ui/UIBase';
import type { Soul } from './KnifeSoulModel';
import { SUIT_ROW, type SuitEntry } from './KnifeSuitRow';
import { KnifeSuitUI } from './KnifeSuitUI';

/** How far somebody's souls are towards the suit in force and the next. */
export class KnifeSoulSuitMediator extends UIBase<InstanceType<typeof KnifeSuitUI>, readonly Soul[]> {
  override get mdrName() {
    return 'KnifeSoulSuitMediator';
  }

  protected override initMdr() {
    this._view = new KnifeSuitUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override opened(souls: readonly Soul[]) {
    const model = Global.model.knifeSoul;
    const { _view: ui } = this;
    const { list } = ui;
    const suits = model.suitlist(souls);
    // Two suits take twice 182 and one gap; with none, room for one row stays.
    list.height = Math.max(1, suits.length) * (SUIT_ROW.height + list.spaceY) - list.spaceY;
    list.array = suits.map((suit): SuitEntry => ({ suit, count: model.countReaching(souls, suit) }));
    ui.height = list.y + list.height + dialogInset.bottom;
    this.mobileScaleShow(ui);
  }
}
