/*
 * Builds the sounds of skills from layers of start, wave and gain, mostly through a few shared
 * shapes. `swing` gives one layer and stands in a list as it is, while `gather` and `crash` give
 * lists that are spread or returned whole. `PEAK` ties a swing to its blow: the rush lasts 0.4 s
 * and rises for 0.21 s, just before layers placed at 0.25. Changing it moves the swings and the
 * layers written with it, but not those with plain numbers, such as the sparks of `fireball_cast`
 * at 0.15.
 */
import { type Effect, effect, type Layer, run, shower } from './Effect';
import { bell, drum, metal, rush, tone } from './voices';

/** Seconds from the start of a cast's effect to its peak. */
const PEAK = 0.25;

/**
 * Takes a single pitch, where the other rushes here sweep between two. At 0.03 s it is a mere
 * grain, meant to be strewn by `shower`: `crash` asks for 12 of them with `lasts` 0.6.
 */
const spark = (pitch: number) => rush(pitch, 0.03);
/**
 * A bell cut to 0.22 s, so that many can follow closely without blurring. `heal_impact` and
 * `iceShield_cast` pass `bell` itself, so a change of length here does not reach them.
 */
const splinter = (pitch: number) => bell(pitch, 0.22);
/**
 * The second pitch is always 2.2 times the first, whatever the size of the bubble: 300 gives 300
 * and 660, 420 gives 420 and 924. `spit_cast` plays a single one at the peak, the others strew
 * several.
 */
const bubble = (pitch: number) => tone([pitch, pitch * 2.2], 0.08);
/**
 * The 0.25 is a length that merely equals `PEAK` and does not follow it. One blade sounds in
 * `slash_cast` and `flyingSword_cast`, many in the sword rain; `sweep_cast` calls `metal` directly
 * and keeps its own ring.
 */
const blade = (pitch: number) => metal(pitch, 0.25);
/**
 * Shorter than the 0.8 s drum in `crash`, so that in `bossRockfall_impact` eight of these can be
 * heard as separate falls over the one deep blow. It serves both as a single hit at the peak and
 * as something to strew.
 */
const thud = (pitch: number) => drum(pitch, 0.35);

/** Something swings through the air: the heavier, the lower. */
const swing = (pitch: number, gain = 1): Layer => [
  0,
  rush([pitch / 2, pitch * 2], PEAK + 0.15, { rise: PEAK - 0.04, narrow: 2.2 }),
  gain,
];
/** Power gathers. */
const gather = (pitch: number, lasts = 0.5, rough = 0): Layer[] => [
  [0, tone([pitch, pitch * 2], lasts, { rise: lasts * 0.6, rough }), 0.3],
  [0, rush([pitch * 2, pitch * 6], lasts, { rise: lasts * 0.6, narrow: 3 }), 0.6],
];
/** The ground breaks. */
const crash = (pitch: number): Layer[] => [
  [0, drum(pitch, 0.8)],
  [0, rush([700, 90], 1)],
  ...shower(spark, 1100, { at: 0.08, lasts: 0.6, count: 12, gain: 0.4 }),
];

