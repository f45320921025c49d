import { Scene_data } from '../../base/Scene_data';
import { AnimType, type AnimFile } from '../../files/effectCommon';
import { Vector3D } from '../../math/Vector3D';
import { sampleScale } from './sampleScale';

/** One animation of a key frame as the file gives it, shared by all who play it. Times are in milliseconds. */
export class AnimEntry {
  readonly type: number;
  /** Both count from the key. */
  readonly beginTime: number;
  readonly lastTime: number;
  speed = 0;
  aSpeed = 0;
  axis = new Vector3D();
  minNum = 0;
  maxNum = 0;
  amplitude = 0;
  /** A scale for each frame. */
  numAry: Float32Array = new Float32Array();

  constructor({ type, dataByte }: AnimFile) {
    const values = dataByte.filter((value) => value !== null);
    const number = (i: number) => (typeof values[i] === 'number' ? values[i] : 0);
    this.type = type;
    this.beginTime = number(0);
    this.lastTime = number(1) === -1 ? Scene_data.MAX_NUMBER : number(1);
    if (typeof values[2] === 'object') this.axis.setTo(values[2].x, values[2].y, values[2].z);
    switch (type) {
      case AnimType.SELF_ROTATION:
        this.speed = number(2) * 0.1;
        this.aSpeed = number(3) * 0.1;
        break;
      case AnimType.AXIS_ROTATION:
        // The fourth value is a pivot that nothing turns about.
        this.speed = number(4) * 0.1;
        this.aSpeed = number(5) * 0.1;
        break;
      case AnimType.AXIS_MOVE:
        this.axis.normalize();
        this.speed = number(3) * 0.1;
        this.aSpeed = number(4) * 0.001;
        break;
      case AnimType.SCALE_CHANGE:
        this.speed = number(2) * 0.001;
        this.minNum = number(3) * 0.01;
        this.maxNum = number(4) * 0.01;
        break;
      case AnimType.SCALE_NOISE:
        this.amplitude = number(2);
        this.speed = number(3) * 0.01;
        break;
      case AnimType.SCALE_ANIM: {
        const length = Math.min(number(3), (values.length - 4) / 2);
        const points = Array.from({ length }, (_, i) => ({
          value: number(4 + i * 2),
          time: number(5 + i * 2),
        }));
        this.numAry = sampleScale(this.beginTime, number(2), points);
      }
    }
  }
}

const NO_ENTRY = new AnimEntry({ type: 0, dataByte: [] });

/** A running animation: a value that grows with a speed and an acceleration, and holds when it has ended. */
export abstract class BaseAnim {
  abstract readonly type: number;
  entry = NO_ENTRY;
  /** False until a key of this play has named it. */
  inUse = false;
  num = 0;
  baseNum = 0;
  /** Milliseconds since it began. */
  time = 0;
  /** The time of the key that started it. */
  baseTime = 0;
  isDeath = true;
  protected _isActiva = false;

  /** As if no key had ever named it. */
  clear() {
    this.reset();
    this.entry = NO_ENTRY;
    this.baseNum = 0;
    this.inUse = false;
    this.isDeath = true;
  }

  reset() {
    this._isActiva = this.isDeath = false;
    this.time = this.num = 0;
  }

  /** Takes the effect's time. */
  update(time: number) {
    if (this.isDeath) return;
    const { beginTime, lastTime } = this.entry;
    const elapsed = time - this.baseTime;
    if (!this._isActiva && elapsed < beginTime) return;
    this._isActiva = true;
    this.isDeath = elapsed >= lastTime;
    this.time = Math.min(elapsed, lastTime) - beginTime;
    this.coreCalculate();
  }

  protected coreCalculate() {
    const { entry, time } = this;
    this.num = entry.speed * time + entry.aSpeed * time * time + this.baseNum;
  }
}

/** Degrees about the item's own axis. */
export class SelfRotation extends BaseAnim {
  readonly type = AnimType.SELF_ROTATION;
}

/** Degrees about the entry's axis. */
export class AxisRotaion extends BaseAnim {
  readonly type = AnimType.AXIS_ROTATION;
}

/** A distance along the entry's axis. */
export class AxisMove extends BaseAnim {
  readonly type = AnimType.AXIS_MOVE;
}

/** A scale that grows or shrinks evenly, between two bounds. */
export class ScaleChange extends BaseAnim {
  readonly type = AnimType.SCALE_CHANGE;

  override reset() {
    super.reset();
    this.num = 1;
  }

  protected override coreCalculate() {
    const { speed, minNum, maxNum } = this.entry;
    const scale = 1 + speed * this.time + this.baseNum;
    this.num = scale < minNum ? minNum : Math.min(scale, maxNum);
  }
}

/** What is added to a scale of 1, in waves. */
export class ScaleNoise extends BaseAnim {
  readonly type = AnimType.SCALE_NOISE;

  protected override coreCalculate() {
    const { amplitude, speed } = this.entry;
    this.num = amplitude + amplitude * Math.sin(speed * this.time);
  }
}

/** A scale that runs through points. In the advance that starts it, it is still 1. */
export class ScaleAnim extends BaseAnim {
  readonly type = AnimType.SCALE_ANIM;

  override reset() {
    super.reset();
    this.num = 1;
  }

  override update(time: number) {
    if (this.isDeath) return;
    const { beginTime, lastTime, numAry } = this.entry;
    const elapsed = time - this.baseTime;
    if (!this._isActiva) {
      this._isActiva = elapsed >= beginTime;
      return;
    }
    const frame = Math.min(Math.trunc(elapsed / Scene_data.frameTime), numAry.length - 1);
    if (frame >= 0) this.num = numAry[frame]!;
    this.isDeath = elapsed > lastTime;
  }
}
