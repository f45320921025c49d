import { Button } from '../../../kit/display/Button';
import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';

const HEIGHT = 44;
const GAP = 6;
const WIDTH = 112;

/** The column of buttons beside a tooltip. A button's name is the number of its action. */
export class TipButtons extends Node {
  static readonly MOST = 8;
  /** Runs on a click, with the action. */
  handler: ((action: number) => void) | undefined;
  private readonly _buttons: { button: Button; caption: Image }[] = [];

  /** Stacks the buttons upwards; the first one stands on `bottom`. */
  show(actions: readonly number[], bottom: number) {
    const shown = actions.slice(0, TipButtons.MOST);
    shown.forEach((action, i) => {
      const { button, caption } = (this._buttons[i] ??= this.make());
      button.name = String(action);
      button.skin = i ? 'Common/btn_blue.png' : 'Common/btn_red.png';
      caption.skin = `Tipscommon/${action}.png`;
      button.y = bottom - (i + 1) * HEIGHT - i * GAP;
    });
    this._buttons.forEach(({ button }, i) => (button.visible = i < shown.length));
  }

  private make() {
    const button = this.addChild(new Button());
    button.size(WIDTH, HEIGHT);
    button.on('click', this, () => this.handler?.(Number(button.name)));
    const caption = button.addChild(new Image());
    caption.centerX = caption.centerY = 0;
    return { button, caption };
  }
}
