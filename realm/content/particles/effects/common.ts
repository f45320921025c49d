// Effects that belong to no feature.
import { smooth, turn } from '../../models/core/vec';
import { along, arc, breathe, burst, card, dome, easeOut, fade, flipbook, ground, joined } from '../recipes';
import { model, onCircle, ribbon, skinned, solid, spike, spiral, surface, trail, wake } from '../recipes';
import type { Effects } from '../recipes';

const UP = [0, 1, 0] as const;

const [gold, amber, fire, ember, soot] = [0xffc94a, 0xff9a1f, 0xff6a12, 0xd92b08, 0x2b2320];
const [frost, azure, deepBlue] = [0x9fe2ff, 0x3aa0ff, 0x1c4fd8];

/** A ring that runs out over the ground. */
const shockwave = [
  ground({
    picture: 'haze',
    size: 190,
    color: 0x5a3a1c,
    blend: 'stain',
    time: 800,
    alpha: fade(0.1, 0.3, 0.6),
  }),
  ground({
    picture: 'wave',
    size: 240,
    color: amber,
    blend: 'cover',
    time: 600,
    grow: easeOut(0.15, 1),
    alpha: fade(0.06, 0.3, 0.7),
  }),
  ground({
    picture: 'wave',
    size: 240,
    color: [gold, fire],
    time: 600,
    grow: easeOut(0.15, 1),
    alpha: fade(0.06, 0.25, 0.8),
  }),
  ground({ picture: 'ring', size: 180, color: gold, start: 100, time: 600, grow: easeOut(0.1, 1) }),
  burst({
    picture: 'smoke',
    count: 16,
    life: 750,
    size: 40,
    vary: 0.4,
    growTo: 1.9,
    tumble: 60,
    color: 0xb59c78,
    blend: 'cover',
    alpha: fade(0.2, 0.3, 0.4),
    at: [0, 10, 0],
    from: { ring: 25 },
    outwards: true,
    speed: 190,
    brake: 1,
  }),
];

/** A glint at the height of a chest. */
const flash = [
  card({
    picture: 'haze',
    size: 130,
    at: [0, 70, 0],
    color: amber,
    blend: 'cover',
    time: 380,
    alpha: fade(0.1, 0.2, 0.5),
  }),
  card({
    picture: 'flare',
    size: 170,
    at: [0, 70, 0],
    color: [gold, amber],
    time: 320,
    grow: easeOut(0.4, 1),
    spin: 50,
  }),
  card({
    picture: 'spark',
    size: [220, 110],
    at: [0, 70, 0],
    color: gold,
    time: 380,
    grow: [0.4, 1, 0.8, 0.5, 0.2],
    angle: 12,
  }),
];

const sparks = [
  card({ picture: 'glow', size: 90, at: [0, 20, 0], color: amber, time: 260 }),
  burst({
    picture: 'streak',
    count: 36,
    life: 700,
    over: 90,
    size: [30, 9],
    vary: 0.5,
    growTo: 0.4,
    lie: 'stretched',
    color: [gold, amber, ember],
    alpha: fade(0.03, 0.6),
    at: [0, 20, 0],
    towards: UP,
    cone: 42,
    speed: 380,
    gravity: 1000,
  }),
  burst({
    picture: 'spark',
    count: 20,
    life: 650,
    over: 150,
    size: 16,
    vary: 0.6,
    color: [gold, fire],
    at: [0, 20, 0],
    towards: UP,
    cone: 65,
    speed: 300,
    uneven: true,
    gravity: 420,
  }),
];

