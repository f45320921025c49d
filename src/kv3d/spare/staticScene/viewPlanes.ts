// A plane is a vector: its normal of length 1, which points inwards, and in `w` its offset.
import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import type { Xyz } from '../files/SceneFile';
import type { Box } from '../math/Box';
import { GetViewHitBoxDataCopy } from '../math/MathClass';
import { viewBoxVecItem } from '../math/MathClass';

export const fourPlanes = () => Array.from({ length: 4 }, () => new Vector3D());

export function getPanelByVec(a: Xyz, b: Xyz, c: Xyz, plane = new Vector3D()) {
  plane.setTo(
    (b.y - a.y) * (c.z - a.z) - (b.z - a.z) * (c.y - a.y),
    (b.z - a.z) * (c.x - a.x) - (b.x - a.x) * (c.z - a.z),
    (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x),
  );
  plane.normalize();
  plane.w = -(plane.x * a.x + plane.y * a.y + plane.z * a.z);
  return plane;
}

/** Writes the four sides of the camera's view. It has no near and no far end. */
export function takeViewPlanes(planes: readonly Vector3D[]) {
  const { cam3D } = Scene_data;
  GetViewHitBoxDataCopy(cam3D.distance);
  for (let i = 0; i < 4; i++)
    getPanelByVec(cam3D, viewBoxVecItem[i]!, viewBoxVecItem[(i + 1) % 4]!, planes[i]);
}

/** False only for a box that lies wholly outside one of the planes. */
export function reachesInto(box: Box, planes: readonly Vector3D[]) {
  for (let i = 0; i < planes.length; i++) {
    const { x, y, z, w } = planes[i]!;
    const furthest =
      x * (x > 0 ? box.x + box.width : box.x) +
      y * (y > 0 ? box.y + box.height : box.y) +
      z * (z > 0 ? box.z + box.depth : box.z);
    if (furthest + w < 0) return false;
  }
  return true;
}
