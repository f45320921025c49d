import { localTurn, type Pose } from '../core/Clip';
import { sockets } from '../core/measures';
import { aim, bend, type Flow } from '../core/motion';
import { Skeleton, type Bone, type Socket } from '../core/Skeleton';
import {
  add,
  between,
  distance,
  euler,
  identity,
  mixVec,
  multiply,
  normalize,
  rotate,
  slerp,
  sub,
  turn,
  type Quat,
  type Vec,
} from '../core/vec';

/** Measures of a body in centimetres. */
export interface Build {
  height: number;
  /** Half the distance between the shoulder joints, and between the hip joints. */
  shoulders: number;
  hips: number;
  /** Size of the head against a grown man's. */
  head: number;
}

/** What hangs on the body and swings. */
export interface Hanging {
  /** Length of the skirt or robe below the waist. */
  skirt?: number;
  /** Length of loose hair. */
  hair?: number;
  /** How far the sleeves hang below the wrists. */
  sleeves?: number;
  cape?: number;
  /** Adds a bone that doesn't move, for what stands beside the person. */
  ground?: boolean;
}

/** Where the strands of a skirt hang, in degrees from the front, and on which side of the leg they lie. */
export const skirtStrands: Record<string, { angle: number; out: Vec }> = {
  Front: { angle: 16, out: [0, -1, 0] },
  Thigh: { angle: 56, out: [0, -1, 0] },
  Side: { angle: 106, out: [1, 0, 0] },
  Back: { angle: 154, out: [0, 1, 0] },
};

export class Human {
  readonly skeleton: Skeleton;
  readonly flow: Flow;
  /** Heights of the joints. */
  readonly z;
  /** Size against a man of 180 cm. */
  readonly s: number;