const explosion = [
  ground({
    picture: 'smoke',
    size: 170,
    color: soot,
    blend: 'stain',
    time: 1300,
    alpha: fade(0.1, 0.5, 0.75),
  }),
  flipbook({
    picture: 'cracks',
    size: 210,
    color: [gold, fire, ember, soot],
    blend: 'cover',
    time: 1300,
    within: 220,
    alpha: fade(0.02, 0.65),
  }),
  ground({ picture: 'wave', size: 250, color: [amber, ember], time: 450, grow: easeOut(0.2, 1) }),
  burst({
    picture: 'smoke',
    count: 9,
    start: 150,
    life: 950,
    over: 150,
    size: 70,
    vary: 0.3,
    growTo: 1.7,
    tumble: 40,
    color: [0x6a3a20, soot, 0x4a4440],
    blend: 'cover',
    alpha: fade(0.25, 0.35, 0.55),
    at: [0, 45, 0],
    from: { dome: 22 },
    outwards: true,
    speed: 60,
    brake: 0.8,
    gravity: -70,
  }),
  card({
    picture: 'blast',
    size: 180,
    at: [0, 55, 0],
    color: [amber, fire, ember],
    alpha: 1,
    blend: 'cover',
    time: 650,
    move: { speed: [0, 15, 0], gain: 90 },
  }),
  card({ picture: 'flare', size: 230, at: [0, 50, 0], color: amber, time: 220, grow: easeOut(0.4, 1) }),
  burst({
    picture: 'streak',
    count: 24,
    life: 600,
    size: [32, 9],
    vary: 0.5,
    growTo: 0.3,
    lie: 'stretched',
    color: [gold, fire],
    alpha: fade(0.05, 0.6),
    at: [0, 40, 0],
    from: { dome: 12 },
    outwards: true,
    speed: 300,
    brake: 0.5,
    gravity: 380,
  }),
];

/** A flame that stands at the origin. */
const flame = [
  ground({
    picture: 'haze',
    size: 150,
    color: fire,
    blend: 'screen',
    time: 700,
    lasting: true,
    alpha: [0.5, 0.62, 0.46, 0.6, 0.54, 0.5],
  }),
  card({
    picture: 'flame',
    size: [56, 96],
    origin: [0.5, 0.1],
    color: fire,
    blend: 'cover',
    time: 700,
    lasting: true,
  }),
  card({
    picture: 'flame',
    size: [38, 58],
    origin: [0.5, 0.1],
    color: amber,
    time: 530,
    lasting: true,
    alpha: 0.8,
  }),
  card({
    picture: 'haze',
    size: 95,
    at: [0, 34, 0],
    color: fire,
    time: 900,
    lasting: true,
    alpha: 0.3,
    pulse: { by: 0.12, every: 330 },
  }),
  burst({
    picture: 'glow',
    count: 10,
    life: 1300,
    warm: true,
    size: 9,
    vary: 0.5,
    growTo: 0.4,
    color: [gold, fire, ember],
    alpha: fade(0.1, 0.6),
    at: [0, 30, 0],
    from: { disc: 14 },
    towards: UP,
    cone: 22,
    speed: 75,
    gravity: [16, 20, 0],
  }),
];

const smoke = [
  burst({
    picture: 'smoke',
    count: 16,
    life: 3200,
    warm: true,
    size: 34,
    vary: 0.3,
    growTo: 3,
    tumble: 30,
    color: [0x6b6660, 0xb9b6b2],
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.55),
    at: [0, 10, 0],
    from: { disc: 6 },
    towards: UP,
    cone: 10,
    speed: 62,
    brake: 0.4,
    gravity: [7, 0, 0],
  }),
];

/** A shower over a small place. */
const rain = [
  burst({
    picture: 'ring',
    count: 16,
    life: 520,
    warm: true,
    size: 5,
    growTo: 5,
    lie: 'flat',
    color: frost,
    blend: 'sheen',
    alpha: fade(0.1, 0.2, 0.8),
    at: [0, 1, 0],
    from: { box: [90, 0, 80] },
  }),
  burst({
    picture: 'streak',
    count: 70,
    life: 400,
    warm: true,
    size: [52, 5],
    vary: 0.4,
    lie: 'stretched',
    color: 0xbfdcff,
    blend: 'sheen',
    alpha: fade(0.3, 0.9, 0.6),
    at: [36, 240, 0],
    from: { box: [95, 10, 85] },
    towards: [-0.15, -1, 0],
    speed: 600,
  }),
];

