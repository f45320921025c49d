import { Scene_data } from '../../../kv3d/base/Scene_data';
import type { Display3dMovie } from '../../../kv3d/display/Display3dMovie';
import type { Vector3D } from '../../../kv3d/math/Vector3D';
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

interface Point {
  readonly x: number;
  readonly y: number;
}

/** Whether a point of the 3D scene lies under a character's hit box, as the player sees it. */
export function hitBoxCovers(character: Display3dMovie, scene: SceneManager, point: Vector3D): boolean {
  const { posMatrix, skinMesh } = character;
  const aim = project(scene, point);
  if (!skinMesh) {
    const feet = project(scene, posMatrix.position);
    return Math.hypot(feet.x - aim.x, feet.y - aim.y) < NEAR;
  }
  const corners = skinMesh.hitPosItem.map((corner) => project(scene, posMatrix.transformVector(corner)));
  return sides.some(
    ([a, b, c, d]) =>
      isInside(aim, corners[a], corners[b], corners[c]) || isInside(aim, corners[a], corners[c], corners[d]),
  );
}

/** Where a point of the 3D scene was on the stage in the last frame. */
export function project({ cameraMatrix, viewMatrx3D }: SceneManager, point: Vector3D): Point {
  const { x, y, w } = viewMatrx3D.transformVector(cameraMatrix!.transformVector(point));
  return {
    x: ((x / w + 1) * Scene_data.stageWidth) / 2,
    y: ((1 - y / w) * Scene_data.stageHeight) / 2,
  };
}

function isInside(point: Point, a: Point, b: Point, c: Point): boolean {
  const turns = [side(point, a, b), side(point, b, c), side(point, c, a)];
  return turns.every((turn) => turn >= 0) || turns.every((turn) => turn <= 0);
}

function side(point: Point, a: Point, b: Point): number {
  return (b.x - a.x) * (point.y - a.y) - (b.y - a.y) * (point.x - a.x);
}
