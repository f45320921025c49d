/*
 * Turns a few measures into a four-legged skeleton, and postures into clips for it. A posture
 * holds shifts and angles; pose works from the hips outwards and solves the legs last, because
 * they reach from wherever the body has carried them to where the feet are wanted. The film method
 * poses each moment and then lets the tail trail in the wind; the other motions end in it, some by
 * way of keyed postures. The animal faces -y, with its left at +x and the ground at z = 0.
 */
import { localTurn, type Clip, type Pose } from '../core/Clip';
import { aim, bend, film, flow, sample, wave, type Flow, type Keys } from '../core/motion';
import { Skeleton, type Bone } from '../core/Skeleton';
import {
  add,
  distance,
  euler,
  identity,
  mix,
  multiply,
  normalize,
  rotate,
  smooth,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';

/** Measures of an animal on four legs, in centimetres. */
export interface Frame {
  /** Height of the joints in which the legs meet the body, in front and behind. */
  withers: number;
  croup: number;
  /** Distance between them. */
  length: number;
  /** Half the distance between left and right legs. */
  width: number;
  /** Where the neck ends, from its root; and the muzzle, from there. */
  neck: Vec;
  muzzle: Vec;
  /** Length of the tail and how it leaves the body. */
  tail: number;
  /**
   * At 0 the tail runs level; at 1 it drops by its whole length while still reaching back 0.3 of
   * it. A tail of 40 at 0.5 ends 26 behind its root and 20 below.
   */
  tailDown: number;
  /** Length of the lowest part of the legs, above the hoof or paw. */
  cannon: number;
}

type Leg = 'Fore' | 'Hind';

/** How it stands: the body's shift and turn, neck, head and, for each leg, the shift of its foot. */
export interface Posture extends Record<string, Vec> {
  body: Vec;
  lean: Vec;
  /** Bend of the back, as of a running hound. */
  back: Vec;
  neck: Vec;
  head: Vec;
  /** Opens the jaw: degrees in the first number. */
  jaw: Vec;
  /**
   * The first number moves a foot outwards on either side, as reach flips its sign for the right
   * legs.
   */
  ForeL: Vec;
  ForeR: Vec;
  HindL: Vec;
  HindR: Vec;
  /** Fold of the feet: degrees backwards in the first number. */
  foldForeL: Vec;
  foldForeR: Vec;
  foldHindL: Vec;
  foldHindR: Vec;
}

/**
 * One array serves as every rest value here and for the unmoved bones in pose, so replace a vector
 * whole instead of writing into it.
 */
const zero: Vec = [0, 0, 0];
export const standing: Posture = {
  body: zero,
  lean: zero,
  back: zero,
  neck: zero,
  head: zero,
  jaw: zero,
  ForeL: zero,
  ForeR: zero,
  HindL: zero,
  HindR: zero,
  foldForeL: zero,
  foldForeR: zero,
  foldHindL: zero,
  foldHindR: zero,
};

export class Quadruped {
  readonly skeleton: Skeleton;
  readonly flow: Flow;

  constructor(readonly frame: Frame) {
    const { withers, croup, length, width, neck, muzzle, tail, tailDown, cannon } = frame;
    const [front, rear] = [-length / 2, length / 2];
    const bones: Bone[] = [];
    // Hips must stay the first bone pushed: pose writes the body's shift to index 0, and set reads
    // it back by the index of hips.
    const bone = (name: string, parent: string | null, head: Vec, end: Vec) =>
      bones.push({ name, parent, head, tail: end });
    const middle: Vec = [0, 0, (withers + croup) / 2 + 4];
    bone('hips', null, [0, rear, croup + 4], middle);
    bone('chest', 'hips', middle, [0, front, withers + 4]);
    const root: Vec = [0, front - 4, withers + 6];
    const half: Vec = [0, root[1] + neck[1] * 0.5, root[2] + neck[2] * 0.5];
    const skull = add(root, neck);
    bone('neck', 'chest', root, half);
    bone('neck2', 'neck', half, skull);
    bone('head', 'neck2', skull, add(skull, muzzle));
    bone(
      'jaw',
      'head',
      add(skull, [0, muzzle[1] * 0.25, -4]),
      add(skull, [0, muzzle[1] * 0.95, muzzle[2] - 3]),
    );
    const tails = [0, 1, 2, 3].map((i): Vec => {
      const t = i / 3;
      return [0, rear + 12 + tail * t * (1 - tailDown * 0.7), croup + 8 - tail * t * tailDown];
    });
    for (let i = 0; i < 3; i++) bone(`tail${i + 1}`, i ? `tail${i}` : 'hips', tails[i]!, tails[i + 1]!);
    for (const [side, x] of [
      ['L', width],
      ['R', -width],
    ] as const) {
      const leg = (name: Leg, parent: string, at: number, top: number, knee: number) => {
        const a: Vec = [x, at, top];
        // The middle joint sits 46 per cent of the way from top down to cannon: with 60 and 20
        // that is 41.6. Its offset, backwards in front and forwards behind, agrees with the poles
        // in reach.
        const b: Vec = [x * 1.05, at + knee, mix(top, cannon, 0.46)];
        const c: Vec = [x, at + (name === 'Hind' ? 9 : 1), cannon];
        bone(`upper${name}${side}`, parent, a, b);
        bone(`lower${name}${side}`, `upper${name}${side}`, b, c);
        bone(`foot${name}${side}`, `lower${name}${side}`, c, [x, at + (name === 'Hind' ? 5 : 0), 3]);
      };
      leg('Fore', 'chest', front, withers - 8, 7);
      leg('Hind', 'hips', rear, croup - 6, -9);
    }
    this.skeleton = new Skeleton(bones);
    this.flow = {
      strands: [{ bones: ['tail1', 'tail2', 'tail3'], stiff: 0.1, swing: 0.85, weight: 0.5 }],
      obstacles: [],
    };
  }

  /**
   * Postures give turns of the whole body, while the result holds turns relative to the parent
   * bone. The order of the calls to set matters, since each looks up its parent's turn and place,
   * which must be known by then.
   */
  pose(posture: Posture): Pose {
    const { skeleton } = this;
    const turns: Quat[] = skeleton.bones.map(() => identity);
    const shifts: Vec[] = skeleton.bones.map(() => zero);
    const whole = new Map<string, Quat>();
    const heads = new Map<string, Vec>();
    const set = (name: string, value: Quat) => {
      const i = skeleton.indexOf(name);
      const { head, parent } = skeleton.bones[i]!;
      turns[i] = parent ? localTurn(whole.get(parent)!, value) : value;
      heads.set(
        name,
        parent
          ? add(heads.get(parent)!, rotate(whole.get(parent)!, sub(head, skeleton.head(parent))))
          : add(head, shifts[i]!),
      );
      whole.set(name, value);
    };
    // The body turns about its middle, not about the hips.
    const root = skeleton.head('hips');
    const pivot = skeleton.head('chest');
    const lean = euler(...posture.lean);
    const [bowed] = posture.back;
    // Going to the pivot and back along the turned way keeps the pivot in place, so with an
    // unbowed back it moves by exactly posture.body. This must come before the hips are set, as
    // their start is read from shifts.
    shifts[0] = add(add(posture.body, sub(pivot, root)), rotate(lean, sub(root, pivot)));
    set('hips', multiply(lean, turn([1, 0, 0], -bowed)));
    const chest = multiply(lean, turn([1, 0, 0], bowed));
    set('chest', chest);
    const neck = euler(...posture.neck);
    // The lower half of the neck takes half the angles and the upper half takes them in full, both
    // measured from the chest, which shares the bend between two joints.
    const half = multiply(chest, euler(posture.neck[0] / 2, posture.neck[1] / 2, posture.neck[2] / 2));
    set('neck', half);
    set('neck2', multiply(chest, neck));
    const head = multiply(multiply(chest, neck), euler(...posture.head));
    set('head', head);
    set('jaw', multiply(head, turn([1, 0, 0], posture.jaw[0])));
    for (const name of ['tail1', 'tail2', 'tail3']) set(name, whole.get('hips')!);
    for (const leg of ['ForeL', 'ForeR', 'HindL', 'HindR'] as const) {
      this.reach(leg, posture, set, heads);
    }
    return { turns, shifts };
  }

  private reach(
    leg: 'ForeL' | 'ForeR' | 'HindL' | 'HindR',
    posture: Posture,
    set: (name: string, value: Quat) => void,
    heads: Map<string, Vec>,
  ) {
    const { skeleton } = this;
    const shift = posture[leg];
    const [fold] = posture[`fold${leg}`];
    const [upper, lower, foot] = [`upper${leg}`, `lower${leg}`, `foot${leg}`];
    // A provisional turn, just to have set record where the leg begins. That place depends on the
    // parent alone, so the final turn below doesn't move it.
    set(upper, identity);
    const [a, b, c] = [upper, lower, foot].map((name) => skeleton.head(name)) as [Vec, Vec, Vec];
    const sole = skeleton.bones[skeleton.indexOf(foot)]!.tail;
    const side = leg.endsWith('L') ? 1 : -1;
    const target = add(sole, [shift[0] * side, shift[1], shift[2]]);
    // The foot folds back over its tip; above it, the leg reaches for where the foot begins.
    // It only rolls with the body when the animal lies down.
    const roll = posture.lean[1] * smooth(20, 60, Math.abs(posture.lean[1]));
    const tilt = multiply(turn([0, 1, 0], roll), turn([1, 0, 0], fold));
    const wrist = add(target, rotate(tilt, sub(c, sole)));
    // Hind legs bend forwards at the middle joint and forelegs backwards, as the constructor built
    // them.
    const pole: Vec = leg.startsWith('Hind') ? [0, -1, 0.1] : [0, 1, 0.1];
    const start = heads.get(upper)!;
    const { joint, end } = bend(start, wrist, distance(a, b), distance(b, c), pole);
    const ahead: Vec = [0, -1, 0];
    set(upper, aim(sub(b, a), sub(joint, start), ahead, ahead));
    set(lower, aim(sub(c, b), sub(end, joint), ahead, ahead));
    set(foot, tilt);
  }

  film(
    seconds: number,
    loop: boolean,
    posture: (time: number) => Partial<Posture>,
    wind: Vec = [3, 8, 0],
  ): Clip {
    const clip = film(seconds, loop, (time) => this.pose({ ...standing, ...posture(time) } as Posture));
    return flow(this.skeleton, clip, this.flow, wind);
  }

  /**
   * Parts named by some key start from the stance and return to it. A last key at exactly 1
   * overrides that ending, which is how die stays on the ground. Keys must be in order of time,
   * and there must be at least one.
   */
  act(seconds: number, keys: Keys<Posture>, rest: Partial<Posture> = {}): Clip {
    const stance = { ...standing, ...rest } as Posture;
    const names = new Set(keys.flatMap(([, values]) => Object.keys(values)));
    const ends = Object.fromEntries([...names].map((name) => [name, stance[name]!]));
    const last = keys.at(-1)![0] === 1 ? { ...ends, ...keys.at(-1)![1] } : ends;
    const inner = keys.filter(([time]) => time < 1);
    const all: Keys<Posture> = [[0, ends], ...inner, [1, last]];
    return this.film(seconds, false, (time) => sample(stance, all, time, false), [0, 0, 0]);
  }

  stand(extra: (time: number) => Partial<Posture> = () => ({})): Clip {
    return this.film(2.6, true, (time) => ({
      body: [wave(time, 0.1) * 0.5, 0, wave(time) * 0.5 - 1],
      neck: [wave(time, 0.3) * 2, 0, wave(time, 0.15) * 4],
      head: [wave(time, 0.45) * 2, 0, 0],
      ...extra(time),
    }));
  }

  /** Feet that are on the ground move back as fast as the ground does. */
  gait(options: {
    seconds: number;
    speed: number;
    contact: number;
    lift: number;
    /** When each foot lands: left and right behind, left and right in front. */
    beats: [number, number, number, number];
    bounce: number;
    rock: number;
    flex?: number;
    crouch?: number;
    neck?: number;
  }): Clip {
    const { seconds, speed, contact, lift, beats, bounce, rock, flex = 0, crouch = 2, neck = 0 } = options;
    // A foot on the ground covers speed times the time it stays there, half of it ahead of its
    // place and half behind. Speed 150, 0.8 seconds and contact 0.5 give 60 in 0.4 seconds, so
    // reach is 30.
    const reach = (speed * seconds * contact) / 2;
    const step = (phase: number) => {
      // Wraps negative phases too, which time - beat yields early in the loop: -0.25 becomes 0.75.
      const time = ((phase % 1) + 1) % 1;
      if (time < contact)
        return {
          at: [0, mix(-reach, reach, time / contact), 0] as Vec,
          fold: 24 * smooth(0.7, 1, time / contact),
        };
      const t = (time - contact) / (1 - contact);
      const ease = t * t * (3 - 2 * t);
      // The flight begins and ends at the places, heights and folds with which the contact ends
      // and begins, so nothing jumps at the change. The exponent 0.8 puts the highest point at
      // about t = 0.42, before the middle.
      return {
        at: [0, mix(reach, -reach, ease), lift * Math.sin(Math.PI * t ** 0.8)] as Vec,
        fold: mix(24, 85, smooth(0, 0.35, t)) * smooth(0.95, 0.5, t),
      };
    };
    // Hind feet that land close together lift the body once in a stride, feet that land apart
    // twice: beats of 0 and 0.1 give 1, beats of 0 and 0.5 give 2.
    const cycles = beats[0] === beats[1] || Math.abs(beats[0] - beats[1]) < 0.3 ? 1 : 2;
    return this.film(
      seconds,
      true,
      (time) => {
        const [hl, hr, fl, fr] = beats.map((beat) => step(time - beat)) as [
          ReturnType<typeof step>,
          ReturnType<typeof step>,
          ReturnType<typeof step>,
          ReturnType<typeof step>,
        ];
        const beat = wave(time * cycles, 0.1);
        return {
          body: [0, 0, -crouch + bounce * beat],
          lean: [rock * wave(time * cycles, 0.35), 0, 0],
          back: [flex * wave(time * cycles, 0.6), 0, 0],
          neck: [neck - rock * 1.3 * wave(time * cycles, 0.3), 0, 0],
          head: [-neck * 0.6 + rock * 0.6 * wave(time * cycles, 0.25), 0, 0],
          HindL: hl.at,
          HindR: hr.at,
          ForeL: fl.at,
          ForeR: fr.at,
          foldHindL: [hl.fold * 0.7, 0, 0],
          foldHindR: [hr.fold * 0.7, 0, 0],
          foldForeL: [fl.fold, 0, 0],
          foldForeR: [fr.fold, 0, 0],
        };
      },
      [0, speed * 0.9, 0],
    );
  }

  /** Sinks onto its side. */
  die(): { die: Clip; death: Clip } {
    const { withers, croup, width } = this.frame;
    // With withers and croup alike, this leaves the middle of the back width + 10 above the
    // ground, so the animal rests on its flank instead of sinking in.
    const down = -croup + width + 6;
    // The leg terms cancel out the feet's own places under the outward rule: both front feet come
    // to x = -0.84 * withers, both hind feet to x = -0.84 * croup.
    const lying: Partial<Posture> = {
      body: [croup * 0.3, 0, down],
      lean: [0, 78, 4],
      neck: [10, -14, 10],
      head: [14, 0, 0],
      // The legs stretch away from the belly, over the ground.
      ForeL: [-(withers * 0.84 + width), -10, 1],
      ForeR: [withers * 0.84 - width, 8, 12],
      HindL: [-(croup * 0.84 + width), 8, 1],
      HindR: [croup * 0.84 - width, -8, 12],
      foldForeL: [20, 0, 0],
      foldForeR: [20, 0, 0],
      foldHindL: [10, 0, 0],
      foldHindR: [10, 0, 0],
    };
    return {
      die: this.act(1.1, [
        [0.15, { body: [0, 4, -4], lean: [-8, -6, 0], neck: [-20, 0, 14], head: [-14, 0, 0] }],
        [
          0.4,
          {
            body: [2, 2, down * 0.42],
            lean: [8, 18, 0],
            neck: [16, 0, 6],
            ForeL: [8, -8, 0],
            ForeR: [4, 6, 0],
          },
        ],
        [0.72, { ...lying, body: [croup * 0.3, 0, down + 1] }],
        [0.82, { neck: [4, -10, 8] }],
        [1, lying],
      ]),
      death: this.film(0.1, true, () => lying),
    };
  }
}

/** From a point towards another, for shapes along a limb. */
export const ahead = (from: Vec, to: Vec, way: number): Vec => {
  // The way is not cut off at the second point: 10 towards a point 4 away ends 6 beyond it.
  const d = normalize(sub(to, from));
  return [from[0] + d[0] * way, from[1] + d[1] * way, from[2] + d[2] * way];
};
