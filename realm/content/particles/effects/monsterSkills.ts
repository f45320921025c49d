// What monsters do. Red on the ground means: get away from here.
import { marks } from '../../tables/skills/monsterSkills';
import { emblems } from '../emblems';
import {
  blade,
  crater,
  crown,
  debris,
  dust,
  flash,
  FORWARDS,
  embers,
  gathering,
  hues,
  motes,
  rocks,
} from '../motifs';
import { shockwave, sparks, splash, tail, UP, WIND_UP } from '../motifs';
import { breathe, card, easeOut, fade, ground, type Effects } from '../recipes';

const { blood, fire, gold, life } = hues;
/**
 * The spread comes first, so only `deep` differs from the venom hue, which itself stays as it was.
 */
const slime = { ...hues.venom, deep: 0x2c7a0c };
const MAW = [0, 85, 60] as const;
/**
 * Shared by all that splashes here. Spread it before the keys of a single effect, or it would undo
 * a `size` or `gravity` given there.
 */
const drops = { size: [42, 26], gravity: 900, brake: 0 } as const;

/** The marks of claws, in the air before the beast. */
const BITE = [0, 95, 85] as const;
/**
 * The claws start 60 ahead of `WIND_UP` and the sparks right at it, so the gashes are already
 * growing when the sparks fly.
 */
const biteCast = [
  card({
    picture: emblems.claws,
    size: 135,
    at: BITE,
    start: WIND_UP - 60,
    time: 340,
    grow: easeOut(0.45, 1, 6),
    color: [blood.main, blood.deep],
    blend: 'cover',
    alpha: fade(0.12, 0.5),
  }),
  sparks(blood, { start: WIND_UP, at: BITE, count: 7, life: 300, size: [44, 16], speed: 260 }),
];

/**
 * `size` is the full width and not the radius, which is why the pool of the boss passes its radius
 * times two.
 */
const puddle = (size: number, time: number) =>
  ground({
    picture: emblems.puddle,
    size,
    time,
    grow: easeOut(0.3, 1, 7),
    color: slime.main,
    blend: 'cover',
    alpha: fade(0.05, 0.5, 0.85),
  });

const spitImpact = [
  puddle(170, 900),
  ...flash(slime, [0, 90, 0], 140),
  sparks(slime, { ...drops, at: [0, 90, 0], count: 14, speed: 220 }),
  motes(slime, 50, { picture: 'bubble', size: 18, growTo: 1.4, speed: 70, count: 7 }),
];

/**
 * The common base of the signs on the ground and of the alert over the head. Each piece spreads it
 * first and then sets its own `picture` where it needs another than the disc.
 */
const warning = { picture: emblems.disc, time: 500, lasting: true, blend: 'cover' } as const;
/** Map pixels beyond its rim at which the blow still reaches a body. */
const BODY = 22;
/**
 * Takes radius and chant from the table of marks, so the sign follows the numbers there. With a
 * radius of 200, `across` is (200 + 22) × 2 = 444. The inner disc starts at 444 / 8 = 55.5 and
 * swells eightfold to 444 within the chant. The divisor 8 and `to: 8` belong together: change one
 * alone and the discs no longer meet when the chant ends.
 */
function warningOf({ radius, chant }: { radius: number; chant: number }) {
  const across = (radius + BODY) * 2;
  return [
    ground({ ...warning, size: across, color: blood.deep, alpha: breathe(0.8, 1) }),
    // It reaches the rim when the blow falls.
    ground({
      ...warning,
      size: across / 8,
      swell: { to: 8, within: chant },
      color: blood.main,
      alpha: 0.6,
    }),
    // Nothing else on the ground points outwards, or stands still: it is no sign of the chosen target.
    ground({ ...warning, picture: emblems.alarm, size: across, color: gold.light, alpha: breathe(0.55, 1) }),
    debris(radius * 0.8, {
      lasting: true,
      count: 16,
      life: 1100,
      size: 18,
      speed: 70,
      gravity: 0,
      tumble: 90,
      alpha: fade(0.2, 0.7),
    }),
  ];
}

/**
 * Adds to the plain warning a sign at a height of 330 and red streaks that rise straight up, since
 * their `cone` is 0.
 */
const bossQuakeChant = [
  ...warningOf(marks.bossQuake),
  card({
    ...warning,
    picture: emblems.alert,
    size: 110,
    at: [0, 330, 0],
    color: gold.light,
    alpha: breathe(0.5, 1),
  }),
  motes(blood, 110, {
    lasting: true,
    picture: 'streak',
    size: [90, 20],
    lie: 'stretched',
    towards: UP,
    cone: 0,
    speed: 340,
  }),
];

const ROCKFALL = marks.bossRockfall;
/**
 * Both are widths across, but only the outer one gets `BODY` added. With a radius of 300 and a
 * hole of 100, `FALL` is 644 and `SPARED` 200, and the closing wave shrinks to 200 / 644, about
 * 0.31 of its size. A radius or hole changed in the table carries through to all of these.
 */
const [FALL, SPARED] = [(ROCKFALL.radius + BODY) * 2, ROCKFALL.hole * 2];
/** Stones trickle down everywhere but at his feet, where the ground glows as what is good for one does. */
const bossRockfallChant = [
  ground({
    ...warning,
    picture: emblems.rockfall,
    size: FALL,
    color: blood.deep,
    alpha: breathe(0.8, 1),
  }),
  // It closes in on the hole until the blow falls.
  ground({
    ...warning,
    picture: 'wave',
    size: FALL,
    swell: { to: SPARED / FALL, within: ROCKFALL.chant },
    color: gold.light,
    alpha: 0.7,
  }),
  ground({ ...warning, size: SPARED, color: life.main, alpha: breathe(0.45, 0.8) }),
  ...[0.45, 0.8].map((share) =>
    debris(ROCKFALL.radius * share, {
      lasting: true,
      count: 24,
      life: 700,
      size: 26,
      at: [0, 420, 0],
      from: { ring: ROCKFALL.radius * share },
      speed: 40,
      gravity: 1300,
      alpha: fade(0.1, 0.7),
    }),
  ),
];

