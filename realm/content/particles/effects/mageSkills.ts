// The rune master: fire, ice and thunder, called up out of seals.
import { emblems } from '../emblems';
import {
  crater,
  crown,
  debris,
  flash,
  FORWARDS,
  embers,
  gathering,
  HANDS,
  hues,
  motes,
  pool,
  seal,
} from '../motifs';
import {
  shockwave,
  shower,
  SOOT,
  sparks,
  splash,
  standing,
  strewn,
  tail,
  UP,
  WIND_UP,
  type Hue,
} from '../motifs';
import {
  along,
  breathe,
  burst,
  card,
  easeOut,
  fade,
  ground,
  joined,
  line,
  onCircle,
  ribbon,
} from '../recipes';
import { solid, spike, spiral, type Effects } from '../recipes';
import common from './common';

/**
 * Builds the mage's fire, ice and thunder effects and exports them as layer lists by key. Two
 * factories supply most of the casts: casting gathers a spell between the hands, invoking winds it
 * up to a point overhead, and both let it go at WIND_UP. Impacts that strike many places share one
 * set of positions and times between their layers, so a bolt or meteor meets its own ring and
 * flare. The fireball's flight is borrowed from the common effects, so a change there shows here
 * too.
 */
const { fire, ice, thunder } = hues;
const released = { start: WIND_UP };

/** A spell gathers between the hands, and leaves forwards. */
const casting = (hue: Hue, sign = emblems.sigil) => [
  ...seal(sign, hue, 88, { time: 650 }),
  ...gathering(hue),
  ...flash(hue, HANDS, 170, released),
  sparks(hue, { ...released, at: HANDS, count: 12, towards: FORWARDS, cone: 32, life: 380, gravity: 0 }),
  motes(hue, 70, { life: 520, over: 250 }),
];

/** A spell winds up around the caster, and leaves to the sky. */
const OVERHEAD = [0, 255, 0] as const;
/**
 * The two ribbons start half a turn apart and narrow from radius 84 to 26 as they climb 250,
 * ending just under OVERHEAD, where the flash appears. Their sweep lasts WIND_UP + 30, so the
 * flash breaks out just before the tips arrive.
 */
const invoking = (hue: Hue, sign = emblems.sigil) => [
  ...seal(sign, hue, 100, { time: 750 }),
  ...[0, 180].map((from) =>
    ribbon({
      picture: 'slash',
      path: spiral({ radius: 84, topRadius: 26, height: 250, turns: 1.2, from }),
      width: 40,
      sweep: WIND_UP + 30,
      time: 600,
      color: [hue.main, hue.deep],
      blend: 'cover',
    }),
  ),
  ...flash(hue, OVERHEAD, 190, { ...released, time: 320 }),
  motes(hue, 80, { speed: 260, life: 560 }),
];

/**
 * Shared by the fireball, the single fire hit and the meteor landings. The repeated fire.main
 * holds the middle of the ramp, so the blast stays bright for longer before it darkens.
 */
const billow = {
  picture: 'blast',
  color: [fire.light, fire.main, fire.main, fire.deep],
  blend: 'cover',
  // It thins as it darkens, so that it hides nobody for long.
  alpha: [1, 0.85, 0.4, 0.1],
} as const;

/**
 * The blast, flash and sparks sit about 100 above the ground, where the ball bursts, while crater
 * and shockwave stay below. Negative gravity makes the five billows drift upwards.
 */
const fireballImpact = [
  ...crater(fire, 85, { time: 900 }),
  ...shockwave(fire, 105, { time: 400 }),
  burst({
    ...billow,
    count: 5,
    life: 520,
    over: 90,
    size: 165,
    vary: 0.35,
    tumble: 70,
    at: [0, 105, 0],
    from: { sphere: 30 },
    outwards: true,
    speed: 70,
    gravity: -200,
  }),
  ...flash(fire, [0, 105, 0], 330, { time: 240 }),
  sparks(fire, { at: [0, 100, 0] }),
  embers(fire, 60, { start: 150 }),
];

/** Crystals in a row, which break out of the ground one cluster after the other. */
const SPEAR = { length: 460, clusters: 6, time: 240 };
/**
 * Maps 0 to 1 onto the row, with z from 60 to 460. The clusters read single points from it, and
 * the mist and sparks run along it, so they stay on the same line.
 */
