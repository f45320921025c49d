/*
 * Fills the pill dialog with the player's own pill counts, on opening and after each change that
 * its rows depend on.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { WingDrugsUI } from './WingDrugsUI';

/** The three kinds of pills. */
export class WingDrugsItemMediator extends UIBase<InstanceType<typeof WingDrugsUI>> {
  override get mdrName() {
    return 'WingDrugsItemMediator';
  }

  protected override initMdr() {
    this._view = new WingDrugsUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.WING_EATDAN, this.init);
    this.subscribe(EventEnum.WING_UPDATE, this.init);
    // Whether a row invites to eat depends on the number in the bag, too.
    this.subscribe(EventEnum.BAG_CHANGE, this.init);
  }

  protected override opened() {
    this.mobileScaleShow(this._view);
    this.init();
  }

  override hide() {
    super.hide();
    // Otherwise the wing page would open the dialog again at its next drawing.
    Global.model.wing.linkDrugs = false;
  }

  private init() {
    this._view.list_drug.array = Global.model.wing.role1Winginfo.danYaoData;
  }
}
