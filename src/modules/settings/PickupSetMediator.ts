/*
 * Lists the settings of the pickup page, once on opening and again after each `GAME_RESET`. The
 * rows come from the settings model in the order of their keys, and nothing is kept here between
 * two drawings.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';
import { PickupSetUI } from './PickupSetUI';

/** The pickup filter. */
export class PickupSetMediator extends UIBase<InstanceType<typeof PickupSetUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}${UIEnum.SET}.atlas`];

  override get mdrName() {
    return 'PickupSetMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new PickupSetUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GAME_RESET, this.updateView);
  }

  protected override opened() {
    this.updateView();
  }

  /**
   * A reset changes the values chosen, not which rows there are. The model filters out a new array
   * on each call, so the list is given a fresh one every time.
   */
  updateView() {
    this._view.list_0.array = Global.model.settings.getPickupSetData();
  }
}
