// The guardian: gold and crimson, steel and broken ground.
import { emblems } from '../emblems';
import { blade, crater, crown, debris, dust, flash, embers, gathering, hues, motes, pool } from '../motifs';
import { rocks, SAND, seal, shockwave, sparks, UP, WIND_UP } from '../motifs';
import { along, arc, burst, card, easeIn, easeOut, fade, ground, model, trail, wake, tube } from '../recipes';
import type { Effects } from '../recipes';

/**
 * Builds the guardian's skill effects as flat lists of layers and exports them by key. The casts
 * are timed by hand: a glint or gathering comes first, then overlapping blade sweeps, then
 * whatever the blow throws up. Impacts work outwards from a radius constant or from fixed sizes,
 * with ground layers, then dust, rocks and sparks. The steel hue, gold with a crimson deep tone,
 * runs through most of the skills and ties them together. Within a list the start offsets matter,
 * since they make separate layers read as one movement.
 */
const { gold, blood } = hues;
/** The gold of a blade, cooling to crimson. */
const steel = { ...gold, deep: blood.deep };
/**
 * Spread into the options of layers that belong to the moment of the blow, in the slash and in the
 * war cry.
 */
const struck = { start: WIND_UP };

/** The light that runs over a raised blade. */
const glint = (x: number) =>
  card({
    picture: 'spark',
    size: 120,
    at: [x, 190, 0],
    time: 220,
    spin: 260,
    grow: [0.2, 1, 0.3],
    color: gold.main,
    blend: 'cover',
  });

/**
 * The gold blade sweeps from 120 to 320 and the smaller crimson one from 150 to 350, so the red
 * trails the gold by 30. Only the first layer of the red blade is kept. The angles fall here and
 * rise in the sweep, and the glint changes sides with them.
 */
const slashCast = [
  glint(50),
  ...blade(blood, {
    radius: 150,
    angles: [115, -85],
    width: 110,
    at: [0, 88, 0],
    tilt: [0, 0, 9],
    start: 150,
    sweep: 200,
  }).slice(0, 1),
  ...blade(steel, { radius: 170, angles: [110, -95], width: 100, tilt: [0, 0, 9], start: 120, sweep: 200 }),
  ...flash(gold, [0, 100, 130], 180, { ...struck, time: 200 }),
  sparks(steel, { ...struck, at: [0, 100, 120], count: 10, towards: [-0.6, 0, 1], cone: 35, life: 340 }),
];

const SWEEP = 220;
/**
 * Smoke and streaks are born from 170 to 360, while the blades sweep from 120 to 330 and from 160
 * to 370. Both arcs run the same way as the blades, so dust and streaks seem torn up by the
 * passing edge. Shift these starts together.
 */
const sweepCast = [
  glint(-60),
  ground({
    picture: 'haze',
    size: [480, 330],
    at: [0, 1, 100],
    start: 150,
    time: 600,
    color: blood.deep,
    blend: 'cover',
    alpha: fade(0.2, 0.35, 0.5),
  }),
  along({
    picture: 'smoke',
    path: arc(SWEEP * 0.7, -80, 80),
    count: 14,
    start: 170,
    over: 190,
    life: 620,
    size: 66,
    growTo: 1.7,
    tumble: 60,
    at: [0, 20, 0],
    // The arc is centred on the caster, so a point on it is also the direction outwards from him.
    // This would no longer hold for a path with another centre.
    heading: (point) => point,
    speed: 230,
    brake: 1,
    color: SAND,
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.42),
  }),
  ...blade(blood, {
    radius: SWEEP + 15,
    angles: [-105, 100],
    width: 150,
    at: [0, 62, 0],
    start: 120,
    sweep: 210,
  }),
  ...blade(steel, {
    radius: SWEEP - 25,
    angles: [-125, 110],
    width: 76,
    at: [0, 92, 0],
    tilt: [0, 0, -7],
    start: 160,
    sweep: 210,
  }).slice(0, 2),
  along({
    picture: 'streak',
    path: arc(SWEEP * 0.8, -75, 75),
    count: 18,
    start: 170,
    over: 190,
    life: 340,
    size: [96, 22],
    vary: 0.5,
    lie: 'stretched',
    scatter: 14,
    at: [0, 70, 0],
    heading: (point) => point,
    speed: 420,
    brake: 0.8,
    color: [gold.light, blood.main],
    blend: 'cover',
  }),
];

