import { Channel, type ClipFile } from '../../../../src/kv3d/files/ClipFile';
import type { Skeleton } from './Skeleton';
import { add, invert, multiply, rotate, sub, type Quat, type Vec } from './vec';

/** Clips run at 30 frames a second. */
export const FRAME_RATE = 30;

/** Turns are rounded to this part of 1, a twentieth of a degree: finer ones are noise that no file gets smaller by. */
const TURN_STEPS = 2048;
/** The same of a centimetre, for shifts. */
const SHIFT_STEPS = 50;
/** So much finer are the steps of who stands: windows show him large, and there he would tremble as he breathes. */
const STILL = 4;

/** One moment: for every bone its turn against its parent, and its shift from the bind pose. */
export interface Pose {
  turns: Quat[];
  shifts: Vec[];
}

export interface Clip {
  loop: boolean;
  poses: Pose[];
}

/** Where the bones stand in a pose: place of each head and turn against the bind pose. */
export function place(skeleton: Skeleton, pose: Pose) {
  const heads: Vec[] = [];
  const turns: Quat[] = [];
  skeleton.bones.forEach((bone, i) => {
    const parent = skeleton.parents[i]!;
    const local = add(bone.head, pose.shifts[i]!);
    if (parent < 0) {
      heads.push(local);
      turns.push(pose.turns[i]!);
    } else {
      const from = sub(local, skeleton.bones[parent]!.head);
      heads.push(add(heads[parent]!, rotate(turns[parent]!, from)));
      turns.push(multiply(turns[parent]!, pose.turns[i]!));
    }
  });
  return { heads, turns };
}

/** Rounded, and the same for as long as they stay within a step: what repeats takes next to nothing in a file. */
function steady(values: number[], steps: number): number[] {
  let last = Infinity;
  return values.map((value) =>
    Math.abs(value - last) * steps < 1 ? last : (last = Math.round(value * steps) / steps),
  );
}

export const localTurn = (parent: Quat, turn: Quat) => multiply(invert(parent), turn);

/** Keeps of each bone only the channels that move. */
export function clipFile(skeleton: Skeleton, name: string, clip: Clip, height: number): ClipFile {
  const fineness = name.startsWith('stand') ? STILL : 1;
  const tracks: number[][] = [];
  const channels = [Channel.X, Channel.Y, Channel.Z, Channel.QX, Channel.QY, Channel.QZ];
  const translations: boolean[] = [];
  const bones = skeleton.bones.map((bone, i) => {
    const father = skeleton.parents[i]!;
    const from = father < 0 ? ([0, 0, 0] as Vec) : skeleton.bones[father]!.head;
    const rest = sub(bone.head, from);
    const poses = clip.poses.map(({ turns, shifts }) => {
      const [x, y, z, w] = turns[i]!;
      // The reader takes w as negative.
      const sign = w > 0 ? -1 : 1;
      return [...add(rest, shifts[i]!), x * sign, y * sign, z * sign];
    });
    const startIndex = tracks.length;
    let changtype = 0;
    const base = channels.map((channel, c) => {
      const isShift = c < 3;
      const values = steady(
        poses.map((pose) => pose[c]!),
        (isShift ? SHIFT_STEPS : TURN_STEPS) * fineness,
      );
      if (values.every((value) => value === values[0])) return values[0]!;
      changtype |= channel;
      tracks.push(values);
      translations.push(isShift);
      return 0;
    });
    const [x, y, z, qx, qy, qz] = base as [number, number, number, number, number, number];
    return { father, changtype, startIndex, x, y, z, qx, qy, qz };
  });
  return {
    inLoop: clip.loop ? 1 : 0,
    inter: [],
    bounds: [],
    nameHeight: Math.round(height),
    bones,
    translations,
    fine: false,
    frames: clip.poses.map((_, f) => Float32Array.from(tracks, (values) => values[f]!)),
    posAry: [],
  };
}
