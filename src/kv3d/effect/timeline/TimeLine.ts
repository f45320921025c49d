import { Scene_data } from '../../base/Scene_data';
import type { Matrix3D } from '../../math/Matrix3D';
import type { Vector3D } from '../../math/Vector3D';
import type { ParticleData } from '../ParticleData';
import { AxisMove, AxisRotaion, ScaleAnim, ScaleChange, ScaleNoise, SelfRotation } from './anims';
import type { BaseAnim } from './anims';
import type { KeyFrame, TimeLineData } from './TimeLineData';

/** Plays the key frames of one item: whether it shows, and how it is moved, turned and scaled. */
export class TimeLine {
  visible = false;
  /** The key entered last; -1 before the first. */
  targetFlag = -1;

  private _selfRotaion = new SelfRotation();
  private _axisRotaion = new AxisRotaion();
  private _axisMove = new AxisMove();
  private _scaleChange = new ScaleChange();
  private _scaleNosie = new ScaleNoise();
  private _scaleAnim = new ScaleAnim();
  private _anims: readonly BaseAnim[] = [
    this._selfRotaion,
    this._axisRotaion,
    this._axisMove,
    this._scaleChange,
    this._scaleNosie,
    this._scaleAnim,
  ];
  /** The one of the three scale animations that counts. */
  private _scaling: BaseAnim | null = null;

  constructor(private _data: TimeLineData) {}

  /** Takes the effect's time in milliseconds, which only grows until the next `reset`. */
  updateTime(time: number) {
    this.getTarget(time);
    if (!this.visible) return;
    this._axisRotaion.update(time);
    this._selfRotaion.update(time);
    this._axisMove.update(time);
    this._scaling?.update(time);
  }

  /** Enters each key that has passed while nobody looked: what one of them began goes on behind the next. */
  catchUp(time: number) {
    const keys = this._data.dataAry;
    for (let i = this.targetFlag + 1; i < keys.length; i++) {
      const begin = keys[i]!.frameNum * Scene_data.frameTime;
      if (begin >= time) return;
      this.updateTime(begin);
      this.updateTime(Math.min(begin + 1, time));
    }
  }

  /** Of several keys that were passed at once, only the newest is entered. */
  private getTarget(time: number) {
    const keys = this._data.dataAry;
    let index = this.targetFlag;
    while (index + 1 < keys.length && keys[index + 1]!.frameNum * Scene_data.frameTime < time) index++;
    if (index === this.targetFlag) return;
    this.targetFlag = index;
    this.visible = index < keys.length - 1;
    if (this.visible) this.enterKeyFrame(keys[index]!);
  }

  private enterKeyFrame({ frameNum, baseValue, animData }: KeyFrame) {
    for (let i = 0; i < this._anims.length; i++) {
      const anim = this._anims[i]!;
      // An animation that this key frame doesn't start again stands still at its last value.
      anim.isDeath = true;
      if (baseValue[anim.type]) {
        anim.inUse = true;
        anim.num = anim.baseNum = baseValue[anim.type]!;
      }
      for (let j = 0; j < animData.length; j++) {
        if (animData[j]!.type !== anim.type) continue;
        anim.reset();
        anim.inUse = true;
        anim.entry = animData[j]!;
        anim.baseTime = frameNum * Scene_data.frameTime;
      }
    }
    const { _scaleChange: change, _scaleNosie: noise, _scaleAnim: points } = this;
    this._scaling = change.inUse ? change : noise.inUse ? noise : points.inUse ? points : null;
  }

  /** A vertex gets the item's fixed turn first, then scale, centre, the turn about the axis, and the move. */
  updateMatrix(matrix: Matrix3D, { common, fixedRotation }: Pick<ParticleData, 'common' | 'fixedRotation'>) {
    const { _axisMove: move, _axisRotaion: turn, _scaling: scaling } = this;
    if (move.inUse) {
      const { axis } = move.entry;
      matrix.prependTranslation(axis.x * move.num, axis.y * move.num, axis.z * move.num);
    }
    if (turn.inUse) matrix.prependRotationBy(turn, turn.entry.axis);
    matrix.prependTranslation(common.center.x, common.center.y, common.center.z);
    if (scaling) {
      const scale = scaling === this._scaleNosie ? 1 + scaling.num : scaling.num;
      const across = common.widthFixed ? 1 : scale;
      matrix.prependScale(across, common.heightFixed ? 1 : scale, across);
    }
    if (fixedRotation) matrix.prepend(fixedRotation);
  }

  inverAxisRotation(matrix: Matrix3D) {
    const turn = this._axisRotaion;
    if (turn.inUse) matrix.prependRotationBy(turn, turn.entry.axis, -1);
  }

  applySelfRotation(matrix: Matrix3D, axis: Vector3D) {
    if (this._selfRotaion.inUse) matrix.prependRotationBy(this._selfRotaion, axis);
  }

  /** Back before the first key, with nothing left of the last play. */
  reset() {
    this.visible = false;
    this.targetFlag = -1;
    this._scaling = null;
    for (let i = 0; i < this._anims.length; i++) this._anims[i]!.clear();
  }
}
