import type { MaterialTexture } from '../files/MaterialFile';
import { PictureSlot } from './PictureSlot';

/** One texture slot of a material: which picture the sampler "fs" + id reads. */
export class TexItem extends PictureSlot {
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

  constructor(file: MaterialTexture) {
    super();
    Object.assign(this, file);
    this.name = `fs${file.id}`;
  }

  /** Fetches the picture, unless somebody else supplies it. */
  load() {
    if (this.isParticleColor || this.isDynamic || this.type) return;
    this.fetch(this.url, this.wrap, this.mipmap);
  }
}
