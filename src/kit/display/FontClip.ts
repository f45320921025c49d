/*
 * Writes a value with frames cut from one picture, taking for each character the frame at its
 * position in `sheet`. A change of sheet, value, spacing or alignment goes through `redraw`, which
 * places the characters anew.
 */
import type { NodeProps } from './Node';
import { framesOf, SheetNode } from './SheetNode';

export interface FontClipProps extends NodeProps {
  /** A picture with all characters side by side, equally wide. */
  skin?: string;
  /** The characters in the picture's order: "0123456789+-". */
  sheet?: string;
  value?: string | number;
  /** Pixels between characters; negative to pull them together. */
  spaceX?: number;
  align?: 'left' | 'center' | 'right';
}

/** Text from painted characters, such as combat power. Event: "resize", whenever its size changes. */
export class FontClip extends SheetNode {
  private _sheet = '0123456789';
  private _value = '';
  private _spaceX = 0;
  private _align: 'left' | 'center' | 'right' = 'left';

  get sheet() {
    return this._sheet;
  }
  set sheet(value: string) {
    this._sheet = value;
    this.redraw();
  }
  get value(): string {
    return this._value;
  }
  set value(value: string | number) {
    // null and undefined become empty text, and 5 after "5" counts as no change.
    const text = String(value ?? '');
    if (text === this._value) return;
    this._value = text;
    this.redraw();
  }
  get spaceX() {
    return this._spaceX;
  }
  set spaceX(value: number) {
    this._spaceX = value;
    this.redraw();
  }
  get align() {
    return this._align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this.redraw();
  }

  protected override measureWidth() {
    return this.textWidth;
  }
  protected override measureHeight() {
    return this.picture?.height ?? 0;
  }

  private get charWidth() {
    return (this.picture?.width ?? 0) / [...this._sheet].length;
  }

  get textWidth() {
    const count = this._value.length;
    // Spacing counts only between characters: three of 20 pixels with `spaceX` -2 take 3 * 18 + 2
    // = 56.
    return count ? count * (this.charWidth + this._spaceX) - this._spaceX : 0;
  }

  private redraw() {
    this.draw();
    // `_width` is NaN while no width is set; only then does the text decide the size.
    if (isNaN(this._width)) this.sizeChanged();
  }

  protected draw() {
    if (!this.picture) return this.show([], () => {});
    const chars = [...this._sheet];
    const glyphs = framesOf(this.picture.states[0], chars.length);
    const step = this.charWidth + this._spaceX;
    // Alignment needs a set width: with 100 for a text of 56, 44 are spare, so centred text starts
    // at 22.
    const spare = isNaN(this._width) ? 0 : this._width - this.textWidth;
    const left = this._align === 'center' ? spare / 2 : this._align === 'right' ? spare : 0;
    // Positions are fixed before the filter, so a character that `sheet` lacks leaves its place
    // empty.
    const shown = [...this._value]
      .map((char, index) => ({ glyph: glyphs[chars.indexOf(char)], x: left + index * step }))
      .filter(({ glyph }) => glyph);
    this.show(
      shown.map(({ glyph }) => glyph),
      (sprite, index) => sprite.position.set(shown[index].x, 0),
    );
  }
}
