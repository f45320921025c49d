import { Rectangle, Sprite, Texture } from 'pixi.js';
import { grayTexture } from './grayTexture';
import { Node } from './Node';
import { SkinHolder } from './SkinHolder';

const sheets = new WeakMap<Texture, Map<number, Texture[]>>();

/** Cuts a picture into so many equal frames side by side; once for all who show it. */
export function framesOf(texture: Texture, count: number): Texture[] {
  let cuts = sheets.get(texture);
  if (!cuts) sheets.set(texture, (cuts = new Map()));
  let frames = cuts.get(count);
  if (!frames) {
    const { frame, source } = texture;
    const width = frame.width / count;
    frames = Array.from({ length: count }, (_, i) => {
      return new Texture({ source, frame: new Rectangle(frame.x + i * width, frame.y, width, frame.height) });
    });
    cuts.set(count, frames);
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

  protected override stageChanged() {
    this._holder.stageChanged();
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
