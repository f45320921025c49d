import { Scene_data } from '../../base/Scene_data';
import { FileFormatError } from '../../files/FileFormatError';

/** Frames that anything is sampled for: 18 minutes. More is a damaged file, and would stall the page. */
export const MAX_SAMPLES = 2 ** 16;

export interface ScalePoint {
  value: number;
  /** Milliseconds from the point before. */
  time: number;
}

/** The scale in each frame from the key on: straight from the start scale to the first point, and on to the others. */
export function sampleScale(beginTime: number, beginScale: number, points: readonly ScalePoint[]) {
  const last = points.at(-1);
  if (!last) return new Float32Array();
  const end = points.reduce((sum, { time }) => sum + time, beginTime);
  // At least one frame at or behind the last point, whose value is then held.
  const frames = Math.ceil(end / Scene_data.frameTime) + points.length + 1;
  if (!(frames >= 0 && frames <= MAX_SAMPLES)) throw new FileFormatError(`a scale animation of ${end} ms`);

  let index = 0;
  let from = { value: beginScale, time: 0 };
  let reached = beginTime + points[0]!.time;
  return Float32Array.from({ length: frames }, (_, frame) => {
    const time = frame * Scene_data.frameTime;
    // At most one point is passed in a frame.
    if (time >= reached && index < points.length) {
      from = { value: points[index]!.value, time: reached };
      reached += points[++index]?.time ?? 0;
    }
    const { value } = points[index] ?? last;
    const duration = reached - from.time;
    return duration > 0 ? from.value + ((time - from.time) / duration) * (value - from.value) : value;
  });
}
