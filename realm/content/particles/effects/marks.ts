// What tells the player of something: a blow, the chosen target, a new level, a task that is done.
import { emblems } from '../emblems';
import { crown, flash, hues, motes, seal, shockwave, sparks, UP, type Hue } from '../motifs';
import {
  breathe,
  burst,
  card,
  easeOut,
  fade,
  ground,
  model,
  ribbon,
  spiral,
  tube,
  type Effects,
} from '../recipes';

const { gold, blood, life, jade } = hues;

/** The same place on the screen as the origin, but before the body that is struck. */
const BEFORE = [0, 60, -60] as const;
/**
 * Only the first piece of `flash` is kept, by `slice(0, 1)`. A slanted streak and a few sparks
 * join it at the same place, and the flash (180) and the streak (200) are over before the sparks,
 * which live for 300.
 */
const hit = [
  ...flash(gold, BEFORE, 120, { time: 180 }).slice(0, 1),
  card({
    picture: 'spark',
    size: [190, 70],
    at: BEFORE,
    angle: 32,
    time: 200,
    grow: easeOut(0.4, 1),
    color: gold.light,
    alpha: fade(0.1, 0.3),
  }),
  sparks(gold, { at: BEFORE, count: 9, life: 300, size: [46, 15], from: { sphere: 6 }, speed: 330 }),
];

/**
 * Spread first into each piece, so that a key written after it, such as `picture` or `alpha`, wins
 * over the shared one.
 */
const lasting = { time: 1200, lasting: true, blend: 'cover' } as const;

/** It snaps shut around the feet. */
const mark = (hue: Hue, size: number, picture = emblems.target) => [
  ground({ ...lasting, picture: 'haze', size: size * 1.2, color: hue.deep, alpha: breathe(0.3, 0.5) }),
  ground({
    ...lasting,
    picture,
    size: size * 1.6,
    swell: { to: 1 / 1.6, within: 140 },
    spin: 45,
    color: hue.main,
  }),
];

/**
 * The thorns are laid down at 290 × 1.6 = 464 and shrink by 1 / 1.6 to 290 within 140. The gold
 * sign of 160 turns the other way (-70 against 45), so the two rings stay apart to the eye.
 */
const bossMark = [
  ...mark(blood, 290, emblems.thorns),
  ground({
    ...lasting,
    picture: emblems.target,
    size: 160,
    spin: -70,
    color: gold.main,
    alpha: breathe(0.6, 0.9),
  }),
  model({
    ...lasting,
    picture: 'veil',
    mesh: tube(98, 70, 108),
    scroll: [0.1, 0],
    color: blood.main,
    alpha: breathe(0.3, 0.55),
  }),
];

/**
 * The parts overlap in time: light and crown start at 100, wave and rings at 150, chevrons at 200.
 * The seal runs for 1700 and outlasts the rings, of which the last is gone at 150 + 640 + 720 =
 * 1510. `slice(1)` leaves out the first piece of `crown`.
 */
const levelUp = [
  ...seal('runes', gold, 140, { time: 1700 }),
  ...shockwave(gold, 210, { start: 150, time: 650 }),
  card({
    picture: emblems.beam,
    size: [190, 480],
    origin: [0.5, 0.04],
    start: 100,
    time: 1250,
    grow: [
      [0, 0.1],
      [0.12, 1],
      [0.6, 0.8],
      [1, 0.1],
    ],
    color: gold.main,
    blend: 'cover',
    alpha: fade(0.1, 0.6),
  }),
  ...crown(gold, [78, 300, 95], { start: 100, time: 1100 }).slice(1),
  burst({
    picture: 'ring',
    count: 4,
    start: 150,
    over: 640,
    life: 720,
    size: 200,
    growTo: 0.55,
    lie: 'flat',
    towards: UP,
    speed: 400,
    color: gold.main,
    blend: 'cover',
  }),
  motes(gold, 105, {
    picture: emblems.chevrons,
    count: 9,
    size: 40,
    vary: 0.3,
    growTo: 0.8,
    cone: 0,
    start: 200,
    over: 600,
    speed: 380,
  }),
  motes(gold, 120, { count: 36, size: 50, over: 800, life: 950, speed: 300, orbit: 90 }),
];

/**
 * The ribbons end at this height, and the flash and the stars start from it; change it here and
 * all three stay together.
 */
const CROWN = [0, 250, 0] as const;
/**
 * Two ribbons start half a turn apart. Zero counts as false, so the one from 0 is gold and the one
 * from 180 jade. Their `sweep` is 420: the flash at 400 and the stars at 420 are set to meet it,
 * so change these numbers together.
 */
const taskDone = [
  ...seal(emblems.lotus, { ...gold, deep: jade.deep }, 110, { time: 1200 }),
  ...[0, 180].map((from) =>
    ribbon({
      picture: 'slash',
      path: spiral({ radius: 85, topRadius: 12, height: CROWN[1], turns: 1.5, from }),
      width: 30,
      sweep: 420,
      time: 860,
      color: from ? jade.main : gold.main,
      blend: 'cover',
    }),
  ),
  ...flash(gold, CROWN, 200, { start: 400, time: 360 }),
  burst({
    picture: emblems.star,
    count: 22,
    start: 420,
    life: 950,
    size: 24,
    vary: 0.6,
    tumble: 260,
    at: CROWN,
    from: { dome: 8 },
    outwards: true,
    speed: 210,
    brake: 0.6,
    gravity: 380,
    colors: [gold.main, 0xffd83c, jade.main],
    blend: 'cover',
    alpha: fade(0.05, 0.65),
  }),
];

export default {
  'ef/common/hit': hit,
  'ef/common/levelUp': levelUp,
  'ef/common/taskDone': taskDone,
  'ef/changjing/xianzemubiao_hong_byte': mark(blood, 170),
  'ef/changjing/xianzemubiao_lv_byte': mark(life, 170),
  'ef/changjing/bossjiaodiguangquan_byte': bossMark,
} satisfies Effects;
