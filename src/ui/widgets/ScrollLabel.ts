/*
 * A press on the label claims one finger and listens on the stage, so its drag scrolls the text
 * even beyond the label's edge, until that finger lifts or the label leaves the display.
 */
import type { PointerInput } from '../../kit/display/Node';
import type { TextNode } from '../../kit/display/TextNode';
import { stage } from '../../kit/stage/Stage';

/** Lets the player drag a text up and down inside its label. */
export class ScrollLabel {
  private _last = 0;
  private _finger = -1;

  constructor(private readonly _label: TextNode) {
    _label.clip = _label.mouseEnabled = true;
    _label.on('down', this, this.press);
    _label.on('undisplay', this, this.letGo);
    // A taller label leaves less to scroll; moving by 0 pulls the offset back into range.
    _label.on('resize', this, () => this.scrollBy(0));
  }

  toTop() {
    this._label.scrollY = 0;
  }

  private press({ stageY, finger }: PointerInput) {
    if (this._finger >= 0) return;
    this._finger = finger;
    this._last = stageY;
    stage.on('move', this, this.drag);
    stage.on('up', this, this.letGo);
  }

  private drag({ stageY, finger }: PointerInput) {
    if (finger !== this._finger) return;
    this.scrollBy(this._last - stageY);
    this._last = stageY;
  }

  private scrollBy(distance: number) {
    const { _label: label } = this;
    // A text 300 high in a label of 200 scrolls from 0 to 100; one that fits stays at 0.
    const most = Math.max(0, label.textHeight - label.height);
    label.scrollY = Math.max(0, Math.min(label.scrollY + distance, most));
  }

  private letGo(input?: PointerInput) {
    if (input && input.finger !== this._finger) return;
    this._finger = -1;
    stage.off('move', this, this.drag);
    stage.off('up', this, this.letGo);
  }
}
