import { GpuTexture } from '../../gl/GpuTexture';
import { DynamicBaseTexItem } from '../../res/MaterialBaseParam';
import type { TexItem } from '../../res/TexItem';
import type { Curve } from './Curve';

const COLUMNS = 64;

/** The RGBA bytes of a colour ramp: a curve over a life of some frames. */
export function rampBytes(curve: Curve, life: number) {
  const bytes = new Uint8ClampedArray(COLUMNS * 4);
  for (let column = 0; column < COLUMNS && life > 0; column++) {
    const colour = curve.getColor(Math.trunc((column / COLUMNS) * life));
    colour.forEach((value, channel) => (bytes[column * 4 + channel] = value * 255));
  }
  return bytes;
}

/** What an effect's item puts into a slot of its material: a picture of its own, or a colour ramp. */
export class DynamicTexItem extends DynamicBaseTexItem {
  private _ramp: Uint8ClampedArray<ArrayBuffer> | null = null;
  private _textureDynamic: GpuTexture | null = null;

  constructor(override target: TexItem) {
    super();
    this.paramName = target.paramName;
    this.isParticleColor = target.isParticleColor;
  }

  /** Unlike a character, an effect isn't drawn without its pictures, nor before they are there again. */
  override get ready() {
    if (this._ramp) return true;
    return this.textureRes !== null && !this.textureRes.texture.isMissing && super.ready;
  }

  override get texture() {
    if (!this._ramp) return super.texture;
    return (this._textureDynamic ??= new GpuTexture(new ImageData(this._ramp, COLUMNS), {
      wrap: 1,
      mipmap: 0,
    }));
  }

  /** RGBA bytes. */
  get ramp() {
    return this._ramp;
  }

  creatTextureByCurve(curve: Curve, life: number) {
    this._ramp = rampBytes(curve, life);
  }

  /** The picture always repeats, as sprite sheets and scrolling need. */
  override load() {
    if (!this.isParticleColor && this.url) this.fetch(this.url, 0, 1);
  }

  override destory() {
    super.destory();
    this._textureDynamic?.destory();
    this._textureDynamic = this._ramp = null;
  }
}
