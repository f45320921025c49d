import { Scene_data } from '../../base/Scene_data';
import { mathDisplay2Dto3DWorldPos } from '../../math/MathClass';
import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { LineDisplaySprite } from '../../spare/display/LineDisplaySprite';
import { SceneChar } from '../../spare/sceneChar/SceneChar';
import { AstarUtil } from '../../spare/staticScene/AstarUtil';
import { SceneRes } from '../../spare/staticScene/SceneRes';
import { Building, StaticScene } from '../../spare/staticScene/StaticScene';
import type { Show, Viewer } from './Viewer';

/** The game's roles are made for a world of stage pixels, which is larger than these scenes. */
const SCALE = 0.4;
const SPEED = 110;
/** Frames that a turn takes, about. */
const TURN = 5;
const START = new Vector2D(32, 34);
const CIRCLE = 90;
/** Corner cells of a wall across the road. */
const WALL = [41, 28, 43, 40] as const;
/** What the first coefficient of a probe is multiplied by. */
const EVEN_LIGHT = 0.2821;
const colours = { path: new Vector3D(1, 1, 0), wall: new Vector3D(1, 0.3, 0) };

/** A scene file with a character who walks where he is sent. */
export class WalkShow implements Show {
  readonly world = new StaticScene();
  readonly walker = new SceneChar();
  /** How much of the scene has come, from 0 to 1. */
  progress = 0;
  isPicked = false;
  private _showsLines = false;
  private _isWalled = false;
  private _path: Vector3D[] = [];
  private readonly _lines = new LineDisplaySprite();

  constructor(private readonly _viewer: Viewer) {
    SceneRes.sceneConfigData = { dunes: { len: 3 } };
    Object.assign(this.walker, { scale: SCALE, speedUseTime: SPEED, lightProbe: true });
    // In no list: `drawLast` draws them.
    this.world.viewFrustum.capsuleLineSprite = new LineDisplaySprite();
    this.walker.setAvatar('zs_nan_1');
    _viewer.scene.addMovieDisplay(this.walker);
    _viewer.lookAt(0, 0, 0);
  }

  /** Answers whether it stands. */
  async load(name: string) {
    this.progress = 0;
    const progress = (fraction: number) => (this.progress = fraction);
    if (
      !(await new Promise<boolean>((done) => this.world.loadScene(name, () => progress(1), progress, done)))
    )
      return false;
    this.walker.moveTile(START.x, START.y);
    this._path = [];
    this.isWalled = this._isWalled;
    this.world.viewFrustum.setData(this.world.sceneQuadTree?.leaves ?? []);
    return true;
  }

  /** A point of the stage: the character is picked there, or walks there. */
  click(x: number, y: number) {
    const { walker } = this;
    const { cam3D: camera } = Scene_data;
    this.isPicked = !!walker.mouseClik(
      new Vector3D(camera.x, camera.y, camera.z),
      mathDisplay2Dto3DWorldPos({ x, y }),
    );
    const goal = !this.isPicked && AstarUtil.getScenePos(x, y);
    const cells = goal && AstarUtil.findPath3D(walker.getCurrentPos(), goal);
    if (!cells) return;
    const corners = AstarUtil.turnLineAstar(cells);
    walker.applyWalk(corners);
    this._path = AstarUtil.Path2dTo3d(corners);
    this.drawLines();
  }

  set isWalled(on: boolean) {
    this._isWalled = on;
    if (on) AstarUtil.blockAry([WALL]);
    else AstarUtil.unblock();
    this.drawLines();
  }

  set showsLines(on: boolean) {
    this._showsLines = this.walker.showHitBox = on;
    this.world.viewFrustum.setViewFrustum();
    this.drawLines();
  }

  /** The light of the probes where the character stands, from 0 to 255. */
  get probeLight() {
    const { x, y, z } = this.walker.resultSHVec![0]!;
    return [x, y, z].map((part) => Math.round(Math.min(part * EVEN_LIGHT, 1) * 255));
  }

  /** The ids of the buildings in view that the quadtree has found between the camera and the focus. */
  get hidden() {
    const tree = this.world.sceneQuadTree;
    return (tree?.leaves ?? []).flatMap((leaf) => {
      const { target } = leaf;
      return target instanceof Building && !target.sceneVisible && leaf.testViewFrustumResult(tree!.panleAry)
        ? [target.id]
        : [];
    });
  }

  step(elapsed: number) {
    const { walker } = this;
    if (!this._viewer.scene.ready) return;
    walker.walkAstar(elapsed);
    walker.rotationToNew(walker.toRotationY, TURN);
    if (AstarUtil.navmeshData) walker.refreshY();
    this._viewer.lookAt(walker.px, walker.py + 20, walker.pz, { turn: Scene_data.gameAngle });
  }

  drawFirst() {
    const { sceneQuadTree: tree, viewFrustum } = this.world;
    tree?.setCircle(this.walker.px, this.walker.pz, CIRCLE);
    if (!tree?.needUpdata) return;
    tree.update();
    if (this._showsLines) viewFrustum.setViewFrustum();
  }

  /** Over everything, so that no hill hides them. */
  drawLast() {
    Scene_data.context3D.setDepthTest(false);
    this._lines.update();
    if (!this._showsLines) return;
    this.world.viewFrustum.capsuleLineSprite?.update();
    this.world.sceneQuadTree?.updateDraw();
  }

  private drawLines() {
    const [left, top, right, bottom] = [WALL[0] - 0.5, WALL[1] - 0.5, WALL[2] - 0.5, WALL[3] - 0.5];
    const wall = [
      [left, top],
      [right, top],
      [right, bottom],
      [left, bottom],
      [left, top],
    ].map(([x, y]) => new Vector2D(x, y));
    this._lines.clear();
    if (this._isWalled) this.join(AstarUtil.Path2dTo3d(wall), colours.wall);
    if (this._showsLines) this.join(this._path, colours.path);
    this._lines.upToGpu();
  }

  private join(points: readonly Vector3D[], colour: Vector3D) {
    for (const point of points) point.y = AstarUtil.getHeightByPos(point);
    for (let i = 1; i < points.length; i++) this._lines.makeLineMode(points[i - 1]!, points[i]!, colour);
  }
}
