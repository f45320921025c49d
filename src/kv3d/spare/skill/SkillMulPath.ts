import { Vector3D } from '../../math/Vector3D';
import { progress, SkillPath } from './SkillPath';

/** Four times the height of an arc. */
const ARC = 250;

/** Tracks begin with some copies of their start, and go on for some steps after the arrival. */
const TRACK = { step: 33, copies: 6, extraSteps: 8 };

function arcHeight(time: number, whole: number) {
  const share = progress(time, whole);
  return ARC * (share - share * share);
}

const velocity = new Vector3D();

/** Flights from several points to one target, each on its own arc. The farthest decides the arrival. */
export class SkillMulPath extends SkillPath {
  /** Their w is the height of their arc. */
  currentPosAry: readonly Vector3D[] = [];
  /** Each point's time of flight, and the longest. */
  allTimeList: number[] = [];
  alltime = 0;
  lastTime = 0;
  /** The point that started farthest away. */
  maxV3d: Vector3D | undefined;
  /** For each point: copies of its start, then a position and a direction for each step. */
  resultAry: Vector3D[][] = [];

  setInitCurrentPos(points: readonly Vector3D[]) {
    this.currentPosAry = points;
  }

  override reset() {
    super.reset();
    this.lastTime = 0;
  }

  override add() {
    const points = this.currentPosAry;
    this.key.setCurrentPos();
    // Without speed they arrive at once.
    this.allTimeList = points.map((point) =>
      this.key.speed > 0 ? this.distanceFrom(point) / this.key.speed : 0,
    );
    this.alltime = Math.max(0, ...this.allTimeList);
    this.maxV3d = points[this.allTimeList.indexOf(this.alltime)];
    this.resultAry = points.map((point, i) => this.trackOf(point, this.allTimeList[i]!));
  }

  private trackOf(start: Vector3D, flightTime: number) {
    const track = Array.from({ length: TRACK.copies }, () => start.clone());
    const steps = Math.trunc(this.alltime / TRACK.step) + TRACK.extraSteps;
    this.headFor(start, velocity);
    for (let step = 0; step < steps; step++) {
      const time = step * TRACK.step;
      const position = (time < flightTime ? start : this.key.currentTargetPos).clone();
      if (time < flightTime)
        position.addByNum(
          velocity.x * time,
          velocity.y * time + arcHeight(time, flightTime),
          velocity.z * time,
        );
      const direction = step ? position.subtract(track[2 * step - 2]!) : Vector3D.Y_AXIS.clone();
      direction.normalize();
      track.push(position, direction);
    }
    return track;
  }

  protected override fly(elapsed: number) {
    const points = this.currentPosAry;
    this.lastTime += elapsed;
    this.key.setCurrentPos();
    for (let i = 0; i < points.length && !this.hasReached; i++) {
      const point = points[i]!;
      if (point === this.maxV3d) {
        this.aim(point);
        if (this.hasReached) return;
        this.advance(point, elapsed);
      } else this.approach(point, elapsed);
      point.w = arcHeight(this.lastTime, this.allTimeList[i]!);
    }
    const first = points[0];
    if (first) this.key.currentPos.setTo(first.x, first.y + first.w, first.z);
  }

  /** A nearer point waits on the target, instead of passing it to and fro. */
  private approach(point: Vector3D, elapsed: number) {
    const time = Math.min(elapsed, this.distanceFrom(point) / this.key.speed);
    this.headFor(point, velocity);
    if (time) point.addByNum(velocity.x * time, velocity.y * time, velocity.z * time);
  }

  applyData(list: readonly Vector3D[]) {
    for (let i = 0; i < this.currentPosAry.length; i++) {
      const { x, y, z, w } = this.currentPosAry[i]!;
      list[i]?.setTo(x, y + w, z);
    }
  }
}
