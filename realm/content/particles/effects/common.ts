// Effects that belong to no feature. A person is about 200 high.
import { bird } from '../bird';
import { along, arc, breathe, burst, card, dome, easeOut, fade, flipbook, ground, joined } from '../recipes';
import { model, onCircle, ribbon, solid, spike, spiral, trail, wake } from '../recipes';
import type { Effects } from '../recipes';

/**
 * The second number of a position is its height. `as const` keeps this a fixed triple instead of a
 * list of any length.
 */
const UP = [0, 1, 0] as const;

/**
 * Names and numbers are paired by position, so a colour added to one side needs its partner at the
 * same place on the other.
 */
const [gold, amber, fire, ember, soot] = [0xffc94a, 0xff9a1f, 0xff6a12, 0xd92b08, 0x2b2320];
const [frost, azure, deepBlue, violet] = [0x9fe2ff, 0x2f92ff, 0x143fc4, 0x7a45ff];

/** A ring that runs out over the ground. */
const front = { picture: 'wave', size: 290, time: 600, grow: easeOut(0.15, 1) } as const;
/**
 * Both layers made from `front` share size, time and growth, so the coloured ring stays exactly on
 * the one that covers. `easeOut(0.15, 1)` has the ring at 0.89 of its size by half its time: 1 -
 * 0.85 * 0.5 ** 3. The `ring` starts at 100 and takes 500, so it ends together with them at 600,
 * while the stain and the dust remain a little longer.
 */
const shockwave = [
  ground({
    picture: 'haze',
    size: 230,
    color: 0x5a3a1c,
    blend: 'stain',
    time: 800,
    alpha: fade(0.1, 0.3, 0.7),
  }),
  ground({ ...front, color: fire, blend: 'cover', alpha: fade(0.06, 0.35, 0.8) }),
  ground({ ...front, color: [amber, ember], alpha: fade(0.06, 0.25, 0.6) }),
  ground({ picture: 'ring', size: 210, color: amber, start: 100, time: 500, grow: easeOut(0.1, 1) }),
  burst({
    picture: 'smoke',
    count: 26,
    life: 780,
    size: 46,
    vary: 0.4,
    growTo: 1.8,
    tumble: 60,
    color: 0xc9b08a,
    blend: 'cover',
    alpha: fade(0.2, 0.3, 0.4),
    at: [0, 10, 0],
    from: { ring: 30 },
    outwards: true,
    speed: 220,
    brake: 1,
  }),
];

/** A glint before somebody's chest, as of a parried blow. */
const clash = [0, 115, 70] as const;
/**
 * All three cards sit on `clash` and start at once; the flare goes first, at 320 against 380. The
 * five values of the spark's `grow` lie at even steps, so it is largest after a quarter of its
 * time and then shrinks to 0.2.
 */
const flash = [
  card({
    picture: 'haze',
    size: 150,
    at: clash,
    color: fire,
    blend: 'cover',
    time: 380,
    alpha: fade(0.1, 0.25, 0.55),
  }),
  card({
    picture: 'flare',
    size: 180,
    at: clash,
    color: [amber, fire],
    time: 320,
    grow: easeOut(0.4, 1),
    spin: 50,
    alpha: fade(0.1, 0.25, 0.85),
  }),
  card({
    picture: 'spark',
    size: [250, 120],
    at: clash,
    color: gold,
    time: 380,
    grow: [0.4, 1, 0.8, 0.5, 0.2],
    angle: 12,
  }),
];

/**
 * Shared by both bursts, so streaks and sparks leave from one point. The glow takes only `at` from
 * it.
 */
const fountain = { at: [0, 20, 0], towards: UP, vary: 0.5 } as const;
/**
 * The glow is over after 260, but the bursts go on. Streaks are let out over 90 and live 760,
 * sparks over 150 and live 700, so the last of both go at about 850.
 */