/** Lights of many colours that wind up around somebody. */
const helix = spiral({ radius: 52, topRadius: 26, height: 170, turns: 2.5 });
const motes = [
  ground({
    picture: 'haze',
    size: 170,
    color: 0x8a5cff,
    blend: 'screen',
    time: 1700,
    alpha: fade(0.2, 0.6, 0.6),
  }),
  ribbon({
    picture: 'streak',
    path: helix,
    width: 20,
    faces: 'viewer',
    sweep: 900,
    tail: 0.9,
    time: 1400,
    color: [0x6fb4ff, 0xc07bff],
    alpha: fade(0.05, 0.7, 0.9),
  }),
  along({
    picture: 'spark',
    path: helix,
    count: 64,
    over: 900,
    life: 850,
    size: 26,
    vary: 0.6,
    growTo: 0.4,
    scatter: 4,
    heading: 'random',
    speed: 16,
    gravity: 24,
    colors: [0xff4d8d, 0xffb020, 0x52f07a, 0x38b8ff, 0xb060ff],
    alpha: fade(0.08, 0.5),
  }),
];

/** A ward around somebody, with a light that circles it. */
const shield = [
  ground({
    picture: 'haze',
    size: 190,
    color: deepBlue,
    blend: 'cover',
    time: 2400,
    lasting: true,
    alpha: 0.35,
  }),
  ground({
    picture: 'runes',
    size: 80,
    color: azure,
    time: 2400,
    lasting: true,
    alpha: breathe(0.65, 0.95),
    spin: 24,
    swell: { to: 2, within: 220 },
  }),
  model({
    picture: 'veil',
    mesh: dome(36, 75),
    color: azure,
    blend: 'screen',
    time: 2400,
    lasting: true,
    alpha: 0.85,
    scroll: [0.12, 0],
    swell: { to: 2, within: 220 },
  }),
  model({
    picture: 'veil',
    mesh: dome(34, 72),
    color: deepBlue,
    time: 1700,
    lasting: true,
    alpha: breathe(0.35, 0.7),
    scroll: [-0.2, 0],
    swell: { to: 2, within: 260 },
  }),
  ...[0, 180].map((from) =>
    card({
      picture: 'spark',
      size: 34,
      at: [0, 60, 70],
      color: frost,
      time: 1000,
      lasting: true,
      orbit: { speed: 150, from },
      pulse: { by: 0.4, every: 500 },
    }),
  ),
];

const crystals = joined([
  spike(13, 105),
  ...[10, 75, 140, 200, 255, 310].map((towards, i) =>
    spike(9, 52 + (i % 3) * 14, { at: onCircle(towards, 17), lean: 24 + (i % 2) * 14, towards }),
  ),
]);

/** Ice that shoots out of the ground. */
const ice = [
  ground({
    picture: 'smoke',
    size: 190,
    color: frost,
    blend: 'cover',
    time: 1300,
    grow: easeOut(0.3, 1, 8),
    alpha: fade(0.08, 0.6, 0.6),
  }),
  ground({ picture: 'wave', size: 220, color: azure, time: 480, grow: easeOut(0.2, 1) }),
  solid({
    picture: 'crystal',
    mesh: crystals,
    color: 0x58b4ff,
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
    count: 22,
    life: 800,
    over: 300,
    size: 20,
    vary: 0.6,
    growTo: 0.3,
    color: frost,
    at: [0, 20, 0],
    from: { disc: 30 },
    towards: UP,
    cone: 45,
    speed: 220,
    uneven: true,
    gravity: 200,
  }),
];

