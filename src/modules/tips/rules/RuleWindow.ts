import type { Dialog } from '../../../kit/display/Dialog';
import type { Node } from '../../../kit/display/Node';
import type { TextNode } from '../../../kit/display/TextNode';
import { CloseHandle } from '../../../ui/CloseHandle';
import { TipDialog } from '../../../ui/TipDialog';
import { UIEnum } from '../../../ui/UIEnum';
import { RULES } from './ruleLayout';

/** A text up to this height leaves the window as it is. */
const LOW_TEXT = 148;
/** How much higher than a long text its ground, the frame and the window are. */
const AROUND = { ground: 8, frame: 124, window: 128 };

type RuleView = Dialog & { readonly box_frame: Node; readonly img_decbg: Node; readonly btn_close: Node };

/** A small dialog with something to read. */
export abstract class RuleWindow<V extends RuleView, P = void> extends TipDialog<V, P> {
  /** Its letters are small, and all there is to it. */
  protected override readonly scale = 1.3 * UIEnum.uiScale;

  protected abstract makeView(): V;

  protected fill(_params: P) {}

  protected override initMdr() {
    this._view = this.makeView();
    new CloseHandle(this, this._view.btn_close);
  }

  /** Back to the size of its layout. */
  protected shrink() {
    const { _view: ui } = this;
    ui.img_decbg.y = RULES.groundY;
    ui.img_decbg.height = RULES.ground;
    ui.height = ui.box_frame.height = RULES.height;
  }

  protected growAround(text: TextNode) {
    const { _view: ui } = this;
    const height = text.textHeight;
    this.shrink();
    if (height > LOW_TEXT) {
      ui.img_decbg.height = height + AROUND.ground;
      ui.box_frame.height = height + AROUND.frame;
      ui.height = height + AROUND.window;
      // The ground stays in the middle of the room that it has in the layout, which has grown more than it.
      ui.img_decbg.y += (ui.box_frame.height - RULES.height - (ui.img_decbg.height - RULES.ground)) / 2;
    }
    text.y = ui.img_decbg.y + Math.round((ui.img_decbg.height - height) / 2);
  }
}
