import type { CurveFile } from '../../files/effectCommon';
import { FileFormatError } from '../../files/FileFormatError';
import { MAX_SAMPLES } from '../timeline/sampleScale';

const DEGREE = Math.PI / 180;

/** The handles' angles are meant for a plane in which values are drawn ten times as tall. */
const STRETCH = 10;

/** The four channels of a curve that has only control points: a sample for each frame from the first to the last. */
export function makeCurveData(items: CurveFile['items']) {
  const frames = items.reduce(
    (sum, { frame }, i) => sum + (i && Math.max(frame - items[i - 1]!.frame, 0)),
    0,
  );
  if (frames > MAX_SAMPLES) throw new FileFormatError(`a curve of ${frames} frames`);
  return (['x', 'y', 'z', 'w'] as const).map((c) =>
    items.flatMap(({ frame, vec3, rotation }, i) => {
      const next = items[i + 1];
      if (!next) return [vec3[c]];
      const from = { value: vec3[c], angle: rotation[c] };
      return getBzData(from, { value: next.vec3[c], angle: next.rotationLeft[c] }, next.frame - frame);
    }),
  );
}

interface Handle {
  value: number;
  angle: number;
}

/** A sample for each frame of a Bezier segment, whose inner points both lie at its middle. */
function getBzData(from: Handle, to: Handle, frames: number) {
  const half = frames / 2;
  const across = [0, half, half, frames] as const;
  const up = [
    from.value,
    from.value - (half * Math.sin(from.angle * DEGREE)) / STRETCH,
    to.value + (half * Math.sin(to.angle * DEGREE)) / STRETCH,
    to.value,
  ] as const;
  const steps = 3 * frames;
  let step = 1;
  return Array.from({ length: frames }, (_, frame) => {
    while (step < steps - 1 && bezier(across, step / steps) < frame) step++;
    return bezier(up, step / steps);
  });
}

function bezier([a, b, c, d]: readonly [number, number, number, number], t: number) {
  const s = 1 - t;
  return s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d;
}
