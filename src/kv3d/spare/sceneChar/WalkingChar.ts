import { Vector2D } from '../../math/Vector2D';
import { Vector3D } from '../../math/Vector3D';
import { radian2angle } from '../base/Util';
import type { Xyz } from '../files/SceneFile';
import { math_distance } from '../math/MathClass';
import { CharAction } from '../sceneChar/CharAction';
import { SceneBaseChar, type MountChar } from '../sceneChar/SceneBaseChar';
import { AstarUtil } from '../staticScene/AstarUtil';

/** Milliseconds: a slow frame doesn't make it leap. */
const LONGEST_STEP = 50;
/** So near, a point of the path counts as reached; and so near, it is not worth turning to. */
const REACHED = 5;
const WORTH_A_TURN = 10;

/** The half of `SceneChar` that stands and walks on the grid. Its owner steps and turns it in every frame. */
export class WalkingChar extends SceneBaseChar {
  /** Units in a millisecond. */
  speedTX = 1.5 / 20;
  /** Where the walk wants it to face. */
  toRotationY = 0;
  isMount = false;
  mountChar: MountChar | null = null;
  walkCompleteBackFun: (() => void) | null = null;
  /** What is left of the path, without the point that it walks to. */
  protected _walkPath: Vector3D[] | null = null;
  protected _speedDirect: Vector3D | null = null;
  private _astatTopos: Vector3D | null = null;
  private readonly _astarDirect = new Vector3D();
  private readonly _position = new Vector3D();
  /** Its places are measured from the upper left corner of a grid that is still to come, z downwards. */
  private _awaitsGrid = !AstarUtil.navmeshData;
  private _pRotationY = 0;

  // ---------------------------------------------------------------- where it stands

  /** Who stands on the ground: the mount, or the character itself. */
  private get feet(): SceneBaseChar {
    return (this.isMount && this.mountChar) || this;
  }

  override get px() {
    return this._position.x;
  }
  override set px(value: number) {
    this.feet.x = this._position.x = value;
    this.changePos();
  }
  override get py() {
    return this._position.y;
  }
  override set py(value: number) {
    this.feet.y = this._position.y = value;
    this.changePos();
  }
  override get pz() {
    return this._position.z;
  }
  override set pz(value: number) {
    this.feet.z = this._position.z = value;
    this.changePos();
  }

  override changePos() {
    const { x, y, z } = this.feet;
    this._shadow?.setPos(x, y, z);
  }

  get pRotationY() {
    return this._pRotationY;
  }
  set pRotationY(degrees: number) {
    this.feet.rotationY = this._pRotationY = degrees;
  }

  set forceRotationY(degrees: number) {
    this.pRotationY = this.rotationY = this.toRotationY = degrees;
  }

  getCurrentPos() {
    return this._position.clone();
  }

  getCurrentAction() {
    return this.feet.curentAction;
  }

  getAstarPos() {
    return AstarUtil.getGrapIndexByPos(this._position);
  }

  refreshY() {
    this.py = AstarUtil.getHeightByPos(this._position);
  }

  set moveToPos2D(cell: Vector2D) {
    this._walkPath = null;
    this.play(this._defaultAction);
    this.standOn(cell);
    this.refreshY();
  }

  moveTile(x: number, y: number) {
    this.moveToPos2D = new Vector2D(x, y);
  }

  private standAt({ x, z }: Xyz) {
    this.px = x;
    this.pz = z;
  }

  private standOn(cell: Vector2D) {
    this._awaitsGrid = !AstarUtil.navmeshData;
    this.standAt(AstarUtil.getWorldPosByStart2D(cell));
  }

  /** Who stood on a grid before stays where he is in the world. */
  override fixAstartData(corner: { x: number; y: number }) {
    if (!this._awaitsGrid) return this.refreshY();
    this._awaitsGrid = false;
    for (const point of [...(this._walkPath ?? []), this._astatTopos ?? []].flat()) {
      point.setTo(point.x + corner.x, 0, corner.y - point.z);
      point.y = AstarUtil.getHeightByPos(point);
    }
    this.px += corner.x;
    this.pz = corner.y - this.pz;
    this.setAstarNrmAndRotation();
    this.refreshY();
  }

  // ---------------------------------------------------------------- walking

  get isDeath() {
    return false;
  }

