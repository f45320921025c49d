// What monsters and weapons carry with them; their models name it.
import { emblems } from '../emblems';
import { debris, embers, hues, UP, type Hue } from '../motifs';
import { along, breathe, burst, card, fade, ground, line, model, tube, wake, type Effects } from '../recipes';

const { blood, fire, ghost, gold, ice, thunder } = hues;
/**
 * A default for the layers that run by `time`; a layer that needs another value must set it after
 * the spread.
 */
const lasting = { time: 1800, lasting: true, blend: 'cover' } as const;

/**
 * Only the hue differs between auras. The three `breathe` tracks share one `time`, so haze, sigil
 * and rays swell together, and since such a track ends where it began, the loop has no seam. The
 * rays are the faintest, at most 0.38, because they stand around the body.
 */
const aura = (hue: Hue) => [
  ground({ ...lasting, picture: 'haze', size: 270, color: hue.deep, alpha: breathe(0.5, 0.75) }),
  ground({
    ...lasting,
    picture: emblems.sigil,
    size: 190,
    spin: -22,
    color: hue.main,
    alpha: breathe(0.45, 0.8),
  }),
  model({
    ...lasting,
    picture: emblems.rays,
    mesh: tube(70, 150, 92),
    scroll: [0.12, 0],
    color: hue.main,
    alpha: breathe(0.2, 0.38),
  }),
  embers(hue, 75, { warm: true, count: 14, life: 1500, size: 22, speed: 130, orbit: 40 }),
];

/**
 * The two flames start half a turn apart on a circle of radius 56 at height 115, and keep opposite
 * each other as they orbit at one speed. Their `time` of 640 comes after the spread and so
 * replaces 1800.
 */
const wisp = [
  ground({
    ...lasting,
    picture: 'haze',
    size: 170,
    color: ghost.main,
    blend: 'screen',
    alpha: breathe(0.3, 0.5),
  }),
  wake({
    picture: 'glow',
    count: 14,
    life: 1300,
    lasting: true,
    size: 22,
    vary: 0.6,
    growTo: 0.3,
    at: [0, 80, 0],
    from: { box: [30, 50, 30] },
    towards: UP,
    speed: 50,
    color: [ghost.light, ghost.main],
  }),
  ...[0, 180].map((from) =>
    card({
      ...lasting,
      time: 640,
      picture: 'flame',
      size: [30, 50],
      at: [0, 115, 56],
      orbit: { speed: 90, from },
      color: ghost.main,
    }),
  ),
];

/** Lights that run along a blade of some length. */
function gleam(hue: Hue, length: number) {
  // The blade runs down the negative y axis, and its first 22 stay without lights. A `length` of
  // 105 leaves 83 to light up, and 92 leaves 70. The counts are fixed, so the lights lie closer on
  // a shorter blade. `length` must be above 22, or the path would turn round.
  const edge = { path: line([0, -22, 0], [0, -length, 0]), lasting: true, heading: 'random' } as const;
  return [
    along({
      ...edge,
      picture: 'haze',
      count: 12,
      life: 900,
      size: 42,
      color: hue.main,
      blend: 'screen',
      alpha: fade(0.3, 0.6, 0.7),
    }),
    along({
      ...edge,
      picture: 'spark',
      count: 7,
      life: 700,
      size: 30,
      vary: 0.5,
      scatter: 5,
      speed: 22,
      color: hue.light,
    }),
  ];
}

/**
 * On the same negative y axis as the blades in `gleam`. Glow and burst both use it, so they stay
 * on one point.
 */
const STAFF_HEAD = [0, -103, 0] as const;

/**
 * The models' variants name these keys in `effect`, such as `ef/monster/iceAura` and
 * `ef/weapon/fire`, so a renamed key must be changed there too.
 */
export default {
  'ef/monster/wisp': wisp,
  'ef/monster/bloodAura': aura(blood),
  'ef/monster/fireAura': aura(fire),
  'ef/monster/iceAura': aura(ice),
  'ef/monster/ghostAura': aura(ghost),
  'ef/monster/goldAura': aura(gold),
  'ef/monster/thunderAura': aura(thunder),
  'ef/monster/stoneAura': [
    ...aura(thunder),
    debris(0, {
      warm: true,
      count: 7,
      life: 3000,
      size: 22,
      vary: 0.5,
      from: { ring: 85 },
      cone: 0,
      speed: 55,
      gravity: 0,
      tumble: 60,
      orbit: 35,
      alpha: fade(0.15, 0.75),
    }),
  ],
  'ef/weapon/fire': [
    card({
      ...lasting,
      picture: 'glow',
      size: 88,
      at: STAFF_HEAD,
      color: fire.main,
      pulse: { by: 0.2, every: 420 },
    }),
    burst({
      picture: 'glow',
      count: 10,
      life: 700,
      lasting: true,
      size: 24,
      vary: 0.5,
      growTo: 0.3,
      at: STAFF_HEAD,
      from: { sphere: 8 },
      outwards: true,
      speed: 42,
      color: [fire.light, fire.main, fire.deep],
    }),
  ],
  'ef/weapon/gold': gleam(gold, 105),
  'ef/weapon/thunder': gleam(thunder, 92),
} satisfies Effects;
