// On the objects of maps, and on who handles them.
import { GATHER_TIME } from '../../tables/tasks/gatherables';
import { burst, card, type Effects, fade } from '../recipes';

const [gold, amber] = [0xffc94a, 0xff9a1f];

/** The shine of an open chest. */
const hoard = [
  card({
    picture: 'haze',
    size: 130,
    at: [0, 60, -20],
    color: amber,
    time: 900,
    lasting: true,
    alpha: 0.5,
    pulse: { by: 0.12, every: 900 },
  }),
  burst({
    picture: 'spark',
    count: 18,
    life: 1400,
    over: 1400,
    lasting: true,
    size: 26,
    vary: 0.6,
    growTo: 0.4,
    color: [gold, amber],
    alpha: fade(0.15, 0.6),
    at: [0, 50, 0],
    from: { disc: 30 },
    towards: [0, 1, 0],
    cone: 20,
    speed: 90,
  }),
];

/** Motes between the hands of who gathers, for as long as that takes. */
const gathering = [
  card({
    picture: 'haze',
    size: 110,
    at: [0, 55, 45],
    color: amber,
    time: GATHER_TIME,
    alpha: fade(0.2, 0.6, 0.35),
  }),
  burst({
    picture: 'spark',
    count: 20,
    life: 700,
    over: GATHER_TIME - 500,
    size: 22,
    vary: 0.6,
    growTo: 0.3,
    color: [gold, amber],
    alpha: fade(0.15, 0.5),
    at: [0, 40, 45],
    from: { disc: 28 },
    towards: [0, 1, 0],
    cone: 30,
    speed: 110,
  }),
];

/** Above a wick that has just gone out. */
const smoke = [
  burst({
    picture: 'smoke',
    count: 9,
    life: 2200,
    over: 2200,
    lasting: true,
    size: 26,
    growTo: 2.6,
    tumble: 60,
    at: [0, 62, 0],
    from: { disc: 3 },
    towards: [0, 1, 0],
    cone: 8,
    speed: 62,
    color: [0xf2f0ea, 0x9a9a9a],
    blend: 'cover',
    alpha: fade(0.1, 0.5, 0.7),
  }),
];

export default {
  'ef/changjing/hoard': hoard,
  'ef/changjing/gathering': gathering,
  'ef/changjing/smoke': smoke,
} satisfies Effects;