const sparks = [
  card({ picture: 'glow', size: 110, at: fountain.at, color: amber, time: 260 }),
  burst({
    ...fountain,
    picture: 'streak',
    count: 40,
    life: 760,
    over: 90,
    size: [40, 13],
    growTo: 0.5,
    lie: 'stretched',
    color: [gold, amber, fire],
    blend: 'cover',
    alpha: fade(0.03, 0.75),
    cone: 38,
    speed: 450,
    gravity: 1150,
  }),
  burst({
    ...fountain,
    picture: 'spark',
    count: 22,
    life: 700,
    over: 150,
    size: 22,
    color: [gold, fire],
    alpha: fade(0.1, 0.6),
    cone: 60,
    speed: 320,
    uneven: true,
    gravity: 420,
  }),
];

/**
 * The layers are staggered by their times. The flare is gone after 170, the wave after 450 and the
 * blast after 700. The smoke waits until 150, when the fire is already there, and its last puffs
 * go at about 1350: 150 + 150 + 1050. The stain outlasts them at 1400, so the ground is the last
 * to clear. `fire` stands twice in the blast's colours to hold that colour through the middle
 * third. The smoke's negative gravity lets it climb.
 */
const explosion = [
  ground({
    picture: 'smoke',
    size: 230,
    color: soot,
    blend: 'stain',
    time: 1400,
    alpha: fade(0.1, 0.6, 0.9),
  }),
  flipbook({
    picture: 'cracks',
    size: 240,
    color: [amber, fire, ember, soot],
    blend: 'cover',
    time: 1300,
    within: 220,
    alpha: fade(0.02, 0.6),
  }),
  ground({ picture: 'wave', size: 290, color: [fire, ember], time: 450, grow: easeOut(0.2, 1) }),
  burst({
    picture: 'smoke',
    count: 10,
    start: 150,
    life: 1050,
    over: 150,
    size: 80,
    vary: 0.3,
    growTo: 1.7,
    tumble: 40,
    color: [0x8a3a14, soot, 0x5a5450],
    blend: 'cover',
    alpha: fade(0.2, 0.4, 0.65),
    at: [0, 55, 0],
    from: { dome: 26 },
    outwards: true,
    speed: 70,
    brake: 0.8,
    gravity: -80,
  }),
  card({
    picture: 'blast',
    size: 200,
    at: [0, 62, 0],
    color: [amber, fire, fire, ember],
    alpha: 1,
    blend: 'cover',
    time: 700,
    move: { speed: [0, 15, 0], gain: 110 },
  }),
  card({
    picture: 'flare',
    size: 260,
    at: [0, 55, 0],
    color: fire,
    time: 170,
    grow: easeOut(0.4, 1),
    alpha: fade(0.15, 0.25, 0.8),
  }),
  burst({
    picture: 'streak',
    count: 26,
    life: 650,
    size: [38, 11],
    vary: 0.5,
    growTo: 0.3,
    lie: 'stretched',
    color: [gold, fire],
    alpha: fade(0.05, 0.6),
    at: [0, 45, 0],
    from: { dome: 12 },
    outwards: true,
    speed: 340,
    brake: 0.5,
    gravity: 380,
  }),
];

/** A flame that stands at the origin. */
const tongue = { picture: 'flame', origin: [0.5, 0.1], lasting: true } as const;
/**
 * The haze's alphas begin and end at 0.5, so its loop has no jump. The two tongues last 700 and
 * 530 and come back into step only after 37100, which hides the repetition. `tongue` puts its
 * origin near the lower edge of the picture, so the flames stand on the ground; the upper haze
 * does without it and is placed by its own `at`.
 */
const flame = [
  ground({
    picture: 'haze',
    size: 170,
    color: fire,
    blend: 'screen',
    time: 700,
    lasting: true,
    alpha: [0.5, 0.62, 0.46, 0.6, 0.54, 0.5],
  }),
  card({ ...tongue, size: [72, 112], color: fire, blend: 'cover', time: 700 }),
  card({ ...tongue, size: [52, 66], color: amber, time: 530, alpha: 0.7 }),
  card({
    picture: 'haze',
    size: 105,
    at: [0, 40, 0],
    color: fire,
    time: 900,
    lasting: true,
    alpha: 0.25,
    pulse: { by: 0.12, every: 330 },
  }),
  burst({
    picture: 'glow',
    count: 10,
    life: 1400,
    warm: true,
    size: 10,
    vary: 0.5,
    growTo: 0.4,
    color: [gold, fire, ember],
    alpha: fade(0.1, 0.6),
    at: [0, 45, 0],
    from: { disc: 16 },
    towards: UP,
    cone: 24,
    speed: 95,
    gravity: [16, 20, 0],
  }),
];

