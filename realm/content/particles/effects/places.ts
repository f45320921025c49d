// What lives on the maps all the time; `tables/rows/sceneEffects.ts` says where.
import { bird } from '../bird';
import { emblems } from '../emblems';
import { embers, hues, motes, UP } from '../motifs';
import { breathe, burst, card, fade, ground, model, tube, type Effects } from '../recipes';

const { fire, ice } = hues;
/**
 * Spread before the other keys, so that a piece may still set a `time` of its own, as the haze of
 * a fire does with 900.
 */
const lasting = { time: 2000, lasting: true } as const;
/**
 * Begins and ends with 0.3, so the light does not jump when the cycle starts again. Keep the two
 * equal when changing the list.
 */
const FLICKER = [0.3, 0.42, 0.27, 0.4, 0.33, 0.44, 0.3];

/** A fire whose foot is some pixels above the ground. */
function burning(height: number, size: number) {
  // Both tongues stand on the same foot, a tenth up their picture. Their times, 700 and 530, share
  // no small multiple, so the two seldom move in step and the fire does not look like a loop. For
  // the campfire, with height 8 and size 112, the outer tongue is about 74 by 112, the haze sits
  // at 8 + 28 = 36 and the embers start at 8 + 56 = 64.
  const tongue = { picture: 'flame', origin: [0.5, 0.1], at: [0, height, 0], lasting: true } as const;
  return [
    card({
      ...lasting,
      time: 900,
      picture: 'haze',
      size: size * 2.2,
      at: [0, height + size / 4, 0],
      color: fire.main,
      blend: 'screen',
      alpha: FLICKER,
    }),
    card({ ...tongue, size: [size * 0.66, size], color: fire.main, blend: 'cover', time: 700 }),
    card({ ...tongue, size: [size * 0.46, size * 0.62], color: fire.light, time: 530, alpha: 0.6 }),
    embers(fire, size / 7, {
      warm: true,
      count: 9,
      life: 1500,
      size: 13,
      at: [0, height + size / 2, 0],
      cone: 24,
      speed: 95,
      gravity: [16, 14, 0],
      blend: 'add',
    }),
  ];
}

/**
 * `size` is that of a young cloud: it grows to 3.2 times as much, so the campfire's 36 ends near
 * 115. The clouds start within a disc of a fifth of `size`, so that a thin smoke also has a narrow
 * foot. The sideways `gravity` bends the column, as if by a light wind.
 */
const smoke = (height: number, size: number, color: number) =>
  burst({
    picture: 'smoke',
    count: 10,
    life: 3600,
    warm: true,
    size,
    vary: 0.3,
    growTo: 3.2,
    tumble: 30,
    color,
    blend: 'cover',
    alpha: fade(0.2, 0.3, 0.5),
    at: [0, height, 0],
    from: { disc: size / 5 },
    towards: UP,
    cone: 9,
    speed: 70,
    brake: 0.4,
    gravity: [9, 0, 0],
  });

/** A bank of mist that drifts by: few clouds, because each is large. */
const mist = (color: number) =>
  burst({
    picture: 'smoke',
    count: 6,
    life: 9000,
    warm: true,
    size: [360, 190],
    vary: 0.3,
    growTo: 1.3,
    color,
    blend: 'cover',
    alpha: fade(0.35, 0.55, 0.36),
    at: [-70, 30, 0],
    from: { box: [170, 6, 130] },
    towards: [1, 0, 0],
    speed: 17,
  });

/** Two swarms that circle against each other, so that no light flies straight. */
const fireflies = (colors: number[]) =>
  [9, -13].map((orbit) =>
    burst({
      picture: 'glow',
      count: 11,
      life: 4200,
      warm: true,
      size: 26,
      vary: 0.45,
      twinkle: { by: 0.35, every: 900 },
      colors,
      alpha: fade(0.2, 0.7),
      at: [0, 80, 0],
      from: { box: [230, 50, 230] },
      towards: UP,
      cone: 85,
      speed: 26,
      orbit,
    }),
  );

/**
 * The petals start above head height and fall aslant. `tumble` and `twinkle` make them turn and
 * flash on the way, so that one small picture does for all.
 */
