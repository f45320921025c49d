import { attempt } from '../base/log';
import { ResGC } from '../base/ResGC';
import { decodeObj } from '../files/ObjFile';
import { LoadManager } from './LoadManager';
import { ObjMesh } from './ObjData';

let instance: ObjDataManager | undefined;

export class ObjDataManager extends ResGC<ObjMesh> {
  static getInstance() {
    return (instance ??= new ObjDataManager());
  }

  /** Each answer counts one use. */
  getObjData(url: string, fun: (mesh: ObjMesh | null) => void) {
    this.request(url, fun, (done) => {
      LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
        done(data && attempt(url, () => new ObjMesh(decodeObj(data))));
      });
    });
  }

  /** Takes a mesh out of a container; one that is there already stays. */
  loadObjCom(bytes: Uint8Array<ArrayBuffer>, url: string) {
    if (this._dic.has(url)) return;
    const mesh = attempt(url, () => new ObjMesh(decodeObj(bytes)));
    if (mesh) this.store(url, mesh);
  }
}
