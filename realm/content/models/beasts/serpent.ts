/*
 * Builds the hooded snake as a chain of bones, painted shells around it and clips that move it.
 * Each clip turns a moment into a course, which gives every part a side turn and a rise. The pose
 * method walks that course from the tail, centres the lying part on the origin and converts each
 * step into a bone's turn relative to its parent. Bones and body shells are measured from the same
 * number of parts and the same step, so they must change together, and turns are written by bone
 * index, so the order of the bones matters too.
 */
import { localTurn, type Clip, type Pose } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import { aim, film, wave } from '../core/motion';
import type { Paint } from '../core/Paint';
import { scales, shadeOf } from '../core/patterns';
import { loft, type Ring } from '../core/Shell';
import { Skeleton, type Bone } from '../core/Skeleton';
import {
  add,
  clamp,
  identity,
  mix,
  multiply,
  radians,
  smooth,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';

/**
 * The 15 parts of 19 make a body 285 long. The hood's ring numbers and the slice of lying points
 * in pose are written for 15 parts and don't adapt to another number.
 */
const segments = 15;
const step = 19;
const [green, belly, dark, gold] = ['#2f7d57', '#fff4c8', '#143a2c', '#e8b13f'];

/** The line of the body from tail to head: for each part its turn to the side and how steeply it rises. */
type Course = (part: number) => { yaw: number; rise: number };

class Serpent {
  readonly skeleton: Skeleton;

  /**
   * Parents are added before their children: body0 to body14, then the head at index 15 and the
   * jaw at 16. The pose method finds the last two by these places.
   */
  constructor() {
    // In the bind pose it lies straight, its head towards -y.
    const at = (i: number): Vec => [0, (segments / 2 - i) * step, 12];
    const bones: Bone[] = Array.from({ length: segments }, (_, i) => ({
      name: `body${i}`,
      parent: i ? `body${i - 1}` : null,
      head: at(i),
      tail: at(i + 1),
    }));
    bones.push({
      name: 'head',
      parent: `body${segments - 1}`,
      head: at(segments),
      tail: add(at(segments), [0, -24, 0]),
    });
    bones.push({
      name: 'jaw',
      parent: 'head',
      head: add(at(segments), [0, -4, -3]),
      tail: add(at(segments), [0, -22, -5]),
    });
    this.skeleton = new Skeleton(bones);
  }

  /**
   * Angles are in degrees: a positive yaw heads towards +x, and a rise of 90 points straight up.
   * The shift is added last and moves the whole snake without bending it.
   */
  pose(course: Course, head: { pitch: number; yaw: number; jaw: number }, shift: Vec = [0, 0, 0]): Pose {
    const turns: Quat[] = this.skeleton.bones.map(() => identity);
    const shifts: Vec[] = this.skeleton.bones.map(() => [0, 0, 0]);
    const points: Vec[] = [[0, 0, 0]];
    for (let i = 0; i < segments; i++) {
      // The last body bone has index 14, so dividing by 14 lets part run from exactly 0 at the
      // tail to exactly 1 at the neck.
      const { yaw, rise } = course(i / (segments - 1));
      const [a, b] = [radians(yaw), radians(rise)];
      points.push(
        add(points[i]!, [
          Math.sin(a) * Math.cos(b) * step,
          -Math.cos(a) * Math.cos(b) * step,
          Math.sin(b) * step,
        ]),
      );
    }
    // The part that lies on the ground stays around the origin.
    const ground = points.slice(2, 11);
    // Averages points 2 to 10 in x and y only. Height stays out of it, so raising the neck doesn't
    // push the coils into the ground.
    const centre = ground.reduce((sum, p) => add(sum, [p[0] / ground.length, p[1] / ground.length, 0]), [
      0, 0, 0,
    ] as Vec);
    const root = this.skeleton.bones[0]!.head;
    // A shift counts from the bone's place in the bind pose, so that place is taken off. The first
    // point lands at height 12, as in the bind pose, and the centre of the coils above the origin.
    shifts[0] = add(sub(sub([0, 0, 12], centre), root), shift);
    let parent = identity;
    for (let i = 0; i < segments; i++) {
      const whole = aim([0, -1, 0], sub(points[i + 1]!, points[i]!), [0, 0, 1], this.up(points, i));
      // A bone inherits the turn of its parent, so only the difference is stored. For the next
      // round, parent must hold the whole turn in space, not this local one.
      turns[i] = localTurn(parent, whole);
      parent = whole;
    }
    // The head's look is given in space and not relative to the neck, so it keeps its pitch
    // however steeply the neck rises. The jaw below turns relative to the head and needs no
    // conversion.
    const look = multiply(turn([0, 0, 1], head.yaw), turn([1, 0, 0], head.pitch));
    turns[segments] = localTurn(parent, look);
    turns[segments + 1] = turn([1, 0, 0], head.jaw);
    return { turns, shifts };
  }

  /** The back: upwards where the body lies, backwards where it stands. */
  private up(points: Vec[], i: number): Vec {
    const [dx, dy, dz] = sub(points[i + 1]!, points[i]!);
    // The result stands at right angles to the step: a steep step of about (0, -2, 18.9) gives (0,
    // 18.9, 2), which points backwards. The 1 avoids a division by zero when a step is vertical.
    const flat = Math.hypot(dx, dy) || 1;
    return [(-dx / flat) * dz, (-dy / flat) * dz, flat];
  }
}

/** A hooded snake as long as two men, raised to strike. */
export function serpent(): Figure {
  const snake = new Serpent();
  const { skeleton } = snake;
  const hide = (p: Paint) => {
    scales(p, green, 3.4, { gloss: 0.5, belly: undefined });
    // The pieces run from tail to head, with the back in the middle.
    const { middle: m } = p;
    // The belly is split between the two edges of the piece, so each gets a strip of 17% of the
    // width, lapping over by 1 on both sides.
    for (const x of [0, p.w - p.w * 0.17]) {
      p.fill((c) => c.rect(x - 1, 0, p.w * 0.17 + 2, p.h), belly, { gloss: 0.4, raise: 0 });
      for (let y = 0; y < p.h; y += 3.6)
        p.fill((c) => c.rect(x - 1, y, p.w * 0.17 + 2, 0.8), shadeOf(belly, -0.4), { raise: -0.35 });
    }
    // Lets the scales show through the diamonds. The value stays on the canvas, so it has to go
    // back to 1 after the loop.
    p.color.globalAlpha = 0.85;
    for (let y = 8; y < p.h - 6; y += 17) {
      p.fill((c) => {
        c.moveTo(m, y - 8);
        c.lineTo(m + 8, y);
        c.lineTo(m, y + 8);
        c.lineTo(m - 8, y);
      }, dark);
      p.fill((c) => {
        c.moveTo(m, y - 4.6);
        c.lineTo(m + 4.6, y);
        c.lineTo(m, y + 4.6);
        c.lineTo(m - 4.6, y);
      }, gold);
    }
    p.color.globalAlpha = 1;
  };
  // A cross-section at any place along the straight body; fractions of a part are allowed, so 11.8
  // lies four fifths of the way along body11.
  const ring = (i: number, side: number, up: number, down = up): Ring => [
    0,
    (segments / 2 - i) * step,
    12,
    side,
    up,
    down,
  ];
  const front = (segments / 2 - segments) * step;
  const bones = Array.from({ length: segments }, (_, i) => `body${i}`);
  const shells = [
    loft({
      rings: Array.from({ length: 24 }, (_, k) => {
        const t = k / 23;
        // Full thickness, 12.2, holds for t from 0.42 to 0.62; the neck narrows to 0.66 of it,
        // about 8. At the tail's tip r almost vanishes, so the ring is kept at 0.2 or more.
        const r = 12.2 * smooth(-0.02, 0.42, t) * mix(1, 0.66, smooth(0.62, 0.97, t));
        return ring(t * segments, Math.max(r, 0.2), Math.max(r * 0.95, 0.2));
      }),
      cols: 9,
      front: [0, 0, 1],
      bones,
      paint: hide,
    }),
    // The hood.
    loft({
      rings: [
        ring(11, 7, 6),
        ring(11.8, 13, 5.6),
        ring(12.8, 23, 5),
        ring(13.8, 25, 4.6),
        ring(14.6, 17, 5),
        ring(15.2, 7, 6),
      ],
      cols: 12,
      front: [0, 0, 1],
      bones: bones.slice(10),
      detail: 1.2,
      paint: (p) => {
        scales(p, green, 3.6, { gloss: 0.5 });
        const m = p.middle;
        for (const side of [-1, 1]) {
          // An end angle of 7 is more than a full turn of 2π, so the ellipse closes.
          p.fill((c) => c.ellipse(m + side * 13, p.h * 0.55, 7, 9, side * 0.3, 0, 7), dark);
          p.fill((c) => c.ellipse(m + side * 13, p.h * 0.55, 4.4, 6, side * 0.3, 0, 7), gold);
          p.fill((c) => c.ellipse(m + side * 13, p.h * 0.55, 2, 3, side * 0.3, 0, 7), '#8d1f1c');
        }
        // The belly side glows red when it threatens.
        for (const x of [0, p.w - p.w * 0.22]) {
          p.fill((c) => c.rect(x - 1, 0, p.w * 0.22 + 2, p.h), '#ff7a4e', { gloss: 0.4 });
          for (let y = 0; y < p.h; y += 4)
            p.fill((c) => c.rect(x - 1, y, p.w * 0.22 + 2, 0.9), '#a8382a', { raise: -0.35 });
        }
      },
    }),
    loft({
      rings: [
        [0, front + 6, 12, 6, 5, 5],
        [0, front - 3, 12.6, 9.4, 7.4, 4],
        [0, front - 12, 12.4, 9, 6.6, 3],
        [0, front - 21, 11.6, 6, 4.4, 2],
        [0, front - 27, 11, 3.6, 2.6, 1.4],
        [0, front - 29, 10.8, 0.6, 0.6, 0.5],
      ],
      cols: 10,
      front: [0, 0, 1],
      bones: ['head'],
      detail: 1.6,
      paint: (p) => {
        scales(p, green, 2.6, { gloss: 0.6 });
        for (const side of [-1, 1]) {
          const [x, y] = [p.middle + side * 8, p.h * 0.46];
          p.fill((c) => c.ellipse(x, y, 3.2, 2.3, 0, 0, 7), dark, { raise: -0.2 });
          p.fill((c) => c.ellipse(x, y, 2.5, 1.8, 0, 0, 7), '#ffce3a', { glow: 0.9, raise: 0.4 });
          p.fill((c) => c.ellipse(x, y, 0.5, 1.7, 0, 0, 7), '#190d05', { raise: 0.4 });
          p.line(
            (c) => {
              c.moveTo(x - side * 4, y - 3);
              c.lineTo(x + side * 2, y - 1.9);
            },
            1.5,
            gold,
            { metal: 0.4, gloss: 0.6, raise: 0.9 },
          );
        }
      },
    }),
    loft({
      rings: [
        [0, front, 8.6, 7, 1.6, 2.6],
        [0, front - 10, 8, 7.4, 1.2, 2.4],
        [0, front - 22, 7.6, 3.6, 0.8, 1.4],
        [0, front - 25, 7.6, 0.4, 0.3, 0.3],
      ],
      cols: 7,
      front: [0, 0, 1],
      bones: ['jaw'],
      paint: (p) => {
        p.base(belly, { gloss: 0.4 });
        p.fill((c) => c.rect(p.w * 0.26, 0, p.w * 0.48, p.h), '#b8404a', { gloss: 0.8 });
      },
    }),
    loft({
      rings: [
        [3, front - 19, 9, 0.9, 0.9],
        [3.1, front - 19.6, 5.6, 0.6, 0.6],
        [3.1, front - 18.4, 2.4, 0.1, 0.1],
      ],
      cols: 4,
      bones: ['head'],
      mirror: true,
      paint: (p) => p.base('#fff8e6', { gloss: 0.9 }),
    }),
    loft({
      rings: [
        [0, front - 14, 9, 0.8, 0.3],
        [0, front - 28, 8, 0.7, 0.2],
        [0, front - 38, 5.6, 1.6, 0.2],
      ],
      cols: 4,
      front: [0, 0, 1],
      bones: ['jaw'],
      airy: true,
      paint: (p) => p.base('#c41f38', { gloss: 0.7 }),
    }),
  ];

  // The bind pose hides the belly from the light; the raised snake shows it.
  for (const shell of shells) shell.lit = 0.85;

  // Parts before 0.55 stay flat and those from 0.74 to 0.86 take the full lift. Towards the head
  // it falls to 0.55 of that, so a lift of 84 ends at about 46 and the neck arches forwards.
  const raised = (part: number, lift: number) =>
    lift * smooth(0.55, 0.74, part) * (1 - 0.45 * smooth(0.86, 1, part));
  const still = (time: number): Pose =>
    snake.pose(
      (part) => ({
        yaw:
          92 * Math.cos(part * 13) * smooth(0.74, 0.5, part) +
          wave(time, part * 0.4) * 3 +
          wave(time) * 5 * smooth(0.6, 1, part),
        rise: raised(part, 84 + wave(time, 0.2) * 2.5),
      }),
      { pitch: 12 + wave(time, 0.3) * 3, yaw: wave(time, 0.1) * 7, jaw: time > 0.6 && time < 0.75 ? 10 : 2 },
    );
  // The wave runs back along the body as fast as the body runs forwards.
  const crawl = (seconds: number, speed: number, lift: number): Clip => {
    const length = segments * step;
    // One wavelength equals the way covered in one loop: walking, 110 * 1.3 = 143, so the body of
    // 285 holds about two waves. Time adds one whole turn per loop, which closes it.
    const turnsOfWave = length / (speed * seconds);
    return film(seconds, true, (time) =>
      snake.pose(
        (part) => ({
          yaw: 48 * Math.sin((part * turnsOfWave + time) * 2 * Math.PI) * smooth(0.95, 0.6, part),
          rise: raised(part, lift),
        }),
        { pitch: 10, yaw: 0, jaw: 2 },
      ),
    );
  };
  /** From the resting pose through changes and back. */
  const strike = (
    seconds: number,
    keys: [time: number, lift: number, forth: number, pitch: number, jaw: number][],
  ): Clip => {
    // The first and last keys repeat the values around which the resting pose sways, so a strike
    // joins on to it without a large jump.
    const all = [[0, 84, 0, 12, 2] as const, ...keys, [1, 84, 0, 12, 2] as const];
    return film(seconds, false, (time) => {
      let i = 0;
      // Finds the pair of keys around this time. Keys must be in rising order and later than 0;
      // the limit keeps i + 1 within the list at the end.
      while (i < all.length - 2 && time > all[i + 1]![0]) i++;
      const [a, b] = [all[i]!, all[i + 1]!];
      // In attack_01 at 0.38, halfway from 0.3 to 0.46, t is 0.5: the lift is 56, forth 5, the
      // pitch 6 and the jaw 26.
      const t = smooth(0, 1, clamp((time - a[0]) / (b[0] - a[0])));
      const [lift, forth, pitch, jaw] = [1, 2, 3, 4].map((k) => mix(a[k]!, b[k]!, t)) as [
        number,
        number,
        number,
        number,
      ];
      // Forwards is -y, so a negative forth draws the snake back before it lunges. The coils slide
      // along, because the shift moves the root.
      return snake.pose(
        (part) => ({ yaw: 92 * Math.cos(part * 13) * smooth(0.74, 0.5, part), rise: raised(part, lift) }),
        { pitch, yaw: 0, jaw },
        [0, -forth, 0],
      );
    });
  };
  // Blends the angles of the course and not the points, so every part keeps its length while the
  // coils loosen. At 0 it matches the start of a strike, at 1 the neck lies flat.
  const dead = (t: number): Pose =>
    snake.pose(
      (part) => ({
        yaw: mix(92 * Math.cos(part * 13) * smooth(0.74, 0.5, part), 62 * Math.sin(part * 9), t),
        rise: raised(part, mix(84, 0, t)),
      }),
      { pitch: mix(12, 0, t), yaw: 30 * t, jaw: 26 * t },
    );
  // Dying reaches its last pose at 0.85 of its time and holds it; the death clip then loops that
  // same pose, so nothing jumps between them.
  return {
    skeleton,
    shells,
    clips: {
      stand: film(2.6, true, still),
      walk: crawl(1.3, 110, 60),
      run: crawl(0.7, 240, 44),
      injured: strike(0.4, [[0.35, 88, -16, -14, 30]]),
      attack_01: strike(0.8, [
        [0.3, 88, -30, 20, 8],
        [0.46, 24, 40, -8, 44],
        [0.58, 20, 42, 4, 6],
        [0.74, 40, 26, 8, 2],
      ]),
      skill_01: strike(1.2, [
        [0.3, 88, -14, -16, 6],
        [0.45, 74, 8, 6, 46],
        [0.75, 72, 8, 4, 48],
      ]),
      die: film(1, false, (time) => dead(smooth(0.1, 0.85, time))),
      death: film(0.1, true, () => dead(1)),
    },
    sockets: [
      { name: sockets.head, bone: 'head', offset: [0, -8, 14] },
      { name: sockets.chest, bone: `body${segments - 3}`, offset: [0, 0, 0] },
    ],
  };
}
