/*
 * Builds a figure of one or more pairs of feathered wings on a shared root. `edge` turns the
 * joints into a curve, and the feather rows and the bone tube are both hung along it, so moving a
 * joint reshapes them together with the skeleton. Here +x is left, y runs from front to back and z
 * upwards. The shells describe the left wing and ask for a mirrored one, while the skeleton and
 * the clips cover both sides. Names such as wing1L tie shells, skeleton and beat together, so they
 * must change together.
 */
import type { Figure } from '../core/Figure';
import { film, wave } from '../core/motion';
import { noise, type Paint } from '../core/Paint';
import { shadeOf } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { Skeleton } from '../core/Skeleton';
import {
  add,
  clamp,
  euler,
  identity,
  mix,
  mixVec,
  multiply,
  radians,
  scale,
  smooth,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';

// The origin is where the wings grow out of the back.
const joints: Vec[] = [
  [4, 3, 0],
  [28, 12, 40],
  [66, 20, 60],
  [106, 26, 50],
];

const skeleton = new Skeleton([
  { name: 'root', parent: null, head: [0, 0, 0], tail: [0, 2, 4] },
  ...(['L', 'R'] as const).flatMap((side) => {
    const x = side === 'L' ? 1 : -1;
    // Bone i spans joint i to joint i + 1. For i = 1 on the left this gives wing2L with the parent
    // wing1L, and for i = 0 the parent is the root.
    return [0, 1, 2].map((i) => ({
      name: `wing${i + 1}${side}`,
      parent: i ? `wing${i}${side}` : 'root',
      head: [joints[i]![0] * x, joints[i]![1], joints[i]![2]] as Vec,
      tail: [joints[i + 1]![0] * x, joints[i + 1]![1], joints[i + 1]![2]] as Vec,
    }));
  }),
]);

/** A point of the wing's leading edge, from its root at 0 to its tip at 1. It bends softly from joint to joint. */
function edge(t: number): Vec {
  const last = joints.length - 1;
  // At t = 1 the floor would give 3, where no further joint follows, so i stays at 2 and k becomes
  // 1, the end of the last stretch.
  const i = Math.min(Math.floor(t * last), last - 1);
  const k = t * last - i;
  const [before, from, to, after] = [-1, 0, 1, 2].map((by) => joints[clamp(i + by, 0, last)]!) as Vec[];
  // Both bends are zero at k = 0 and k = 1, so they leave the joints in place. Halfway each weighs
  // 0.0625 of the way between the neighbouring joints.
  const leaving = scale(sub(to!, before!), k * (1 - k) ** 2 * 0.5);
  const arriving = scale(sub(after!, from!), k * k * (1 - k) * 0.5);
  return sub(add(mixVec(from!, to!, smooth(0, 1, k)), leaving), arriving);
}

/** One row of feathers along the wing; the ends of the quills make its edge. */
function row(options: {
  length: [number, number];
  count: number;
  lift: number;
  colors: [string, string, string];
  from?: number;
  to?: number;
}): Shell {
  const { length, count, lift, colors, from = 0, to = 1 } = options;
  return {
    at: (u, v) => {
      // Each feather spans two columns: its tip lies in the middle.
      const t = mix(from, to, u);
      const start = edge(t);
      // Near the root the feathers hang down and slightly inwards, at the tip they spread
      // outwards. The power keeps the inner ones hanging a little longer.
      const angle = radians(mix(-108, -34, t ** 1.2));
      // With 11 feathers, u = 1/22 is the middle of the first: the cosine is 0 and it keeps its
      // full length. At u = 1/11, between two feathers, the end is cut to 0.76.
      const tip = 1 - 0.24 * Math.abs(Math.cos(u * count * Math.PI)) * v ** 2;
      // The full length is reached at t = 0.8 and held from there to the tip.
      const reach = mix(length[0], length[1], Math.sin(Math.min(t * 1.25, 1) * Math.PI * 0.5)) * v * tip;
      return [
        start[0] + Math.cos(angle) * reach,
        start[1] + lift + v * 5 - v * v * 7,
        start[2] + Math.sin(angle) * reach + 3 * (1 - v),
      ];
    },
    us: Array.from({ length: count * 2 + 1 }, (_, i) => i / (count * 2)),
    vs: [0, 0.4, 0.78, 1],
    bones: ['wing1L', 'wing2L', 'wing3L'],
    stiff: 5,
    mirror: true,
    lit: 0.65,
    paint: (p: Paint) => {
      const [root, middle, end] = colors;
      const light = p.color.createLinearGradient(0, 0, 0, p.h);
      light.addColorStop(0, root);
      light.addColorStop(0.5, middle);
      light.addColorStop(1, end);
      p.base(middle, { gloss: 0.25 });
      p.color.fillStyle = light;
      p.color.fillRect(-3, -3, p.w + 6, p.h + 6);
      // The painted feathers share the division of the shell's columns, so each quill runs to a
      // tip and each dark line to a notch.
      const wide = p.w / count;
      for (let i = 0; i < count; i++) {
        const x = (i + 0.5) * wide;
        p.line(
          (c) => {
            c.moveTo(x, 0);
            c.lineTo(x, p.h * 0.97);
          },
          0.5,
          shadeOf(end, 0.3),
          { gloss: 0.4, raise: 0.15 },
        );
        p.color.globalAlpha = 0.45;
        p.line(
          (c) => {
            c.moveTo(i * wide, p.h * 0.4);
            c.lineTo(i * wide, p.h + 2);
          },
          0.8,
          shadeOf(end, -0.45),
          { raise: -0.15 },
        );
        // The alpha stays on the canvas until it is set again, so it goes back to 1 before other
        // strokes.
        p.color.globalAlpha = 1;
        for (let y = 2; y < p.h; y += 2.1) {
          for (const side of [-1, 1]) {
            p.color.globalAlpha = 0.3;
            p.line(
              (c) => {
                c.moveTo(x, y);
                c.lineTo(x + side * wide * 0.46, y + wide * 0.5);
              },
              0.35,
              shadeOf(middle, -0.4),
              { gloss: 0.25 },
            );
            p.color.globalAlpha = 1;
          }
        }
      }
      // The sine is 0 between two feathers and 1 on the quill, and y / 4 draws the noise out along
      // the feather.
      p.folds.push((x, y) => 0.28 * Math.abs(Math.sin((x / wide) * Math.PI)) + 0.12 * noise(x, y / 4, 3));
    },
  };
}

/**
 * `length` scales the two longer rows only; the short covering row and the bone keep their size.
 * One pair means no lower ones.
 */
export interface Plumage {
  /** The longest feathers, from root to tip. Those above them are paler. */
  colors: [string, string, string];
  /** Of the feathers, in parts of a phoenix's. */
  length: number;
  /** Each further pair is smaller, and hangs lower. */
  pairs: number;
}

/** Degrees from one pair to the next, and its size in parts of the one above. */
const PAIR = { droop: 38, size: 0.8 };

/**
 * Shrinks a shell and turns it downwards about the root. For pair 1 the joint at the tip, (106,
 * 26, 50), lands near (91, 18, -21). The bones are kept, so lower pairs beat along with the first.
 */
function lowered(shell: Shell, pair: number): Shell {
  const size = PAIR.size ** pair;
  const [cos, sin] = [Math.cos, Math.sin].map((of) => of(radians(PAIR.droop * pair)) * size);
  return {
    ...shell,
    at: (u, v) => {
      const [x, y, z] = shell.at(u, v);
      // Turning may carry low feathers across the middle into the mirrored wing, so a point with
      // positive x keeps at least a fifth of it.
      return [Math.max(x * cos + z * sin, x * 0.2), y * size - 3 * pair, z * cos - x * sin];
    },
  };
}

/** A phoenix's wings: white at the root, gold and scarlet at the tips. */
export const phoenixWings = () =>
  featheredWings({ colors: ['#fff3d8', '#f7b548', '#d8342a'], length: 1, pairs: 1 });

export function featheredWings({ colors, length, pairs }: Plumage): Figure {
  const [root, middle] = colors;
  const pale = shadeOf(middle, 0.55);
  // A closed tube around the leading edge: u = 0 and u = 1 meet, and the radius shrinks from 5 to
  // 1.6.
  const bone: Shell = {
    at: (u, v) => {
      const [x, y, z] = edge(v);
      const angle = u * 2 * Math.PI;
      const r = mix(5, 1.6, v);
      return [x - Math.sin(angle) * r * 0.5, y - Math.sin(angle) * r, z - Math.cos(angle) * r + 2];
    },
    us: [0, 0.2, 0.4, 0.6, 0.8, 1],
    vs: Array.from({ length: 10 }, (_, i) => i / 9),
    bones: ['wing1L', 'wing2L', 'wing3L'],
    mirror: true,
    lit: 0.6,
    paint: (p) => {
      p.base(root, { gloss: 0.3 });
      for (let i = 0; i < 80; i++) {
        // The fractions of these steps scatter the small feathers evenly without chance, so every
        // build paints the same.
        const [x, y] = [((i * 0.618) % 1) * p.w, ((i * 0.755) % 1) * p.h];
        p.fill((c) => c.ellipse(x, y, 2, 2.6, 0, 0, Math.PI), i % 3 ? shadeOf(root, 0.4) : pale, {
          raise: 0.25,
          gloss: 0.3,
        });
      }
    },
  };
  const beat = (seconds: number, strength: number, fold: number) =>
    film(seconds, true, (time) => {
      // One turn for each bone, in the skeleton's order; the root keeps its identity.
      const turns: Quat[] = skeleton.bones.map(() => identity);
      for (const side of ['L', 'R'] as const) {
        const x = side === 'L' ? 1 : -1;
        for (const [i, share] of [0.55, 0.4, 0.5].entries()) {
          // The tip follows the root, as air presses on it.
          const up = wave(time, -i * 0.09) * strength * share;
          // The middle joint bends against the other two, which folds the wing in a zigzag: a fold
          // of 16 gives 16, -8 and 12.8. A negative fold, as in the jump, reverses it.
          const back = fold * [1, -0.5, 0.8][i]!;
          turns[skeleton.indexOf(`wing${i + 1}${side}`)] = multiply(
            euler(0, -up * x, 0),
            turn([0, 0, 1], back * x),
          );
        }
      }
      return { turns, shifts: skeleton.bones.map((): Vec => [0, 0, 0]) };
    });
  const wing = [
    row({ length: [44 * length, 86 * length], count: 11, lift: 0, colors }),
    row({ length: [30 * length, 52 * length], count: 9, lift: 2.6, colors: [root, pale, middle], to: 0.94 }),
    row({ length: [17, 26], count: 8, lift: 5, colors: [shadeOf(root, 0.6), root, pale], to: 0.9 }),
    bone,
  ];
  const lower = Array.from({ length: pairs - 1 }, (_, i) => wing.map((shell) => lowered(shell, i + 1)));
  return {
    skeleton,
    shells: [...wing, ...lower.flat()],
    clips: {
      stand: beat(2.4, 20, 16),
      walk: beat(1.6, 26, 20),
      run: beat(0.8, 44, 30),
      jump: beat(0.5, 70, -6),
    },
    sockets: [],
  };
}
