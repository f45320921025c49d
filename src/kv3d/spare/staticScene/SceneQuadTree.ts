import { Scene_data } from '../../base/Scene_data';
import { Vector3D } from '../../math/Vector3D';
import { LineDisplaySprite } from '../display/LineDisplaySprite';
import { LeafType, type QuadTreeData } from '../files/SceneFile';
import { Circle } from '../math/Circle';
import { Ray } from '../math/Ray';
import { QuadTreeNode, type SceneObject } from '../staticScene/QuadTreeNode';
import { fourPlanes, takeViewPlanes } from './viewPlanes';

const prefixes: Record<number, string | undefined> = {
  [LeafType.BUILDING]: 'build',
  [LeafType.EFFECT]: 'particle',
  [LeafType.GROUND]: 'ground',
};
/** A focus that has moved less than this sees the same. */
const STEP = 10;
const NOWHERE = 10000;
const drawing = { corners: 12, height: 10, aboveFocus: 50 };

/** Boxes over a scene's static objects, which tell quickly what the camera sees. */
export class SceneQuadTree {
  /** The focus has moved far enough for an `update`, as of the last `setCircle`. */
  needUpdata = false;
  /** The sides of the view at the last update. */
  readonly panleAry = fourPlanes();
  /** Those that stand for an object. */
  readonly leaves: QuadTreeNode[] = [];
  capsuleLineSprite: LineDisplaySprite | null = null;
  private readonly _circle = new Circle(NOWHERE, NOWHERE);
  private readonly _ray = new Ray();
  private readonly _rootNode: QuadTreeNode;

  /** Gives each object its box. */
  constructor(
    data: QuadTreeData,
    private readonly _sceneDic: ReadonlyMap<string, SceneObject>,
  ) {
    this._rootNode = this.getNode(data);
  }

  private getNode(data: QuadTreeData): QuadTreeNode {
    const leaves = (data.data ?? []).map((entry) => {
      const target = this._sceneDic.get(`${prefixes[entry.type]}${entry.id}`);
      const leaf = new QuadTreeNode(entry, [], target);
      if (target) this.leaves.push((target.aabb = leaf));
      return leaf;
    });
    return new QuadTreeNode(data, [...leaves, ...(data.sun ?? []).map((child) => this.getNode(child))]);
  }

  setCircle(x: number, z: number, radius: number) {
    const circle = this._circle;
    this.needUpdata = (x - circle.x) ** 2 + (z - circle.y) ** 2 >= STEP ** 2;
    if (this.needUpdata) circle.setData(x, z, radius);
  }

  /** Sets `sceneVisible` of all its objects for the camera as it stands. */
  update() {
    const { cam3D, focus3D } = Scene_data;
    takeViewPlanes(this.panleAry);
    this._ray.setPos(cam3D.x, cam3D.y, cam3D.z);
    this._ray.setTarget(focus3D.x, focus3D.y, focus3D.z);
    this._ray.baseT = cam3D.distance;
    for (let i = 0; i < this.leaves.length; i++) this.leaves[i]!.target!.sceneVisible = false;
    this._rootNode.testViewFrustum(this.panleAry, this._ray);
  }

  /** Draws the circle above the focus. */
  updateDraw() {
    const lines = (this.capsuleLineSprite ??= drawCylinder(this._circle.radius, drawing.height));
    const { x, y, z } = Scene_data.focus3D;
    lines.x = x;
    lines.y = y + drawing.aboveFocus;
    lines.z = z;
    lines.update();
  }

  destory() {
    this.capsuleLineSprite?.destory();
    this.capsuleLineSprite = null;
  }
}

function drawCylinder(radius: number, height: number) {
  const lines = new LineDisplaySprite();
  const at = (corner: number, y: number) => {
    const angle = (corner / drawing.corners) * 2 * Math.PI;
    return new Vector3D(Math.cos(angle) * radius, y, -Math.sin(angle) * radius);
  };
  lines.clear();
  lines.baseColor = new Vector3D(1, 0, 0);
  for (let i = 0; i < drawing.corners; i++) {
    lines.makeLineMode(at(i, 0), at(i, height));
    lines.makeLineMode(at(i, height), new Vector3D(0, height, 0));
    for (const y of [0, height]) lines.makeLineMode(at(i, y), at(i + 1, y));
  }
  lines.upToGpu();
  return lines;
}
