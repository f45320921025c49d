import { dialogs } from '../../../kit/display/DialogManager';
import { stage } from '../../../kit/stage/Stage';
import { AppModule } from '../../../ui/AppModule';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { color, gap, text } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { UiModel } from '../../../ui/UiModel';
import { CommonTipMediator, FLOATING_END, type LineStyle, LINES_TOP } from './CommonTipMediator';

const plain: LineStyle = {
  pool: 'LeftBottomTipView',
  limit: 3,
  step: 26,
  dress(line) {
    line.img_bg.visible = false;
    Object.assign(line.html_info, { ...text.overlay, color: color.white, y: gap.tight });
  },
  fit() {},
};

/** By so much the oldest line stands higher than the newest. */
const RISE = (plain.limit - 1) * plain.step;

/** Where the newest line stands when all have to keep clear of other messages. */
const BELOW_OTHERS = FLOATING_END + RISE;

/** Stage pixels by which a dialog's title rises above its frame. */
const ORNAMENT = 24;

/** Lines without a background, fewer at a time: what the player gains and loses. */
export class LeftBottomTipMediator extends CommonTipMediator {
  protected override readonly style = plain;

  /** Over a window, only what answers the reader shows: the loot of what goes on behind it would cross every line. */
  override show(text: string) {
    if (!Turns.isBehindWindow) super.show(text);
  }

  protected override registerN() {
    this.settle();
    this.subscribe(UIBase.SHOW, this.giveWay);
  }

  /** Who speaks stands in their place: they wait until he has done. */
  protected override check() {
    if (UiModel.isSpokenTo && !UIManager.isOccupied) return;
    if (!this._lines.length) this.settle();
    super.check();
  }

  private settle() {
    const { y, height } = stage.safeArea;
    this._view.y = y + height - mainPlaces.gains.bottom - plain.step;
    this.giveWay();
  }

  protected override place() {
    const widest = Math.max(...this._lines.map((line) => line.html_info.textWidth));
    this._view.x = Math.round(stage.width / 2 - (widest + 20) / 2);
  }

  /**
   * Their place is below the hero. Over a full window, and when somebody begins to speak there, they stand where other
   * messages do, and below those that show; a dialog that reaches down to them they would make hard to read: they stand above
   * it, or below. There they stay until they have gone.
   */
  private giveWay() {
    const { _view: view } = this;
    const isTaken = UiModel.isLevelTold || AppModule.getInstance().isShow(CommonTipMediator);
    if (UIManager.mainParts.isCovered || UiModel.isSpokenTo) view.y = isTaken ? BELOW_OTHERS : LINES_TOP;
    const read = dialogs.topmost;
    if (!read) return;
    const bottom = read.localToGlobal(0, read.height).y;
    if (bottom < view.y - RISE) return;
    const above = read.localToGlobal(0, 0).y - ORNAMENT - plain.step;
    if (above >= RISE) view.y = Math.min(view.y, above);
    else if (bottom + RISE + plain.step <= stage.height) view.y = bottom + RISE;
  }
}
