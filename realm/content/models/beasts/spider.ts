/*
 * Builds the crystal-backed spider: a skeleton, painted shells and clips. A bearing describes one
 * moment by the body's shift and lean, the opening of the fangs, the curl of the legs and a shift
 * for each foot. The pose function carries the hips along with the body and solves each leg back
 * to its foot, so feet stay planted while the body sways. Clips make bearings straight from time
 * or from keys that start and end standing. Legs are measured on the left and mirrored, and the
 * bones are all listed before the skeleton, which every spider shares, is made.
 */
import { localTurn, type Clip, type Pose } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import { aim, bend, film, sample, wave, type Keys } from '../core/motion';
import { mottled, noise, type Paint } from '../core/Paint';
import { shadeOf } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { Skeleton, type Bone } from '../core/Skeleton';
import {
  add,
  cross,
  distance,
  euler,
  identity,
  mix,
  mixVec,
  normalize,
  radians,
  randomizer,
  rotate,
  scale,
  smooth,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';
import { tube } from './hide';
import { ahead } from './Quadruped';

const [chitin, band, hair, crystal, light] = ['#604080', '#c8a8f2', '#a987cf', '#9a3df0', '#f0c8ff'];

/** Legs from front to back: where they leave the body and where they stand; the left ones. */
const legs = [
  { hip: [10, -14, 40], knee: [28, -38, 68], ankle: [43, -58, 28], tip: [48, -65, 1] },
  { hip: [14, -6, 40], knee: [42, -16, 73], ankle: [64, -26, 30], tip: [71, -29, 1] },
  { hip: [14, 3, 40], knee: [43, 15, 73], ankle: [65, 27, 30], tip: [72, 30, 1] },
  { hip: [10, 11, 40], knee: [34, 43, 71], ankle: [52, 65, 30], tip: [58, 73, 1] },
] as const satisfies readonly Record<string, Vec>[];

/**
 * Head of the abdomen bone, so the abdomen swings about this point when a bearing turns it.
 */
const waist: Vec = [0, 14, 44];
const bones: Bone[] = [
  { name: 'body', parent: null, head: [0, 0, 42], tail: [0, -18, 42] },
  { name: 'abdomen', parent: 'body', head: waist, tail: [0, 58, 54] },
];
/**
 * Adds a left and a right bone, the right one with x negated. A parent ending in an underscore
 * gets the same letter, so shin0_L hangs on thigh0_L, while a fang's parent stays the one body.
 */
const paired = (name: string, parent: string, head: Vec, tail: Vec) => {
  for (const side of [1, -1]) {
    const letter = side > 0 ? 'L' : 'R';
    bones.push({
      name: name + letter,
      parent: parent.endsWith('_') ? parent + letter : parent,
      head: [head[0] * side, head[1], head[2]],
      tail: [tail[0] * side, tail[1], tail[2]],
    });
  }
};
paired('fang', 'body', [4.6, -25, 40], [6, -34, 20]);
paired('palp', 'body', [11, -21, 40], [14, -44, 32]);
// Each part starts where the one before it ends, and is added after it, so parents come before
// children in the list.
legs.forEach(({ hip, knee, ankle, tip }, i) => {
  paired(`thigh${i}_`, 'body', hip, knee);
  paired(`shin${i}_`, `thigh${i}_`, knee, ankle);
  paired(`foot${i}_`, `shin${i}_`, ankle, tip);
});
const skeleton = new Skeleton(bones);

/** How it holds itself; each foot is shifted from where it stands, outwards for both sides. */
interface Bearing extends Record<string, Vec> {
  /**
   * Moves the body only. The feet keep their places and the legs bend to make up for it, unless
   * they are curled in.
   */
  shift: Vec;
  /**
   * Degrees about x, y and z, turning about the head of the body bone. A negative x rears the
   * front up, as in attack_01.
   */
  lean: Vec;
  /**
   * Degrees relative to the body, so the abdomen also follows the body's lean.
   */
  abdomen: Vec;
  /** Degrees by which fangs and feelers open. */
  fangs: Vec;
  /** 1 draws all legs in over the belly, as dead spiders do. */
  curl: Vec;
}

const zero: Vec = [0, 0, 0];
/**
 * The keys under which a bearing holds its foot shifts, 0_L to 3_R; pose builds the same names
 * when it reads them.
 */
const names = legs.flatMap((_, i) => [`${i}_L`, `${i}_R`]);
/**
 * Has an entry for every foot. The pose function reads them without a check, so a bearing made by
 * hand should spread this one first.
 */
const standing: Bearing = {
  shift: zero,
  lean: zero,
  abdomen: zero,
  fangs: zero,
  curl: zero,
  ...Object.fromEntries(names.map((name) => [name, zero])),
};

/**
 * Sets the body first, then works out each leg in space from hip to tip and stores its three turns
 * relative to their parents. Bones that aren't set keep the identity.
 */
function pose(bearing: Bearing): Pose {
  const { shift, lean, abdomen, fangs, curl } = bearing;
  const turns: Quat[] = skeleton.bones.map(() => identity);
  const body = euler(...lean);
  const root = skeleton.head('body');
  const set = (name: string, value: Quat) => {
    turns[skeleton.indexOf(name)] = value;
  };
  set('body', body);
  set('abdomen', euler(...abdomen));
  // Where a point of the bind pose ends up when it moves rigidly with the body: turned about the
  // root, then shifted. A lean of zero leaves just the shift.
  const carried = (point: Vec) => add(add(root, shift), rotate(body, sub(point, root)));
  for (const side of ['L', 'R'] as const) {
    const x = side === 'L' ? 1 : -1;
    // The first number pitches the fangs and the second spreads them, with its sign swapped on the
    // right so that both sides mirror each other. The third pitches the feelers.
    set(`fang${side}`, euler(-fangs[0], -fangs[1] * x, 0));
    set(`palp${side}`, euler(-fangs[2], 0, 0));
    legs.forEach((leg, i) => {
      const name = `${i}_${side}`;
      const mirror = (v: Vec): Vec => [v[0] * x, v[1], v[2]];
      const [hip, knee, ankle, tip] = [leg.hip, leg.knee, leg.ankle, leg.tip].map(mirror) as [
        Vec,
        Vec,
        Vec,
        Vec,
      ];
      const step = bearing[name]!;
      // Mirroring the shift makes a positive x point outwards on both sides. The body's lean and
      // shift play no part here, which is what keeps a standing foot in place.
      const ground = add(tip, mirror(step));
      // Drawn in, the tips meet under the belly; a little apart, so that they don't cross.
      const inside = carried([(7 + 3 * i) * x, (i - 1.6) * 9, 6 + 4 * (i % 2)]);
      // At curl 0 the tip is on the ground, at 1 under the belly. That inner point is carried by
      // the body, so curled legs topple along with it.
      const target = mixVec(ground, inside, curl[0]);
      const start = carried(hip);
      // The foot stands as it did, turned with the way from the hip to its tip.
      const out = normalize(sub([target[0], target[1], 0], [start[0], start[1], 0]));
      const rest = normalize(sub([tip[0], tip[1], 0], [hip[0], hip[1], 0]));
      // The signed angle, in degrees, from the leg's bind direction to its present one, seen from
      // above. The cross product gives the side: from (1, 0) to (0, 1) it is +90.
      const yaw = (Math.atan2(cross(rest, out)[2], rest[0] * out[0] + rest[1] * out[1]) * 180) / Math.PI;
      // The way from the tip up to the ankle, [-5, 7, 27] for the front left leg, turned by that
      // angle about the vertical. The foot thus keeps its slope wherever it is set down.
      const reach = rotate(turn([0, 0, 1], yaw * (1 - curl[0])), sub(ankle, tip));
      // Curling swaps the upright foot for one whose ankle lies 16 outwards and 26 above the tip,
      // measured in the body's own directions so that it holds while the spider lies on its side.
      const heel = add(target, mixVec(reach, rotate(body, [16 * x, 0, 26]), curl[0]));
      const above = rotate(body, [0.35 * x, 0, 1]);
      // Only thigh and shin are solved here, with their bind lengths; the foot is already fixed by
      // heel and target. The direction above, leaning a little outwards, tells the knee which way
      // to bend.
      const { joint, end } = bend(start, heel, distance(hip, knee), distance(knee, ankle), above);
      // The upper side of every part keeps facing away from the belly.
      const point = (from: Vec, to: Vec) => aim(from, to, [0, 0, 1], above);
      const thigh = point(sub(knee, hip), sub(joint, start));
      const shin = point(sub(ankle, knee), sub(end, joint));
      // Starts from the end that bend returned and not from heel, so the foot points at its target
      // even where the two differ.
      const foot = point(sub(tip, ankle), sub(target, end));
      // Each turn is made relative to the whole turn of the bone above it, so the order body,
      // thigh, shin, foot must match the parents in the skeleton.
      set(`thigh${name}`, localTurn(body, thigh));
      set(`shin${name}`, localTurn(thigh, shin));
      set(`foot${name}`, localTurn(shin, foot));
    });
  }
  // The body is bone 0 and the root of all others, so it alone carries the shift.
  return { turns, shifts: skeleton.bones.map((_, i): Vec => (i ? zero : shift)) };
}

/** A crystal of six sides that grows out of the back. */
function shard(foot: Vec, way: Vec, size: number, girth: number, seed: number): Shell {
  // The three directions axis, side and front stand at right angles. The way must not run along
  // [0.3, 1, 0.1], or the cross product would vanish and leave no side to measure from.
  const axis = normalize(way);
  const side = normalize(cross(axis, [0.3, 1, 0.1]));
  const front = cross(axis, side);
  // The seed fixes the numbers, so a crystal looks the same each time it is built.
  const random = randomizer(seed * 331);
  const skew = [0, 1, 2, 3, 4, 5].map(() => random() * 0.1);
  // Half-width along the crystal: it widens a little, then comes to a point.
  const profile: [v: number, r: number][] = [
    [0, 0.8],
    [0.66, 1],
    [1, 0.02],
  ];
  return {
    at: (u, v) => {
      // Picks the stretch of the profile that holds v. At 0.33, halfway to 0.66, the half-width is
      // 0.9 of the girth; at 1 it has shrunk to 0.02.
      const i = v < profile[1]![0] ? 0 : 1;
      const [[a, ra], [b, rb]] = [profile[i]!, profile[i + 1]!];
      const r = mix(ra, rb, (v - a) / (b - a)) * girth;
      // Straight from edge to edge, which makes the faces flat.
      const edge = Math.min(Math.floor(u * 6), 5);
      const corner = (k: number): Vec => {
        const angle = radians(-k * 60);
        // Of the three rows in vs only 0.66 falls in this range, so the shoulder is uneven while
        // foot and tip stay level.
        const lift = v > 0.3 && v < 0.9 ? skew[k % 6]! * size : 0;
        return add(
          scale(side, Math.cos(angle) * r),
          add(scale(front, Math.sin(angle) * r), scale(axis, lift)),
        );
      };
      // For example, u = 0.25 gives 1.5: face 1, halfway between corners 1 and 2.
      const across = mixVec(corner(edge), corner(edge + 1), u * 6 - edge);
      return add(add(foot, scale(axis, v * size)), across);
    },
    us: [0, 1, 2, 3, 4, 5, 6].map((k) => k / 6),
    vs: profile.map(([v]) => v),
    bones: ['abdomen'],
    lit: 0.7,
    paint: (p) => {
      const shine = p.color.createLinearGradient(0, 0, 0, p.h);
      shine.addColorStop(0, '#4a148c');
      shine.addColorStop(0.45, crystal);
      shine.addColorStop(0.8, '#c77bff');
      shine.addColorStop(1, light);
      // The base lays down gloss and glow for the whole piece; the gradient is then drawn on the
      // colour canvas, dark at the foot and light at the tip.
      p.base(crystal, { gloss: 1, glow: 0.45 });
      p.color.fillStyle = shine;
      p.color.fillRect(-3, -3, p.w + 6, p.h + 6);
      // Every face takes the light in its own way; the edges shine.
      for (let k = 0; k < 6; k++) {
        // The seed moves the start of the list, so crystals with neighbouring seeds shade their
        // faces differently. A tone of 0.26 becomes white at an alpha of 0.39, one of -0.34 a dark
        // violet at 0.51.
        const tone = [0.26, -0.22, 0.08, -0.34, 0.18, -0.12][(k + seed) % 6]!;
        p.color.globalAlpha = Math.abs(tone) * 1.5;
        p.fill((c) => c.rect((k / 6) * p.w, -3, p.w / 6, p.h + 6), tone > 0 ? '#ffffff' : '#2a0758', {
          gloss: 1,
          glow: 0.45,
        });
        p.color.globalAlpha = 0.9;
        p.line(
          (c) => {
            c.moveTo((k / 6) * p.w, -2);
            c.lineTo((k / 6) * p.w, p.h + 2);
          },
          0.5,
          light,
          { gloss: 1, glow: 0.8 },
        );
      }
      // The loop leaves the alpha at 0.9, so it is put back for whatever is painted next.
      p.color.globalAlpha = 1;
    },
  };
}

/** A spider as wide as a man is tall, with crystals grown into its back. */
export function spider(): Figure {
  const shell = (p: Paint, color = chitin) => {
    p.base(color, { gloss: 0.55 });
    p.tints.push(mottled(0.18, 6, 3));
    p.folds.push((x, y) => 0.25 * noise(x / 2.4, y / 3.2, 5));
  };
  const bristle = (p: Paint, count: number, long: number) => {
    p.color.globalAlpha = 0.5;
    for (let i = 0; i < count; i++) {
      // The remainders scatter the hairs evenly without chance: hair 1 starts at 0.618 across and
      // 0.755 down, hair 2 at 0.236 and 0.51. Every third hair is dark.
      const [x, y] = [((i * 0.618) % 1) * p.w, ((i * 0.755) % 1) * p.h];
      p.line(
        (c) => {
          c.moveTo(x, y);
          c.lineTo(x + noise(i, 2, 3) * long * 0.4, y + long);
        },
        0.35,
        i % 3 ? hair : shadeOf(chitin, -0.3),
        { gloss: 0.4 },
      );
    }
    p.color.globalAlpha = 1;
  };
  // Takes one radius for each point; the joint in front adds one to both lists. Only left bones
  // are passed in, and mirror asks for the right limb as well.
  const limb = (points: Vec[], radii: number[], names: string[], seed: number) => ({
    // It begins with a round joint that fills the end of the part before it.
    ...tube(
      [ahead(points[0]!, points[1]!, radii[0]! * -0.8), ...points],
      [0.2, ...radii],
      names,
      (p) => {
        shell(p);
        bristle(p, 70, 3);
        // Pale rings where the parts meet.
        p.band(0, p.h * 0.2, band, { gloss: 0.5, raise: 0.3 });
        p.band(p.h * 0.58, p.h * 0.09, shadeOf(band, -0.25), { gloss: 0.5, raise: 0.2 });
        p.tints.push((x, y) => 1 + 0.1 * noise(x, y / 3, seed));
      },
      { cols: 7, rows: 2, mirror: true, front: [0, 0, 1] },
    ),
    lit: 0.6,
  });
  const shells: Shell[] = [
    // Head and chest in one.
    {
      ...tube(
        [
          [0, 18, 43],
          [0, 13, 43],
          [0, 2, 43],
          [0, -11, 43.5],
          [0, -22, 43],
          [0, -29, 41],
          [0, -31, 40],
        ],
        [
          [3, 3],
          [12, 9, 8],
          [19, 12.6, 10],
          [17.6, 14, 10],
          [14.4, 13, 8],
          [10, 8.6, 5.4],
          [0.3, 0.3],
        ],
        ['body'],
        (p) => {
          // Later strokes cover earlier ones, so hide and bristles come first, then grooves and
          // mark, and the eyes on top.
          shell(p, shadeOf(chitin, 0.1));
          bristle(p, 160, 3);
          const { middle: m, w, h } = p;
          // A pale mark that points forwards, and grooves to the legs.
          for (const side of [-1, 1])
            for (let i = 0; i < 4; i++)
              p.line(
                (c) => {
                  c.moveTo(m, h * 0.36);
                  c.lineTo(m + side * w * 0.24, h * (0.16 + i * 0.12));
                },
                0.9,
                '#2b2140',
                { raise: -0.7 },
              );
          p.fill((c) => c.ellipse(m, h * 0.36, 2.6, 7, 0, 0, 7), band, { gloss: 0.5, raise: 0.4 });
          // Four pairs of eyes, the large ones in the middle.
          for (const side of [-1, 1])
            for (const [across, down, r] of [
              [0.062, 0.74, 4.4],
              [0.155, 0.7, 2.9],
              [0.05, 0.615, 2.1],
              [0.125, 0.6, 1.9],
            ] as const) {
              // The piece runs from the back of the chest to the face, so a larger share of h lies
              // further forwards. Across is counted from the middle line, which mirrors each eye.
              const [x, y] = [m + side * across * w, h * down];
              p.fill((c) => c.arc(x, y, r + 0.9, 0, 7), '#150b22', { gloss: 0.6, raise: 0.2 });
              p.fill((c) => c.arc(x, y, r, 0, 7), '#ff2d4a', { glow: 1, raise: 0.9 });
              p.fill((c) => c.arc(x, y + r * 0.25, r * 0.6, 0, 7), '#ff8a5c', { glow: 1, raise: 0.9 });
              // The offset ignores side, so the glint sits at the same corner of all eyes, as if
              // from one light.
              p.fill((c) => c.arc(x - r * 0.35, y - r * 0.35, r * 0.3, 0, 7), '#ffffff', { glow: 1 });
            }
        },
        { cols: 14, rows: 2, front: [0, 0, 1], detail: 1.8 },
      ),
      lit: 0.6,
    },
    // The fat abdomen.
    {
      ...tube(
        [
          [0, 12, 44],
          [0, 17, 46],
          [0, 27, 52],
          [0, 42, 55],
          [0, 56, 53],
          [0, 67, 48],
          [0, 73, 44],
          [0, 75, 43],
        ],
        [
          [3, 3],
          [12, 11, 10],
          [25, 22, 20],
          [31, 27, 24],
          [28, 25, 22],
          [17, 15, 13],
          [5, 5, 4],
          [0.3, 0.3],
        ],
        ['abdomen'],
        (p) => {
          shell(p);
          const { middle: m, w, h } = p;
          // Glowing seams run out from under the crystals.
          const seat = p.color.createRadialGradient(m, h * 0.45, 4, m, h * 0.45, w * 0.3);
          seat.addColorStop(0, '#c06bff');
          seat.addColorStop(0.45, '#7a35c4cc');
          // The same violet with an alpha of zero, so the glow fades out without changing its hue.
          seat.addColorStop(1, '#7a35c400');
          p.color.fillStyle = seat;
          p.color.fillRect(-3, -3, w + 6, h + 6);
          for (let i = 0; i < 14; i++) {
            const angle = (i / 14) * 2 * Math.PI + 0.2;
            // Noise varies the length of the seams, yet gives the same pattern for every spider
            // because its inputs are fixed.
            const reach = 0.8 + 0.3 * noise(i * 1.7, 2, 6);
            p.line(
              (c) => {
                // Seams start a little away from the centre and wobble by up to a few units at
                // each of four points, so they look cracked and not ruled.
                c.moveTo(m + Math.cos(angle) * w * 0.06, h * 0.45 + Math.sin(angle) * h * 0.1);
                for (let k = 1; k <= 4; k++) {
                  const r = (k / 4) * reach;
                  const off = noise(i * 3.1, k * 1.3, 8) * 3;
                  c.lineTo(
                    m + Math.cos(angle) * w * 0.3 * r + off,
                    h * 0.45 + Math.sin(angle) * h * 0.42 * r - off,
                  );
                }
              },
              0.8,
              '#d38bff',
              { glow: 0.85, raise: -0.5 },
            );
          }
          // The belly is pale; it shows when the spider lies dead.
          const belly = p.color.createLinearGradient(0, 0, w, 0);
          for (const [place, color] of [
            [0, '#dcc6f2'],
            [0.2, '#dcc6f200'],
            [0.8, '#dcc6f200'],
            [1, '#dcc6f2'],
          ] as const)
            belly.addColorStop(place, color);
          p.color.fillStyle = belly;
          p.color.fillRect(-3, -3, w + 6, h + 6);
          // The gradient has already laid the colour, so null is passed for it and only the glow
          // is set on the two strips.
          for (const x of [0, w * 0.8]) p.fill((c) => c.rect(x - 1, 0, w * 0.2 + 1, h), null, { glow: 0.4 });
          bristle(p, 200, 4);
        },
        { cols: 16, rows: 2, front: [0, 0, 1] },
      ),
      lit: 0.65,
    },
    ...(
      [
        [[0, 38, 76.5], [0, 0.12, 1], 47.5, 8.5],
        [[11.2, 34, 74.5], [0.5, -0.15, 1], 33.5, 6.4],
        [[-12.3, 36, 74.5], [-0.55, 0, 1], 36.7, 6.7],
        [[4.5, 52, 72.5], [0.22, 0.65, 1], 35.6, 6.7],
        [[-10.1, 54, 69.5], [-0.5, 0.8, 1], 23.8, 5.1],
        [[17.9, 48, 68.5], [0.95, 0.4, 1], 24.8, 5.3],
        [[-2.2, 25, 71.5], [-0.1, -0.6, 1], 24.8, 5.3],
        [[-21.3, 44, 65.5], [-1.2, 0.2, 0.9], 18.4, 4.1],
        [[1.1, 63, 63.5], [0, 1.3, 0.9], 19.4, 4.4],
      ] as [Vec, Vec, number, number][]
    ).map(([foot, way, size, girth], i) =>
      shard(add(foot, scale(normalize(way), -4)), way, size, girth, i + 1),
    ),
    // Fangs below the eyes, feelers beside them.
    tube(
      [
        [4.6, -25, 40],
        [6, -31, 36],
        [6.4, -33, 28],
      ],
      [4.8, 5.6, 4],
      ['fangL'],
      (p) => {
        shell(p, shadeOf(chitin, -0.1));
        bristle(p, 40, 2);
      },
      { cols: 6, mirror: true, front: [0, -1, 0] },
    ),
    {
      ...tube(
        [
          [6.4, -33, 29],
          [6.2, -35, 21],
          [3.4, -32, 13],
        ],
        [3, 2.4, 0.1],
        ['fangL'],
        (p) => {
          p.base('#ffd9e4', { gloss: 0.9 });
          p.band(0, p.h * 0.4, '#b0406a', { gloss: 0.9 });
        },
        { cols: 5, mirror: true, front: [0, -1, 0] },
      ),
      lit: 0.8,
    },
    limb(
      [
        [11, -21, 40],
        [15, -33, 44],
        [16, -42, 37],
        [14, -47, 27],
      ],
      [3, 3.8, 3.4, 1.4],
      ['palpL'],
      9,
    ),
    ...legs.flatMap(({ hip, knee, ankle, tip }, i) => {
      const [thigh, shin, foot] = [`thigh${i}_L`, `shin${i}_L`, `foot${i}_L`];
      // Lifts the point between two joints, so thigh and shin bulge upwards and don't run
      // straight.
      const up = (v: Vec, by: number): Vec => [v[0], v[1], v[2] + by];
      // Three pieces for each leg. Each names the bones next to it as well as its own, so that the
      // skin can follow both sides of a joint.
      return [
        limb([hip, up(mixVec(hip, knee, 0.45), 2), knee], [5.4, 8, 5.6], [thigh, shin], i),
        limb([knee, up(mixVec(knee, ankle, 0.4), 3), ankle], [6, 6.2, 3.8], [shin, thigh, foot], i + 4),
        {
          ...tube(
            [ankle, mixVec(ankle, tip, 0.5), tip],
            [4, 3, 0.3],
            [foot, shin],
            (p) => {
              shell(p, shadeOf(chitin, -0.2));
              p.band(0, p.h * 0.14, band, { gloss: 0.5, raise: 0.3 });
              p.band(p.h * 0.7, p.h, '#1d1529', { gloss: 0.8 });
            },
            { cols: 5, mirror: true, front: [0, 0, 1] },
          ),
          lit: 0.55,
        },
      ];
    }),
  ];

  /** Neighbours step in turn, so four feet always stand. */
  const gait = (seconds: number, speed: number, contact: number, lift: number): Clip =>
    film(seconds, true, (time) => {
      // Half the way the ground passes while a foot stands. Walking, 110 * 0.7 * 0.58 / 2 is about
      // 22, so the foot goes from 22 in front of its place to 22 behind.
      const reach = (speed * seconds * contact) / 2;
      const steps = legs.flatMap((_, i) =>
        ['L', 'R'].map((side, k) => {
          // The two legs of a pair are half a cycle apart, so with a contact of 0.5 or more one of
          // them stands at any time. Each pair further back lags by 0.06; adding 1 before the last
          // remainder keeps the phase from going negative.
          const phase = (((time + ((i + k) % 2) * 0.5 - i * 0.06) % 1) + 1) % 1;
          // Moves at an even speed towards +y, backwards, to match the ground; easing here would
          // make the foot slide.
          if (phase < contact) return [`${i}_${side}`, [0, mix(-reach, reach, phase / contact), 0] as Vec];
          // Counts the swing from 0 to 1. Halfway the foot passes its standing place at full lift,
          // and at both ends its height is zero, so it meets the ground without a jump.
          const t = (phase - contact) / (1 - contact);
          return [
            `${i}_${side}`,
            [2, mix(reach, -reach, smooth(0, 1, t)), lift * Math.sin(Math.PI * t)] as Vec,
          ];
        }),
      );
      // The body bobs twice per cycle, once for each set of legs, and rolls once.
      return pose({
        ...standing,
        shift: [0, 0, 1.5 * wave(time * 2)],
        lean: [1.5 * wave(time * 2, 0.2), 2 * wave(time), 1.5 * wave(time, 0.25)],
        abdomen: [2 * wave(time * 2, 0.1), 0, 4 * wave(time, 0.1)],
        fangs: [4, 0, 8 * wave(time * 2)],
        ...Object.fromEntries(steps),
      });
    });
  // Key times are shares of the clip and not seconds: 0.32 in attack_01 comes after about 0.26 s.
  // Standing is put at both ends, so keys belong between 0 and 1.
  const act = (seconds: number, keys: Keys<Bearing>): Clip =>
    film(seconds, false, (time) =>
      pose(sample(standing, [[0, standing], ...keys, [1, standing]], time, false)),
    );
  // Rolled 96 degrees about y, just past lying on its side, with the legs fully drawn in. It gives
  // no foot shifts, since at a curl of 1 they no longer count.
  const dead: Partial<Bearing> = {
    shift: [0, 0, 6],
    lean: [0, 96, 16],
    abdomen: [-10, 0, 6],
    fangs: [20, 10, 10],
    curl: [1, 0, 0],
  };
  return {
    skeleton,
    shells,
    clips: {
      // Breathes, and taps the ground with one front leg and then the other.
      stand: film(2.6, true, (time) => {
        // Fades in over 0.05 and out by 0.2 after its start, so the taps at 0.2 and 0.65 never
        // overlap. The cosine swings the factor between 0.2 and 1, which moves the raised foot
        // between about 3 and 16.
        const tap = (from: number) =>
          smooth(from, from + 0.05, time) *
          smooth(from + 0.2, from + 0.14, time) *
          (0.6 + 0.4 * Math.cos((time - from) * 60));
        return pose({
          ...standing,
          shift: [0, 0, 1.4 * wave(time)],
          lean: [1.5 * wave(time, 0.2), 0, 2 * wave(time, 0.4)],
          abdomen: [3 * wave(time, 0.1), 0, 0],
          fangs: [6 + 6 * wave(time * 3), 0, 9 * wave(time * 2, 0.2)],
          '0_L': [0, -4 * tap(0.2), 16 * tap(0.2)],
          '0_R': [0, -4 * tap(0.65), 16 * tap(0.65)],
        });
      }),
      walk: gait(0.7, 110, 0.58, 15),
      run: gait(0.36, 280, 0.52, 17),
      injured: act(0.4, [
        [
          0.3,
          {
            shift: [0, 12, -12],
            lean: [-12, 8, 6],
            abdomen: [10, 0, -8],
            fangs: [40, 20, 40],
            '0_L': [4, -8, 26],
            '0_R': [2, -4, 14],
          },
        ],
      ]),
      // Rears with both front pairs high and drives them down with its fangs.
      attack_01: act(0.8, [
        [
          0.32,
          {
            shift: [0, 14, 8],
            lean: [-34, 0, 0],
            abdomen: [18, 0, 0],
            fangs: [46, 16, 40],
            '0_L': [-6, -4, 96],
            '0_R': [-6, -4, 88],
            '1_L': [-4, -26, 40],
            '1_R': [-4, -26, 34],
          },
        ],
        [
          0.48,
          {
            shift: [0, -28, -12],
            lean: [16, 0, 0],
            abdomen: [-8, 0, 0],
            fangs: [-16, 0, -10],
            '0_L': [-26, -36, 0],
            '0_R': [-26, -36, 0],
            '1_L': [-10, -34, 0],
            '1_R': [-10, -34, 0],
          },
        ],
        [
          0.62,
          {
            shift: [0, -26, -10],
            lean: [12, 0, 0],
            '0_L': [-24, -34, 0],
            '0_R': [-24, -34, 0],
            '1_L': [-8, -30, 0],
            '1_R': [-8, -30, 0],
          },
        ],
        [
          0.8,
          {
            shift: [0, -8, 0],
            '0_L': [-8, -12, 10],
            '0_R': [-8, -16, 0],
            '1_L': [0, -12, 0],
            '1_R': [0, -8, 8],
          },
        ],
      ]),
      // Bows and lifts its crystals towards the foe, quivering.
      skill_01: act(1.3, [
        [0.2, { shift: [0, 4, -16], lean: [-4, 0, 0], abdomen: [-10, 0, 0] }],
        [
          0.42,
          {
            shift: [0, -6, 4],
            lean: [24, 0, 0],
            abdomen: [44, 0, 0],
            fangs: [40, 16, 40],
            '0_L': [10, -6, 0],
            '0_R': [10, -6, 0],
          },
        ],
        ...[0.48, 0.54, 0.6, 0.66, 0.72].map(
          (time, i) =>
            [
              time,
              { abdomen: [i % 2 ? 40 : 48, 0, i % 2 ? 5 : -5], shift: [0, -6, i % 2 ? 2 : 5] },
            ] as Keys<Bearing>[number],
        ),
        [0.8, { lean: [20, 0, 0], abdomen: [36, 0, 0], fangs: [30, 10, 30] }],
      ]),
      // Draws in its legs and topples onto its side.
      die: film(1.1, false, (time) => {
        // The topple runs from 0.25 to 0.72, behind the curl, which runs from 0.05 to 0.5: the
        // legs are drawn in before the body is down.
        const over = smooth(0.25, 0.72, time);
        // A copy, because the lines below replace entries and the standing bearing is shared by
        // the other clips.
        const now = { ...standing };
        for (const name of Object.keys(dead)) now[name] = mixVec(standing[name]!, dead[name]!, over);
        // Replaces the curl that the loop has just mixed, so the legs follow their own, earlier
        // timing.
        now.curl = [smooth(0.05, 0.5, time), 0, 0];
        // Adds a hop that is zero at both ends and 14 at the middle: halfway over, the height is 3
        // + 14 = 17, and it settles at 6, where the death clip holds it.
        now.shift = [now.shift[0], now.shift[1], now.shift[2] + 14 * over * (1 - over) * 4];
        return pose(now);
      }),
      death: film(0.1, true, () => pose({ ...standing, ...dead } as Bearing)),
    },
    sockets: [
      { name: sockets.head, bone: 'body', offset: [0, -14, 14] },
      { name: sockets.chest, bone: 'body', offset: zero },
    ],
  };
}
