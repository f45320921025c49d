import { random } from '../pictures/paint/noise';
import { RATE, Track, type Wave } from './Track';
import { stepOf } from './voices';

/** A voice, when it sets in (seconds), and how strongly. */
export type Layer = readonly [at: number, sound: Wave, gain?: number];

/** Makes a sound when the content is built. */
export type Effect = () => Wave;

/** Decibels at the loudest moment: what is heard all the time is soft. */
export const levels = { soft: -25, usual: -20, loud: -16 } as const;

/** Seconds that the echo lives. */
const ROOM = 0.7;
/** Seconds left for it behind the last voice. */
const TAIL = 0.15;
/** Chimes are in the key of the town's tune. */
const KEY = 587.33;

export const effect =
  (level: keyof typeof levels, layers: () => Layer[]): Effect =>
  () => {
    const all = layers();
    const track = new Track(Math.max(...all.map(([at, sound]) => at + sound.length / RATE)) + TAIL);
    for (const [at, sound, gain] of all) track.add(at, sound, gain);
    return track.reverb(ROOM, 0.3).fadeOut(TAIL).levelLoudest(levels[level]);
  };

/** Steps of the scale, one after the other. */
export const run = (
  voice: (pitch: number) => Wave,
  steps: number[],
  { at = 0, every = 0.07, gain = 1 } = {},
) => steps.map((step, i): Layer => [at + i * every, voice(stepOf(KEY, step)), gain]);

/** Many small sounds at uneven times and pitches, ever softer: coins, sparks, splinters. */
export function shower(
  voice: (pitch: number) => Wave,
  pitch: number,
  { at = 0, lasts = 0.4, count = 8, gain = 0.5 } = {},
): Layer[] {
  const next = random(pitch + count);
  return Array.from({ length: count }, (_, i) => [
    at + ((i + next() * 0.8) / count) * lasts,
    voice(pitch * (0.75 + next() * 0.6)),
    gain * (1 - (0.6 * i) / count),
  ]);
}
