import type { MaterialTexture } from '../files/MaterialFile';
import type { TextureRes } from './TextureManager';

/** One texture slot of a material: which picture the sampler "fs" + id reads. */
export class TexItem {
  // As the file has them.
  declare readonly id: number;
  declare readonly url: string;
  /** Whoever draws with the material supplies the picture. */
  declare readonly isDynamic: boolean;
  declare readonly paramName: string;
  declare readonly isMain: boolean;
  declare readonly isParticleColor: boolean;
  declare readonly type: number;
  declare readonly wrap: number;
  declare readonly filter: number;
  declare readonly mipmap: number;

  /** The sampler's name. */
  readonly name: string;
  textureRes: TextureRes | null = null;

  constructor(file: MaterialTexture) {
    Object.assign(this, file);
    this.name = `fs${file.id}`;
  }

  get texture() {
    return this.textureRes?.texture ?? null;
  }

  destory() {
    this.textureRes?.clearUseNum();
    this.textureRes = null;
  }
}
