// What makes a young creature: a round head, large eyes, and a way to dance.
import { tube } from '../beasts/hide';
import type { Clip } from '../core/Clip';
import type { Paint } from '../core/Paint';
import type { Shell } from '../core/Shell';
import type { Skeleton } from '../core/Skeleton';
import { add, between, multiply, normalize, rotate, scale, sub, turn, type Vec } from '../core/vec';

export type Painter = (paint: Paint) => void;

interface BallOptions extends Pick<Shell, 'mirror' | 'detail' | 'airy' | 'lit'> {
  /** Where its pole looks; up if not given. Its paint begins there, and its third radius lies that way. */
  pole?: Vec;
  /** Quads around. */
  cols?: number;
}

const steps = (count: number) => Array.from({ length: count + 1 }, (_, i) => i / count);

export function ball(
  centre: Vec,
  radii: Vec,
  bones: string[],
  paint: Painter,
  more: BallOptions = {},
): Shell {
  const { pole = [0, 0, 1], cols = 10, ...rest } = more;
  const tilt = between([0, 0, 1], normalize(pole));
  const at = (u: number, v: number) => {
    const [around, down] = [u * 2 * Math.PI, v * Math.PI];
    const ring = Math.sin(down);
    const [x, y, z] = radii;
    return add(
      centre,
      rotate(tilt, [-Math.sin(around) * ring * x, Math.cos(around) * ring * y, Math.cos(down) * z]),
    );
  };
  return { at, us: steps(cols), vs: steps(Math.round(cols * 0.7)), bones, paint, ...rest };
}

export const gilded: Painter = (p) => p.base('#f0b93a', { metal: 0.7, gloss: 0.8, glow: 0.25 });

/** Light that runs from one colour at the root into another at the tip. */
export const shining =
  (root: string, tip: string, glow = 0.7): Painter =>
  (p) => {
    p.base(root, { glow, gloss: 0.5 });
    wash(p, tip, 0.1, 0.9);
  };

/** Lays a colour over the piece: nothing at `from`, all of it at `to`; both are parts of its length. */
export function wash(p: Paint, colour: string, from: number, to: number) {
  const light = p.color.createLinearGradient(0, p.h * from, 0, p.h * to);
  light.addColorStop(0, `${colour}00`);
  light.addColorStop(1, colour);
  p.color.fillStyle = light;
  p.color.fillRect(-2, -2, p.w + 4, p.h + 4);
}

/** A head as an egg about its centre, and the places on it. */
export class Head {
  constructor(
    readonly centre: Vec,
    readonly radii: Vec,
  ) {}

  /** From its centre. */
  at(x: number, y: number, z: number): Vec {
    return add(this.centre, [x, y, z]);
  }

  skull(paint: Painter): Shell {
    return ball(this.centre, this.radii, ['head'], paint, { cols: 18, detail: 1.5, lit: 0.6 });
  }

  /** Both eyes, each with a spark of light. */
  eyes(iris: string, size = 6): Shell[] {
    const pole = normalize([0.47, -0.88, 0]);
    const centre = this.at(pole[0] * (this.radii[0] - 1), pole[1] * (this.radii[1] - 1), 0);
    const rings: Painter = (p) => {
      p.base('#1c1014', { glow: 1 });
      p.band(-2, 2 + p.h * 0.29, iris, { glow: 1 });
      p.band(-2, 2 + p.h * 0.19, '#120a10', { glow: 1 });
    };
    const spark = add(add(centre, scale(pole, 2.3)), [-size * 0.2, 0, size * 0.42]);
    const small = { pole, mirror: true, airy: true };
    return [
      ball(centre, [size * 0.9, size * 1.12, 2.8], ['head'], rings, { ...small, cols: 12, detail: 2.5 }),
      ball(spark, [size * 0.28, size * 0.3, 0.8], ['head'], (p) => p.base('#ffffff', { glow: 1 }), {
        ...small,
        cols: 7,
      }),
    ];
  }

  /** A short muzzle with a nose, over a mouth that opens. */
  muzzle(colour: string, nose: string, width = 8): Shell[] {
    const front = -this.radii[1];
    const soft: Painter = (p) => p.base(colour, { glow: 0.3 });
    return [
      ball(this.at(0, front + 2.5, -7), [width, 7.5, 5], ['head'], soft, { lit: 0.7 }),
      ball(this.at(0, front - 4.4, -5), [2.4, 1.7, 1.7], ['head'], (p) => p.base(nose, { gloss: 0.9 }), {
        cols: 7,
      }),
      ball(this.at(0, front + 2, -11.4), [3.4, 4.4, 2.4], ['jaw'], (p) => p.base('#e8636f', { glow: 0.4 }), {
        cols: 7,
      }),
    ];
  }

  /** Two antlers, each with a tine. */
  antlers(paint: Painter): Shell[] {
    const horn = (points: Vec[], radii: number[]) =>
      tube(
        points.map((point) => this.at(...point)),
        radii,
        ['head'],
        paint,
        { cols: 6, mirror: true, rows: 2 },
      );
    return [
      horn(
        [
          [8, -3, 16],
          [11, -1, 26],
          [17, 3, 35],
          [18, 8, 44],
        ],
        [3, 2.6, 2, 0.3],
      ),
      horn(
        [
          [11, -1, 25],
          [7, -5, 32],
          [6, -6, 38],
        ],
        [2, 1.6, 0.3],
      ),
      horn(
        [
          [15, 2, 32],
          [22, 1, 34],
          [26, 1, 39],
        ],
        [1.8, 1.4, 0.3],
      ),
    ];
  }
}

/** A soft spot of colour on both sides of a skull; `across` and `down` are parts of the piece, from its front and top. */
export function spots(
  p: Paint,
  colour: string,
  [across, down]: [number, number],
  radii: [number, number],
  tilt = 0,
) {
  for (const side of [-1, 1]) {
    const x = p.middle + side * across * p.w;
    p.fill((c) => c.ellipse(x, down * p.h, ...radii, side * tilt, 0, 7), colour, { glow: 0.2 });
  }
}

/** The same clip while the whole figure turns about its upright and leaves the ground; time runs from 0 to 1. */
export function whirled(
  skeleton: Skeleton,
  clip: Clip,
  move: (time: number) => { yaw: number; lift: number },
): Clip {
  const root = skeleton.bones[0]!.head;
  const poses = clip.poses.map(({ turns, shifts }, i) => {
    const { yaw, lift } = move(i / (clip.poses.length - 1));
    const whirl = turn([0, 0, 1], yaw);
    const shift = add(sub(rotate(whirl, add(root, shifts[0]!)), root), [0, 0, lift]);
    return { turns: turns.with(0, multiply(whirl, turns[0]!)), shifts: shifts.with(0, shift) };
  });
  return { ...clip, poses };
}