/**
 * A puff grows to three times its size, from about 38 to 114, while `fade` thins it: 0.6 until 0.3
 * of its life, 0.21 at 0.65, then nothing. The gravity here is a vector along x, so the column
 * drifts sideways instead of falling.
 */
const smoke = [
  burst({
    picture: 'smoke',
    count: 16,
    life: 3200,
    warm: true,
    size: 38,
    vary: 0.3,
    growTo: 3,
    tumble: 30,
    color: [0x6b6660, 0xc9c6c2],
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.6),
    at: [0, 10, 0],
    from: { disc: 6 },
    towards: UP,
    cone: 10,
    speed: 80,
    brake: 0.4,
    gravity: [7, 0, 0],
  }),
];

/** A shower over a small place. */
const rain = [
  ground({
    picture: 'haze',
    size: 300,
    color: 0x5a7090,
    blend: 'stain',
    time: 1000,
    lasting: true,
    alpha: 0.6,
  }),
  burst({
    picture: 'ring',
    count: 16,
    life: 520,
    warm: true,
    size: 6,
    growTo: 5,
    lie: 'flat',
    color: frost,
    blend: 'sheen',
    alpha: fade(0.1, 0.3),
    at: [0, 1, 0],
    from: { disc: 110 },
  }),
  burst({
    picture: 'streak',
    count: 70,
    life: 400,
    warm: true,
    size: [60, 6],
    vary: 0.4,
    lie: 'stretched',
    color: 0xbfdcff,
    blend: 'sheen',
    alpha: fade(0.3, 0.9, 0.6),
    at: [40, 270, 0],
    from: { disc: 115, height: 10 },
    towards: [-0.15, -1, 0],
    speed: 680,
  }),
];

/** Lights of many colours that wind up around somebody. */
const helix = spiral({ radius: 78, topRadius: 48, height: 230, turns: 2.5 });
/**
 * Goes in as `colors`, which is another option than `color`, whose list is a course of colours
 * over time.
 */
const rainbow = [0xff2d7a, 0xffa010, 0x22e060, 0x18a8ff, 0xa040ff];
/**
 * `over` equals the ribbon's `sweep` of 900 in `motes`, so the lights appear along the helix as
 * the band is drawn. Change both together.
 */
const alongHelix = {
  path: helix,
  over: 900,
  vary: 0.5,
  growTo: 0.4,
  heading: 'random',
  colors: rainbow,
  alpha: fade(0.08, 0.55),
} as const;
/**
 * An effect, not the function `motes` from the motifs. Ribbon, glows and sparks all follow
 * `helix`, which narrows from 78 to 48 as it climbs 230. The glows are the last to go, at about
 * 1800: let out over 900, with a life of 900.
 */
const motes = [
  ground({
    picture: 'haze',
    size: 220,
    color: violet,
    blend: 'cover',
    time: 1700,
    alpha: fade(0.2, 0.6, 0.5),
  }),
  ribbon({
    picture: 'streak',
    path: helix,
    width: 22,
    faces: 'viewer',
    sweep: 900,
    time: 1500,
    color: [azure, violet],
    blend: 'cover',
    alpha: fade(0.05, 0.7, 0.7),
  }),
  along({
    ...alongHelix,
    picture: 'glow',
    blend: 'cover',
    count: 70,
    life: 900,
    size: 24,
    scatter: 7,
    speed: 18,
    gravity: 24,
  }),
  along({ ...alongHelix, picture: 'spark', count: 24, life: 600, size: 40, scatter: 3, speed: 10 }),
];

