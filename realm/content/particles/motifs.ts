// Groups of layers that many effects have in common, each in any hue. Radii are pixels across the screen.
import { add, type Vec } from '../models/core/vec';
import { emblems } from './emblems';
import { along, burst, card, easeOut, fade, flipbook, ground, model, onCircle, ribbon } from './recipes';
import { arc, joined, solid, spike, trail, tube, wake, type Layer, type Path } from './recipes';
import type { Cloud } from './recipes/clouds';
import type { Look } from './recipes/layer';

/** The three tones of an element. `deep` covers bright ground, so that `main` still has a colour on it. */
export interface Hue {
  light: number;
  main: number;
  deep: number;
}

export const hues = {
  fire: { light: 0xffc94a, main: 0xff6a12, deep: 0xd92b08 },
  ice: { light: 0x9fe2ff, main: 0x2f92ff, deep: 0x143fc4 },
  thunder: { light: 0xc9b8ff, main: 0x8455ff, deep: 0x3d17b8 },
  gold: { light: 0xffe08a, main: 0xffa81f, deep: 0xd9600a },
  blood: { light: 0xff9a4a, main: 0xff3018, deep: 0xa80c10 },
  jade: { light: 0xa8ffe6, main: 0x14d8b0, deep: 0x05787e },
  life: { light: 0xd2ffa0, main: 0x38e868, deep: 0x0a9450 },
  venom: { light: 0xc8ff3c, main: 0x7ad816, deep: 0x5c1690 },
  ghost: { light: 0xa0f4ff, main: 0x22b8e8, deep: 0x1c48a8 },
} satisfies Record<string, Hue>;

export const UP: Vec = [0, 1, 0];
export const FORWARDS: Vec = [0, 0, 1];
/** Where a spell gathers, before the caster's chest. */
export const HANDS: Vec = [0, 120, 62];
/** Milliseconds from the start of a cast to its blow. */
export const WIND_UP = 250;

export const SOOT = 0x2b2320;
export const SAND = 0xc2a67c;
const STONE = 0xb89a74;

interface When {
  start?: number;
  time?: number;
}

/** The place of a card that seems to stand on the ground with its lower edge. */
export const standing = (height: number): Vec => [0, (height / 2) * Math.SQRT2, 0];

/** Points that fill a circle evenly and in no visible order: clouds along it are born at the same places. */
export function strewn(radius: number, count: number): Path {
  return (moment) => {
    const i = Math.round(moment * count);
    return onCircle(i * 137.5, radius * Math.sqrt((i * 0.381 + 0.04) % 1));
  };
}

/** Coloured light on the ground. */
export const pool = ({ deep }: Hue, radius: number, { start, time = 700 }: When = {}, peak = 0.55) =>
  ground({
    picture: 'haze',
    size: radius * 2.6,
    color: deep,
    blend: 'cover',
    start,
    time,
    alpha: fade(0.12, 0.45, peak),
  });

/** A ring that runs out over the ground. */
export function shockwave(hue: Hue, radius: number, { start, time = 520 }: When = {}): Layer[] {
  const front = { picture: 'wave', size: radius * 2.3, start, time, grow: easeOut(0.15, 1) } as const;
  return [
    ground({ ...front, color: [hue.main, hue.deep], blend: 'cover', alpha: fade(0.06, 0.35, 0.8) }),
    ground({ ...front, color: [hue.main, hue.deep], alpha: fade(0.06, 0.2, 0.45) }),
  ];
}

/** A sign that opens on the ground and turns. */
export function seal(
  picture: Look['picture'],
  hue: Hue,
  radius: number,
  { start, time = 700 }: When = {},
): Layer[] {
  const sign = { picture, size: radius * 2.15, start, time, spin: 50, grow: easeOut(0.45, 1, 7) };
  return [
    pool(hue, radius, { start, time }),
    ground({ ...sign, color: hue.main, blend: 'cover', alpha: fade(0.1, 0.6, 0.9) }),
    ground({ ...sign, color: hue.main, alpha: fade(0.15, 0.3, 0.4) }),
  ];
}

/** Power that flows into a point. */
export function gathering(hue: Hue, at: Vec = HANDS, time = WIND_UP): Layer[] {
  const [reach, life] = [85, time * 0.7];
  return [
    burst({
      picture: 'streak',
      count: 16,
      life,
      over: time - life,
      size: [64, 20],
      vary: 0.4,
      growTo: 0.5,
      lie: 'stretched',
      color: [hue.main, hue.light],
      blend: 'cover',
      alpha: fade(0.35, 0.9),
      at,
      from: { sphere: reach },
      outwards: true,
      speed: (-reach * 900) / life,
    }),
    card({
      picture: 'glow',
      size: 110,
      at,
      color: hue.main,
      blend: 'cover',
      time: time + 100,
      grow: [0.2, 0.55, 1, 0.7],
      alpha: fade(0.3, 0.75),
    }),
  ];
}

