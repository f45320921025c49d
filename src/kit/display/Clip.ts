import type { NodeProps } from './Node';
import { framesOf, SheetNode } from './SheetNode';

export interface ClipProps extends NodeProps {
  skin?: string;
  /** How many equal frames the picture holds side by side and below one another. */
  clipX?: number;
  clipY?: number;
  index?: number;
}

/** Shows one of several equal frames of a picture. */
export class Clip extends SheetNode {
  private _clipX = 1;
  private _clipY = 1;
  private _index = 0;

  get clipX() {
    return this._clipX;
  }
  set clipX(value: number) {
    this._clipX = value;
    this.draw();
  }
  get clipY() {
    return this._clipY;
  }
  set clipY(value: number) {
    this._clipY = value;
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
    return (this.picture?.width ?? 0) / this._clipX;
  }
  protected override measureHeight() {
    return (this.picture?.height ?? 0) / this._clipY;
  }

  protected override sizeChanged() {
    this.draw();
    super.sizeChanged();
  }

  protected draw() {
    if (!this.picture) return this.show([], () => {});
    const frame = framesOf(this.picture.states[0], this._clipX, this._clipY)[this._index];
    this.show(frame ? [frame] : [], (sprite) => sprite.setSize(this.width, this.height));
  }
}
