import { Scene_data } from '../base/Scene_data';
import * as UIManager from '../base/UIManager';
import type { Context3D } from './Context3D';

export type Picture = ImageBitmap | ImageData;

export interface TextureStyle {
  /** 0 repeats the picture, anything else stretches its edge. */
  wrap: number;
  mipmap: number;
  /** Its texels are numbers, which must not be blended with their neighbours. */
  nearest?: boolean;
}

const powerOfTwo = (size: number) => 2 ** Math.ceil(Math.log2(size));

/**
 * A picture on the graphics card. Like the vertices of a mesh it is sent there when it is first drawn.
 * With a way to get its picture again it doesn't keep it.
 */
export class GpuTexture {
  protected _texture: WebGLTexture | null = null;
  protected _generation = 0;
  private _waiting = false;
  private _isMissing = false;

  constructor(
    private _picture: Picture | null,
    public style: TextureStyle = { wrap: 0, mipmap: 0 },
    private _reload?: () => void,
  ) {
    this._waiting = _picture !== null;
  }

  /** Absent once it is on the graphics card and can be got again. */
  get picture() {
    return this._picture;
  }

  setPicture(picture: Picture) {
    this._picture = picture;
    this._waiting = true;
    this._isMissing = false;
  }

  /** Shows another picture from now on, which can't be got again. */
  replacePicture(picture: Picture) {
    this.forgetPicture();
    this._reload = undefined;
    this.setPicture(picture);
  }

  /** Not while its picture is on its way again, after the browser has taken the context away. */
  isReady(context: Context3D) {
    if (this._waiting || this._picture || this._isMissing) return true;
    if (this._generation !== context.generation) this.restore(context);
    return this._texture !== null;
  }

  /** Its picture can't be had again: it shows grey. */
  giveUp() {
    this._isMissing = true;
  }

  get isMissing() {
    return this._isMissing;
  }

  /** The GL object, or nothing while there is no picture. For the context only. */
  handle(context: Context3D) {
    if (this._waiting) this.upload(context);
    else if (this._generation !== context.generation) this.restore(context);
    return this._texture;
  }

  destory() {
    const context = Scene_data.context3D;
    if (this._generation === context?.generation) {
      context.renderContext.deleteTexture(this._texture);
    }
    this.forgetPicture();
    this._texture = null;
    this._generation = 0;
  }

  private restore(context: Context3D) {
    this._texture = null;
    this._generation = context.generation;
    if (this._picture) this.upload(context);
    else this._reload?.();
  }

  /** Makes room for a picture that is drawn on the graphics card. */
  protected reserve(context: Context3D, width: number, height: number) {
    const gl = context.renderContext;
    this._texture = gl.createTexture();
    this._generation = context.generation;
    context.bindTexture(this._texture);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, width, height, 0, gl.RGBA, gl.UNSIGNED_BYTE, null);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.LINEAR);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR);
    return this._texture;
  }

  /** Makes room for vectors that vertex programs look up; WebGL 2 only. */
  protected reserveVectors(context: Context3D, width: number, height: number) {
    const gl = context.renderContext;
    this._texture = gl.createTexture();
    this._generation = context.generation;
    context.bindTexture(this._texture);
    gl.texStorage2D(gl.TEXTURE_2D, 1, gl.RGBA32F, width, height);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.NEAREST);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST);
  }

  private upload(context: Context3D) {
    const gl = context.renderContext;
    const picture = this._picture!;
    const width = powerOfTwo(picture.width);
    const height = powerOfTwo(picture.height);
    const fits = width === picture.width && height === picture.height;
    if (this._generation !== context.generation || !this._texture) this._texture = gl.createTexture();
    this._generation = context.generation;
    this._waiting = false;
    context.bindTexture(this._texture);
    context.readyForPictures();
    // A picture of another size is stretched, and then always repeats and has no mipmaps.
    const source = fits ? picture : stretch(picture, width, height);
    context.sendPicture(source);
    const wrap = fits && this.style.wrap ? gl.CLAMP_TO_EDGE : gl.REPEAT;
    const mipmap = fits && this.style.mipmap;
    const filter = this.style.nearest ? gl.NEAREST : gl.LINEAR;
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, filter);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, mipmap ? gl.LINEAR_MIPMAP_LINEAR : filter);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, wrap);
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, wrap);
    if (mipmap) gl.generateMipmap(gl.TEXTURE_2D);
    // Keeps robes and wings sharp that are seen from the side.
    const { anisotropic } = context;
    if (mipmap && anisotropic) gl.texParameterf(gl.TEXTURE_2D, anisotropic.TEXTURE_MAX_ANISOTROPY_EXT, 4);
    if (this._reload) this.forgetPicture();
  }

  private forgetPicture() {
    if (this._picture && 'close' in this._picture) this._picture.close();
    this._picture = null;
    this._waiting = false;
  }
}

function stretch(picture: Picture, width: number, height: number) {
  const ctx = UIManager.getContext2D(width, height);
  ctx.drawImage(drawable(picture), 0, 0, width, height);
  return ctx.canvas;
}

/** Plain pixels can't be drawn, only put. */
export function drawable(picture: Picture): CanvasImageSource {
  if (!(picture instanceof ImageData)) return picture;
  const copy = new OffscreenCanvas(picture.width, picture.height);
  copy.getContext('2d')!.putImageData(picture, 0, 0);
  return copy;
}
