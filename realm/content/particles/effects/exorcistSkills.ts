// The exorcist: swords of jade light, paper charms, the lotus and the two fishes.
import { emblems } from '../emblems';
import {
  blade,
  crown,
  flash,
  FORWARDS,
  gathering,
  HANDS,
  hues,
  motes,
  pool,
  seal,
  shockwave,
} from '../motifs';
import { shower, sparks, splash, tail, UP, WIND_UP, type Hue } from '../motifs';
import { along, arc, burst, card, easeOut, fade, ground, joined, model } from '../recipes';
import { ribbon, spiral, surface, tube, type Effects } from '../recipes';

/**
 * Builds the layer lists for the exorcist's skills and exports them under their effect keys.
 * Motifs and recipes are called as the module loads, and their results are put into flat arrays: a
 * helper that returns several layers is spread, one that returns a single layer is not. WIND_UP
 * ties the phases of a cast together, because flashes and sparks start on it. The constants
 * POISON, RAIN and TRAP do the same for space, so a change to one rescales the layers derived from
 * it.
 */
const { jade, gold, life, venom } = hues;
const miasma = { light: venom.light, main: 0xa03ce8, deep: venom.deep };
const PAPER = 0xffc21f;
const released = { start: WIND_UP };

/** Charms that circle the caster. */
const charms = (color: number) =>
  along({
    picture: emblems.charm,
    path: arc(84, 0, 360),
    count: 5,
    life: 620,
    size: 58,
    at: [0, 70, 0],
    heading: () => UP,
    speed: 110,
    orbit: 300,
    color,
    blend: 'cover',
    alpha: fade(0.15, 0.65),
  });

/**
 * The paper colour can be swapped without touching the hue: the poison cast passes venom.main,
 * while healing and taiji keep the default. Only the flash waits for WIND_UP. The result is a flat
 * list, so it can be exported as it is or spread into a longer one.
 */
const praying = (hue: Hue, paper = PAPER) => [
  ...seal('runes', hue, 95),
  charms(paper),
  ...gathering(hue),
  ...flash(hue, HANDS, 150, released),
];

/** Two crossed sheets, so that it shows from all sides. */
function swordMesh(length: number) {
  // With u and v from 0 to 1, u runs along the sword on z and v across it. A length of 170 gives z
  // from -85 to 85 and a width of a quarter of that, 21.25 to either side.
  const sheet = (x: number, y: number) =>
    surface(1, 1, (u, v) => [((0.5 - v) * x * length) / 4, ((0.5 - v) * y * length) / 4, (u - 0.5) * length]);
  return joined([sheet(0, 1), sheet(1, 0)]);
}

/**
 * Without "as const" the blend would widen to a plain string when this is spread into the layers.
 */
const flying = { time: 500, lasting: true, blend: 'cover' } as const;
const flyingSwordFlight = [
  ...tail(jade, 60),
  model({ ...flying, picture: emblems.sword, mesh: swordMesh(170), color: jade.main }),
];

/** A card, which points down however its missile tumbles. */
const swordRainFlight = [
  ...tail(jade, 44).slice(0, 2),
  card({ ...flying, picture: emblems.sword, size: [150, 56], angle: -90, color: jade.main }),
];

/**
 * The blade sweeps 260 degrees in WIND_UP, the same value on which the flash and sparks start, so
 * changing it moves the swing and the release together. Zero gravity lets the sparks fly straight
 * ahead.
 */
const flyingSwordCast = [
  ...seal('runes', jade, 82, { time: 600 }),
  ...blade(jade, {
    radius: 95,
    angles: [-250, 10],
    width: 44,
    at: [0, 115, 0],
    tilt: [0, 0, 12],
    sweep: WIND_UP,
  }),
  ...flash(jade, HANDS, 160, released),
  sparks(jade, { ...released, at: HANDS, count: 10, towards: FORWARDS, cone: 22, life: 340, gravity: 0 }),
];

/**
 * A radius, while ground sizes are full widths: 2.2 times 200 gives a puddle 440 across. The
 * crown's height of 200 is written out separately and doesn't follow this value.
 */
const POISON = 200;
/**
 * The second puddle uses the same picture, so it is smaller and turned by 140 degrees to keep the
 * outlines from coinciding. The last smoke appears at 400 and lives 1150, which ends it at 1550,
 * just before the large puddle goes at 1600.
 */