/** It goes with the caster, and leaves its dust behind. */
const rushing = { start: 130, time: 400 };
/**
 * Trail, bow wave, dust and streaks take their start from rushing, so moving it shifts the whole
 * dash. The trail and the bow wave last until 530, but the last puffs are born at 430 and live
 * 520, so dust still hangs behind him until 950. The streaks fly towards negative z, against his
 * run.
 */
const chargeCast = [
  pool(steel, 90, { time: 520 }),
  ...gathering(gold, [0, 100, 70], rushing.start + 40),
  trail({
    ...rushing,
    picture: 'streak',
    width: 130,
    color: blood.main,
    blend: 'cover',
    alpha: fade(0.1, 0.7, 0.7),
  }),
  wake({
    picture: 'smoke',
    count: 14,
    start: rushing.start,
    over: 300,
    life: 520,
    size: 66,
    growTo: 1.8,
    tumble: 60,
    at: [0, 20, 0],
    from: { disc: 26 },
    color: SAND,
    blend: 'cover',
    alpha: fade(0.15, 0.3, 0.5),
  }),
  // The bow wave of air that he drives before him.
  ...(['cover', 'add'] as const).map((blend) =>
    model({
      ...rushing,
      picture: emblems.rays,
      mesh: tube(3, 300, 135),
      tilt: [-90, 0, 0],
      at: [0, 95, 140],
      scroll: [2, 0],
      color: blend === 'add' ? gold.main : blood.main,
      blend,
      alpha: fade(0.15, 0.7, 0.7),
    }),
  ),
  burst({
    picture: 'streak',
    count: 20,
    start: rushing.start,
    life: 220,
    over: 240,
    size: [170, 22],
    vary: 0.5,
    lie: 'stretched',
    at: [0, 90, 10],
    from: { box: [65, 75, 50] },
    towards: [0, 0, -1],
    speed: 600,
    color: [gold.light, gold.main],
    blend: 'cover',
  }),
];

const chargeImpact = [
  ...crater(steel, 90, { time: 800 }),
  ...shockwave(steel, 135, { time: 420 }),
  dust(110),
  card({
    picture: 'wave',
    size: 250,
    at: [0, 100, 0],
    time: 300,
    grow: easeOut(0.2, 1),
    color: [gold.main, blood.main],
    blend: 'cover',
    alpha: fade(0.08, 0.3, 0.8),
  }),
  ...flash(steel, [0, 100, 0], 260),
  sparks(steel, { at: [0, 90, 0], speed: 480 }),
];

/**
 * The ring shrinks from 330 to about 50, drawing the eye in as the weapon rises. A tilt of 80
 * degrees stands the blade's arc almost upright, which makes an overhead chop of what would
 * otherwise be a level sweep.
 */
const quakeCast = [
  pool(steel, 110, { time: 420 }),
  ground({
    picture: 'wave',
    size: 330,
    time: WIND_UP + 40,
    grow: easeIn(1, 0.15),
    color: gold.main,
    blend: 'cover',
    alpha: fade(0.4, 0.9, 0.7),
  }),
  ...gathering(gold, [0, 240, 10], WIND_UP - 60),
  ...blade(steel, {
    radius: 190,
    angles: [120, -35],
    width: 120,
    at: [0, 90, 0],
    tilt: [0, 0, 80],
    start: 110,
    sweep: 170,
  }),
];

