import { Vector3D } from '../../math/Vector3D';
import { PathKind, PathManager } from '../skill/PathManager';
import { SkillMulPath } from '../skill/SkillMulPath';
import type { Caster } from './actors';
import { SkillTrajectory, type Flight } from './SkillTrajectory';

/** Where a flight starts, from its caster's feet. */
const START = { y: 10, z: 5 };

/** A key that flies from several casters at once. Its effect shows at the first one's point. */
export class SkillMulTrajectory extends SkillTrajectory {
  activeList: readonly Caster[] = [];
  /** One for each caster; w is the height of its arc. */
  readonly currentPosList: Vector3D[] = [];

  get pathMul() {
    return this.path instanceof SkillMulPath ? this.path : null;
  }

  override setPlayData(flight: Flight) {
    super.setPlayData(flight);
    this.activeList = [flight.active];
  }

  setMulPlayData(casters: readonly Caster[], flight: Flight) {
    this.setPlayData({ ...flight, active: casters[0] ?? flight.active });
    if (casters.length) this.activeList = casters;
  }

  protected override makePath() {
    return PathManager.getNewPath(PathKind.MUL, this);
  }

  override addToRender() {
    super.addToRender();
    if (this.pathMul) this.particle.setMulPos(this.pathMul.resultAry);
  }

  protected override takeStart() {
    const points = this.currentPosList;
    points.length = this.activeList.length;
    this.activeList.forEach(({ x, y, z }, i) => {
      const point = (points[i] ??= new Vector3D());
      point.setTo(x, y + START.y, z + START.z);
      point.w = 0;
      if (i === 0) this.currentPos.setTo(point.x, point.y, point.z);
    });
    this.pathMul?.setInitCurrentPos(points);
  }

  override getSunType() {
    return 1;
  }

  /** Writes where each caster's flight is now. */
  getMulSocket(list?: readonly Vector3D[]) {
    if (list) this.pathMul?.applyData(list);
  }
}