const poisonImpact = [
  pool(miasma, POISON, { time: 1600 }, 0.75),
  ground({
    picture: emblems.puddle,
    size: POISON * 2.2,
    time: 1600,
    grow: easeOut(0.25, 1, 8),
    color: [0xd070ff, miasma.main, miasma.deep],
    blend: 'cover',
    alpha: fade(0.05, 0.6, 0.7),
  }),
  ground({
    picture: emblems.puddle,
    size: POISON * 1.3,
    angle: 140,
    time: 1400,
    grow: easeOut(0.2, 1, 5),
    color: [venom.light, venom.main],
    blend: 'screen',
    alpha: fade(0.08, 0.5, 0.9),
  }),
  ...shockwave(miasma, POISON),
  burst({
    picture: 'smoke',
    count: 18,
    life: 1150,
    over: 400,
    size: 105,
    vary: 0.3,
    growTo: 1.7,
    tumble: 40,
    at: [0, 44, 0],
    from: { disc: POISON * 0.75 },
    towards: UP,
    cone: 30,
    speed: 65,
    orbit: 35,
    colors: [venom.light, miasma.main, miasma.main, venom.main],
    blend: 'cover',
    alpha: fade(0.2, 0.45, 0.5),
  }),
  ...crown({ ...venom, deep: venom.main }, [POISON * 0.55, 200, POISON * 0.8], { time: 750 }),
  ...flash(venom, [0, 40, 0], 220),
  sparks(venom, {
    towards: UP,
    cone: 50,
    speed: 480,
    gravity: 1200,
    brake: 0,
    life: 700,
    size: [48, 28],
    color: [venom.light, venom.main],
  }),
  motes(venom, POISON * 0.85, {
    picture: 'bubble',
    size: 32,
    growTo: 1.5,
    start: 150,
    over: 750,
    speed: 95,
    alpha: fade(0.15, 0.9),
  }),
];

/**
 * In the ribbons, from is both the starting angle and the colour switch: 0 is falsy and gives
 * life.main, 180 gives gold.light. Another first angle than 0 would turn both ribbons gold.
 */
const healImpact = [
  ...seal(emblems.lotus, life, 135, { time: 1250 }),
  ...crown(life, [70, 280], { time: 950 }).slice(0, 1),
  ...[0, 180].map((from) =>
    ribbon({
      picture: 'slash',
      path: spiral({ radius: 88, topRadius: 52, height: 240, turns: 1.5, from }),
      width: 30,
      start: 80,
      sweep: 560,
      time: 1100,
      color: from ? gold.light : life.main,
      blend: 'cover',
    }),
  ),
  motes(life, 100, {
    picture: emblems.petal,
    count: 18,
    size: 32,
    vary: 0.3,
    growTo: 0.8,
    tumble: 220,
    life: 950,
    speed: 230,
    orbit: 110,
    color: [0xffffff, 0xff9ec4],
  }),
  motes(life, 80, { over: 600, speed: 240, size: 48 }),
];

const swordRainCast = [
  ...seal('runes', jade, 110, { time: 800 }),
  along({
    picture: emblems.sword,
    path: arc(92, 0, 360),
    count: 8,
    over: 160,
    life: 520,
    size: [130, 50],
    lie: 'stretched',
    at: [0, 70, 0],
    // The place on the ring is ignored, so the eight swords rise side by side. They set off slowly
    // at 30, and the negative gravity then pulls them upwards ever faster.
    heading: () => UP,
    speed: 30,
    gravity: -2600,
    color: jade.main,
    blend: 'cover',
    alpha: fade(0.15, 0.75),
  }),
  ...crown(jade, [92, 230], { start: WIND_UP - 80, time: 480 }).slice(0, 1),
  motes(jade, 90, { ...released, speed: 320, life: 480, over: 200 }),
];

const RAIN = 240;
/**
 * The falling, landing and stuck layers are taken from this one shower, so they share its radius
 * of 216, its twenty swords and its spread of 750. Change these here, not layer by layer.
 */
const swords = shower({ radius: RAIN * 0.9, count: 20, over: 750 });
const sword = { picture: emblems.sword, size: [150, 56], color: jade.main, blend: 'cover' } as const;
/**
 * The stuck swords reuse the look of the falling ones and the same 55, so change both calls
 * together. Their alpha steps down to 0, which lets them fade out instead of vanishing at once.
 */