/** The arc of a blade in front of whoever swings it. */
const swing = arc(72, -105, 105);
const blade = {
  path: swing,
  width: [16, 52, 58, 30],
  at: [0, 62, 0],
  tilt: [0, 0, -14],
  sweep: 170,
  time: 400,
} as const;
const swordArc = [
  ribbon({ ...blade, picture: 'slash', color: deepBlue, blend: 'cover', alpha: 0.65 }),
  ribbon({ ...blade, picture: 'slash', color: [frost, azure] }),
  along({
    picture: 'spark',
    path: arc(92, -95, 100),
    at: blade.at,
    tilt: blade.tilt,
    count: 16,
    over: 170,
    life: 380,
    size: 18,
    vary: 0.6,
    growTo: 0.3,
    scatter: 5,
    speed: 110,
    brake: 1,
    color: frost,
  }),
];

/** For an owner who moves it. */
const flying = { time: 600, lasting: true };
const fireball = [
  wake({
    picture: 'smoke',
    count: 14,
    life: 620,
    lasting: true,
    size: 28,
    vary: 0.3,
    growTo: 1.8,
    tumble: 90,
    color: [ember, soot, soot],
    blend: 'cover',
    alpha: fade(0.25, 0.35, 0.35),
    from: { sphere: 4 },
    gravity: -70,
  }),
  trail({ ...flying, picture: 'streak', width: 62, color: ember, blend: 'cover', alpha: 0.85 }),
  trail({ ...flying, picture: 'streak', width: 44, length: 11, color: amber }),
  wake({
    picture: 'blast',
    count: 18,
    life: 300,
    lasting: true,
    size: 46,
    vary: 0.3,
    growTo: 0.6,
    tumble: 200,
    color: [amber, fire, ember],
    blend: 'cover',
    alpha: [0.9, 0.7, 0],
    from: { sphere: 3 },
  }),
  wake({
    picture: 'glow',
    count: 26,
    life: 750,
    lasting: true,
    size: 12,
    vary: 0.6,
    growTo: 0.3,
    color: [gold, fire, ember],
    alpha: fade(0.05, 0.5),
    from: { sphere: 9 },
    outwards: true,
    speed: 45,
    uneven: true,
    gravity: -50,
  }),
  card({ ...flying, picture: 'glow', size: 70, color: amber, pulse: { by: 0.15, every: 140 } }),
];

/** Half the span of the bird's wings, and where they bend. */
const [span, wrist] = [30, 13];

/** A bird of light that flies circles. Its bones: the body, then arm and hand of each wing. */
const flyingBird = {
  picture: 'bird',
  mesh: surface(12, 4, (u, v) => [(u * 2 - 1) * span, 0, (1 - v * 2) * span]),
  bonesOf([x]: readonly number[]) {
    const arm = x < 0 ? 1 : 3;
    return Math.abs(x) < 6
      ? ([0, arm, smooth(0, 6, Math.abs(x))] as const)
      : ([arm, arm + 1, smooth(8, 22, Math.abs(x))] as const);
  },
  pose(moment: number) {
    const lift = (lag: number) => Math.sin((moment - lag) * 2 * Math.PI);
    const shift = [0, -3 * lift(0), 0] as const;
    const wing = (side: number) => [
      { turn: turn([0, 0, side], 42 * lift(0)), shift },
      { turn: turn([0, 0, side], 55 * lift(0.12)), about: [side * wrist * 0.3, 0, 0] as const, shift },
    ];
    return [{ turn: turn(UP, 0), shift }, ...wing(-1), ...wing(1)];
  },
  beat: 530,
  at: [-62, 100, 0],
  tilt: [0, 0, -14],
  orbit: 110,
  time: 1000,
  lasting: true,
} as const;
const bird = [
  card({
    picture: 'haze',
    size: 80,
    at: flyingBird.at,
    orbit: flyingBird.orbit,
    color: amber,
    blend: 'screen',
    time: 1000,
    lasting: true,
    alpha: 0.4,
  }),
  skinned({ ...flyingBird, color: amber, blend: 'cover' }),
];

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
  'ef/common/bird': bird,
} satisfies Effects;
