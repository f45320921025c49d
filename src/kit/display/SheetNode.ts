import { Rectangle, Sprite, Texture } from 'pixi.js';
import { grayTexture } from './grayTexture';
import { Node } from './Node';
import { SkinHolder } from './SkinHolder';

const sheets = new WeakMap<Texture, Map<string, Texture[]>>();

/** Cuts a picture into equal frames, row by row; once for all who show it. */
export function framesOf(texture: Texture, columns: number, rows: number): Texture[] {
  let cuts = sheets.get(texture);
  if (!cuts) sheets.set(texture, (cuts = new Map()));
  const key = `${columns}x${rows}`;
  let frames = cuts.get(key);
  if (!frames) {
    const { frame, source } = texture;
    const width = frame.width / columns;
    const height = frame.height / rows;
    frames = [];
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        const cell = new Rectangle(frame.x + column * width, frame.y + row * height, width, height);
        frames.push(new Texture({ source, frame: cell }));
      }
    }
    cuts.set(key, frames);
  }
  return frames;
}

/** A node that draws sprites cut from one picture. */
export abstract class SheetNode extends Node {
  private readonly _holder = new SkinHolder(this, () => this.pictureChanged());
  private readonly _sprites: Sprite[] = [];

  /** Calls `show` with the frames that are to be seen now. */
  protected abstract draw(): void;

  get skin() {
    return this._holder.skin;
  }
  set skin(value: string) {
    this._holder.skin = value;
  }

  protected get picture() {
    return this._holder.picture;
  }

  override destroy() {
    this._holder.letGo();
    super.destroy();
  }

  protected override grayChanged() {
    super.grayChanged();
    this.draw();
  }

  /** Shows one sprite per frame; `place` puts it where it belongs. */
  protected show(frames: readonly Texture[], place: (sprite: Sprite, index: number) => void) {
    for (let i = 0; i < frames.length; i++) place(this.showFrame(frames[i], i), i);
    for (let i = frames.length; i < this._sprites.length; i++) this._sprites[i].visible = false;
  }

  protected showFrame(frame: Texture, index = 0): Sprite {
    const texture = this.grayed ? grayTexture(frame) : frame;
    const sprite = (this._sprites[index] ??= this.addSkin(new Sprite()));
    if (sprite.texture !== texture) sprite.texture = texture;
    sprite.visible = true;
    return sprite;
  }

  protected pictureChanged() {
    this.draw();
    if (isNaN(this._width) || isNaN(this._height)) this.sizeChanged();
  }
}
