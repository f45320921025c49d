import { attempt } from '../base/log';
import { ResGC } from '../base/ResGC';
import { byteUrl } from '../base/Util';
import { decodeEffect } from '../files/EffectFile';
import { LoadManager } from '../res/LoadManager';
import { CombineParticleData } from './CombineParticleData';

let instance: EffectFiles | undefined;

/** Effect files by address, shared by all views. */
export class EffectFiles extends ResGC<CombineParticleData> {
  static getInstance() {
    return (instance ??= new EffectFiles());
  }

  protected override normalize(url: string) {
    return byteUrl(url);
  }

  /** The answer counts one use. */
  get(url: string, fun: (data: CombineParticleData | null) => void) {
    const key = this.normalize(url);
    this.request(key, fun, (done) => {
      LoadManager.getInstance().load(key, LoadManager.BYTE_TYPE, (bytes) => done(bytes && read(key, bytes)));
    });
  }

  /** Takes a file out of a container; one that is there already stays. */
  add(url: string, bytes: Uint8Array<ArrayBuffer>) {
    const key = this.normalize(url);
    const data = this._dic.has(key) ? null : read(key, bytes);
    if (data) this.store(key, data);
  }
}

/** A damaged file is refused whole. */
function read(url: string, bytes: ArrayBuffer | Uint8Array<ArrayBuffer>) {
  return attempt(url, () => new CombineParticleData(decodeEffect(bytes), url));
}
