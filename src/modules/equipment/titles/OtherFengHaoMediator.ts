/*
 * Fills the title page for the viewed player, without cost, condition or button, and names the
 * holder in the foot instead.
 */
import { Global } from '../../../core/Global';
import { viewedPlayer } from '../../../ui/Wearer';
import { FenghaoPage } from './FenghaoPage';

/** Another player's title. */
export class OtherFengHaoMediator extends FenghaoPage {
  protected readonly wearer = viewedPlayer;

  override get mdrName() {
    return 'OtherFengHaoMediator';
  }

  protected get fenghaoLv() {
    // Without information the level is 0, not -1.
    return this.wearer.info?.fenghaoLv ?? 0;
  }

  protected override opened() {
    const ui = this._view;
    const title = Global.model.equipment.getFenghaoLv(this.fenghaoLv);
    ui.list_item.visible = ui.box_limit.visible = ui.box_act.visible = false;
    // Empty at the top, where `lb_last` takes the same place.
    ui.lb_holder.text = title && !this.isMax ? `${this.wearer.name} · ${title.name}` : '';
    this.updateView();
  }
}