const QUAKE = 260;
/**
 * The inner ring of nine rocks breaks out at 30 at a radius of about 125, the outer fifteen at 110
 * and 208. The delay makes the ground seem to burst from the centre outwards, so keep the farther
 * ring later. Embers follow at 200, once both rings are moving.
 */
const quakeImpact = [
  ...crater(steel, QUAKE),
  ...shockwave(steel, QUAKE),
  rocks({ radius: QUAKE * 0.48, count: 9, height: 62, start: 30 }),
  rocks({ radius: QUAKE * 0.8, count: 15, height: 84, start: 110 }),
  dust(QUAKE),
  ...crown(gold, [70, 220, 170], { time: 420 }),
  ...flash(gold, [0, 24, 0], 300, { time: 220 }),
  debris(QUAKE * 0.7),
  embers(steel, QUAKE * 0.8, { start: 200 }),
];

/**
 * Shared by the gathering and the waves, so the breath collects where the cry comes out. "as
 * const" keeps it a tuple of three.
 */
const MOUTH = [0, 165, 0] as const;
const warCryCast = [
  ...seal(emblems.thorns, blood, 120, { time: 850 }),
  ...gathering(blood, MOUTH),
  ...crown(blood, [62, 270, 105], { start: WIND_UP - 40 }),
  burst({
    picture: 'wave',
    count: 3,
    ...struck,
    over: 330,
    life: 380,
    size: 70,
    growTo: 5,
    at: MOUTH,
    color: [gold.main, blood.main],
    blend: 'cover',
    alpha: fade(0.1, 0.3, 0.7),
  }),
  motes(steel, 80, {
    ...struck,
    picture: emblems.chevrons,
    count: 8,
    size: 40,
    vary: 0.3,
    growTo: 0.8,
    cone: 0,
    speed: 300,
    towards: UP,
  }),
];

/** The cry runs out, and draws everything back in. */
const CRY = 380;
/**
 * Dust and streaks start on rings and get a negative speed, which carries them inwards. Ring and
 * speed both scale with CRY, so a wider cry also pulls faster. The thorns shrink from 874 to about
 * 219 over the same stretch. The pull begins between 120 and 160, before the outward wave has
 * finished at 380.
 */
const warCryImpact = [
  ...shockwave(blood, CRY, { time: 380 }).slice(0, 1),
  ground({
    picture: emblems.thorns,
    size: CRY * 2.3,
    start: 160,
    time: 520,
    spin: -110,
    grow: easeIn(1, 0.25),
    color: [blood.deep, blood.main],
    blend: 'cover',
    alpha: fade(0.2, 0.7, 0.8),
  }),
  dust(CRY, {
    start: 150,
    life: 600,
    from: { ring: CRY * 0.9 },
    speed: -CRY * 1.1,
    brake: 0,
    growTo: 0.6,
    alpha: fade(0.25, 0.5, 0.3),
  }),
  burst({
    picture: 'streak',
    count: 40,
    start: 120,
    over: 260,
    life: 380,
    size: [170, 30],
    vary: 0.5,
    growTo: 0.5,
    lie: 'stretched',
    at: [0, 30, 0],
    from: { ring: CRY },
    outwards: true,
    speed: -CRY * 2.1,
    color: [blood.main, gold.main],
    blend: 'cover',
    alpha: fade(0.25, 0.75),
  }),
];

/**
 * Slash and sweep have a cast only; the other three skills add an impact.
 */
export default {
  'ef/skill/slash_cast': slashCast,
  'ef/skill/sweep_cast': sweepCast,
  'ef/skill/charge_cast': chargeCast,
  'ef/skill/charge_impact': chargeImpact,
  'ef/skill/quake_cast': quakeCast,
  'ef/skill/quake_impact': quakeImpact,
  'ef/skill/warCry_cast': warCryCast,
  'ef/skill/warCry_impact': warCryImpact,
} satisfies Effects;
