import { Scene_data } from '../../base/Scene_data';
import { AnimType, type KeyFrameFile } from '../../files/effectCommon';
import { AnimEntry } from './anims';

export interface KeyFrame {
  frameNum: number;
  /** By type of animation: the value that it starts from; 0 leaves it as it is. */
  baseValue: readonly number[];
  animData: readonly AnimEntry[];
}

/** The key frames of an item, shared by all who play it. */
export class TimeLineData {
  readonly dataAry: readonly KeyFrame[];
  readonly maxFrameNum: number;
  /** Of the first key, in milliseconds. */
  readonly beginTime: number;
  /** No animation scales the item more, or moves it further. */
  maxScale = 1;
  maxMove = 0;

  constructor(keys: readonly KeyFrameFile[]) {
    this.dataAry = keys.map((key) => ({ ...key, animData: key.animData.map((anim) => new AnimEntry(anim)) }));
    this.maxFrameNum = keys.at(-1)?.frameNum ?? 0;
    this.beginTime = (keys[0]?.frameNum ?? 0) * Scene_data.frameTime;
    for (const key of this.dataAry) this.measure(key);
  }

  private measure({ frameNum, baseValue, animData }: KeyFrame) {
    const base = (type: number) => Math.abs(baseValue[type] ?? 0);
    const scales = [base(AnimType.SCALE_CHANGE), base(AnimType.SCALE_ANIM), 1 + base(AnimType.SCALE_NOISE)];
    this.maxMove += base(AnimType.AXIS_MOVE);
    for (const { type, lastTime, speed, aSpeed, maxNum, amplitude, numAry } of animData) {
      const time = Math.min(lastTime, (this.maxFrameNum - frameNum) * Scene_data.frameTime);
      if (type === AnimType.AXIS_MOVE)
        this.maxMove += Math.abs(speed) * time + Math.abs(aSpeed) * time * time;
      const sampled = numAry.reduce((most, scale) => Math.max(most, Math.abs(scale)), 0);
      scales.push(maxNum, 1 + 2 * Math.abs(amplitude), sampled);
    }
    this.maxScale = Math.max(this.maxScale, ...scales);
  }
}