  /** In units a second. */
  set speedUseTime(speed: number) {
    this.speedTX = speed / 1000;
  }

  refreshSpeed() {
    this.speedUseTime = 1;
  }

  /** The points that are still to come after the next one; nothing while it doesn't walk. */
  get walkPath(): readonly Vector3D[] | null {
    return this._walkPath;
  }
  set walkPath(points: readonly Vector3D[]) {
    if (!points.length) return;
    this.startWalking();
    this._walkPath = [...points];
    this._speedDirect = null;
    this.setTarget();
  }

  getEndWalkPathPos() {
    return this._walkPath && (this._walkPath.at(-1) ?? this._astatTopos);
  }

  /** The same cell twice means: stop there. */
  applyWalk(cells: readonly Vector2D[]) {
    const [first, second] = cells;
    if (cells.length !== 2 || Vector2D.distance(first!, second!) > 0) {
      this.walkPath = AstarUtil.Path2dTo3d(cells);
      return;
    }
    this._speedDirect = this._walkPath = null;
    if (this.getCurrentAction() === CharAction.WALK) this.play(CharAction.STANAD);
    this.standOn(first!);
  }

  stopToPos(cell: Vector2D) {
    this.walkPath = [AstarUtil.getWorldPosByStart2D(cell)];
  }

  /** For an owner who steers it. */
  setSpeedDirect(direction: Vector3D) {
    if (this.isDeath) return;
    this._speedDirect = direction;
    this._walkPath = null;
    this.startWalking();
  }

  stopMove() {
    this._speedDirect = this._walkPath = null;
    this.play(CharAction.STANAD);
  }

  /** Before its first action it shows the default one, which is standing. */
  private startWalking() {
    const action = this.getCurrentAction() || this._defaultAction;
    if (action === CharAction.STANAD || action === CharAction.STAND_MOUNT) this.play(CharAction.WALK);
  }

  /** Makes for the path's next point, or ends the walk. */
  setTarget() {
    if (!this._walkPath) return;
    const next = this._walkPath.shift();
    if (next) {
      this._astatTopos = next;
      return this.setAstarNrmAndRotation();
    }
    this._walkPath = null;
    this.play(CharAction.STANAD);
  }

  setAstarNrmAndRotation() {
    const target = this._astatTopos;
    if (!target) return;
    this._astarDirect.setTo(target.x - this.px, 0, target.z - this.pz);
    this._astarDirect.normalize();
    if (Vector3D.distance(this._position, target) <= WORTH_A_TURN) return;
    this.toRotationY = radian2angle(Math.atan2(this.px - target.x, this.pz - target.z)) + 180;
  }

  /** Walks for some milliseconds. Its height follows with `refreshY`. */
  walkAstar(elapsed: number) {
    let way = Math.min(elapsed, LONGEST_STEP) * this.speedTX;
    while (this._walkPath && this._astatTopos) {
      const target = this._astatTopos;
      const distance = this.math_distance(target);
      if (distance <= REACHED) {
        this.setTarget();
        if (this._walkPath) continue;
        this.standAt(target);
        return this.walkComplete();
      }
      if (way <= distance) {
        this.px += this._astarDirect.x * way;
        this.pz += this._astarDirect.z * way;
        return;
      }
      this.standAt(target);
      way -= distance;
    }
  }

  walkComplete() {
    this.walkCompleteBackFun?.();
  }

  // ---------------------------------------------------------------- turning

  /** Turns the shorter way, by one of `num` parts of it. */
  rotationToNew(degrees: number, num = 1) {
    const turn = ((((degrees - this._pRotationY) % 360) + 540) % 360) - 180;
    if (Math.abs(turn) >= 1) this.pRotationY += turn / num;
    else if (degrees !== this._pRotationY) this.pRotationY = degrees;
  }

  watch(target: Xyz) {
    if (!this.math_distance(target)) return;
    const degrees = radian2angle(Math.atan2(target.x - this.px, target.z - this.pz));
    this.forceRotationY = degrees <= -90 ? degrees + 360 : degrees;
  }

  mathAngle(x1: number, y1: number, x2: number, y2: number) {
    return radian2angle(Math.atan2(y2 - y1, x2 - x1));
  }

  /** On the ground. */
  math_distance(other: Xyz) {
    return math_distance(this.px, this.pz, other.x, other.z);
  }
}
