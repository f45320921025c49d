import { ResCount } from '../base/ResCount';
import { ResGC } from '../base/ResGC';
import * as TimeUtil from '../base/TimeUtil';
import { GpuTexture, type Picture, type TextureStyle } from '../gl/GpuTexture';
import { LoadManager } from './LoadManager';

/** Milliseconds between two tries to have a picture back: more than the loader waits for one. */
const RETRY_PAUSE = 20_000;

export class TextureRes extends ResCount {
  width: number;
  height: number;
  readonly texture: GpuTexture;
  /** On the engine's clock. */
  private _nextTry = 0;

  /** With an address, the picture can be fetched again and is not kept. */
  constructor(
    picture: Picture,
    private _style?: TextureStyle,
    private _url = '',
  ) {
    super();
    this.width = picture.width;
    this.height = picture.height;
    this.texture = new GpuTexture(picture, _style, _url ? () => this.reload(this._url) : undefined);
  }

  /** False for a picture that a container brought and nobody has wanted yet. */
  get asked() {
    return this._style !== undefined;
  }

  /** Who asks first says how the picture is wrapped. */
  ask(style: TextureStyle) {
    if (this.asked) return;
    if (!this._url) this.useNum--;
    this._style = this.texture.style = style;
  }

  setPicture(picture: Picture) {
    this.width = picture.width;
    this.height = picture.height;
    this.texture.replacePicture(picture);
  }

  /** Shows the same picture from an address that has it finer, as soon as it has come. */
  refine(url: string) {
    if (url !== this._url) this.reload(url);
  }

  /** Somebody asks for it who would see it grey. Cheap, as some ask with every frame. */
  askAgain() {
    if (!this.texture.isMissing || TimeUtil.getTimer() < this._nextTry) return;
    this._nextTry = TimeUtil.getTimer() + RETRY_PAUSE;
    this.reload(this._url);
  }

  private reload(url: string) {
    LoadManager.getInstance().load(url, LoadManager.IMG_TYPE, (picture) => {
      // Without a finer one it stays as it is.
      if (!picture) return url === this._url ? this.texture.giveUp() : undefined;
      this._url = url;
      this.texture.setPicture(picture);
    });
  }

  destory() {
    this.texture.destory();
  }
}

let instance: TextureManager | undefined;

/** The engine's pictures by address, each on the graphics card once for all who show it. */
export class TextureManager extends ResGC<TextureRes> {
  /** How the pictures on their way are to be wrapped. */
  private _styles = new Map<string, TextureStyle>();

  static getInstance() {
    return (instance ??= new TextureManager());
  }

  /** The use that each answer counts is given back with `clearUseNum`. */
  getTexture<I>(
    url: string,
    fun: (texture: TextureRes | null, info: I) => void,
    wrap = 0,
    info?: I,
    _filter = 0,
    mipmap = 0,
  ) {
    const style = { wrap, mipmap };
    const cached = this._dic.get(url);
    if (cached) {
      cached.ask(style);
      cached.askAgain();
    } else if (!this._styles.has(url)) this._styles.set(url, style);
    this.request(
      url,
      (texture) => fun(texture, info as I),
      (done) => this.fetch(url, done),
    );
  }

  /** Fetches a picture that somebody is going to want, and tells when it is there or can't be had. */
  preload(url: string, done: () => void) {
    this.request(
      url,
      (texture) => {
        // Nobody uses it yet.
        if (texture) texture.useNum--;
        done();
      },
      (made) => this.fetch(url, made),
    );
  }

  private fetch(url: string, done: (texture: TextureRes | null) => void) {
    LoadManager.getInstance().load(url, LoadManager.IMG_TYPE, (picture) => {
      const style = this._styles.get(url);
      this._styles.delete(url);
      done(picture && new TextureRes(picture, style, url));
    });
  }

  hasTexture(url: string) {
    return this._dic.get(url)?.asked ?? false;
  }

  /**
   * Takes a picture out of a container; one that is there already stays. It may be nowhere else, so it is kept until
   * somebody wants it.
   */
  addRes(url: string, picture: Picture) {
    // Somebody may be waiting for it already.
    const texture = new TextureRes(picture, this._styles.get(url));
    if (this._dic.has(url)) return texture.destory();
    if (!texture.asked) texture.useNum++;
    this.store(url, texture);
  }

  /** The picture that a container brought, as long as nobody has wanted it. */
  getImgResByurl(url: string) {
    const texture = this._dic.get(url);
    return texture && !texture.asked ? texture.texture.picture : null;
  }

  /** Shows a picture at an address from now on, also where another is shown already. It counts one use. */
  addImgRes(url: string, picture: Picture) {
    const known = this._dic.get(url);
    if (known) known.setPicture(picture);
    else this.addRes(url, picture);
    const texture = this._dic.get(url)!;
    texture.ask({ wrap: 0, mipmap: 0 });
    texture.useNum++;
  }
}
