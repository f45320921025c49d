/*
 * Builds window and event sounds by laying short waves over one another. A layer is a start in
 * seconds, a wave and, where given, a gain; `shower` and `run` return lists of layers, so they are
 * spread when they stand beside others. Starts are written by hand and do not follow one another:
 * in `victory` three flutes 0.16 apart begin at 0, 0.16 and 0.32, so the long flute and the metal
 * at 0.48 fall on the next beat. Change one spacing and the others must be moved too.
 */
import { type Effect, effect, run, shower } from './Effect';
import { bell, drum, flute, metal, pluck, rush, tone, wood } from './voices';

/**
 * Fixes the length, so that `shower` need only choose pitches.
 */
const clink = (pitch: number) => metal(pitch, 0.18);
/**
 * `run` is given steps such as 0 and 3, but this receives a pitch.
 */
const shortString = (pitch: number) => pluck(pitch, 1.4);

/** The sounds of windows and events, by their files; `rows/sounds.ts` says when they are heard. */
export const gameSounds: Record<string, Effect> = {
  drawWeapon: effect('usual', () => [
    [0, rush([2200, 6000], 0.24, { rise: 0.16, narrow: 5 }), 0.5],
    [0.16, metal(1750, 0.7)],
  ]),
  putOn: effect('usual', () => [
    [0, rush([700, 1500], 0.18, { rise: 0.07 }), 0.5],
    [0.1, drum(130, 0.16), 0.7],
    ...shower(clink, 2300, { at: 0.11, lasts: 0.12, count: 3 }),
  ]),
  open: effect('soft', () => [[0, wood(620)], ...run(shortString, [0, 3], { gain: 0.6 })]),
  close: effect('soft', () => [
    [0, wood(700), 0.7],
    [0.06, wood(470)],
  ]),
  dropItem: effect('soft', () => [
    [0, drum(150, 0.16)],
    [0.12, wood(380), 0.4],
  ]),
  dropCoins: effect('soft', () => shower(clink, 3100, { lasts: 0.32, count: 7 })),
  dropGear: effect('usual', () => [
    [0, drum(120, 0.2), 0.7],
    [0, metal(820, 0.4)],
    [0.13, metal(870, 0.3), 0.4],
  ]),
  dropTreasure: effect('usual', () => [[0, drum(120, 0.2), 0.5], ...run(bell, [5, 7, 8, 10, 12])]),
  unlock: effect('loud', () => [
    ...run(shortString, [-5, -4, -3, -2, -1, 0, 1, 2, 3, 4], { every: 0.04, gain: 0.6 }),
    ...run(bell, [5, 8, 10], { at: 0.42, every: 0.1 }),
  ]),
  victory: effect('loud', () => [
    [0, drum(80)],
    [0.16, drum(80), 0.7],
    [0.48, metal(147, 2)],
    ...run((pitch) => flute(pitch, 0.15), [0, 2, 3], { every: 0.16, gain: 0.7 }),
    ...run((pitch) => flute(pitch, 0.8), [5], { at: 0.48, gain: 0.7 }),
  ]),
  reward: effect('usual', () => [[0, metal(220, 1.4), 0.6], ...run(bell, [3, 5, 7], { every: 0.11 })]),
  transfer: effect('usual', () => [
    [0, rush([300, 3600], 0.9, { rise: 0.4, narrow: 3 })],
    [0, tone([220, 880], 0.8, { rise: 0.35 }), 0.25],
    ...run(bell, [8, 10, 13], { at: 0.35, gain: 0.4 }),
  ]),
};
