import { Global } from '../../core/Global';
import { WingPage } from './WingPage';

/** The viewed player's wing: no costs, no buttons, no requests. */
export class OtherWingMediator extends WingPage {
  override get mdrName() {
    return 'OtherWingMediator';
  }

  protected override initMdr() {
    super.initMdr();
    this._view.box_own.visible = this._view.cost.visible = false;
  }

  protected override opened() {
    const wing = Global.model.wing.viewedWinginfo();
    this.upDate(wing, true);
    this.onUpDateAvatar(wing);
    this._view.stars.show(wing.curstar);
  }
}