/** The bright heart of a blow. */
export function flash(hue: Hue, at: Vec, size: number, { start, time = 260 }: When = {}): Layer[] {
  const rays = { picture: 'flare', at, start, time, grow: easeOut(0.45, 1), spin: 60 } as const;
  return [
    card({ ...rays, size, color: [hue.main, hue.deep], blend: 'cover', alpha: fade(0.08, 0.35, 0.9) }),
    card({ ...rays, size: size * 0.7, angle: 70, color: [hue.light, hue.main], alpha: fade(0.08, 0.2, 0.8) }),
  ];
}

/** Streaks that fly apart and fall. */
export const sparks = (hue: Hue, own: Partial<Cloud> = {}) =>
  burst({
    picture: 'streak',
    count: 20,
    life: 480,
    size: [62, 20],
    vary: 0.5,
    growTo: 0.35,
    lie: 'stretched',
    color: [hue.light, hue.main, hue.deep],
    blend: 'cover',
    alpha: fade(0.04, 0.65),
    ...(own.towards ? {} : { from: { dome: 12 }, outwards: true }),
    speed: 380,
    brake: 0.6,
    gravity: 320,
    ...own,
  });

/** The afterglow: lights that rise from the ground. */
export const motes = (hue: Hue, radius: number, own: Partial<Cloud> = {}) =>
  burst({
    picture: 'spark',
    count: Math.round(6 + radius / 9),
    life: 700,
    over: 350,
    size: 44,
    vary: 0.55,
    growTo: 0.35,
    color: [hue.light, hue.main],
    blend: 'cover',
    alpha: fade(0.12, 0.55),
    at: [0, 14, 0],
    from: { disc: radius },
    towards: UP,
    cone: 14,
    speed: 150,
    ...own,
  });

/** Round lights that rise, as from a fire. */
export const embers = (hue: Hue, radius: number, own: Partial<Cloud> = {}) =>
  motes(hue, radius, { picture: 'glow', size: 30, color: [hue.light, hue.main, hue.deep], ...own });

/** A ring of dust that rolls outwards. */
export const dust = (radius: number, own: Partial<Cloud> = {}) =>
  burst({
    picture: 'smoke',
    count: Math.round(8 + radius / 12),
    life: 800,
    size: 36 + radius / 6,
    vary: 0.4,
    growTo: 1.8,
    tumble: 60,
    color: SAND,
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.42),
    at: [0, 18, 0],
    from: { ring: radius * 0.25 },
    outwards: true,
    speed: radius * 1.7,
    brake: 1,
    ...own,
  });

/** Chips that are thrown up and fall back. */
export const debris = (radius: number, own: Partial<Cloud> = {}) =>
  burst({
    picture: emblems.shard,
    count: Math.round(8 + radius / 14),
    life: 720,
    over: 90,
    size: 26,
    vary: 0.7,
    tumble: 420,
    color: STONE,
    blend: 'cover',
    alpha: fade(0.03, 0.85),
    at: [0, 10, 0],
    from: { disc: radius },
    towards: UP,
    cone: 28,
    speed: 520,
    gravity: 1400,
    ...own,
  });

/** Ground that bursts open, glows and cools. */
export function crater(hue: Hue, radius: number, { start, time = 1200 }: When = {}): Layer[] {
  return [
    ground({
      picture: 'smoke',
      size: radius * 2.1,
      color: SOOT,
      blend: 'stain',
      start,
      time,
      alpha: fade(0.08, 0.6, 0.8),
    }),
    flipbook({
      picture: 'cracks',
      size: radius * 2.2,
      color: [hue.light, hue.main, hue.deep, SOOT],
      blend: 'cover',
      start,
      time,
      within: 200,
      alpha: fade(0.02, 0.6),
    }),
  ];
}

/** A ring of slabs that break out of the ground and sink back. */
export function rocks({
  radius,
  count,
  height,
  start,
}: Record<'radius' | 'count' | 'height' | 'start', number>) {
  const slabs = Array.from({ length: count }, (_, i) => {
    const [towards, size] = [(i * 360) / count + (i % 3) * 5, 0.55 + ((i * 0.618) % 1) * 0.45];
    return spike(height * size * 0.36, height * size, {
      at: onCircle(towards, radius * (0.8 + size * 0.25)),
      lean: 26,
      towards,
    });
  });
  return solid({
    picture: emblems.rock,
    mesh: joined(slabs),
    color: STONE,
    start,
    time: 850,
    only: 'height',
    grow: [
      [0, 0.05],
      [0.09, 1.15],
      [0.17, 1],
      [0.7, 1],
      [1, 0.05],
    ],
    alpha: fade(0.02, 0.88),
  });
}

