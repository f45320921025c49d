import { dialogs } from '../../../kit/display/DialogManager';
import { stage } from '../../../kit/stage/Stage';
import { AppModule } from '../../../ui/AppModule';
import { color, gap, text } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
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

/** Where the newest line stands when all have to keep clear of the floating ones. */
const BELOW_FLOATING = FLOATING_END + (plain.limit - 1) * plain.step;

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
    this._view.y = LINES_TOP;
    this.giveWay();
    this.subscribe(UIBase.SHOW, this.giveWay);
  }

  protected override place() {
    const widest = Math.max(...this._lines.map((line) => line.html_info.textWidth));
    this._view.x = Math.round(stage.width / 2 - (widest + 20) / 2);
  }

  /**
   * Both kinds have the same place. These step down, and stay there until they have gone. A dialog, or somebody's
   * talk, they would make hard to read: they stand above it.
   */
  private giveWay() {
    if (AppModule.getInstance().isShow(CommonTipMediator)) this._view.y = BELOW_FLOATING;
    const talk = UIManager.allModuleInstance[UIEnum.Talk];
    const read = dialogs.topmost ?? (talk?.isShow ? talk.getView() : undefined);
    const above = read ? read.localToGlobal(0, 0).y - ORNAMENT - plain.step : 0;
    if (above >= (plain.limit - 1) * plain.step) this._view.y = Math.min(this._view.y, above);
  }
}