const furrow = line([0, 10, 60], [0, 10, SPEAR.length]);
/**
 * Expects i from 0 to SPEAR.clusters - 1. Later clusters are taller and thicker: the middle
 * crystal grows from 70 at i = 0 to 145 at i = 5.
 */
const cluster = (i: number) => {
  const height = 70 + i * 15;
  const crystals = [0, 1, 2, 3, 4].map((k) => {
    // The 50 degrees per cluster turn each one against the last, so that the row doesn't repeat
    // the same shape.
    const towards = k * 85 + i * 50;
    // k = 0 is falsy and gives the tall middle crystal; the other four lean outwards around it.
    // Their shares of the height are 0.55, 0.68, 0.42 and 0.55, so in the first cluster they
    // measure 38.5, 47.6, 29.4 and 38.5.
    return k
      ? spike(9 + i, height * (0.42 + (k % 3) * 0.13), { at: onCircle(towards, 18), lean: 34, towards })
      : spike(13 + i * 1.4, height, { lean: 20 });
  });
  // Each cluster starts 240 / 6 = 40 after the one before, so the last begins at 200 and ends at
  // 1000, within the haze's 1100. The pairs in grow are a share of the time and a scale: it shoots
  // up past full size by 80, settles at 144, holds until 600 and then sinks.
  return solid({
    picture: 'crystal',
    mesh: joined(crystals),
    color: 0x6cc0ff,
    at: [i % 2 ? 12 : -12, 0, furrow((i + 0.3) / SPEAR.clusters)[2]],
    start: (i * SPEAR.time) / SPEAR.clusters,
    time: 800,
    grow: [
      [0, 0.1],
      [0.1, 1.15],
      [0.18, 1],
      [0.75, 1],
      [1, 0.6],
    ],
    alpha: fade(0.02, 0.75, 0.92),
  });
};
/**
 * Snowflakes, mist and sparks are spread over SPEAR.time like the clusters, so the frost runs
 * forwards in step with the crystals. The haze is 560 long around z = 240 and so reaches past both
 * ends of the row.
 */
const iceSpearImpact = [
  ground({
    picture: 'haze',
    size: [220, 560],
    at: [0, 1, 240],
    color: ice.deep,
    blend: 'cover',
    time: 1100,
    alpha: fade(0.15, 0.6, 0.7),
  }),
  along({
    picture: emblems.snowflake,
    path: line([0, 2, 70], [0, 2, SPEAR.length + 30]),
    count: SPEAR.clusters,
    over: SPEAR.time,
    life: 900,
    size: 105,
    lie: 'flat',
    color: ice.light,
    blend: 'cover',
    alpha: fade(0.06, 0.55, 0.6),
  }),
  ...Array.from({ length: SPEAR.clusters }, (_, i) => cluster(i)),
  along({
    picture: 'smoke',
    path: furrow,
    count: 14,
    over: SPEAR.time,
    life: 800,
    size: 64,
    growTo: 1.7,
    tumble: 40,
    scatter: 20,
    at: [0, 24, 0],
    heading: 'random',
    speed: 30,
    color: ice.light,
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.3),
  }),
  along({
    picture: 'spark',
    path: furrow,
    count: 32,
    over: SPEAR.time,
    life: 750,
    size: 34,
    vary: 0.6,
    growTo: 0.3,
    scatter: 30,
    at: [0, 40, 0],
    heading: () => UP,
    speed: 260,
    uneven: true,
    gravity: 260,
    color: [ice.light, ice.main],
  }),
];

/**
 * A lean of 90 lays the spikes flat along the flight. The two small ones point to 156 and 204
 * degrees, backwards like barbs, and the whole mesh turns around FORWARDS.
 */
const iceSpearFlight = [
  ...tail(ice, 64, { gravity: 120 }),
  card({ picture: 'glow', size: 100, color: ice.main, time: 400, lasting: true, alpha: 0.6 }),
  solid({
    picture: 'crystal',
    color: 0x6cc0ff,
    time: 400,
    lasting: true,
    axis: FORWARDS,
    spin: 400,
    mesh: joined([
      spike(12, 140, { at: [0, 0, -60], lean: 90 }),
      ...[-1, 1].map((side) => spike(7, 56, { at: [0, 0, -10], lean: 90, towards: 180 + side * 24 })),
    ]),
  }),
];

