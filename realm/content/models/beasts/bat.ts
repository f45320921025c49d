/*
 * Builds a hovering bat: bones, skin, motions and sockets. Places are measured from a point at
 * hovering height, and one wing is described, then mirrored by a loop for the bones and by a flag
 * for the shells. The skeleton is built once as the module loads and is shared by the poses and
 * the figure. Motion runs through bearings: a clip yields one for each moment, usually with a wing
 * beat merged in, and pose makes joint turns of it. Flying clips loop, while acts leave a resting
 * bearing and come back to it.
 */
import type { Clip, Pose } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import { film, sample, wave, type Keys } from '../core/motion';
import { noise, type Paint } from '../core/Paint';
import { fur, shadeOf } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { Skeleton, type Bone } from '../core/Skeleton';
import {
  add,
  euler,
  identity,
  mix,
  mixVec,
  multiply,
  scale,
  smooth,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';
import { tube } from './hide';

const [coat, ruff, leather, glow, claw] = ['#6a5576', '#d9c4b4', '#70354a', '#b0685a', '#f3e6cf'];

/** Height at which it hovers. */
const air = 104;
const up = (x: number, y: number, z: number): Vec => [x, y, air + z];

// The left wing, spread flat: shoulder, elbow and wrist, then three fingers that hold the skin.
const [shoulder, elbow, wrist] = [up(7, -3, 8), up(27, 6, 13), up(49, -13, 15)];
/**
 * Front to back: finger 0 leads the wing and finger 2 lies nearest the body. The index becomes
 * part of the bone names and picks the sweep in pose.
 */
const fingers: [middle: Vec, tip: Vec][] = [
  [up(76, -16, 14), up(104, 2, 8)],
  [up(71, 10, 12), up(86, 38, 4)],
  [up(55, 17, 11), up(56, 47, 2)],
];

/**
 * The body must stay first, because pose gives the shift to index 0 and to no other bone.
 */
const bones: Bone[] = [
  { name: 'body', parent: null, head: up(0, 0, 0), tail: up(0, 10, -8) },
  { name: 'head', parent: 'body', head: up(0, -8, 8), tail: up(0, -20, 12) },
  { name: 'jaw', parent: 'head', head: up(0, -11, 5), tail: up(0, -23, 3) },
];
for (const side of ['L', 'R']) {
  // The side is added to the bone's own name but not to the parent's, so a parent that exists
  // twice has to be passed with its side.
  const bone = (name: string, parent: string, head: Vec, tail: Vec) => {
    const place = ([x, y, z]: Vec): Vec => [side === 'L' ? x : -x, y, z];
    bones.push({ name: name + side, parent, head: place(head), tail: place(tail) });
  };
  bone('ear', 'head', up(6, -10, 18), up(13, -8, 38));
  bone('arm', 'body', shoulder, elbow);
  bone('forearm', `arm${side}`, elbow, wrist);
  fingers.forEach(([middle, tip], i) => {
    bone(`finger${i}`, `forearm${side}`, wrist, middle);
    bone(`tip${i}`, `finger${i}${side}`, middle, tip);
  });
  bone('leg', 'body', up(5, 13, -9), up(7, 20, -18));
  bone('foot', `leg${side}`, up(7, 20, -18), up(7, 19, -26));
}
const skeleton = new Skeleton(bones);
const wingBones = ['armL', 'forearmL', ...[0, 1, 2].flatMap((i) => [`finger${i}L`, `tip${i}L`])];

/** How it holds itself. Wings: degrees by which arm, forearm and fingers are raised. */
interface Bearing extends Record<string, Vec> {
  shift: Vec;
  lean: Vec;
  head: Vec;
  jaw: Vec;
  wings: Vec;
  /** How far the wings are folded, from 0 to 1; and how far they reach forwards, in degrees. */
  fold: Vec;
  legs: Vec;
}

const hovering: Bearing = {
  shift: [0, 0, 0],
  lean: [-14, 0, 0],
  head: [10, 0, 0],
  jaw: [4, 0, 0],
  wings: [0, 0, 0],
  fold: [0, 0, 0],
  legs: [0, 0, 0],
};

/**
 * Turns are relative to the parent bone, so they add up along the wing: with wings at 58, 10 and
 * 24 and no fold, the finger tips are raised by 58 + 10 + 14.4 + 14.4 = 96.8 degrees.
 */
function pose({ shift, lean, head, jaw, wings, fold, legs }: Bearing): Pose {
  const turns: Quat[] = skeleton.bones.map(() => identity);
  const set = (name: string, value: Quat) => {
    turns[skeleton.indexOf(name)] = value;
  };
  set('body', euler(...lean));
  set('head', euler(...head));
  set('jaw', turn([1, 0, 0], jaw[0]));
  const [folded, forwards] = fold;
  for (const [side, x] of [
    ['L', 1],
    ['R', -1],
  ] as const) {
    const lift = (name: string, raised: number, swept: number) =>
      set(name + side, multiply(turn([0, 1, 0], -raised * x), turn([0, 0, 1], swept * x)));
    // The wing folds in a zigzag: at fold 1 the arm sweeps 50 degrees back and the forearm 74
    // forwards again. The reach forwards is taken off the arm alone, and the rest of the wing
    // follows.
    lift('arm', wings[0], 50 * folded - forwards);
    lift('forearm', wings[1], -74 * folded);
    // The leading finger sweeps twice as far as the rear one, 96 against 48, which closes the fan
    // as the wing folds.
    [96, 72, 48].forEach((swept, i) => {
      lift(`finger${i}`, wings[2] * 0.6, swept * folded);
      lift(`tip${i}`, wings[2] * 0.6, 16 * folded);
    });
    // The ears counter half of the head's nod, so a head at 10 turns them back by 5.
    set(`ear${side}`, euler(head[0] * -0.5, 6 * x, 0));
    set(`leg${side}`, turn([1, 0, 0], legs[0]));
    set(`foot${side}`, turn([1, 0, 0], legs[1]));
  }
  return { turns, shifts: skeleton.bones.map((_, i): Vec => (i ? [0, 0, 0] : shift)) };
}

/** One beat of the wings: down with a spread skin, up with a slack one. The body rises against them. */
function beat(time: number, strength = 1): Pick<Bearing, 'shift' | 'wings' | 'fold'> {
  // A larger argument delays the stroke: the forearm follows the arm by a tenth of a beat and the
  // fingers by a fifth, so the beat runs out towards the tips. At strength 1 the arm moves between
  // -22 and 46 degrees.
  const stroke = (late: number) => wave(time - late);
  return {
    shift: [0, 0, -5 * stroke(0.04) * strength],
    wings: [(12 + 34 * stroke(0)) * strength, 12 * stroke(0.1) * strength, (6 + 34 * stroke(0.2)) * strength],
    fold: [0.14 + 0.16 * wave(time, 0.22), 10 * wave(time, -0.25), 0],
  };
}

/** The skin between body, arm and fingers, hollow at its edge. */
function membrane(): Shell {
  // Lines over the skin, from the body out to the leading finger. Each has three points, from the
  // arm to the free edge, which is what along expects.
  const ribs: Vec[][] = [
    [shoulder, up(6, 6, 1), up(5, 17, -7)],
    [mixVec(shoulder, elbow, 0.6), up(18, 14, 6), up(20, 30, -2)],
    [elbow, up(34, 20, 9), up(38, 40, 0)],
    [wrist, ...fingers[2]!],
    [wrist, ...fingers[1]!],
    [wrist, ...fingers[0]!],
  ];
  const along = (rib: Vec[], v: number) =>
    v < 0.5 ? mixVec(rib[0]!, rib[1]!, v * 2) : mixVec(rib[1]!, rib[2]!, v * 2 - 1);
  const spans = ribs.length - 1;
  // Four columns to a span put a column on each rib, so the skin keeps its shape there; five spans
  // make 21 columns.
  const cuts = 4;
  return {
    // From the finger tips to the body, which turns its outside to the sky.
    at: (u, v) => {
      // u runs against the order of the ribs: 0.5 gives 2.5, so i = 2 and t = 0.5, halfway from
      // the elbow's rib to the rear finger. At u = 0 the product is 5; the cap at 4 keeps i + 1
      // within the list and leaves t = 1.
      const i = Math.min(Math.floor((1 - u) * spans), spans - 1);
      const t = (1 - u) * spans - i;
      // Zero on a rib and one midway between two, so the hollow edge and the sag both vanish where
      // the skin is held.
      const slack = Math.sin(t * Math.PI);
      // Only fingers hold the edge out; two of the ribs just shape the skin.
      const hollow = i < 3 ? 0.04 : 0.2;
      // At the edge, midway between two fingers, this leaves 0.8 of the length, against 0.96 in
      // the spans nearer the body.
      const reach = v * (1 - hollow * slack);
      const [x, y, z] = mixVec(along(ribs[i]!, reach), along(ribs[i + 1]!, reach), t);
      return [x, y, z - 2.4 * slack * Math.sin(v * Math.PI * 0.8)];
    },
    us: Array.from({ length: spans * cuts + 1 }, (_, i) => i / (spans * cuts)),
    vs: [0, 0.25, 0.5, 0.75, 1],
    bones: ['body', 'legL', ...wingBones],
    mirror: true,
    lit: 0.75,
    paint: (p) => {
      p.base(leather, { gloss: 0.3 });
      // Light shines through where the skin is thin.
      const thin = p.color.createLinearGradient(0, 0, 0, p.h);
      thin.addColorStop(0, '#3a1830');
      thin.addColorStop(0.3, `${leather}`);
      thin.addColorStop(0.78, glow);
      thin.addColorStop(0.93, leather);
      thin.addColorStop(1, '#4a1a30');
      p.color.fillStyle = thin;
      p.color.fillRect(-3, -3, p.w + 6, p.h + 6);
      for (let i = 0; i <= spans; i++) {
        const x = (i / spans) * p.w;
        for (let k = 1; k < 7; k++) {
          for (const side of [-1, 1]) {
            const y = (k / 7.5) * p.h;
            // Opacity is a state of the canvas, so it goes back to 1 after the stroke; otherwise
            // later painting would turn out faint as well.
            p.color.globalAlpha = 0.4;
            p.line(
              (c) => {
                c.moveTo(x, y - 3);
                c.quadraticCurveTo(x + side * 4, y + 2 * noise(i, k, 2), x + side * (6 + (k % 3) * 2), y + 6);
              },
              0.6,
              '#4f1630',
            );
            p.color.globalAlpha = 1;
          }
        }
      }
      p.tints.push((x, y) => 1 + 0.16 * noise(x / 5, y / 6, 3));
      // Three wrinkles to a span, fifteen across the whole skin, with noise to keep them from
      // running straight.
      p.folds.push((x, y) => 0.45 * Math.sin((x / p.w) * spans * 6 * Math.PI + noise(x / 9, y / 9, 4)));
    },
  };
}

/** A thin bone under skin, with knuckles. */
const spoke = (points: Vec[], radii: number[], names: string[]) => ({
  ...tube(
    points,
    radii,
    names,
    (p) => {
      p.base('#5a2a40', { gloss: 0.4 });
      p.tints.push((x, y) => 1.1 + 0.2 * noise(x, y / 4, 2));
    },
    { cols: 5, mirror: true, front: [0, 0, 1] },
  ),
  lit: 0.6,
});

/** The head is large for the body, so that its face can be read from afar. */
const enlarged = (shell: Shell): Shell => ({
  ...shell,
  at: (u, v) => {
    // The head's joint is the fixed point, so the head stays on its neck while a point 10 away
    // from the joint moves to 12.8. The bones keep their size.
    const neck = skeleton.head('head');
    return add(neck, scale(sub(shell.at(u, v), neck), 1.28));
  },
});

/** A cave bat with wings of three arm's lengths. */
export function bat(): Figure {
  const pelt = (p: Paint) => fur(p, coat, { length: 3.4, seed: 6 });
  // Places in this list are those before the enlargement. Jaw, teeth and ears belong to it so that
  // they grow with the skull and still fit.
  const face: Shell[] = [
    {
      ...tube(
        [
          up(0, -3, 12),
          up(0, -5, 12),
          up(0, -9, 12.6),
          up(0, -15, 12.4),
          up(0, -20, 10.6),
          up(0, -24, 8.8),
          up(0, -26, 8.4),
          up(0, -26.4, 8.2),
        ],
        [
          [0.3, 0.3],
          [7, 6, 7],
          [10.4, 9.6, 8],
          [10.4, 9, 6],
          [7, 6, 3.6],
          [4.6, 4.2, 2.4],
          [4.4, 4.6, 2.2],
          [0.2, 0.2],
        ],
        ['head'],
        (p) => {
          fur(p, shadeOf(coat, 0.08), { length: 2.4, seed: 2 });
          const { middle: m, w, h } = p;
          for (const side of [-1, 1]) {
            const [x, y] = [m + side * w * 0.115, h * 0.55];
            // Painted from the back forwards: socket, iris, pupil, glint. An end angle of 7 is a
            // little over a full turn in radians, so the shapes close.
            p.fill((c) => c.ellipse(x, y, 4.6, 4, side * 0.4, 0, 7), '#170c18', { raise: -0.5 });
            p.fill((c) => c.ellipse(x, y, 3.5, 2.9, side * 0.4, 0, 7), '#ffc928', { glow: 1, raise: 0.2 });
            p.fill((c) => c.ellipse(x, y + 0.3, 0.95, 2.3, 0, 0, 7), '#2a0a06', { glow: 0.5 });
            p.fill((c) => c.arc(x - 1.3, y - 1.1, 0.7, 0, 7), '#ffffff', { glow: 1 });
            p.line(
              (c) => {
                // The brow runs from well above the eye on its outer side to just below its centre
                // on the inner side, so that both brows slant towards the nose.
                c.moveTo(x + side * 5.4, y - 7);
                c.lineTo(x - side * 3.6, y + 0.4);
              },
              1.8,
              '#2b1c30',
              { raise: 1 },
            );
          }
          // A leaf-shaped nose.
          p.band(h - 6.5, 14, '#8d6672', { gloss: 0.4, raise: 0.3 });
          p.fill((c) => c.ellipse(m, h - 7, 2.6, 4.4, 0, 0, 7), '#b07f84', { gloss: 0.4, raise: 0.7 });
          // The nostrils come after the leaf, which would otherwise cover them.
          for (const side of [-1, 1])
            p.fill((c) => c.ellipse(m + side * 2.2, h - 5, 1.1, 1.7, side * 0.5, 0, 7), '#2c1218', {
              raise: -0.8,
            });
        },
        { cols: 14, rows: 2, front: [0, 0, 1], detail: 1.9 },
      ),
      lit: 0.5,
    },
    {
      ...tube(
        [up(0, -10, 5.4), up(0, -18, 4.6), up(0, -23, 4.8), up(0, -24.6, 5)],
        [
          [6.6, 1.6, 3],
          [5.2, 1.4, 2.2],
          [3, 1, 1.4],
          [0.3, 0.3],
        ],
        ['jaw'],
        (p) => {
          p.base(shadeOf(coat, -0.2));
          p.fill((c) => c.rect(p.w * 0.22, 0, p.w * 0.56, p.h), '#c23345', { gloss: 0.8 });
        },
        { cols: 8, front: [0, 0, 1] },
      ),
      lit: 0.6,
    },
    ...(
      [
        ['head', up(2.6, -23.4, 7), up(2.9, -24.4, 1.4), 1.1],
        ['jaw', up(2, -22.6, 5), up(2.1, -23, 8.4), 0.8],
      ] as const
    ).map(([bone, from, to, r]) =>
      tube([from, to], [r, 0.1], [bone], (p) => p.base('#fffaf0', { gloss: 0.6, glow: 0.3 }), {
        cols: 4,
        mirror: true,
      }),
    ),
    {
      ...tube(
        [up(5.6, -9, 17), up(8.4, -9.6, 24), up(11.4, -9, 32), up(13.6, -7.4, 41)],
        [
          [4.6, 2, 2.6],
          [6.8, 0.6, 2.8],
          [5, 0.4, 1.8],
          [0.2, 0.2],
        ],
        ['earL'],
        (p) => {
          fur(p, coat, { length: 2 });
          p.fill((c) => c.ellipse(p.middle, p.h * 0.44, p.w * 0.17, p.h * 0.42, 0, 0, 7), '#d98c88', {
            gloss: 0.3,
            raise: -0.5,
          });
          for (let i = 0; i < 4; i++)
            p.line(
              (c) => {
                c.moveTo(p.middle - 3, p.h * (0.2 + i * 0.13));
                c.lineTo(p.middle + 3, p.h * (0.2 + i * 0.13));
              },
              0.5,
              '#a65c60',
              { raise: -0.8 },
            );
        },
        { cols: 8, rows: 2, mirror: true, front: [0, -1, 0] },
      ),
      lit: 0.6,
    },
  ];
  const shells: Shell[] = [
    membrane(),
    spoke([shoulder, mixVec(shoulder, elbow, 0.5), elbow], [4.2, 3.2, 2.4], ['body', 'armL', 'forearmL']),
    spoke([elbow, mixVec(elbow, wrist, 0.5), wrist], [2.6, 2, 2.4], ['armL', 'forearmL']),
    ...fingers.map(([middle, tip], i) =>
      spoke([wrist, middle, tip], [2, 1.4, 0.2], ['forearmL', `finger${i}L`, `tip${i}L`]),
    ),
    // The thumb is a hook.
    tube(
      [wrist, up(51, -19, 18), up(52, -23, 15)],
      [1.8, 1.3, 0.1],
      ['forearmL'],
      (p) => p.base(claw, { gloss: 0.8 }),
      { cols: 4, mirror: true },
    ),
    tube(
      [up(0, -10, 9), up(0, -6, 7), up(0, 2, 2), up(0, 11, -6), up(0, 18, -13), up(0, 21, -16)],
      [
        [6, 6],
        [11.4, 9.4, 11],
        [12.6, 10, 12],
        [10, 8.6, 9],
        [5.6, 5, 5],
        [0.3, 0.3],
      ],
      ['body'],
      (p) => {
        pelt(p);
        // A pale ruff around the neck and over the chest.
        const light = p.color.createLinearGradient(0, 0, 0, p.h);
        // The colour stays the same while its opacity falls from full through aa to 00, so the
        // ruff fades into the fur without a change of hue. The pelt has to be painted first.
        light.addColorStop(0, ruff);
        light.addColorStop(0.3, `${ruff}aa`);
        light.addColorStop(0.5, `${ruff}00`);
        p.color.fillStyle = light;
        p.color.fillRect(-3, -3, p.w + 6, p.h + 6);
        p.color.globalAlpha = 0.6;
        for (let i = 0; i < 150; i++) {
          // Multiples of two fractions scatter the hairs without chance, so they fall in the same
          // places each time: hair 1 lies at 0.618 of the width and 0.3265 of the height.
          const [x, y] = [((i * 0.618) % 1) * p.w, p.h * (0.1 + 0.3 * ((i * 0.755) % 1))];
          p.line(
            (c) => {
              c.moveTo(x, y);
              c.lineTo(x + noise(i, 1, 4), y + 4);
            },
            0.5,
            shadeOf(ruff, noise(i, 3, 2) * 0.4),
          );
        }
        p.color.globalAlpha = 1;
      },
      { cols: 14, rows: 2, front: [0, 0, 1] },
    ),
    ...face.map(enlarged),
    tube(
      [up(5, 12, -8), up(7, 19, -16), up(7, 19.6, -21)],
      [3.4, 2, 1.6],
      ['legL', 'footL', 'body'],
      (p) => fur(p, shadeOf(coat, -0.2)),
      { cols: 5, mirror: true },
    ),
    ...[-2.4, 0, 2.4].map((x) =>
      tube(
        [up(7, 19.4, -20), up(7 + x, 16, -24), up(7 + x * 1.3, 17.4, -29)],
        [1.1, 1.1, 0.1],
        ['footL'],
        (p) => p.base(claw, { gloss: 0.8 }),
        { cols: 4, mirror: true },
      ),
    ),
  ];

  // Later spreads win, so a bearing replaces whole the parts of the beat that it names. The number
  // of beats must be a whole one, or the wings would jump where the clip loops.
  const fly = (seconds: number, beats: number, bearing: (time: number) => Partial<Bearing>): Clip =>
    film(seconds, true, (time) => pose({ ...hovering, ...beat(time * beats), ...bearing(time) } as Bearing));
  /** From hovering through the keys and back, with wings that never quite rest. */
  const act = (seconds: number, keys: Keys<Bearing>): Clip => {
    // Holds every part of a bearing, so that parts which the keys leave out still have a start and
    // an end. The keys have to lie in order between 0 and 1.
    const rest = { ...hovering, ...beat(0) } as Bearing;
    return film(seconds, false, (time) => pose(sample(rest, [[0, rest], ...keys, [1, rest]], time, false)));
  };
  // The shift of 13 - 104 = -91 brings the body's joint down to 13 above the ground.
  const lying: Bearing = {
    shift: [0, 0, 13 - air],
    lean: [8, 14, 24],
    head: [16, 0, 22],
    jaw: [24, 0, 0],
    wings: [-2, -3, -2],
    fold: [0.42, 0, 0],
    legs: [60, 10, 0],
  };
  return {
    skeleton,
    shells,
    clips: {
      stand: fly(2.4, 4, (time) => ({
        lean: [-14 + 2 * wave(time), 3 * wave(time, 0.2), 0],
        head: [10 + 3 * wave(time * 2), 0, 14 * wave(time)],
        legs: [6 * wave(time * 2), 0, 0],
      })),
      walk: fly(0.55, 1, () => ({ lean: [4, 0, 0], head: [-6, 0, 0], legs: [30, 10, 0] })),
      run: fly(0.4, 1, () => ({ lean: [18, 0, 0], head: [-18, 0, 0], legs: [50, 20, 0] })),
      injured: act(0.4, [
        [
          0.35,
          {
            shift: [0, 18, -10],
            lean: [-40, 12, 10],
            head: [-20, 0, 16],
            jaw: [34, 0, 0],
            wings: [40, 20, 10],
            fold: [0.6, 30, 0],
            legs: [-40, 0, 0],
          },
        ],
      ]),
      // Rises with wings high, swoops down and bites.
      attack_01: act(0.8, [
        [
          0.28,
          {
            shift: [0, 20, 22],
            lean: [-40, 0, 0],
            head: [24, 0, 0],
            jaw: [16, 0, 0],
            wings: [58, 10, 24],
            fold: [0.1, 0, 0],
            legs: [-40, -30, 0],
          },
        ],
        [
          0.48,
          {
            shift: [0, -42, -20],
            lean: [16, 0, 0],
            head: [-22, 0, 0],
            jaw: [42, 0, 0],
            wings: [-26, -12, -30],
            fold: [0.1, 34, 0],
            legs: [-70, -30, 0],
          },
        ],
        [0.58, { shift: [0, -44, -18], head: [8, 0, 0], jaw: [0, 0, 0], wings: [-30, -8, -16] }],
        [0.76, { shift: [0, -18, 6], lean: [-24, 0, 0], wings: [40, 10, 20], fold: [0.3, 0, 0] }],
      ]),
      // Spreads its wings and shrieks.
      skill_01: act(1.2, [
        [
          0.25,
          {
            shift: [0, 6, -4],
            lean: [8, 0, 0],
            head: [26, 0, 0],
            jaw: [0, 0, 0],
            wings: [-30, -20, -30],
            fold: [0.5, 40, 0],
          },
        ],
        [
          0.42,
          {
            shift: [0, -8, 18],
            lean: [-46, 0, 0],
            head: [16, 0, 0],
            jaw: [46, 0, 0],
            wings: [22, 8, 10],
            fold: [-0.08, -4, 0],
            legs: [-30, 0, 0],
          },
        ],
        ...[0.48, 0.54, 0.6, 0.66, 0.72].map(
          (time, i) =>
            [
              time,
              {
                head: [16, 0, i % 2 ? 7 : -7],
                jaw: [i % 2 ? 40 : 48, 0, 0],
                wings: [i % 2 ? 18 : 25, 8, 10],
              },
            ] as Keys<Bearing>[number],
        ),
        [0.8, { shift: [0, -4, 12], lean: [-36, 0, 0], jaw: [30, 0, 0] }],
      ]),
      die: film(1, false, (time) => {
        // The bat hangs in the air until 0.15 and is down at 0.62. The power makes the fall start
        // slowly: at 0.385, half of the smooth step, it has covered about 0.33 of the way.
        const fall = smooth(0.15, 0.62, time) ** 1.6;
        // Forty radians make a little over six swings, which fade out between 0.4 and 0.7.
        const flutter = Math.sin(time * 40) * (1 - smooth(0.4, 0.7, time));
        const start = { ...hovering, ...beat(0) } as Bearing;
        const now = {} as Bearing;
        // The resting place names each part of a bearing, so this one is complete after the loop.
        // The changes below must follow it, or they would be overwritten.
        for (const name of Object.keys(lying)) now[name] = mixVec(start[name]!, lying[name]!, fall);
        // fall * (1 - fall) * 4 is 0 at both ends and 1 halfway, so the arms are swept up by as
        // much as 60 degrees in mid-fall and still arrive as lying has them.
        now.wings = [
          mix(0, 60, fall * (1 - fall) * 4) + now.wings[0] + flutter * 14,
          now.wings[1],
          now.wings[2],
        ];
        // A bounce of 5 after the landing, highest at 0.72. The sine is 0 before and after it, so
        // the clip ends in the pose that death holds.
        now.shift = [
          now.shift[0],
          now.shift[1],
          now.shift[2] + 5 * Math.sin(smooth(0.62, 0.82, time) * Math.PI),
        ];
        return pose(now);
      }),
      death: film(0.1, true, () => pose(lying)),
    },
    sockets: [
      { name: sockets.head, bone: 'head', offset: [0, -6, 18] },
      { name: sockets.chest, bone: 'body', offset: [0, 0, 0] },
    ],
  };
}
