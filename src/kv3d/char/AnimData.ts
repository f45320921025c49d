import type { ClipFile } from '../files/ClipFile';
import type { Matrix3D } from '../math/Matrix3D';
import { boneTable, readBone, type BoneTable } from './BoneTable';
import { multiply, POSE, poseBones } from './Pose';

/** What a clip is baked for. */
export interface Skin {
  readonly meshAry: readonly { boneNewIDAry: ArrayLike<number>; invertBind: Float64Array }[];
  /** The bones that carry sockets. */
  readonly socketBones: readonly number[];
}

const scratch = new Float64Array(POSE);

/**
 * One action of a character. What drawing needs is worked out once, when the role is read: for each
 * of its meshes a table of the bones that the mesh uses, and one of the bones that carry sockets.
 */
export class AnimData {
  readonly frameCount: number;
  /** Not 0 for a clip that goes round. */
  readonly inLoop: number;
  /** By the mesh's uid. */
  readonly boneQPAry: BoneTable[] = [];
  private _sockets: BoneTable | null = null;
  private _socketBones: readonly number[] = [];
  private _clip: ClipFile | null;

  constructor(clip: ClipFile) {
    this._clip = clip;
    this.frameCount = clip.frames.length;
    this.inLoop = clip.inLoop;
  }

  /** Bakes the clip for a role; later calls do nothing. */
  processMesh({ meshAry, socketBones }: Skin) {
    const clip = this._clip;
    if (!clip) return;
    this._clip = null;
    // A clip may lack bones that others of its role have.
    this._socketBones = socketBones.filter((bone) => bone < clip.bones.length);
    this._sockets = boneTable(this.frameCount, this._socketBones.length);
    for (const { boneNewIDAry } of meshAry) {
      this.boneQPAry.push(boneTable(this.frameCount, boneNewIDAry.length));
    }
    const poses = new Float64Array(clip.bones.length * POSE);
    for (let frame = 0; frame < this.frameCount; frame++) {
      poseBones(clip, frame, poses);
      write(this._sockets, frame, this._socketBones, poses);
      meshAry.forEach(({ boneNewIDAry, invertBind }, uid) => {
        write(this.boneQPAry[uid]!, frame, boneNewIDAry, poses, invertBind);
      });
    }
  }

  /** Sets a matrix to where a bone with a socket stands; false for any other bone. */
  getFrameMatrix(frame: number, bone: number, target: Matrix3D) {
    const slot = this._socketBones.indexOf(bone);
    if (slot < 0 || !this.frameCount) return false;
    readBone(this._sockets!, frame, slot, target);
    return true;
  }
}

/** Writes one frame of a table, with the bones' bind poses taken off where there are any. */
function write(
  table: BoneTable,
  frame: number,
  bones: ArrayLike<number>,
  poses: Float64Array,
  invertBind?: Float64Array,
) {
  const { slots, quat, pos } = table;
  for (let slot = 0; slot < slots; slot++) {
    const at = bones[slot]! * POSE;
    if (at >= poses.length) continue;
    let from = poses;
    let start = at;
    if (invertBind && at < invertBind.length) {
      multiply(poses, at, invertBind, at, scratch, 0);
      from = scratch;
      start = 0;
    }
    const q = (frame * slots + slot) * 4;
    const p = (frame * slots + slot) * 3;
    for (let i = 0; i < 4; i++) quat[q + i] = from[start + i]!;
    for (let i = 0; i < 3; i++) pos[p + i] = from[start + 4 + i]!;
  }
}
