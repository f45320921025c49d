import { AnimType, BASE_VALUES } from '../../../../src/kv3d/files/effectCommon';
import type { AnimFile, AnimValue, KeyFrameFile } from '../../../../src/kv3d/files/effectCommon';
import { length, type Vec } from '../../models/core/vec';
import { stopsOf, valueAt, type Track } from '../Track';
import { frames, NOWHERE, units, xyz } from '../units';

/** In milliseconds. */
export interface Timing {
  /** When it appears. */
  start?: number;
  /** How long it shows; if it lasts, one round of its colours and its sheet. */
  time: number;
  /** It stays until its owner removes the effect. */
  lasting?: boolean;
}

/** Speeds are by the second. Of `grow`, `swell` and `pulse` an item takes one. */
export interface Motion {
  /** Its scale over its time. */
  grow?: Track;
  /** It grows evenly from 1 to a scale within some milliseconds, and stays so. */
  swell?: { to: number; within: number };
  /** Its scale swings between 1 and 1 + `by`, once in some milliseconds. */
  pulse?: { by: number; every: number };
  /** The three above change only this. */
  only?: 'width' | 'height';
  /** Cards and models: the first angle of their own turn, and its speed, in degrees. */
  angle?: number;
  spin?: number;
  /** It circles the effect's origin, about y or an axis, in degrees. */
  orbit?: number | { speed: number; from?: number; axis?: Vec };
  /** It flies at a speed, and gets faster by `gain` pixels a second each second. */
  move?: { speed: Vec; gain?: number };
}

/** The last key of what lasts: ten days. */
const LAST_FRAME = frames(10 * 24 * 3600 * 1000);
const ENDLESS = -1;
const SMALLEST_SCALE = 0.01;

/**
 * A scale animation shows its item at a scale of 1 in its first frame. So the item is built at the scale that
 * `grow` begins with, and the animation counts from there.
 */
export function firstScale({ grow, only }: Motion): Vec {
  const scale = grow === undefined ? 1 : Math.max(valueAt(grow, 0), SMALLEST_SCALE);
  return only === 'height' ? [1, scale, 1] : only === 'width' ? [scale, 1, scale] : [scale, scale, scale];
}

export function keysOf(options: Timing & Motion): KeyFrameFile[] {
  const { start = 0, time, lasting, angle = 0, spin, orbit, move } = options;
  const baseValue = Array.from({ length: BASE_VALUES }, () => 0);
  const animData = scaling(options);
  // Turns count hundreds of degrees a second.
  baseValue[AnimType.SELF_ROTATION] = angle;
  if (spin) animData.push(anim(AnimType.SELF_ROTATION, spin / 100, 0));
  if (orbit) {
    const {
      speed,
      from = 0,
      axis = [0, 1, 0],
    }: Exclude<typeof orbit, number> = typeof orbit === 'number' ? { speed: orbit } : orbit;
    baseValue[AnimType.AXIS_ROTATION] = from;
    animData.push(anim(AnimType.AXIS_ROTATION, xyz(axis), xyz(NOWHERE), speed / 100, 0));
  }
  if (move) {
    const [speed, gain] = [units(length(move.speed)) / 100, units(move.gain ?? 0) / 2000];
    animData.push(anim(AnimType.AXIS_MOVE, xyz(move.speed), speed, gain));
  }
  return [
    { frameNum: frames(start), baseValue, animData },
    {
      frameNum: lasting ? LAST_FRAME : frames(start) + frames(time),
      baseValue: baseValue.map(() => 0),
      animData: [],
    },
  ];
}

function scaling({ time, grow, swell, pulse }: Timing & Motion) {
  if ([grow, swell, pulse].filter((one) => one !== undefined).length > 1) {
    throw new Error('An item takes only one of grow, swell and pulse');
  }
  if (swell) {
    const percent = [Math.min(swell.to, 1) * 100, Math.max(swell.to, 1) * 100];
    return [anim(AnimType.SCALE_CHANGE, ((swell.to - 1) / swell.within) * 1000, ...percent)];
  }
  if (pulse) return [anim(AnimType.SCALE_NOISE, pulse.by / 2, ((2 * Math.PI) / pulse.every) * 100)];
  if (grow === undefined) return [];
  const [first] = firstScale({ grow });
  const stops = stopsOf(grow).filter(([moment]) => moment > 0);
  const points = stops.flatMap(([moment, scale], i) => [
    scale / first,
    (moment - (stops[i - 1]?.[0] ?? 0)) * time,
  ]);
  return [anim(AnimType.SCALE_ANIM, 1, stops.length, ...points)];
}

const anim = (type: number, ...values: AnimValue[]): AnimFile => ({
  type,
  dataByte: [0, ENDLESS, ...values],
});
