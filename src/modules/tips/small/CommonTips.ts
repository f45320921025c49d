/*
 * Shows a short text of the language table next to the pointer. Each opening sets the text, fits
 * the height to it and only then looks for a place, as the place depends on the size.
 */
import { Lang } from '../../../core/Lang';
import { box, dialog, image, richText } from '../../../kit/display/layout';
import { stage } from '../../../kit/stage/Stage';
import { color, fontSize, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';

const WIDTH = 251;
const RIM = 10;
const LEAST_TEXT = 40;
const FROM_POINTER = 20;

const CommonTipsUI = dialog(
  'ui.tips.CommonTipsUI',
  box({ width: WIDTH, height: 146 }, [
    image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    richText({
      name: 'lbl',
      ...text.body,
      fontSize: fontSize.small,
      color: color.white,
      x: RIM,
      centerY: 0,
      width: WIDTH - 2 * RIM,
      leading: 4,
      wordWrap: true,
    }),
  ]),
);

/** A text of the language table beside the pointer, until a click beside it. */
export class CommonTips extends UIBase<InstanceType<typeof CommonTipsUI>, number> {
  protected override initMdr() {
    // The window is placed by hand in opened, so centring it as a popup would undo that.
    this._view = Object.assign(new CommonTipsUI(), { isShowEffect: false, isPopupCenter: false });
  }

  protected override opened(textId: number) {
    const ui = this._view;
    ui.lbl.html = Lang.get(textId);
    // A text 30 high counts as 40 and makes the window 60 high; one of 100 makes it 120.
    ui.height = Math.max(ui.lbl.textHeight, LEAST_TEXT) + 2 * RIM;
    const { x, y } = stage.placeFor(ui, stage.mouseX + FROM_POINTER, stage.mouseY + FROM_POINTER);
    ui.pos(x, y);
  }
}
