/*
 * Turns the god power page into a read-only look at another player: it hides what only the owner
 * can use, then shows the level held in curPlayerInfo.
 */
import { Global } from '../../core/Global';
import { GodPowerPage } from './GodPowerPage';

export class OtherGodPowerMediator extends GodPowerPage {
  override get mdrName() {
    return 'OtherGodPowerMediator';
  }

  protected override initMdr() {
    super.initMdr();
    const ui = this._view;
    ui.btn_promote.visible = ui.box_blood.visible = ui.btn_rank.visible = false;
    // Moves up into the place that the hidden rank button leaves free.
    ui.lb_wei.y = ui.btn_rank.y;
  }

  protected override opened() {
    super.opened();
    // Without a player's record the page falls back to level 0.
    this.showLevel(Global.model.godPower.curPlayerInfo?.shenweiLv ?? 0);
  }
}