/** A ward around somebody, with lights that circle it. */
const opening = { time: 2400, lasting: true, swell: { to: 2, within: 220 } };
/**
 * Layers made from `opening` swell to twice their size within 220, so their sizes are half of what
 * is seen in the end: the bubble's 116 becomes 232, and the runes' 100 becomes 200. The haze and
 * the sparks have no swell and are given at full size. At 104 from the middle, the sparks circle
 * just inside the opened bubble's edge, at 116. `ef/buff/shield` uses this same array.
 */
const shield = [
  ground({
    picture: 'haze',
    size: 250,
    color: deepBlue,
    blend: 'cover',
    time: 2400,
    lasting: true,
    alpha: 0.55,
  }),
  ground({ ...opening, picture: 'runes', size: 100, color: azure, alpha: breathe(0.45, 0.7), spin: 24 }),
  model({
    ...opening,
    picture: 'veil',
    mesh: dome(45, 100),
    color: azure,
    blend: 'cover',
    alpha: 0.4,
    scroll: [0.1, 0],
  }),
  card({
    ...opening,
    picture: 'bubble',
    size: 116,
    at: [0, 92, 0],
    color: azure,
    blend: 'cover',
    alpha: breathe(0.5, 0.75),
  }),
  ...[0, 180].map((from) =>
    card({
      picture: 'spark',
      size: 36,
      at: [0, 92, 104],
      color: frost,
      time: 1000,
      lasting: true,
      orbit: { speed: 150, from },
      pulse: { by: 0.4, every: 500 },
    }),
  ),
];

/**
 * One tall spike stands in the middle, with two rings of six around it. The inner ring, at 26,
 * takes 90, 112 and 134 in turn and leans by 18 or 32. The outer one, at 50, takes 40, 49 and 58
 * and leans by 42. The cluster thus gets lower and flatter outwards. As one mesh it shoots up as a
 * whole when `ice` grows it.
 */
const crystals = joined([
  spike(20, 170),
  ...[10, 75, 140, 200, 255, 310].map((towards, i) =>
    spike(15, 90 + (i % 3) * 22, { at: onCircle(towards, 26), lean: 18 + (i % 2) * 14, towards }),
  ),
  ...[40, 110, 170, 230, 285, 340].map((towards, i) =>
    spike(9, 40 + (i % 3) * 9, { at: onCircle(towards, 50), lean: 42, towards }),
  ),
]);

/** Ice that shoots out of the ground. */
const ice = [
  ground({
    picture: 'smoke',
    size: 270,
    color: frost,
    blend: 'cover',
    time: 1300,
    grow: easeOut(0.3, 1, 8),
    alpha: fade(0.08, 0.6, 0.7),
  }),
  flipbook({
    picture: 'cracks',
    size: 250,
    color: azure,
    blend: 'cover',
    time: 1300,
    within: 200,
    alpha: fade(0.02, 0.6, 0.8),
  }),
  ground({ picture: 'wave', size: 280, color: azure, time: 480, grow: easeOut(0.2, 1) }),
  solid({
    picture: 'crystal',
    mesh: crystals,
    color: 0x6cc0ff,
    time: 1200,
    grow: [
      [0, 0.1],
      [0.09, 1.12],
      [0.16, 1],
      [0.8, 1],
      [1, 0.85],
    ],
    alpha: fade(0.02, 0.75, 0.95),
  }),
  burst({
    picture: 'spark',
    count: 26,
    life: 850,
    over: 300,
    size: 26,
    vary: 0.6,
    growTo: 0.3,
    color: frost,
    at: [0, 40, 0],
    from: { disc: 45 },
    towards: UP,
    cone: 45,
    speed: 300,
    uneven: true,
    gravity: 240,
  }),
];

/** The arc of a blade in front of whoever swings it. */
const swing = { at: [0, 105, 0], tilt: [0, 0, -14] } as const;
/**
 * The path covers 210 degrees, evenly to both sides of the front. The widths run along it, thin at
 * the start, broadest past the middle and narrower at the end. The blade is drawn within 200 of
 * its 420, and the rest is left for fading.
 */
