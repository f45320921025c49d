/*
 * Controls the sweep window: it lists the dungeons as they stand now and sweeps all of them with
 * one button. The list is rebuilt on opening and after each of the two events it subscribes to.
 * The button's handler checks the player's right first, then whether there is anything to gain,
 * and only then marks the sweep in the model and starts it.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { currentLevels, gateOf, leftOf, maySweep, sweep } from './challenges';
import { MaterialSweepUI } from './MaterialSweepUI';
import { ALL_COPIES } from './terms';

const TIP_NOTHING_TO_SWEEP = 603;

/** Finishes the day's challenges of one material dungeon, or of all, without entering them. */
export class MaterialSweepMediator extends UIBase<InstanceType<typeof MaterialSweepUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}CopyHall.atlas`];

  override get mdrName() {
    return 'MaterialSweepMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new MaterialSweepUI());
    this.mobileScaleShow(ui);
    ui.btn_allSweep.on('click', this, this.allSweepHandler);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MATERIAL_COPY_UPDATE, this.onRefreshList);
    this.subscribe(EventEnum.UPDATE_LV, this.onRefreshList);
  }

  protected override opened() {
    this.onRefreshList();
  }

  /**
   * A new array from `currentLevels()` each time, so the order follows the counts as well.
   */
  private onRefreshList() {
    this._view.list.array = currentLevels();
  }

  private allSweepHandler() {
    if (!maySweep()) return;
    const { materialCopy, tips } = Global.model;
    // `gateOf` is empty for an open dungeon. One with 2 challenges left but still closed does not
    // count, just as `settleRewards` pays nothing for it.
    if (!currentLevels().some(({ id }) => leftOf(id) > 0 && !gateOf(id)))
      return tips.showTip(TIP_NOTHING_TO_SWEEP);
    materialCopy.curSweepID = ALL_COPIES;
    // Set before the request leaves: while it is true, the server's answer does not open the
    // result window a second time.
    materialCopy.isSweepIng = true;
    sweep(ALL_COPIES);
  }
}
