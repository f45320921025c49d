import type { Vector3D } from '../../math/Vector3D';
import type { Box } from '../math/Box';
import type { Ray } from '../math/Ray';
import { reachesInto } from './viewPlanes';

const EPSILON = 0.0001;

/** What the quadtree knows of a building, a piece of ground or an effect. */
export interface SceneObject {
  sceneVisible: boolean;
  aabb?: Box | null;
  readonly isPerspective?: boolean;
}

/** Where a ray has entered all the slabs of a box so far, and where it leaves the first of them. */
const span = new Float64Array(2);

function narrow(origin: number, direction: number, from: number, size: number) {
  // Along a slab a ray is inside all the way, or never; 0 times infinity would be no number.
  if (!direction) {
    if (origin < from || origin > from + size) span[1] = -Infinity;
    return;
  }
  const a = (from - origin) / direction;
  const b = (from + size - origin) / direction;
  span[0] = Math.max(span[0]!, Math.min(a, b));
  span[1] = Math.min(span[1]!, Math.max(a, b));
}

export class QuadTreeNode implements Box {
  readonly x: number;
  readonly y: number;
  readonly z: number;
  readonly width: number;
  readonly height: number;
  readonly depth: number;

  /** `sun` are its children; a leaf has a `target` instead, unless the scene lacks it. */
  constructor(
    box: Box,
    readonly sun: readonly QuadTreeNode[] = [],
    readonly target?: SceneObject,
  ) {
    ({ x: this.x, y: this.y, z: this.z, width: this.width, height: this.height, depth: this.depth } = box);
  }

  /** Marks what is seen of it and below it. It clears no mark. */
  testViewFrustum(planes: readonly Vector3D[], ray: Ray) {
    const { sun, target } = this;
    // An only child's box says all that this one would.
    if (sun.length !== 1 && !this.testViewFrustumResult(planes)) return;
    if (target && !(target.isPerspective && this.testRay(ray))) target.sceneVisible = true;
    for (let i = 0; i < sun.length; i++) sun[i]!.testViewFrustum(planes, ray);
  }

  testViewFrustumResult(planes: readonly Vector3D[]) {
    return reachesInto(this, planes);
  }

  /** Whether the ray's stretch crosses a side of the box. */
  testRay({ o, d, baseT }: Ray) {
    span[0] = -Infinity;
    span[1] = Infinity;
    narrow(o.x, d.x, this.x, this.width);
    narrow(o.y, d.y, this.y, this.height);
    narrow(o.z, d.z, this.z, this.depth);
    const enters = span[0];
    const leaves = span[1];
    return enters < leaves && leaves > EPSILON && (enters > EPSILON ? enters : leaves) < baseT;
  }
}
