import { attempt } from '../base/log';
import { ResGC } from '../base/ResGC';
import { byteUrl } from '../base/Util';
import { decodeMaterial } from '../files/MaterialFile';
import { LoadManager } from './LoadManager';
import { Material } from './Material';

let instance: MaterialManager | undefined;

export class MaterialManager extends ResGC<Material> {
  /** Files that containers brought and nobody has asked for yet. */
  private _resDic = new Map<string, Uint8Array<ArrayBuffer>>();

  static getInstance() {
    return (instance ??= new MaterialManager());
  }

  protected override normalize(url: string) {
    return byteUrl(url);
  }

  /** Each answer counts one use. The material may still wait for its pictures. */
  getMaterialByte<I>(url: string, fun: (material: Material | null, info: I) => void, info?: I) {
    this.request(
      url,
      (material) => {
        // Also those that could not be had for others.
        material?.loadTextures();
        fun(material, info as I);
      },
      (done) => {
        const bytes = this._resDic.get(url);
        this._resDic.delete(url);
        if (bytes) done(new Material(url, decodeMaterial(bytes)));
        else {
          LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
            done(data && attempt(url, () => new Material(url, decodeMaterial(data))));
          });
        }
      },
    );
  }

  /** Takes a material out of a container; one that is there already stays. */
  addResByte(url: string, bytes: Uint8Array<ArrayBuffer>) {
    const key = this.normalize(url);
    if (!this._dic.has(key) && !this._resDic.has(key)) this._resDic.set(key, bytes);
  }
}