  constructor(
    readonly build: Build,
    readonly hanging: Hanging = {},
  ) {
    const s = build.height / 180;
    this.s = s;
    const z = {
      ankle: 8 * s,
      knee: 51 * s,
      hip: 96.5 * s,
      waist: 108 * s,
      chest: 122 * s,
      shoulder: 145 * s,
      neck: 148 * s,
      head: 154 * s,
      top: 154 * s + 23 * build.head,
    };
    this.z = z;
    const bones: Bone[] = [];
    const bone = (name: string, parent: string | null, head: Vec, tail: Vec) =>
      bones.push({ name, parent, head, tail });
    bone('hips', null, [0, 0, z.hip + 3 * s], [0, 0, z.waist]);
    bone('spine', 'hips', [0, 0, z.waist], [0, 0, z.chest]);
    bone('chest', 'spine', [0, 0, z.chest], [0, 0.5, z.neck]);
    bone('neck', 'chest', [0, 1.5, z.neck], [0, 0.5, z.head]);
    bone('head', 'neck', [0, 0.5, z.head], [0, 0.5, z.top]);
    for (const [side, x] of [
      ['L', 1],
      ['R', -1],
    ] as const) {
      // The arms stand off at 42 degrees, halfway between hanging and raised.
      const down: Vec = [0.67 * x, 0, -0.743];
      const shoulder: Vec = [build.shoulders * x, 1, z.shoulder];
      const elbow = add(shoulder, [down[0] * 28 * s, 0.6, down[2] * 28 * s]);
      const wrist = add(elbow, [down[0] * 25 * s, -0.6, down[2] * 25 * s]);
      bone(`shoulder${side}`, 'chest', [4 * x * s, 0, z.shoulder + 1], shoulder);
      bone(`arm${side}`, `shoulder${side}`, shoulder, elbow);
      bone(`forearm${side}`, `arm${side}`, elbow, wrist);
      bone(`hand${side}`, `forearm${side}`, wrist, add(wrist, [down[0] * 16 * s, 0, down[2] * 16 * s]));
      const hip: Vec = [build.hips * x, 0, z.hip];
      const knee: Vec = [(build.hips + 1.2) * x, -0.8, z.knee];
      const ankle: Vec = [(build.hips + 2) * x, 1.5, z.ankle];
      const ball: Vec = [(build.hips + 2.6) * x, -10 * s, 2.5 * s];
      bone(`leg${side}`, 'hips', hip, knee);
      bone(`shin${side}`, `leg${side}`, knee, ankle);
      bone(`foot${side}`, `shin${side}`, ankle, ball);
      bone(`toe${side}`, `foot${side}`, ball, add(ball, [0, -7 * s, -0.5]));
      if (hanging.sleeves) {
        bone(`sleeve${side}`, `forearm${side}`, wrist, add(wrist, [0, 0, -hanging.sleeves]));
      }
      if (hanging.skirt) {
        for (const [name, { angle }] of Object.entries(skirtStrands)) {
          const at = (down: number): Vec => {
            const spread = 13 * s + down * 0.11;
            const a = (angle * Math.PI) / 180;
            return [Math.sin(a) * spread * x, -Math.cos(a) * spread * 0.85, z.waist - 4 * s - down];
          };
          const [upper, lower] = [`skirt${name}${side}`, `skirt${name}Low${side}`];
          bone(upper, 'hips', at(0), at(hanging.skirt * 0.48));
          bone(lower, upper, at(hanging.skirt * 0.48), at(hanging.skirt));
        }
      }
    }
    if (hanging.hair) {
      const at = (t: number): Vec => [0, 9.5 + t * 5, z.head + 8 - t * hanging.hair!];
      bone('hair1', 'head', at(0), at(0.33));
      bone('hair2', 'hair1', at(0.33), at(0.66));
      bone('hair3', 'hair2', at(0.66), at(1));
    }
    if (hanging.cape) {
      const at = (t: number): Vec => [0, 13 + t * 8, z.shoulder - 4 - t * hanging.cape!];
      bone('cape1', 'chest', at(0), at(0.33));
      bone('cape2', 'cape1', at(0.33), at(0.66));
      bone('cape3', 'cape2', at(0.66), at(1));
    }
    if (hanging.ground) bone('ground', null, [0, 0, 0], [0, 0, 10]);
    this.skeleton = new Skeleton(bones);

    const strands: Flow['strands'] = [];
    const has = (name: string) => this.skeleton.index.has(name);
    for (const side of ['L', 'R']) {
      for (const [name, { out }] of Object.entries(skirtStrands)) {
        if (has(`skirt${name}${side}`)) {
          strands.push({
            bones: [`skirt${name}${side}`, `skirt${name}Low${side}`],
            stiff: 0.16,
            swing: 0.82,
            over: [`leg${side}`, `shin${side}`],
            out: [side === 'L' ? out[0] : -out[0], out[1], 0],
          });
        }
      }
      if (has(`sleeve${side}`)) strands.push({ bones: [`sleeve${side}`], stiff: 0, weight: 2, swing: 0.85 });
    }
    if (has('hair1')) strands.push({ bones: ['hair1', 'hair2', 'hair3'], stiff: 0.1, swing: 0.86 });
    if (has('cape1')) strands.push({ bones: ['cape1', 'cape2', 'cape3'], stiff: 0.08, swing: 0.86 });
    this.flow = {
      strands,
      obstacles: [
        { bone: 'legL', radius: 11 * s },
        { bone: 'legR', radius: 11 * s },
        { bone: 'shinL', radius: 9 * s },
        { bone: 'shinR', radius: 9 * s },
        { bone: 'chest', radius: 13 * s },
        { bone: 'spine', radius: 13 * s },
        { bone: 'hips', radius: 16 * s },
      ],
    };
  }
}

/**
 * How a body stands. Turns are [forwards, sideways, to the left] in degrees. Arms are directions as seen
 * from the chest, with x pointing away from the body on either side; feet are shifts from where they rest.
 */
