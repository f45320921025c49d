// What triggers start on the objects of maps.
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

export default { 'ef/changjing/hoard': hoard } satisfies Effects;
