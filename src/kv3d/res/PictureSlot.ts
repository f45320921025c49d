import { Scene_data } from '../base/Scene_data';
import { TextureManager, type TextureRes } from './TextureManager';

/** A place for a picture that something is drawn with. */
export class PictureSlot {
  textureRes: TextureRes | null = null;
  private _loading = false;
  private _missing = false;
  private _destroyed = false;

  get texture() {
    return this.textureRes?.texture ?? null;
  }

  /** Whether the picture has come or can't be had; not while it is asked for once more, as others show without it. */
  get ready() {
    if (this.textureRes) return this.textureRes.texture.isReady(Scene_data.context3D);
    return !this._loading || this._missing;
  }

  /** Fetches the picture at an address below the engine root, unless it is there or on its way; also one that has been lost since. */
  protected fetch(url: string, wrap = 0, mipmap = 0) {
    if (this.textureRes) this.textureRes.askAgain();
    else if (!this._loading) this.request(url, wrap, mipmap);
  }

  /** Apart from `fetch`, which is called often: a function with a closure takes memory even when it returns early. */
  private request(url: string, wrap: number, mipmap: number) {
    this._loading = true;
    const take = (texture: TextureRes | null) => {
      this._loading = false;
      this._missing = !texture;
      if (this._destroyed) texture?.clearUseNum();
      else this.textureRes = texture;
    };
    TextureManager.getInstance().getTexture(Scene_data.fileRoot + url, take, wrap, undefined, 0, mipmap);
  }

  destory() {
    this._destroyed = true;
    this.textureRes?.clearUseNum();
    this.textureRes = null;
  }
}

/** The picture at one address below the engine root. */
export class PictureAt extends PictureSlot {
  constructor(readonly url: string) {
    super();
    this.fetch(url);
  }
}

/** Whether all pictures have come or can't be had. */
export function allReady(slots: readonly PictureSlot[]) {
  for (let i = 0; i < slots.length; i++) if (!slots[i]!.ready) return false;
  return true;
}
