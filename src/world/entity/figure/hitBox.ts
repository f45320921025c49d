import { Scene_data } from '../../../kv3d/base/Scene_data';
import type { Display3dMovie } from '../../../kv3d/display/Display3dMovie';
import { Vector3D } from '../../../kv3d/math/Vector3D';
import type { SceneManager } from '../../../kv3d/scene/SceneManager';

/** Stage pixels around the feet that count while there is no mesh. */
const NEAR = 20;

/** Two triangles for each side of the box, by its corners. */
const sides = [
  [0, 1, 2, 3],
  [4, 5, 6, 7],
  [0, 1, 5, 4],
  [1, 2, 6, 5],
  [2, 3, 7, 6],
  [3, 0, 4, 7],
] as const;

/** On the stage. Refilled at each look: the world looks at large monsters several times a second. */
const aim = new Vector3D();
const corners = Array.from({ length: 8 }, () => new Vector3D());

/** Whether a point of the 3D scene lies under a character's hit box, as the player sees it. */
export function hitBoxCovers(character: Display3dMovie, scene: SceneManager, point: Vector3D): boolean {
  const { posMatrix, skinMesh } = character;
  project(scene, point, aim);
  if (!skinMesh) {
    const feet = project(scene, posMatrix.position, corners[0]);
    return Math.hypot(feet.x - aim.x, feet.y - aim.y) < NEAR;
  }
  for (let i = 0; i < corners.length; i++) {
    project(scene, posMatrix.transformVector(skinMesh.hitPosItem[i], corners[i]), corners[i]);
  }
  for (let i = 0; i < sides.length; i++) {
    const side = sides[i];
    if (isInside(side[0], side[1], side[2]) || isInside(side[0], side[2], side[3])) return true;
  }
  return false;
}

/** Where a point of the 3D scene was on the stage in the last frame. */
function project({ cameraMatrix, viewMatrx3D }: SceneManager, point: Vector3D, target: Vector3D): Vector3D {
  viewMatrx3D.transformVector(cameraMatrix!.transformVector(point, target), target);
  target.x = ((target.x / target.w + 1) * Scene_data.stageWidth) / 2;
  target.y = ((1 - target.y / target.w) * Scene_data.stageHeight) / 2;
  return target;
}

/** Whether the aim lies in the triangle of three corners. */
function isInside(a: number, b: number, c: number): boolean {
  const ab = turn(corners[a], corners[b]);
  const bc = turn(corners[b], corners[c]);
  const ca = turn(corners[c], corners[a]);
  return (ab >= 0 && bc >= 0 && ca >= 0) || (ab <= 0 && bc <= 0 && ca <= 0);
}

/** Above or below 0, by the side of the line on which the aim lies. */
function turn(from: Vector3D, to: Vector3D): number {
  return (to.x - from.x) * (aim.y - from.y) - (to.y - from.y) * (aim.x - from.x);
}