export interface Stance extends Record<string, Vec> {
  hips: Vec;
  lean: Vec;
  torso: Vec;
  head: Vec;
  armL: Vec;
  armR: Vec;
  foreL: Vec;
  foreR: Vec;
  /** Turn of the hands against the forearm. */
  handL: Vec;
  handR: Vec;
  /** Where a weapon in the right hand points, as seen from the chest; 0 leaves it to the forearm. */
  blade: Vec;
  /** The same for the left hand. */
  bladeL: Vec;
  footL: Vec;
  footR: Vec;
  /** [toes down, 0, toes out]; a tilted foot keeps its ball or heel on the ground. */
  stepL: Vec;
  stepR: Vec;
  /** Turns and lifts the whole body: [0, height, degrees to the left]. */
  whirl: Vec;
}

export const relaxed: Stance = {
  hips: [0, 0, -1],
  lean: [0, 0, 0],
  torso: [0, 0, 0],
  head: [0, 0, 0],
  armL: [0.3, 0.06, -1],
  armR: [0.3, 0.06, -1],
  foreL: [0.16, -0.3, -1],
  foreR: [0.16, -0.3, -1],
  handL: [0, 0, 0],
  handR: [0, 0, 0],
  blade: [0, 0, 0],
  bladeL: [0, 0, 0],
  footL: [0, 0, 0],
  footR: [0, 0, 0],
  stepL: [0, 0, 8],
  stepR: [0, 0, 8],
  whirl: [0, 0, 0],
};

const front: Vec = [0, -1, 0];

/** Turns a stance into the turns of all bones. */
export function pose(human: Human, stance: Stance): Pose {
  const { skeleton } = human;
  const turns: Quat[] = skeleton.bones.map(() => identity);
  const shifts: Vec[] = skeleton.bones.map(() => [0, 0, 0]);
  const whole = new Map<string, Quat>();
  const heads = new Map<string, Vec>();
  const set = (name: string, value: Quat) => {
    const i = skeleton.indexOf(name);
    const bone = skeleton.bones[i]!;
    const parent = bone.parent;
    if (parent) {
      turns[i] = localTurn(whole.get(parent)!, value);
      heads.set(
        name,
        add(heads.get(parent)!, rotate(whole.get(parent)!, sub(bone.head, skeleton.head(parent)))),
      );
    } else {
      turns[i] = value;
      shifts[i] = stance.hips;
      heads.set(name, add(bone.head, stance.hips));
    }
    whole.set(name, value);
  };

  const hips = euler(...stance.lean);
  set('hips', hips);
  const [pitch, roll, yaw] = stance.torso;
  const half = multiply(hips, euler(pitch / 2, roll / 2, yaw / 2));
  set('spine', half);
  const chest = multiply(half, euler(pitch / 2, roll / 2, yaw / 2));
  set('chest', chest);
  // The head keeps looking ahead while the chest turns.
  const look = multiply(slerp(chest, identity, 0.65), euler(...stance.head));
  set('neck', slerp(chest, look, 0.4));
  set('head', look);

  for (const side of ['L', 'R'] as const) {
    const x = side === 'L' ? 1 : -1;
    const direction = (v: Vec): Vec => normalize(rotate(chest, [v[0] * x, v[1], v[2]]));
    const limb = (name: string) => {
      const bone = skeleton.bones[skeleton.indexOf(name)]!;
      return normalize(sub(bone.tail, bone.head));
    };
    const [arm, fore] = side === 'L' ? [stance.armL, stance.foreL] : [stance.armR, stance.foreR];
    const up = direction(arm);
    // A raised arm takes the shoulder with it.
    const raised = Math.max(rotate([-chest[0], -chest[1], -chest[2], chest[3]], up)[2] + 0.1, 0);
    set(`shoulder${side}`, multiply(chest, turn([0, 1, 0], -18 * x * raised)));
    const upper = multiply(between(normalize(rotate(chest, limb(`arm${side}`))), up), chest);
    set(`arm${side}`, upper);
    const lower = multiply(between(rotate(upper, limb(`forearm${side}`)), direction(fore)), upper);
    set(`forearm${side}`, lower);
    const [p, r, w] = side === 'L' ? stance.handL : stance.handR;
    let hand = multiply(lower, euler(p, r * x, w * x));
    const blade = side === 'L' ? stance.bladeL : stance.blade;
    if (blade[0] || blade[1] || blade[2]) {
      hand = multiply(between(rotate(hand, front), direction(blade)), hand);
    }
    set(`hand${side}`, hand);

    const [shift, step] = side === 'L' ? [stance.footL, stance.stepL] : [stance.footR, stance.stepR];
    const [legBone, shinBone] = [`leg${side}`, `shin${side}`];
    set(legBone, identity);
    const hip = heads.get(legBone)!;
    const knee = skeleton.head(shinBone);
    const ankle = skeleton.head(`foot${side}`);
    const target = add(add(ankle, [shift[0] * x, shift[1], shift[2]]), rocked(human, step[0]));
    const ahead = rotate(turn([0, 0, 1], step[2] * x), rotate(hips, front));
    const legLengths = [distance(skeleton.head(legBone), knee), distance(knee, ankle)] as const;
    const { joint, end } = bend(hip, target, ...legLengths, ahead);
    set(legBone, aim(sub(knee, skeleton.head(legBone)), sub(joint, hip), front, ahead));
    set(shinBone, aim(sub(ankle, knee), sub(end, joint), front, ahead));
    const foot = multiply(turn([0, 0, 1], step[2] * x), turn([1, 0, 0], step[0]));
    set(`foot${side}`, foot);
    // The toes stay on the ground while the heel lifts.
    set(`toe${side}`, step[0] > 0 ? slerp(foot, turn([0, 0, 1], step[2] * x), 0.8) : foot);
  }
  const [, height, degrees] = stance.whirl;
  const around = turn([0, 0, 1], degrees);
  const root = skeleton.bones[0]!.head;
  turns[0] = multiply(around, turns[0]!);
  shifts[0] = add(sub(rotate(around, add(root, shifts[0]!)), root), [0, 0, height]);
  return { turns, shifts };
}