/** Each is named like an effect in "ef/skill/", and is heard whenever a skill's display starts that. */
export const skillSounds: Record<string, Effect> = {
  fireball_cast: effect('soft', () => [swing(500), ...shower(spark, 2600, { at: 0.15, gain: 0.3 })]),
  fireball_impact: effect('soft', () => [
    [0, drum(100, 0.3)],
    [0, rush([1400, 250], 0.4)],
    ...shower(spark, 3000, { gain: 0.3 }),
  ]),
  iceSpear_cast: effect('soft', () => [swing(2600), ...run(splinter, [10, 12, 13], { gain: 0.4 })]),
  iceSpear_impact: effect('usual', () => [
    [0, rush([5000, 1800], 0.3), 0.6],
    [0, drum(140, 0.2), 0.5],
    ...shower(splinter, 2900, { count: 12 }),
  ]),
  chainThunder_cast: effect('soft', () => [...gather(110, 0.4, 1), ...shower(spark, 4200)]),
  chainThunder_impact: effect('loud', () => [
    [0, rush([5200, 500], 0.3, { narrow: 0.6 })],
    [0.04, rush([260, 70], 1.1, { rise: 0.06 })],
    ...shower(spark, 3400, { lasts: 0.35, count: 14, gain: 0.9 }),
  ]),
  fireRain_chant: effect('soft', () => gather(130, 1)),
  fireRain_cast: effect('usual', () => [[0, rush([2400, 400], 0.8, { rise: 0.45, narrow: 3 })]]),
  fireRain_impact: effect('loud', () => [
    [0.1, rush([900, 150], 1.3, { rise: 0.15 }), 0.7],
    ...shower(thud, 80, { at: 0.2, lasts: 0.8, count: 6, gain: 1 }),
    ...shower(spark, 2800, { at: 0.25, lasts: 1, count: 16, gain: 0.3 }),
  ]),
  iceShield_cast: effect('usual', () => [swing(2200, 0.4), ...run(bell, [7, 9, 12, 14], { at: 0.15 })]),

  slash_cast: effect('soft', () => [swing(1100), [PEAK, drum(150, 0.14), 0.8], [PEAK, blade(1500), 0.4]]),
  sweep_cast: effect('usual', () => [swing(650), [PEAK, thud(100)], [PEAK, metal(980), 0.5]]),
  charge_cast: effect('usual', () => [
    [0, rush([250, 1200], 0.6, { rise: 0.4 })],
    ...shower(thud, 110, { lasts: 0.36, count: 3, gain: 0.4 }),
  ]),
  charge_impact: effect('loud', () => [
    [0, drum(75)],
    [0, metal(330), 0.7],
  ]),
  quake_cast: effect('soft', () => [swing(420)]),
  quake_impact: effect('loud', () => crash(60)),
  warCry_cast: effect('soft', () => gather(90, 0.4)),
  warCry_impact: effect('loud', () => [
    [0, drum(65, 0.7)],
    [0, tone([165, 110], 1, { rise: 0.08, rough: 1 }), 0.6],
    [0, rush([900, 500], 0.9, { rise: 0.08, narrow: 3 }), 0.6],
  ]),

  flyingSword_cast: effect('soft', () => [swing(2000), [PEAK - 0.05, blade(2350), 0.6]]),
  poison_cast: effect('soft', () => [swing(800, 0.6), ...shower(bubble, 420, { count: 4 })]),
  poison_impact: effect('usual', () => [
    [0, rush([4200, 2200], 0.9, { rise: 0.08 }), 0.4],
    ...shower(bubble, 330, { lasts: 0.8, count: 12, gain: 0.7 }),
  ]),
  heal_cast: effect('soft', () => gather(294)),
  heal_impact: effect('usual', () => run(bell, [0, 2, 3, 5, 7], { every: 0.09 })),
  swordRain_cast: effect('usual', () => [swing(1800), ...run(blade, [7, 8, 9, 10, 11], { gain: 0.5 })]),
  swordRain_impact: effect('loud', () => [
    [0, rush([5000, 1400], 1, { rise: 0.2, narrow: 3 }), 0.4],
    ...shower(blade, 1900, { at: 0.2, lasts: 0.8, count: 12, gain: 0.8 }),
    ...shower(thud, 130, { at: 0.22, lasts: 0.8, count: 5 }),
  ]),
  taiji_cast: effect('soft', () => gather(196)),
  taiji_impact: effect('usual', () => [[0, metal(147, 2)], ...run(bell, [0, 3], { every: 0.2, gain: 0.4 })]),

  bite_cast: effect('soft', () => [
    [0, tone([140, 95], 0.3, { rise: 0.1, rough: 1 }), 0.3],
    [PEAK, drum(190, 0.1)],
  ]),
  spit_cast: effect('soft', () => [swing(2400, 0.5), [PEAK, bubble(300), 0.6]]),
  spit_impact: effect('soft', () => [[0, rush([1800, 500], 0.2)], ...shower(bubble, 480, { count: 4 })]),
  bossQuake_chant: effect('usual', () => gather(60, 1.6, 1)),
  bossPounce_chant: effect('usual', () => gather(90, 1.2, 1)),
  bossPool_chant: effect('usual', () => gather(75, 1.4, 1)),
  bossArmour_chant: effect('usual', () => gather(140, 1.8)),
  bossRockfall_chant: effect('usual', () => [
    ...gather(50, 1.8, 1),
    ...shower(thud, 90, { lasts: 1.6, count: 8 }),
  ]),
  bossRockfall_impact: effect('loud', () => [...crash(40), ...shower(thud, 70, { lasts: 0.6, count: 8 })]),
  bossVenom_impact: effect('loud', () => [[0, rush([1400, 300], 0.4)], ...shower(bubble, 300, { count: 9 })]),
  bossQuake_cast: effect('soft', () => [swing(300)]),
  bossQuake_impact: effect('loud', () => crash(48)),
  bossSweep_cast: effect('usual', () => [swing(380), [PEAK, thud(80)]]),
};