/** One great stroke, and smaller ones all around it. */
const STORM = 220;
/**
 * Spread into the rings, bolts and flares, so that the three meet at the same spots and moments.
 * The count must match the 7 points asked of strewn.
 */
const strokes = { path: strewn(STORM * 0.9, 7), count: 7, start: 60, over: 420 };
/**
 * The great bolt is drawn twice, first covering in the deep tone and then additive in the main
 * one: added light can only brighten, so the dark layer gives it an outline on pale ground. The
 * dips in its alpha make it flicker. It has no start of its own, and the smaller strokes follow
 * from 60 on.
 */
const chainThunderImpact = [
  pool(thunder, STORM, { time: 1050 }, 0.7),
  ...crater(thunder, STORM * 0.75, { time: 1050 }),
  ...shockwave(thunder, STORM),
  along({
    ...strokes,
    picture: 'wave',
    life: 340,
    size: 40,
    growTo: 3.2,
    lie: 'flat',
    at: [0, 2, 0],
    color: thunder.main,
    blend: 'cover',
  }),
  along({
    ...strokes,
    picture: emblems.bolt,
    life: 230,
    size: [95, 300],
    at: standing(285),
    color: thunder.main,
    blend: 'cover',
    alpha: [1, 1, 0.6, 1, 0],
  }),
  along({ ...strokes, picture: 'flare', life: 260, size: 120, at: [0, 20, 0], color: thunder.main }),
  ...(['cover', 'add'] as const).map((blend) =>
    card({
      picture: emblems.bolt,
      size: [190, 470],
      origin: [0.5, 0.03],
      at: [0, 40, -40],
      time: 360,
      color: blend === 'add' ? thunder.main : thunder.deep,
      blend,
      alpha: [1, 1, 0.5, 1, 0.7, 0],
    }),
  ),
  ...flash(thunder, [0, 30, 0], 280),
  sparks(thunder, { count: 26, speed: 520, at: [0, 20, 0] }),
  motes(thunder, STORM * 0.85, { start: 250, speed: 70, twinkle: { by: 0.4, every: 110 } }),
];

/**
 * Used by the chant and by the flare of the falling fire.
 */
const chanting = { time: 900, lasting: true };
/**
 * The layers are lasting, as a chant has no fixed end. The sigil doubles from 120 to 240 within
 * 200, while the flare overhead takes 900 to swell from 60 to 168, so the charge seems to build
 * after the seal has opened.
 */
const fireRainChant = [
  ground({
    ...chanting,
    picture: 'haze',
    size: 290,
    color: fire.deep,
    blend: 'cover',
    alpha: breathe(0.45, 0.65),
  }),
  ground({
    ...chanting,
    picture: emblems.sigil,
    size: 120,
    swell: { to: 2, within: 200 },
    spin: 80,
    color: fire.main,
    blend: 'cover',
  }),
  burst({
    picture: 'flame',
    count: 14,
    life: 560,
    lasting: true,
    size: [58, 100],
    vary: 0.3,
    at: standing(78),
    from: { ring: 104 },
    orbit: 80,
    color: [fire.light, fire.main, fire.deep],
    blend: 'cover',
    alpha: fade(0.25, 0.6, 0.9),
  }),
  embers(fire, 90, { lasting: true, speed: 280, life: 800 }),
  card({
    ...chanting,
    picture: 'flare',
    size: 60,
    at: OVERHEAD,
    swell: { to: 2.8, within: 900 },
    spin: 120,
    color: fire.main,
    blend: 'cover',
  }),
];

const RAIN = 260;
/**
 * One shower for streaks, scorch marks, rings and blasts, so that each meteor bursts where it
 * comes down. Its radius of about 229 keeps the landings inside the pool of 260.
 */
const meteors = shower({ radius: RAIN * 0.88, count: 16, over: 750 });
/**
 * Each meteor has two streaks, a wide deep one and a shorter light one drawn over it as the core.
 * The soot lies flat and lives 800, so it outlasts the ring, blast and flare of its landing.
 */
