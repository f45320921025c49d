// What lasts on a character. All stand at the feet, and leave the figure in plain sight.
import { emblems } from '../emblems';
import { hues, motes, UP, type Hue } from '../motifs';
import {
  arc,
  breathe,
  burst,
  card,
  fade,
  ground,
  joined,
  model,
  onCircle,
  ribbon,
  solid,
  spike,
  tube,
  type Effects,
} from '../recipes';
import common from './common';

const { gold, blood, jade, life, venom, ice } = hues;
/**
 * Spread first in a layer, so that later keys can override it. The bursts and motes below set
 * `lasting` themselves, since they go by `life` and not by `time`.
 */
const lasting = { time: 1600, lasting: true, blend: 'cover' } as const;

/**
 * `breathe` begins and ends at its low value: 0.4 at the start, 0.6 halfway, 0.4 at the end. The
 * loop therefore starts again without a jump.
 */
const underfoot = ({ deep }: Hue) =>
  ground({ ...lasting, picture: 'haze', size: 190, color: deep, alpha: breathe(0.4, 0.6) });

/**
 * Just above a person, who is about 200 high.
 */
const HEAD = 215;
/**
 * All layers circle one centre over the head. The stars stand 120 degrees apart and orbit at 300
 * against the slash's 200, so they keep overtaking it.
 */
const stun = [
  ribbon({
    ...lasting,
    picture: 'slash',
    path: arc(42, 0, 360),
    at: [0, HEAD, 0],
    width: 22,
    sweep: 520,
    orbit: 200,
    color: gold.main,
  }),
  ground({ ...lasting, picture: 'ring', size: 104, at: [0, HEAD, 0], color: gold.main, alpha: 0.5 }),
  ...[0, 120, 240].map((angle) =>
    card({
      ...lasting,
      picture: emblems.star,
      size: 32,
      at: onCircle(angle, 44, HEAD + 6),
      orbit: 300,
      spin: 200,
      color: 0xffc400,
    }),
  ),
];

/**
 * The smoke's `fade(0.25, 0.45, 0.6)` holds 0.6 from 0.25 to 0.45 of a life, is down to 0.21 at
 * 0.725 and ends at 0, so no puff vanishes abruptly.
 */
const poison = [
  underfoot(venom),
  burst({
    picture: 'smoke',
    count: 7,
    life: 1400,
    lasting: true,
    size: 74,
    growTo: 1.6,
    tumble: 50,
    at: [0, 50, 0],
    from: { ring: 30 },
    towards: UP,
    speed: 90,
    color: [0xa03ce8, venom.deep],
    blend: 'cover',
    alpha: fade(0.25, 0.45, 0.6),
  }),
  motes(venom, 0, {
    picture: 'bubble',
    lasting: true,
    count: 10,
    life: 1100,
    size: 26,
    growTo: 1.4,
    at: [0, 70, 0],
    from: { ring: 38 },
    speed: 120,
    alpha: fade(0.15, 0.9),
  }),
];

/**
 * The spikes are joined into one mesh and drawn as a single layer. `i % 3` gives them 62, 84 and
 * 106 in turn, and `towards` serves both as the place on the circle and as the direction of the
 * lean.
 */
const frozen = [
  underfoot(ice),
  solid({
    ...lasting,
    picture: 'crystal',
    mesh: joined(
      [15, 70, 120, 170, 225, 280, 330].map((towards, i) =>
        spike(13, 62 + (i % 3) * 22, { at: onCircle(towards, 44), lean: 14, towards }),
      ),
    ),
    color: 0x6cc0ff,
    alpha: 0.95,
  }),
  motes(ice, 46, { picture: emblems.snowflake, lasting: true, count: 6, life: 1200, size: 26, speed: 70 }),
];

/**
 * `i % 2` alternates the shards: size 62 at height 70, then size 48 at height 125. Equal ones thus
 * face each other across the figure.
 */
const rockArmour = [
  underfoot(gold),
  ...[0, 90, 180, 270].map((angle, i) =>
    card({
      ...lasting,
      picture: emblems.shard,
      size: 62 - (i % 2) * 14,
      at: onCircle(angle, 78, 70 + (i % 2) * 55),
      orbit: 80,
      color: 0xb89a74,
    }),
  ),
  ground({ ...lasting, picture: emblems.thorns, size: 200, spin: 30, color: gold.deep, alpha: 0.8 }),
];

/**
 * Lotus and haze have the same `time` and both breathe, so they brighten together.
 */
const heal = [
  underfoot(life),
  ground({
    ...lasting,
    picture: emblems.lotus,
    size: 150,
    spin: 25,
    color: life.main,
    alpha: breathe(0.5, 0.85),
  }),
  motes(life, 52, { lasting: true, life: 1200, speed: 160, orbit: 70 }),
];

/**
 * The tube stands around the figure, so its alpha stays at 0.5 or below.
 */
const warCry = [
  underfoot(blood),
  model({
    ...lasting,
    picture: emblems.rays,
    mesh: tube(50, 120, 62),
    scroll: [0.3, 0],
    color: blood.main,
    alpha: breathe(0.3, 0.5),
  }),
  motes(blood, 0, {
    picture: emblems.chevrons,
    lasting: true,
    count: 5,
    life: 1100,
    size: 28,
    vary: 0.2,
    growTo: 0.8,
    from: { ring: 54 },
    cone: 0,
    speed: 170,
  }),
];

/**
 * The charms stand 120 degrees apart and share one orbit speed, which keeps their spacing.
 */
const taiji = [
  ground({ ...lasting, picture: emblems.taiji, size: 130, spin: -70, color: jade.main, alpha: 0.75 }),
  ...[0, 120, 240].map((angle) =>
    card({
      ...lasting,
      picture: emblems.charm,
      size: 44,
      at: onCircle(angle, 64, 95),
      orbit: 100,
      color: 0xffc21f,
    }),
  ),
];

/**
 * The shield is the very array from `common`, so a change there shows under both names.
 */
export default {
  'ef/buff/shield': common['ef/common/shield'],
  'ef/buff/stun': stun,
  'ef/buff/poison': poison,
  'ef/buff/frozen': frozen,
  'ef/buff/rockArmour': rockArmour,
  'ef/buff/heal': heal,
  'ef/buff/warCry': warCry,
  'ef/buff/taiji': taiji,
} satisfies Effects;
