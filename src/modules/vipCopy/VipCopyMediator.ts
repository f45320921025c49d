/*
 * Shows the listed floors on one side and the chosen floor's stages and progress rewards on the
 * other. Opening lists the floors and asks the server for progress; the answer goes into the
 * model, and its event redraws the chosen floor. `Floor` objects read the model on every access,
 * so new progress needs a redraw but no new list. A change of VIP level does need one, since it
 * can open a floor.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { rewardCell } from './cells';
import type { FloorParam } from './DiamondCopyModule';
import { Floor } from './Floor';
import { BAR_WIDTH, STAGES_IN_VIEW, VipCopyUI } from './VipCopyUI';

/** The floors of the VIP trial, with their stages and the rewards for progress. */
export class VipCopyMediator extends UIBase<InstanceType<typeof VipCopyUI>, FloorParam> {
  protected override _loadAssets = [`${UiModel.UI_PATH}VipCopy.atlas`];
  /**
   * In the order of the cells of `list_copy`, whose indexes are used to look up floors here.
   */
  private _floors: readonly Floor[] = [];
  /** The id of the floor shown: that which the opener has named, or else the first with something left to do. */
  private readonly _chosen = this.choice(
    () =>
      Global.model.vipCopy.isTold
        ? (this._floors.find(({ isDone }) => !isDone) ?? this._floors[0]).row.id
        : undefined,
    (id) => this._floors.some(({ row }) => row.id === id),
  );
  /**
   * Counted from 0 and kept in range by `turnTo`.
   */
  private _stagePage = 0;

  override get mdrName() {
    return 'VipCopyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new VipCopyUI());
    // Comparing by identity works because `floor` is found in this same array.
    ui.list_copy.renderHandler = (cell, index) => (cell.isChosen = this._floors[index] === this.floor);
    ui.list_copy.clickHandler = (_cell, index) => this.onCengSelect(index);
    ui.list_progress.clickHandler = (_cell, place) => this.claim(place);
    ui.btn_left.on('click', this, () => this.turnTo(this._stagePage - 1));
    ui.btn_right.on('click', this, () => this.turnTo(this._stagePage + 1));
  }

  protected override registerN() {
    this.subscribe(EventEnum.VIP_TRIAL_INFO, this.showFloor);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, () => {
      this.listFloors();
      this.showFloor();
    });
  }

  protected override opened(param: FloorParam) {
    // Takes the number before a comma: "3,1" gives 3. A missing parameter gives NaN, which picks
    // nothing and leaves the default choice.
    const wanted = parseInt(String(param));
    if (wanted && !isFilledAnew()) this._chosen.pick(wanted);
    this.listFloors();
    Global.model.vipCopyProxy.send490_OpenVipTrialPanel();
  }

  private listFloors() {
    this._view.list_copy.array = this._floors = Floor.listed();
  }

  /**
   * Undefined until there is a choice, or when the chosen id is not in the list.
   */
  private get floor(): Floor | undefined {
    return this._floors.find(({ row }) => row.id === this._chosen.value);
  }

  private onCengSelect(index: number) {
    this._chosen.pick(this._floors[index].row.id);
    this.showFloor();
  }

  private showFloor() {
    const { _view: ui, floor } = this;
    if (!floor) return;
    const { isOpen } = floor;
    ui.list_copy.refresh();
    ui.box_can.visible = isOpen;
    ui.box_canNot.visible = !isOpen;
    // Must be filled before `turnTo`, which takes the number of pages from this list.
    ui.list_guanqia.array = isOpen ? floor.stages : [];
    ui.lb_cannot.text = `侠名${floor.row.openParam}级可挑战`;
    if (!isOpen) return;
    // Opens at the page of the next stage: with 4 cleared and 3 in view it is page 1, which starts
    // at the fourth stage. When all are cleared the result may lie past the end, and `turnTo`
    // pulls it back.
    this.turnTo(Math.floor(floor.cleared / STAGES_IN_VIEW));
    this.updateCengProgress(floor);
  }

  private turnTo(page: number) {
    const { list_guanqia: cards } = this._view;
    // Seven stages make pages 0 to 2. An empty list gives -1 as the last page, so the lower bound
    // is applied last.
    this._stagePage = Math.max(Math.min(page, Math.ceil(cards.length / STAGES_IN_VIEW) - 1), 0);
    cards.scrollTo(this._stagePage * STAGES_IN_VIEW);
  }

  private updateCengProgress(floor: Floor) {
    const { box_bar, lb_guanqia, list_progress: cells } = this._view;
    const { thresholds } = floor;
    lb_guanqia.text = floor.cleared;
    ViewTools.setProgressValue(box_bar, floor.progress);
    // Each stands over the end of its part of the bar.
    cells.spaceX = Math.floor(BAR_WIDTH / thresholds.length) - rewardCell.width;
    // One gap fewer than cells. With 4 rewards on a bar of 620 the cells stand 155 apart, and the
    // list is 465 plus one cell wide.
    cells.width = thresholds.length * (rewardCell.width + cells.spaceX) - cells.spaceX;
    cells.array = thresholds.map((_, place) => ({ floor, place }));
  }

  private claim(place: number) {
    const { floor } = this;
    const threshold = floor?.thresholds[place] ?? 0;
    // A click on a reward not yet earned or already taken sends nothing. The server is told the
    // threshold, not the cell's place.
    if (floor?.statusOf(threshold) === ClaimStatus.CLAIMABLE)
      Global.model.vipCopyProxy.send491_ReceiveVipTrial(floor.row.id, threshold);
  }
}
