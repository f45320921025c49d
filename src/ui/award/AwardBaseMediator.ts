import type { ItemInfo } from '#proto/item';
import { TEXT_SECONDS } from '../../core/commonWords';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../CloseHandle';
import { UIBase } from '../UIBase';
import { ItemUseAwardTipUI } from './ItemUseAwardTipUI';

/** For so many milliseconds a click does not close it: the second half of a double press would, before anything is read. */
const SHIELD = 1000;
const COLUMNS = 5;
const CELL = { width: 62, height: 78 };
/** Where the cells begin: one row of them, or two. */
const TOPS = [185, 151];

/** A pop-up with what the player has received, which closes by itself. Each kind of reward has its own list and line. */
export abstract class AwardBaseMediator<P> extends UIBase<InstanceType<typeof ItemUseAwardTipUI>, P> {
  override get mdrName() {
    return 'AwardBaseMediator';
  }

  override get canBack() {
    return false;
  }

  protected abstract updateDesc(data: P): void;

  protected abstract getAward(data: P): readonly ItemInfo[];

  /** Runs when it has closed. */
  protected closeHandler() {
    this._view.list_award.array = [];
  }

  protected override initMdr() {
    const ui = (this._view = new ItemUseAwardTipUI());
    this.mobileScaleShow(ui);
    // The last second reads 0.
    ui.lb_CountDown.format = (seconds) => Math.max(seconds - 1, 0) + Lang.get(TEXT_SECONDS);
    new CloseHandle(this, ui.btn_close);
    ui.on('undisplay', this, this.closeHandler);
  }

  /** While it is open, it stays with what it shows. */
  override show(data: P) {
    if (!this.isShow) super.show(data);
  }

  protected override opened(data: P) {
    this.updateDesc(data);
    this.updateAward(this.getAward(data));
    this.startAutoClose();
    ViewTools.HideDialogOnSide(SHIELD, this._view);
  }

  protected updateAward(records: readonly ItemInfo[]) {
    const { list_award: list, box_award: box } = this._view;
    const columns = Math.max(1, Math.min(records.length, COLUMNS));
    const rows = records.length > COLUMNS ? TOPS.length : 1;
    list.repeatX = columns;
    list.size(
      columns * (CELL.width + list.spaceX) - list.spaceX,
      rows * (CELL.height + list.spaceY) - list.spaceY,
    );
    list.x = Math.floor((box.width - list.width) / 2);
    // A name is wider than its cell.
    const margin = list.spaceX / 2;
    list.clipArea = { x: -margin, y: 0, width: list.width + 2 * margin, height: list.height };
    list.array = records;
    list.scrollTo(0);
    box.y = TOPS[rows - 1];
  }

  protected startAutoClose(seconds = 10) {
    this._view.lb_CountDown.start(seconds, () => this.hide());
  }
}
