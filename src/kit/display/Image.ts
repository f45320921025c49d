import { NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import { grayTexture } from './grayTexture';
import { Node, type NodeProps } from './Node';
import { SkinHolder } from './SkinHolder';

export interface ImageProps extends NodeProps {
  /** "Common/btn_close.png" from an atlas, or the path of a picture file. */
  skin?: string;
  /** Nine-slice borders: "top,right,bottom,left". Usually the picture brings its own. */
  sizeGrid?: string;
  /** Multiplies the picture's colours. */
  tint?: number;
}

/** Shows a picture, stretched to its size. Event: "loaded", when the picture of a new skin shows. */
export class Image extends Node {
  private readonly _holder = new SkinHolder(this, () => this.pictureChanged());
  private _sprite: Sprite | NineSliceSprite | undefined;
  private _grid: [number, number, number, number] | undefined;
  private _tint = 0xffffff;
  private _state = 0;

  get skin() {
    return this._holder.skin;
  }
  set skin(value: string) {
    this._holder.skin = value;
  }

  get sizeGrid() {
    return this._grid?.join(',') ?? '';
  }
  set sizeGrid(value: string) {
    const [top = 0, right = 0, bottom = 0, left = 0] = value.split(',').map(Number);
    this._grid = value ? [top, right, bottom, left] : undefined;
    this.draw();
  }

  get tint() {
    return this._tint;
  }
  set tint(value: number) {
    this._tint = value;
    if (this._sprite) this._sprite.tint = value;
  }

  /** The picture that shows, once it has loaded. */
  get picture() {
    return this._holder.picture;
  }

  /** Which of the picture's states shows. */
  protected get state() {
    return this._state;
  }
  protected set state(value: number) {
    if (value === this._state) return;
    this._state = value;
    this.draw();
  }

  /** How wide the picture is drawn. */
  protected get skinWidth() {
    return this.width;
  }

  protected override stageChanged() {
    this._holder.stageChanged();
  }

  override destroy() {
    this._holder.letGo();
    super.destroy();
  }

  protected override measureWidth() {
    return this.picture?.width ?? super.measureWidth();
  }
  protected override measureHeight() {
    return this.picture?.height ?? super.measureHeight();
  }

  protected override sizeChanged() {
    this.fit();
    super.sizeChanged();
  }

  protected override grayChanged() {
    this.draw();
    super.grayChanged();
  }

  private pictureChanged() {
    this.draw();
    if (isNaN(this._width) || isNaN(this._height)) this.sizeChanged();
  }

  private draw() {
    const { picture } = this;
    if (!picture) {
      if (this._sprite) this._sprite.visible = false;
      return;
    }
    let texture: Texture = picture.states[Math.min(this._state, picture.states.length - 1)];
    if (this.grayed) texture = grayTexture(texture);
    const grid = this._grid ?? picture.grid;
    const sprite = this.spriteFor(texture, !!grid);
    sprite.visible = true;
    if (sprite.texture !== texture) sprite.texture = texture;
    if (sprite instanceof NineSliceSprite && grid) {
      [sprite.topHeight, sprite.rightWidth, sprite.bottomHeight, sprite.leftWidth] = grid;
    }
    this.fit();
  }

  private spriteFor(texture: Texture, sliced: boolean) {
    const old = this._sprite;
    if (old && old instanceof NineSliceSprite === sliced) return old;
    if (old) {
      this.removeSkin(old);
      old.destroy();
    }
    const sprite = this.addSkin(sliced ? new NineSliceSprite({ texture }) : new Sprite(texture));
    sprite.tint = this._tint;
    return (this._sprite = sprite);
  }

  private fit() {
    // The size of a plain sprite is kept as a scale, which a zero would lose for good.
    this._sprite?.setSize(this.skinWidth || 1e-6, this.height || 1e-6);
  }
}
