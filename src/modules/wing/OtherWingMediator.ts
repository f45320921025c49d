/*
 * Fills the shared wing page from the record of a viewed player. Everything is drawn once at
 * opening; no events are followed here.
 */
import { Global } from '../../core/Global';
import { UiModel } from '../../ui/UiModel';
import { WING } from './terms';
import { WingPage } from './WingPage';

/** The viewed player's wing: no costs, no buttons, no requests. */
export class OtherWingMediator extends WingPage {
  protected override _loadAssets = [WING, 'UpgradeCommon'].map((name) => `${UiModel.UI_PATH}${name}.atlas`);

  override get mdrName() {
    return 'OtherWingMediator';
  }

  protected override initMdr() {
    super.initMdr();
    // The shared page contains the owner's controls, so they are hidden after it is built.
    this._view.box_own.visible = this._view.cost.visible = false;
  }

  protected override opened() {
    const wing = Global.model.wing.viewedWinginfo();
    this.upDate(wing, true);
    this.onUpDateAvatar(wing);
    this._view.stars.show(wing.curstar);
  }
}
