import { mix } from '../models/core/vec';

/** A value over a life: one number, several at even steps, or pairs of a moment from 0 to 1 and a value. */
export type Track = number | readonly number[] | readonly (readonly [number, number])[];

export function stopsOf(track: Track): (readonly [number, number])[] {
  if (typeof track === 'number') return [[0, track]];
  return track.map((stop, i) =>
    typeof stop === 'number' ? [i / Math.max(track.length - 1, 1), stop] : stop,
  );
}

/** `read` takes a part out of each value, such as one channel of a colour. */
export function valueAt(track: Track, moment: number, read = (value: number) => value) {
  const stops = stopsOf(track);
  const from = stops.findLast(([at]) => at <= moment) ?? stops[0];
  const to = stops.find(([at]) => at > moment) ?? from;
  return to === from
    ? read(from[1])
    : mix(read(from[1]), read(to[1]), (moment - from[0]) / (to[0] - from[0]));
}

const STEPS = 10;

/** Fast at first, and slower and slower. */
export const easeOut = (from: number, to: number, power = 3): Track =>
  Array.from({ length: STEPS + 1 }, (_, i) => mix(to, from, (1 - i / STEPS) ** power));

/** Slow at first, and faster and faster. */
export const easeIn = (from: number, to: number, power = 2): Track =>
  Array.from({ length: STEPS + 1 }, (_, i) => mix(from, to, (i / STEPS) ** power));

/** An alpha that is at its `peak` from the moment `full` to the moment `until`, and nothing at both ends. */
export const fade = (full: number, until = full, peak = 1): Track => [
  [0, 0],
  [full, peak],
  [until, peak],
  [mix(until, 1, 0.5), peak * 0.35],
  [1, 0],
];

/** From one value to the other and back, for what lasts. */
export const breathe = (low: number, high: number): Track =>
  Array.from({ length: STEPS + 1 }, (_, i) => mix(low, high, Math.sin((i / STEPS) * Math.PI) ** 2));
