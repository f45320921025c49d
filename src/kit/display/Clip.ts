/*
 * Cuts the first state of its picture into `clipX` frames and shows the one at `index`, stretched
 * to the node's size.
 */
import type { NodeProps } from './Node';
import { framesOf, SheetNode } from './SheetNode';

export interface ClipProps extends NodeProps {
  skin?: string;
  /** How many equal frames the picture holds side by side. */
  clipX?: number;
  index?: number;
}

/** Shows one of several equal frames of a picture. */
export class Clip extends SheetNode {
  private _clipX = 1;
  private _index = 0;

  get clipX() {
    return this._clipX;
  }
  set clipX(value: number) {
    this._clipX = value;
    this.draw();
  }
  get index() {
    return this._index;
  }
  set index(value: number) {
    if (value === this._index) return;
    this._index = value;
    this.draw();
  }

  protected override measureWidth() {
    // One frame's share of the picture: 300 pixels with a `clipX` of 3 measure 100.
    return (this.picture?.width ?? 0) / this._clipX;
  }
  protected override measureHeight() {
    return this.picture?.height ?? 0;
  }

  protected override sizeChanged() {
    this.draw();
    super.sizeChanged();
  }

  protected draw() {
    if (!this.picture) return this.show([], () => {});
    // An index outside the frames finds nothing here, and the node then shows nothing instead of
    // failing.
    const frame = framesOf(this.picture.states[0], this._clipX)[this._index];
    this.show(frame ? [frame] : [], (sprite) => sprite.setSize(this.width, this.height));
  }
}