/** How far the ankle moves when the foot tilts over its ball (toes down) or its heel (toes up). */
function rocked({ s }: Human, degrees: number): Vec {
  const pivot: Vec = degrees > 0 ? [0, 11.5 * s, 5.5 * s] : [0, -5 * s, 8 * s];
  return sub(rotate(turn([1, 0, 0], degrees), pivot), pivot);
}

export const blend = (a: Stance, b: Stance, t: number): Stance =>
  Object.fromEntries(Object.keys(a).map((key) => [key, mixVec(a[key]!, b[key]!, t)])) as Stance;

/** Where a person carries weapon and wings, and where effects sit. */
export function personSockets({ skeleton, s }: Human): Socket[] {
  const grip = (side: 'L' | 'R'): Vec => {
    const { head, tail } = skeleton.bones[skeleton.indexOf(`hand${side}`)]!;
    const out = normalize(sub(tail, head));
    // In the closed fist: beyond the palm's middle and towards the body.
    const x = side === 'L' ? 1 : -1;
    return [out[0] * 8.6 * s - 1.9 * x * s, 0, out[2] * 8.6 * s - 1.7 * s];
  };
  return [
    { name: sockets.weapon, bone: 'handR', offset: grip('R') },
    { name: sockets.weaponLeft, bone: 'handL', offset: grip('L') },
    { name: sockets.wing, bone: 'chest', offset: [0, 11 * s, 14 * s] },
    { name: sockets.head, bone: 'head', offset: [0, 0, 26 * s] },
    { name: sockets.chest, bone: 'chest', offset: [0, -12 * s, 12 * s] },
    { name: sockets.foot, bone: 'hips', offset: [0, 0, -skeleton.head('hips')[2]] },
  ];
}
