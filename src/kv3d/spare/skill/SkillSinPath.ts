import { Vector3D } from '../../math/Vector3D';
import { progress, SkillPath } from '../skill/SkillPath';

/** Times the speed. */
const SIDEWAYS = 100;

/** A flight that swings out to the side of its straight line. */
export class SkillSinPath extends SkillPath {
  /** The point on the straight line. */
  readonly basePos = new Vector3D();
  lastTime = 0;
  /** As planned at the start. */
  alltime = 0;
  protected readonly offset = new Vector3D();

  override reset() {
    super.reset();
    this.lastTime = 0;
  }

  override add() {
    const { x, y, z } = this.key.currentPos;
    this.key.setCurrentPos();
    this.basePos.setTo(x, y, z);
    this.alltime = this.distanceFrom(this.basePos) / this.key.speed;
  }

  protected override fly(elapsed: number) {
    const { basePos, offset } = this;
    this.lastTime += elapsed;
    this.key.setCurrentPos();
    this.setOffset(progress(this.lastTime, this.alltime));
    this.aim(basePos);
    if (this.hasReached) return;
    this.advance(basePos, elapsed);
    this.key.currentPos.setTo(basePos.x + offset.x, basePos.y + offset.y, basePos.z + offset.z);
  }

  protected setOffset(share: number) {
    const amplitude = SIDEWAYS * Math.sin(share * Math.PI);
    this.offset.setTo(-this._currentDirect.z * amplitude, 0, this._currentDirect.x * amplitude);
  }
}

/** The height of the hump, as a share of the flight's length. */
const HUMP = 0.08;

/** A flight that rises a little above its straight line, and leaves and arrives along it. */
export class SkillCosPath extends SkillSinPath {
  protected override setOffset(share: number) {
    const height = HUMP * this.alltime * this.key.speed;
    this.offset.setTo(0, (height * (1 - Math.cos(share * 2 * Math.PI))) / 2, 0);
  }
}
