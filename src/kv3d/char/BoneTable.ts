import type { Matrix3D } from '../math/Matrix3D';

/** The turns and places of some bones in every frame of a clip, ready to be sent to the skinning program. */
export interface BoneTable {
  slots: number;
  /** Four floats a slot, frame after frame. */
  quat: Float32Array;
  /** Three floats a slot, frame after frame. */
  pos: Float32Array;
}

export function boneTable(frames: number, slots: number): BoneTable {
  return {
    slots,
    quat: new Float32Array(frames * slots * 4),
    pos: new Float32Array(frames * slots * 3),
  };
}

/** Writes the table as texels for programs that read it from a texture: the turn and the place of each bone side by side. */
export function writeBones({ quat, pos }: BoneTable, texels: Float32Array, start = 0) {
  for (let bone = 0; bone * 4 < quat.length; bone++) {
    for (let i = 0; i < 4; i++) texels[start + bone * 8 + i] = quat[bone * 4 + i]!;
    for (let i = 0; i < 3; i++) texels[start + bone * 8 + 4 + i] = pos[bone * 3 + i]!;
  }
}

/** Sets a matrix to where a bone stands in the character: the skinning program turns x around, so this does too. */
export function readBone({ slots, quat, pos }: BoneTable, frame: number, slot: number, { m }: Matrix3D) {
  const q = (frame * slots + slot) * 4;
  const p = (frame * slots + slot) * 3;
  const x = quat[q]!;
  const y = quat[q + 1]!;
  const z = quat[q + 2]!;
  const w = quat[q + 3]!;
  m[0] = 2 * (y * y + z * z) - 1;
  m[1] = 2 * (x * y + w * z);
  m[2] = 2 * (x * z - w * y);
  m[4] = 2 * (w * z - x * y);
  m[5] = 1 - 2 * (x * x + z * z);
  m[6] = 2 * (y * z + w * x);
  m[8] = -2 * (x * z + w * y);
  m[9] = 2 * (y * z - w * x);
  m[10] = 1 - 2 * (x * x + y * y);
  m[12] = -pos[p]!;
  m[13] = pos[p + 1]!;
  m[14] = pos[p + 2]!;
  m[3] = m[7] = m[11] = 0;
  m[15] = 1;
}