const blade = {
  ...swing,
  picture: 'slash',
  path: arc(100, -105, 105),
  width: [24, 74, 82, 44],
  sweep: 200,
  time: 420,
} as const;
/**
 * Both ribbons come from `blade` and so lie exactly on each other: the dark one covers what is
 * behind, the bright one gives the colour. The sparks are let out over 200, the same as the sweep,
 * and at radius 128 against 100, so they fly off the outer side as the blade passes.
 */
const swordArc = [
  ribbon({ ...blade, color: deepBlue, blend: 'cover', alpha: 0.9 }),
  ribbon({ ...blade, color: azure, alpha: 0.8 }),
  along({
    ...swing,
    picture: 'spark',
    path: arc(128, -95, 100),
    count: 18,
    over: 200,
    life: 380,
    size: 24,
    vary: 0.6,
    growTo: 0.3,
    scatter: 6,
    speed: 110,
    brake: 1,
    color: frost,
  }),
];

/** For an owner who moves it. */
const flying = { time: 600, lasting: true };
/**
 * Nothing here moves by itself: the wakes and trails need an owner in motion to draw out a tail,
 * while the card stays with the owner as the head. The lives set the length of the parts: the
 * blasts last 270 and stay close, the smoke 620 and the glows 750, so these reach further back.
 * `soot` stands twice so that the smoke is dark from half its life on.
 */
const fireball = [
  wake({
    picture: 'smoke',
    count: 14,
    life: 620,
    lasting: true,
    size: 30,
    vary: 0.3,
    growTo: 1.8,
    tumble: 90,
    color: [ember, soot, soot],
    blend: 'cover',
    alpha: fade(0.25, 0.35, 0.35),
    from: { sphere: 4 },
    gravity: -70,
  }),
  trail({ ...flying, picture: 'streak', width: 70, color: ember, blend: 'cover', alpha: 0.9 }),
  wake({
    picture: 'blast',
    count: 16,
    life: 270,
    lasting: true,
    size: 54,
    vary: 0.3,
    growTo: 0.6,
    tumble: 200,
    color: [fire, fire, ember],
    blend: 'cover',
    alpha: [0.9, 0.7, 0],
    from: { sphere: 3 },
  }),
  trail({ ...flying, picture: 'streak', width: 34, color: fire, alpha: 0.7 }),
  wake({
    picture: 'glow',
    count: 26,
    life: 750,
    lasting: true,
    size: 14,
    vary: 0.6,
    growTo: 0.3,
    color: [gold, fire, ember],
    alpha: fade(0.05, 0.5),
    from: { sphere: 10 },
    outwards: true,
    speed: 45,
    uneven: true,
    gravity: -50,
  }),
  card({ ...flying, picture: 'glow', size: 66, color: fire, pulse: { by: 0.15, every: 140 } }),
];

/** A bird of light that flies circles. */
const circling = { at: [-85, 150, 0], orbit: 110, time: 1000, lasting: true } as const;
/**
 * Haze and bird take place, orbit and time from `circling`, so the light stays on the bird. It
 * starts 85 to the side at height 150, which makes 85 the radius of its circle. `bird` chooses its
 * own picture, so none is passed.
 */
const fireBird = [
  card({ ...circling, picture: 'haze', size: 100, color: fire, blend: 'screen', alpha: 0.45 }),
  bird({ ...circling, color: 0xff8410 }),
];

/**
 * The keys are what other code asks for, and some differ from the constants, such as `sword_arc`
 * for `swordArc`. `satisfies` checks the shape but keeps the exact keys, so `buffs.ts` can read
 * `ef/common/shield` by name.
 */
export default {
  'ef/common/shockwave': shockwave,
  'ef/common/flash': flash,
  'ef/common/sparks': sparks,
  'ef/common/explosion': explosion,
  'ef/common/flame': flame,
  'ef/common/smoke': smoke,
  'ef/common/rain': rain,
  'ef/common/motes': motes,
  'ef/common/shield': shield,
  'ef/common/ice': ice,
  'ef/common/sword_arc': swordArc,
  'ef/common/fireball': fireball,
  'ef/common/bird': fireBird,
} satisfies Effects;
