import { ResGC } from '../base/ResGC';
import { Scene_data } from '../base/Scene_data';
import { runSteps } from '../base/steps';
import { LoadManager } from '../res/LoadManager';
import { readRole } from './readRole';
import type { SkinMesh } from './SkinMesh';

let instance: MeshDataManager | undefined;

/** The roles by their addresses below the engine root. */
export class MeshDataManager extends ResGC<SkinMesh> {
  static getInstance() {
    return (instance ??= new MeshDataManager());
  }

  /** Answers with a role that is ready to play; each answer counts one use. */
  getMeshData(url: string, fun: (mesh: SkinMesh | null) => void) {
    const answer = (mesh: SkinMesh | null) => {
      // Also what could not be had for others.
      mesh?.loadMaterial();
      fun(mesh);
    };
    this.request(url, answer, (done) => {
      LoadManager.getInstance().load(Scene_data.fileRoot + url, LoadManager.BYTE_TYPE, (data) => {
        if (data) runSteps(url, readRole(url, data), done);
        else done(null);
      });
    });
  }

  /** Has a role ready for whoever wants it in the next minutes. */
  preLoad(url: string) {
    this.getMeshData(url, (mesh) => {
      if (mesh) mesh.useNum--;
    });
  }
}
