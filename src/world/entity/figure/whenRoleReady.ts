import { timer } from '../../../kit/time/Timer';
import { MeshDataManager } from '../../../kv3d/char/MeshDataManager';
import type { SkinMesh } from '../../../kv3d/char/SkinMesh';

/** Loads a role and calls back when it can be drawn at once, or that it can't be had. */
export function whenRoleReady(url: string, show: () => void, miss = () => {}) {
  MeshDataManager.getInstance().getMeshData(url, (mesh) =>
    mesh ? waitForPictures(mesh, show, miss) : miss(),
  );
}

function waitForPictures(mesh: SkinMesh, show: () => void, miss: () => void) {
  if (!mesh.meshAry.every(({ ready }) => ready)) {
    timer.frameOnce(1, mesh, () => waitForPictures(mesh, show, miss));
    return;
  }
  // Without any material it would stay invisible.
  if (mesh.meshAry.some(({ material }) => material)) show();
  else miss();
  // The use that was counted for asking.
  mesh.useNum--;
}
