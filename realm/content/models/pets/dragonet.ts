/*
 * Builds a hovering dragon from five colours, with its own skeleton and clips in place of the
 * four-legged body. The shells hang on bones by name, and fly() fills the turns and shifts of each
 * pose in the order of the same skeleton. Standing, walking and running are one flight with other
 * beats and lean; the dance is a flight that doesn't loop, turned about its upright by whirled().
 * The skeleton is made once and shared by every figure from here, so it must not be changed for
 * one of them.
 */
import { tube } from '../beasts/hide';
import type { Clip } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { film, wave } from '../core/motion';
import { scales } from '../core/patterns';
import { type Bone, Skeleton } from '../core/Skeleton';
import { euler, identity, type Quat, smooth, type Vec } from '../core/vec';
import { ball, gilded, Head, type Painter, shining, spots, wash, whirled } from './features';

export interface DragonetColours {
  hide: string;
  belly: string;
  /** Mane, tail and the tips of the feathers. */
  fins: string;
  iris: string;
  pearl: string;
}

const bone = (name: string, parent: string | null, head: Vec, tail: Vec): Bone => ({
  name,
  parent,
  head,
  tail,
});
/**
 * The body has to stay first: fly() lifts bone 0 alone, and whirled() turns the figure through it.
 * The other bones follow as its descendants.
 */
const skeleton = new Skeleton([
  bone('body', null, [0, 0, 44], [0, 0, 62]),
  bone('head', 'body', [0, 0, 64], [0, 0, 96]),
  bone('jaw', 'head', [0, -8, 70], [0, -20, 68]),
  bone('wingL', 'body', [8, 10, 56], [50, 14, 70]),
  bone('wingR', 'body', [-8, 10, 56], [-50, 14, 70]),
  bone('tail1', 'body', [0, 4, 32], [4, 14, 18]),
  bone('tail2', 'tail1', [4, 14, 18], [30, 26, 24]),
]);

interface Flight {
  /** Degrees by which it leans into the wind, and sways. */
  lean?: number;
  sway?: number;
  /**
   * Wing beats in the whole clip, not in a second: 9 over the 3 seconds of the dance are 3 a
   * second. Looping clips use whole numbers, so that the last beat is complete where the clip
   * starts again.
   */
  beats: number;
}

function fly(seconds: number, { lean = 0, sway = 3, beats }: Flight, loop = true): Clip {
  return film(seconds, loop, (time) => {
    const flap = wave(time * beats);
    // A loop sways once and closes on itself. A single clip sways three times, and fades in over
    // the first tenth and out over the last, so that it starts and ends upright.
    const rock = loop ? wave(time) : wave(time * 3) * smooth(0, 0.1, time) * smooth(1, 0.9, time);
    // The head takes back 0.8 of the body's lean: at 34 degrees it turns by -27.2 and is left 6.8
    // forward, still looking ahead. The right wing has the left one's angles with their signs
    // changed.
    const turns: Record<string, Quat> = {
      body: euler(lean, rock * sway, 0),
      head: euler(-lean * 0.8, -rock * sway * 1.3, 0),
      wingL: euler(0, flap * 22, 12 + flap * 12),
      wingR: euler(0, -flap * 22, -12 - flap * 12),
      tail1: euler(lean * 0.5, 0, wave(time, 0.2) * 16),
      tail2: euler(0, wave(time * 2, 0.1) * 10, wave(time, 0.05) * 20),
    };
    // Both lists need one entry for each bone, in the skeleton's order. A bone without a turn of
    // its own, such as the jaw, gets the identity.
    return {
      turns: skeleton.bones.map(({ name }) => turns[name] ?? identity),
      shifts: skeleton.bones.map((_, i): Vec => [0, 0, i ? 0 : wave(time, 0.1) * 3 - flap]),
    };
  });
}