const fireRainImpact = [
  pool(fire, RAIN, { time: 1600 }, 0.4),
  ground({
    picture: emblems.sigil,
    size: RAIN * 2.15,
    time: 1400,
    spin: 16,
    grow: easeOut(0.7, 1, 9),
    color: [fire.main, fire.deep],
    blend: 'cover',
    alpha: fade(0.08, 0.6, 0.5),
  }),
  meteors.landing({
    picture: 'smoke',
    size: 130,
    life: 800,
    lie: 'flat',
    color: SOOT,
    blend: 'cover',
    alpha: fade(0.05, 0.5, 0.6),
  }),
  meteors.landing({
    picture: 'wave',
    size: 40,
    growTo: 4,
    life: 320,
    lie: 'flat',
    color: [fire.main, fire.deep],
    blend: 'cover',
  }),
  meteors.falling({ picture: 'streak', size: [270, 78], color: fire.deep, blend: 'cover' }, 90),
  meteors.falling({ picture: 'streak', size: [170, 48], color: fire.light }, 55),
  meteors.landing({ ...billow, size: 165, life: 520, vary: 0.25, tumble: 50, at: [0, 48, 0], gravity: -260 }),
  meteors.landing({ picture: 'flare', size: 170, life: 170, at: [0, 30, 0], color: fire.main }),
  embers(fire, RAIN * 0.9, { start: 250, over: 750, count: 46 }),
];

/**
 * The crown starts 60 before WIND_UP and leads into the bubble, which opens from 108 to 270 as
 * shards and snowflakes fly off.
 */
const iceShieldCast = [
  ...seal(emblems.snowflake, ice, 125, { time: 900 }),
  ...gathering(ice, [0, 110, 0]),
  ...crown(ice, [95, 190, 70], { start: WIND_UP - 60, time: 560 }),
  card({
    picture: 'bubble',
    size: 270,
    at: [0, 92, 0],
    ...released,
    time: 420,
    grow: easeOut(0.4, 1),
    color: ice.main,
    blend: 'cover',
  }),
  debris(70, { ...released, color: ice.light, size: 20, speed: 430, gravity: 900 }),
  motes(ice, 110, { ...released, picture: emblems.snowflake, size: 34, tumble: 120, life: 800 }),
];

/** Whom the spear goes through has this at his feet: it bursts where the spear flies. */
const PIERCED = [0, 110, 0] as const;

/**
 * The fire hit drops the first layer of the splash and puts a billow in its place, while the ice
 * hit keeps the whole splash but raises it to PIERCED. In the thunder cast the bolt starts at
 * OVERHEAD together with the flash of invoking.
 */
export default {
  'ef/skill/fireball_cast': casting(fire),
  'ef/skill/fireball_flight': common['ef/common/fireball'],
  'ef/skill/fireball_impact': fireballImpact,
  'ef/skill/fire_hit': [card({ ...billow, size: 125, time: 400 }), ...splash(fire).slice(1)],
  'ef/skill/iceSpear_cast': casting(ice, emblems.snowflake),
  'ef/skill/iceSpear_flight': iceSpearFlight,
  'ef/skill/iceSpear_impact': iceSpearImpact,
  'ef/skill/ice_hit': [
    ...splash(ice, { at: PIERCED }),
    debris(10, { at: PIERCED, color: ice.light, size: 20, cone: 70, speed: 260, life: 500 }),
  ],
  'ef/skill/chainThunder_cast': [
    ...invoking(thunder),
    card({
      picture: emblems.bolt,
      size: [80, 220],
      origin: [0.5, 0.03],
      at: OVERHEAD,
      ...released,
      time: 240,
      color: thunder.main,
      blend: 'cover',
      alpha: [1, 1, 0.6, 1, 0],
    }),
  ],
  'ef/skill/chainThunder_impact': chainThunderImpact,
  'ef/skill/fireRain_chant': fireRainChant,
  'ef/skill/fireRain_cast': invoking(fire),
  'ef/skill/fireRain_flight': [
    ...tail(fire, 80, { picture: 'glow' }),
    card({ ...chanting, picture: 'flare', size: 110, spin: 300, color: fire.main, blend: 'cover' }),
  ],
  'ef/skill/fireRain_impact': fireRainImpact,
  'ef/skill/iceShield_cast': iceShieldCast,
} satisfies Effects;
