import { timer } from '../../../kit/time/Timer';
import { MeshDataManager } from '../../../kv3d/char/MeshDataManager';
import type { SkinMesh } from '../../../kv3d/char/SkinMesh';

/** Loads a role and calls back when it can be drawn at once; never for one that can't be had. */
export function whenRoleReady(url: string, show: () => void) {
  MeshDataManager.getInstance().getMeshData(url, (mesh) => mesh && waitForPictures(mesh, show));
}

function waitForPictures(mesh: SkinMesh, show: () => void) {
  if (!mesh.meshAry.every(({ ready }) => ready)) {
    timer.frameOnce(1, mesh, () => waitForPictures(mesh, show));
    return;
  }
  // Without any material it would stay invisible.
  if (mesh.meshAry.some(({ material }) => material)) show();
  // The use that was counted for asking.
  mesh.useNum--;
}