/** A dragon hatchling on feathered wings. It hovers, and never lets go of its pearl. */
export function dragonet({ hide, belly, fins, iris, pearl }: DragonetColours): Figure {
  const head = new Head([0, -3, 80], [23, 19.5, 19.5]);
  const smoothHide: Painter = (p) => p.base(hide, { gloss: 0.4, glow: 0.35 });
  const scaled: Painter = (p) => scales(p, hide, 5, { gloss: 0.5, glow: 0.35 });
  const fin = shining(belly, fins, 0.6);
  const onHead = (points: Vec[], radii: number[], paint: Painter) =>
    tube(
      points.map((point) => head.at(...point)),
      radii,
      ['head'],
      paint,
      { cols: 6, rows: 2, mirror: points[0]![0] > 0 },
    );
  const limb = (points: Vec[], radii: number[]) =>
    tube(points, radii, ['body'], smoothHide, { mirror: true, cols: 7 });
  // The index moves each root and middle 0.6 further back, so that feathers don't lie in one plane
  // where they overlap. For the tip [56, 86] the middle falls at x 37.76 and z 70.5, about 4 below
  // the straight line, which bends the feather.
  const feather = ([x, z]: [number, number], i: number) =>
    tube(
      [
        [8, 11 + i * 0.6, 56],
        [8 + (x - 8) * 0.62, 13 + i * 0.6, 54 + (z - 56) * 0.55],
        [x, 15, z],
      ],
      [
        [2, 1.4],
        [6.4, 1.2],
        [0.3, 0.3],
      ],
      ['wingL'],
      shining('#ffffff', fins, 0.7),
      { mirror: true, cols: 6, rows: 3, airy: true },
    );
  // From the topmost feather to the lowest; the place in this list is the index that sets its
  // depth.
  const feathers: [number, number][] = [
    [56, 86],
    [60, 70],
    [55, 55],
    [44, 43],
  ];
  // The pearl hangs on the body, as the limbs do, so no clip can part it from the claws. The belly
  // reaches y -15 and the scaled body only -13, so it shows in front.
  const shells = [
    head.skull((p) => {
      smoothHide(p);
      wash(p, belly, 0.54, 0.62);
      spots(p, '#ffa8a0', [0.135, 0.63], [4, 2.2]);
      spots(p, belly, [0.07, 0.32], [3.8, 1.6], -0.35);
    }),
    ...head.eyes(iris),
    ...head.muzzle(belly, fins, 10),
    ...head.antlers(gilded),
    onHead(
      [
        [0, -5, 16],
        [0, -9, 23],
        [0, -5, 30],
      ],
      [6, 4.6, 0.3],
      fin,
    ),
    onHead(
      [
        [0, 8, 12],
        [0, 17, 19],
        [0, 26, 20],
      ],
      [8, 6, 0.3],
      fin,
    ),
    onHead(
      [
        [19, 2, 3],
        [28, 4, 7],
        [35, 6, 14],
      ],
      [5, 4.4, 0.3],
      fin,
    ),
    onHead(
      [
        [18, 2, -5],
        [27, 4, -5],
        [35, 6, -1],
      ],
      [5, 4, 0.3],
      fin,
    ),
    ball([0, 1, 46], [15, 14, 19], ['body'], scaled, { cols: 12, lit: 0.6 }),
    ball([0, -5, 44], [11, 10, 14.5], ['body'], (p) => p.base(belly, { glow: 0.4 }), { lit: 0.6 }),
    limb(
      [
        [11, -3, 55],
        [14, -13, 50],
        [10, -20, 48],
        [7, -22, 48],
      ],
      [4.6, 4.2, 4, 1],
    ),
    limb(
      [
        [8, 0, 35],
        [11, -6, 29],
        [11, -10, 24],
        [11, -13, 22],
      ],
      [6.5, 5.6, 4.6, 1],
    ),
    ball([0, -21, 48], [8, 8, 8], ['body'], shining('#ffffff', pearl, 1), { airy: true }),
    tube(
      [
        [0, 5, 36],
        [2, 12, 21],
        [13, 20, 13],
        [27, 25, 19],
      ],
      [10, 7.5, 5, 2.6],
      ['body', 'tail1', 'tail2'],
      scaled,
      { rows: 2 },
    ),
    tube(
      [
        [25, 25, 17],
        [33, 27, 25],
        [35, 27, 39],
      ],
      [2.6, 6.5, 0.3],
      ['tail2'],
      fin,
      { rows: 2 },
    ),
    ...feathers.map(feather),
  ];
  // The lift is a squared sine, which leaves and meets the ground softly and is highest, at 8,
  // halfway through. The turn of 360 degrees ends at 0.9 and leaves the dragon facing as before.
  const dance = whirled(skeleton, fly(3, { beats: 9, sway: 16 }, false), (time) => ({
    yaw: 360 * smooth(0.55, 0.9, time),
    lift: 8 * Math.sin(Math.PI * time) ** 2,
  }));
  const clips = {
    stand: fly(2, { beats: 3 }),
    walk: fly(1.2, { beats: 3, lean: 16 }),
    run: fly(1, { beats: 4, lean: 34 }),
    dance,
  };
  return { skeleton, shells, clips, sockets: [] };
}