const swordRainImpact = [
  pool(jade, RAIN, { time: 1550 }, 0.65),
  ground({
    picture: 'runes',
    size: RAIN * 2.15,
    time: 1500,
    spin: -16,
    grow: easeOut(0.7, 1, 9),
    color: jade.main,
    blend: 'cover',
    alpha: fade(0.08, 0.65, 0.55),
  }),
  swords.landing({
    picture: 'wave',
    size: 26,
    growTo: 4.2,
    life: 340,
    lie: 'flat',
    color: jade.main,
    blend: 'cover',
  }),
  swords.falling({ picture: 'streak', size: [300, 34], color: jade.deep, blend: 'cover' }, 170),
  swords.falling(sword, 55),
  swords.stuck({ ...sword, alpha: [1, 0.8, 0.4, 0] }, 55),
  swords.landing({ picture: 'flare', size: 105, life: 190, at: [0, 16, 0], color: jade.main }),
  motes(gold, RAIN * 0.9, { start: 300, over: 650 }),
];

const TRAP = 125;
/**
 * Holds no size or time, because the cast card, the impact and the lying trap each set their own.
 */
const fishes = { picture: emblems.taiji, color: 0x5cf0d0, blend: 'cover' } as const;
const taijiImpact = [
  ...seal('runes', gold, TRAP * 1.25, { time: 900 }),
  ground({
    ...fishes,
    size: TRAP * 1.5,
    time: 900,
    spin: -260,
    grow: easeOut(0.2, 1, 6),
    alpha: fade(0.08, 0.55),
  }),
  ...shockwave(jade, TRAP * 1.4),
  ...crown(jade, [TRAP, 210], { time: 650 }),
  motes(gold, TRAP),
];

/** It shows for as long as the trap lies. */
const lying = { time: 6000, blend: 'cover' } as const;
/**
 * The first two numbers are shares of the lifetime. With 6000 the layers are fully lit at 360 and
 * begin to go at 5520, so they come and go together whatever their peak.
 */
const lit = (peak: number) => fade(0.06, 0.92, peak);
/**
 * The charms take lying.time as their life, as they are particles and have no time of their own.
 * Motes are born over 6000 - 1400 = 4600 and live 1400, so the last one dies as the trap ends;
 * lying.time must therefore stay above 1400.
 */
const taijiTrap = [
  ground({ ...lying, picture: 'haze', size: TRAP * 2.7, color: jade.deep, alpha: lit(0.6) }),
  ground({ ...lying, picture: 'runes', size: TRAP * 2.15, spin: 18, color: gold.main, alpha: lit(0.9) }),
  ground({ ...lying, ...fishes, size: TRAP * 1.12, spin: -50, alpha: lit(1) }),
  model({
    ...lying,
    picture: emblems.rays,
    mesh: tube(TRAP, 140),
    scroll: [0.06, 0],
    color: jade.main,
    alpha: lit(0.36),
  }),
  along({
    picture: emblems.charm,
    path: arc(TRAP, 0, 360),
    count: 5,
    life: lying.time,
    size: 58,
    at: [0, 85, 0],
    orbit: 30,
    color: PAPER,
    blend: 'cover',
    alpha: lit(1),
  }),
  motes(jade, TRAP * 0.9, { count: 40, over: lying.time - 1400, life: 1400, speed: 80 }),
];

/**
 * "satisfies" checks the table against Effects but keeps its exact keys in the type.
 */
export default {
  'ef/skill/flyingSword_cast': flyingSwordCast,
  'ef/skill/flyingSword_flight': flyingSwordFlight,
  'ef/skill/sword_hit': [
    ...splash(jade),
    card({
      picture: 'spark',
      size: [260, 90],
      angle: 35,
      time: 240,
      grow: easeOut(0.4, 1),
      color: jade.light,
    }),
  ],
  'ef/skill/poison_cast': [
    ...praying(miasma, venom.main),
    sparks(venom, {
      ...released,
      at: HANDS,
      count: 12,
      towards: FORWARDS,
      cone: 30,
      color: [venom.light, venom.main],
    }),
  ],
  'ef/skill/poison_impact': poisonImpact,
  'ef/skill/heal_cast': praying(life),
  'ef/skill/heal_impact': healImpact,
  'ef/skill/swordRain_cast': swordRainCast,
  'ef/skill/swordRain_flight': swordRainFlight,
  'ef/skill/swordRain_impact': swordRainImpact,
  'ef/skill/taiji_cast': [
    ...praying(jade),
    card({
      ...fishes,
      size: 120,
      at: HANDS,
      start: WIND_UP - 80,
      time: 520,
      spin: -420,
      grow: easeOut(0.3, 1),
      alpha: fade(0.15, 0.5),
    }),
  ],
  'ef/skill/taiji_impact': taijiImpact,
  'ef/skill/taiji_trap': taijiTrap,
} satisfies Effects;