/** Rays that shoot up in a ring; they may lean outwards. */
export function crown(
  hue: Hue,
  [radius, height, top = radius]: readonly number[],
  { start, time = 600 }: When = {},
): Layer[] {
  const rays = {
    picture: emblems.rays,
    mesh: tube(radius, height, top),
    start,
    time,
    grow: easeOut(0.3, 1, 4),
  } as const;
  return [
    model({
      ...rays,
      color: [hue.main, hue.deep],
      blend: 'cover',
      alpha: fade(0.1, 0.4, 0.55),
      scroll: [0.25, 0],
    }),
    model({ ...rays, color: hue.main, alpha: fade(0.1, 0.25, 0.35), scroll: [-0.3, 0] }),
  ];
}

export interface Swing extends When {
  radius: number;
  /** Degrees from forwards, in the order in which it passes them. */
  angles: readonly [number, number];
  width: number;
  at?: Vec;
  tilt?: Vec;
  sweep?: number;
}

/** The arc of a blade, with sparks that fly off its edge. */
export function blade(hue: Hue, swing: Swing): Layer[] {
  const { radius, angles, width, at = [0, 100, 0], tilt, start, sweep = 170, time = sweep * 2.2 } = swing;
  const band = {
    picture: 'slash',
    path: arc(radius - width / 2, ...angles),
    at,
    tilt,
    start,
    sweep,
    time,
  } as const;
  const widths = [0.4, 0.9, 1, 0.7].map((share) => share * width);
  return [
    ribbon({ ...band, width: widths, color: [hue.main, hue.deep], blend: 'cover', alpha: 0.95 }),
    ribbon({ ...band, width: widths, color: hue.main, alpha: 0.6 }),
    along({
      picture: 'spark',
      path: arc(radius * 0.95, ...angles),
      at,
      tilt,
      start,
      count: Math.round(radius / 9),
      over: sweep,
      life: 420,
      size: 42,
      vary: 0.6,
      growTo: 0.3,
      scatter: 9,
      speed: 130,
      brake: 1,
      color: [hue.light, hue.main],
      blend: 'cover',
      alpha: fade(0.08, 0.5),
    }),
  ];
}

/** What a missile drags behind it. */
export function tail(hue: Hue, width: number, glitter: Partial<Cloud> = {}): Layer[] {
  const band = { picture: 'streak', time: 600, lasting: true } as const;
  return [
    trail({ ...band, width, color: hue.deep, blend: 'cover', alpha: 0.85 }),
    trail({ ...band, width: width / 2, color: hue.main, alpha: 0.8 }),
    wake({
      picture: 'spark',
      count: 18,
      life: 450,
      lasting: true,
      size: 38,
      vary: 0.6,
      growTo: 0.3,
      color: [hue.light, hue.main],
      blend: 'cover',
      alpha: fade(0.05, 0.5),
      from: { sphere: 12 },
      outwards: true,
      speed: 50,
      uneven: true,
      ...glitter,
    }),
  ];
}

export interface Shower {
  radius: number;
  count: number;
  /** Milliseconds between the first and the last that fall. */
  over: number;
}

/** Milliseconds that a drop of a shower falls, and from where. */
const FALL = 200;
const SKY: Vec = [-130, 430, 0];

/** Things that fall on a circle. Clouds made with `landing` appear wherever and whenever one of them lands. */
export function shower({ radius, count, over }: Shower) {
  const places = { path: strewn(radius, count), count, over };
  const slanting = { heading: (): Vec => [-SKY[0], -SKY[1], 0], lie: 'stretched' } as const;
  const above = (height: number): Vec => [(SKY[0] * height) / SKY[1], height, 0];
  type Drop = Look & Pick<Cloud, 'size'> & Partial<Cloud>;
  return {
    /** `height` is where the middle of a drop comes to rest. */
    falling: (drop: Drop, height: number) =>
      along({
        ...places,
        ...slanting,
        life: FALL,
        at: add(SKY, above(height)),
        speed: (Math.hypot(...SKY) * 1000) / FALL,
        alpha: fade(0.3, 0.99),
        ...drop,
      }),
    stuck: (drop: Drop, height: number) =>
      along({ ...places, ...slanting, start: FALL, life: 600, at: above(height), speed: 10, ...drop }),
    landing: (drop: Drop) => along({ ...places, start: FALL, life: 400, at: [0, 2, 0], ...drop }),
  };
}

/** Where a missile ends. */
export const splash = (hue: Hue, { at = [0, 0, 0], ...chips }: Partial<Cloud> = {}): Layer[] => [
  card({ at, picture: 'ring', size: 150, color: hue.main, blend: 'cover', time: 300, grow: easeOut(0.2, 1) }),
  ...flash(hue, at, 170),
  sparks(hue, { at, count: 14, from: { sphere: 8 }, speed: 300, life: 420, ...chips }),
];
