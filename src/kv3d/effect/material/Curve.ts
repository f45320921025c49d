import type { CurveFile } from '../../files/effectCommon';
import { makeCurveData } from './makeCurveData';

const DEFAULT_VALUE: readonly number[] = [1, 1, 1, 1];

/** Up to four values for each frame. With four they are a colour, multiplied by its alpha. */
export class Curve {
  readonly maxFrame: number;
  /** The frame of the first sample; -1 without control points. */
  readonly begintFrame: number;
  readonly valueVec: readonly (readonly number[])[];

  /** Without a file it is all ones. */
  constructor(file?: CurveFile) {
    this.maxFrame = file?.maxFrame ?? 0;
    this.begintFrame = file?.items[0]?.frame ?? -1;
    this.valueVec = file ? vectors(file) : [];
  }

  private get empty() {
    return !this.valueVec.length || this.begintFrame < 0;
  }

  /** The values in a whole frame. Callers don't change them. */
  getValue(frame: number) {
    if (this.empty) return DEFAULT_VALUE;
    const last = Math.min(Math.trunc(this.maxFrame - this.begintFrame), this.valueVec.length - 1);
    return this.valueVec[Math.max(Math.min(frame - this.begintFrame, last), 0)]!;
  }

  /** The same for a colour ramp, which jumps to the very last sample behind `maxFrame`. */
  getColor(frame: number) {
    return frame > this.maxFrame && !this.empty ? this.valueVec.at(-1)! : this.getValue(frame);
  }
}

function vectors({ values, items, type }: CurveFile) {
  const channels = values ?? makeCurveData(items);
  const width = [1, 2, 3, 4].includes(type) ? type : 0;
  return (channels[0] ?? []).map((_, frame) => {
    const vector = Array.from({ length: width }, (_, c) => channels[c]?.[frame] ?? 0);
    return vector.map((value, c) => (width === 4 && c < 3 ? value * vector[3]! : value));
  });
}