/**
 * Three rings of rock, each 60 later than the one inside it. The counts 12, 19 and 26 grow about
 * as fast as the radius, so the rocks stand equally dense in each ring. The innermost lies at 0.45
 * of the radius, so the spared middle stays free of rocks as long as the hole is smaller than
 * that.
 */
const bossRockfallImpact = [
  ...[0.45, 0.68, 0.92].flatMap((share, i) => [
    rocks({
      radius: ROCKFALL.radius * share,
      count: 12 + i * 7,
      height: 90 + i * 15,
      start: i * 60,
    }),
    dust(ROCKFALL.radius * share, { start: i * 60 }),
  ]),
  ...shockwave(blood, ROCKFALL.radius, { time: 500 }),
];

/** Not red: nobody has to leave. All streams to him, until somebody breaks it. */
const bossArmourChant = [
  ground({ ...warning, picture: 'ring', size: 300, color: gold.main, pulse: { by: 0.25, every: 700 } }),
  card({
    ...warning,
    picture: emblems.alert,
    size: 110,
    at: [0, 330, 0],
    color: life.light,
    alpha: breathe(0.5, 1),
  }),
  motes(gold, 170, {
    lasting: true,
    picture: emblems.shard,
    count: 18,
    life: 900,
    size: 34,
    at: [0, 60, 0],
    from: { ring: 190 },
    outwards: true,
    speed: -190,
    color: 0xb89a74,
  }),
];

/**
 * The same mark that `bossQuakeChant` warns with, so blow and warning cover the same ground.
 */
const QUAKE = marks.bossQuake;
/**
 * The blow runs outwards: rocks at half the radius start at 30, those at 0.84 of it at 130, and
 * the embers follow at 250. Ten rocks on the inner ring and 17 on the outer give nearly the same
 * gap between neighbours.
 */
const bossQuakeImpact = [
  ...crater(fire, QUAKE.radius, { time: 1400 }),
  ...shockwave(blood, QUAKE.radius, { time: 600 }),
  rocks({ radius: QUAKE.radius * 0.5, count: 10, height: 95, start: 30 }),
  rocks({ radius: QUAKE.radius * 0.84, count: 17, height: 120, start: 130 }),
  dust(QUAKE.radius),
  ...crown(blood, [110, 280, 240], { time: 480 }),
  ...flash(fire, [0, 30, 0], 360, { time: 240 }),
  debris(QUAKE.radius * 0.75, { size: 34 }),
  embers(fire, QUAKE.radius * 0.8, { start: 250, over: 500 }),
];

/**
 * Pounce and pool need no more than the plain warning; the rockfall has its own because of its
 * hole. The pool's impact takes every size from `marks.bossPool`, as its warning does, so both
 * stay in step. In the sweep the narrow blade starts 40 after the wide dark one and runs at a
 * smaller radius, and `slice(0, 2)` keeps only its first two pieces.
 */
export default {
  'ef/skill/bite_cast': biteCast,
  'ef/skill/spit_cast': [
    ...gathering(slime, MAW),
    sparks(slime, { ...drops, start: WIND_UP, at: MAW, count: 9, towards: FORWARDS, cone: 28, life: 340 }),
  ],
  'ef/skill/spit_flight': [
    ...tail(slime, 46, { picture: 'bubble', size: 16, gravity: 300 }),
    card({
      picture: 'glow',
      size: 74,
      time: 400,
      lasting: true,
      color: slime.main,
      blend: 'cover',
      pulse: { by: 0.2, every: 160 },
    }),
  ],
  'ef/skill/spit_impact': spitImpact,
  'ef/skill/venom_hit': splash(slime, drops),
  'ef/skill/bossQuake_chant': bossQuakeChant,
  'ef/skill/bossPounce_chant': warningOf(marks.bossPounce),
  'ef/skill/bossPool_chant': warningOf(marks.bossPool),
  'ef/skill/bossArmour_chant': bossArmourChant,
  'ef/skill/bossRockfall_chant': bossRockfallChant,
  'ef/skill/bossRockfall_impact': bossRockfallImpact,
  'ef/skill/bossVenom_impact': [
    puddle(marks.bossPool.radius * 2, 1500),
    ...shockwave(slime, marks.bossPool.radius, { time: 600 }),
    sparks(slime, { ...drops, at: [0, 60, 0], count: 26, speed: 420 }),
    motes(slime, marks.bossPool.radius * 0.7, {
      picture: 'bubble',
      size: 26,
      growTo: 1.4,
      speed: 90,
      count: 20,
    }),
  ],
  'ef/skill/bossQuake_cast': [
    ...gathering(blood, [0, 280, 20]),
    ...crown(blood, [100, 240, 60], { time: 420 }),
  ],
  'ef/skill/bossQuake_impact': bossQuakeImpact,
  'ef/skill/bossSweep_cast': [
    ...blade(
      { ...blood, deep: 0x4a0620 },
      { radius: 260, angles: [105, -100], width: 180, at: [0, 70, 0], start: 110, sweep: 240 },
    ),
    ...blade(blood, {
      radius: 200,
      angles: [115, -100],
      width: 60,
      at: [0, 120, 0],
      start: 150,
      sweep: 240,
    }).slice(0, 2),
    dust(200, { start: WIND_UP, at: [0, 18, 110] }),
  ],
} satisfies Effects;
