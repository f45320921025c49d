import { Channel, type ClipFile } from '../files/ClipFile';

/** Numbers that say how a bone stands: the quaternion of its turn, then its place. */
export const POSE = 7;

/** A turn of -90 degrees about x: models are built with z up, the world has y up. */
const upright = new Float64Array([-Math.SQRT1_2, 0, 0, Math.SQRT1_2, 0, 0, 0]);

/** Writes how every bone stands in one frame of a clip, before x is mirrored. */
export function poseBones({ bones, frames }: ClipFile, frame: number, poses: Float64Array) {
  const values = frames[frame]!;
  for (let b = 0; b < bones.length; b++) {
    const bone = bones[b]!;
    const mask = bone.changtype;
    const at = b * POSE;
    let next = bone.startIndex;
    poses[at + 4] = mask & Channel.X ? values[next++]! : bone.x;
    poses[at + 5] = mask & Channel.Y ? values[next++]! : bone.y;
    poses[at + 6] = mask & Channel.Z ? values[next++]! : bone.z;
    const x = mask & Channel.QX ? values[next++]! : bone.qx;
    const y = mask & Channel.QY ? values[next++]! : bone.qy;
    const z = mask & Channel.QZ ? values[next++]! : bone.qz;
    setTurn(poses, at, x, y, z);
    if (bone.father < 0) multiply(upright, 0, poses, at, poses, at);
    else multiply(poses, bone.father * POSE, poses, at, poses, at);
  }
}

function setTurn(poses: Float64Array, at: number, x: number, y: number, z: number) {
  const w = md5W(x, y, z);
  // Rounding in the file can leave a length a little above 1.
  const length = w ? 1 : Math.hypot(x, y, z);
  poses[at] = x / length;
  poses[at + 1] = y / length;
  poses[at + 2] = z / length;
  poses[at + 3] = w;
}

/** Bind poses as files keep them, six numbers a bone, turned into what takes a vertex back to its bone. */
export function invertBindPoses(file: Float32Array) {
  const poses = new Float64Array((file.length / 6) * POSE);
  for (let i = 0, at = 0; i < file.length; i += 6, at += POSE) {
    setTurn(poses, at, -file[i]!, -file[i + 1]!, -file[i + 2]!);
    const place = new Float64Array([0, 0, 0, 1, -file[i + 3]!, -file[i + 4]!, -file[i + 5]!]);
    multiply(poses, at, place, 0, poses, at);
  }
  return poses;
}

/** Out = a after b: first b moves a point, then a. Out may be a or b. */
export function multiply(
  a: Float64Array,
  i: number,
  b: Float64Array,
  j: number,
  out: Float64Array,
  k: number,
) {
  const ax = a[i]!;
  const ay = a[i + 1]!;
  const az = a[i + 2]!;
  const aw = a[i + 3]!;
  const bx = b[j]!;
  const by = b[j + 1]!;
  const bz = b[j + 2]!;
  const bw = b[j + 3]!;
  const px = b[j + 4]!;
  const py = b[j + 5]!;
  const pz = b[j + 6]!;
  // A point p turned by a quaternion (v, w) is p + w t + v x t, with t = 2 v x p.
  const tx = 2 * (ay * pz - az * py);
  const ty = 2 * (az * px - ax * pz);
  const tz = 2 * (ax * py - ay * px);
  out[k + 4] = a[i + 4]! + px + aw * tx + ay * tz - az * ty;
  out[k + 5] = a[i + 5]! + py + aw * ty + az * tx - ax * tz;
  out[k + 6] = a[i + 6]! + pz + aw * tz + ax * ty - ay * tx;
  out[k] = aw * bx + ax * bw + ay * bz - az * by;
  out[k + 1] = aw * by - ax * bz + ay * bw + az * bx;
  out[k + 2] = aw * bz + ax * by - ay * bx + az * bw;
  out[k + 3] = aw * bw - ax * bx - ay * by - az * bz;
}

/** Engine files keep x, y and z of a unit quaternion; its w is never positive, and rounding may leave none. */
export function md5W(x: number, y: number, z: number) {
  const rest = 1 - (x * x + y * y + z * z);
  return rest < 0 ? 0 : -Math.sqrt(rest);
}