const petals = burst({
  picture: emblems.petal,
  count: 18,
  life: 5200,
  warm: true,
  size: 19,
  vary: 0.35,
  tumble: 170,
  twinkle: { by: 0.25, every: 800 },
  colors: [0xff9ec4, 0xffd3e2],
  blend: 'cover',
  alpha: fade(0.12, 0.85),
  at: [0, 210, -40],
  from: { disc: 130 },
  towards: [0.8, -1, -0.5],
  cone: 20,
  speed: 54,
});

/**
 * Streaks that fall from 330, and low clouds that spread where they land. Height, speed, gravity
 * and life belong together: with life in thousandths of a second and no brake, a streak falls
 * about 200 × 0.8 + 520 × 0.8² / 2 = 326, so it fades just as it reaches the ground. Change one
 * and the water ends in the air or below the floor.
 */
const spray = [
  burst({
    picture: 'streak',
    count: 22,
    life: 800,
    warm: true,
    size: [110, 16],
    vary: 0.5,
    lie: 'stretched',
    color: 0xdfeef2,
    blend: 'sheen',
    alpha: fade(0.25, 0.85, 0.45),
    at: [0, 330, 0],
    from: { box: [62, 10, 2] },
    towards: [0, -1, -0.12],
    speed: 200,
    gravity: 520,
  }),
  burst({
    picture: 'smoke',
    count: 12,
    life: 1900,
    warm: true,
    size: 80,
    vary: 0.3,
    growTo: 2,
    tumble: 40,
    color: 0xf0f8fa,
    blend: 'cover',
    alpha: fade(0.2, 0.35, 0.4),
    at: [0, 14, -40],
    from: { box: [70, 4, 16] },
    towards: UP,
    cone: 70,
    speed: 50,
  }),
];

/**
 * The light of the tube scrolls sideways, which shows no seam because the `rays` picture closes on
 * itself from left to right. Another picture put here would need to do the same.
 */
const teleport = [
  ground({
    ...lasting,
    picture: 'haze',
    size: 290,
    color: ice.deep,
    blend: 'cover',
    alpha: breathe(0.45, 0.65),
  }),
  ground({
    ...lasting,
    picture: 'runes',
    size: 220,
    spin: 20,
    color: ice.main,
    blend: 'cover',
    alpha: breathe(0.55, 0.9),
  }),
  model({
    ...lasting,
    picture: emblems.rays,
    mesh: tube(66, 230, 56),
    scroll: [0.1, 0],
    color: ice.main,
    blend: 'cover',
    alpha: breathe(0.35, 0.55),
  }),
  burst({
    picture: 'ring',
    count: 3,
    life: 2100,
    warm: true,
    size: 165,
    growTo: 0.6,
    lie: 'flat',
    towards: UP,
    speed: 95,
    color: ice.main,
    alpha: fade(0.15, 0.3, 0.8),
  }),
  motes(ice, 62, { warm: true, count: 14, life: 1700, size: 30, speed: 125, orbit: 60, blend: 'add' }),
];

/** Three white birds that circle over the water. */
const egrets = [0, 1, 2].map((i) =>
  bird({
    ...lasting,
    at: [-190 - i * 40, 170 + i * 25, 0],
    orbit: { speed: 34 - i * 3, from: i * 50 },
    color: 0xf4f6f0,
  }),
);

/**
 * Places that look alike share one recipe and differ only in numbers: the brazier is a campfire
 * lifted from 8 to 82 and without smoke, and the spores are fireflies in other colours. The egrets
 * step by their index: each next one flies 40 further out, 25 higher and 3 slower, so they never
 * form a fixed group.
 */
export default {
  'ef/changjing/campfire': [smoke(95, 36, 0x8a847c), ...burning(8, 112)],
  'ef/changjing/brazier': burning(82, 92),
  'ef/changjing/incense': [smoke(105, 20, 0xe4e6ee)],
  'ef/changjing/mist': [mist(0xeaf2f4)],
  'ef/changjing/caveMist': [mist(0x7fb4dc)],
  'ef/changjing/fireflies': fireflies([0xd8ff4a, 0xffd83c]),
  'ef/changjing/spores': fireflies([0x3fe0c8, 0x6a8cff, 0xb46aff]),
  'ef/changjing/egrets': egrets,
  'ef/changjing/petals': [petals],
  'ef/changjing/spray': spray,
  'ef/changjing/teleport': teleport,
} satisfies Effects;
