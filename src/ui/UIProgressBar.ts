import type { Label } from '../kit/display/Label';
import type { Node } from '../kit/display/Node';

/**
 * A bar over a box that holds "progress", the filled bar at its full width, and, where they are wanted, "light"
 * at the end of the filled part and "label".
 */
export class UIProgressBar {
  private readonly _bar: Node;
  private readonly _light: Node | undefined;
  private readonly _label: Label | undefined;
  private readonly _width: number;

  /** "scroll" cuts the picture off, "scale" makes it narrower. */
  constructor(
    box: Node,
    private readonly _kind: 'scroll' | 'scale' = 'scroll',
  ) {
    this._bar = box.getChildByName('progress')!;
    this._light = box.getChildByName('light');
    this._label = box.getChildByName('label') as Label | undefined;
    this._width = this._bar.width;
  }

  /** Without a total (below 0), the value is a fraction and the label reads in percent. */
  changeValue(value: number, total = -1) {
    const hasTotal = total >= 0;
    let share = value;
    if (hasTotal) {
      value = Math.min(value, total);
      share = total ? value / total : 0;
    }
    const filled = (this._width * Math.floor(Math.max(0, Math.min(share, 1)) * 100)) / 100;
    if (this._kind === 'scale') this._bar.width = filled;
    else this._bar.clipArea = { x: 0, y: 0, width: filled, height: this._bar.height };
    if (this._light) {
      this._light.x = this._bar.x + filled - this._light.width / 2;
      this._light.visible = value !== 0;
    }
    if (!this._label) return;
    // A product such as 0.57 * 100 has a tail that nobody wants to read.
    this._label.text = hasTotal ? `${value}/${total}` : `${Number((value * 100).toFixed(2))}%`;
  }
}
