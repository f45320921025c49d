/*
 * Plays a looping clip on a skinned mesh. The data object checks the bones, then writes the poses
 * of all frames into one table, so playing the clip only means choosing a frame number. That
 * number is worked out from the particle's own time, which lets effects share the table and still
 * be at different points of the clip.
 */
import { Scene_data } from '../../base/Scene_data';
import { boneTable, type BoneTable } from '../../char/BoneTable';
import type { ItemCommon } from '../../files/effectCommon';
import type { BoneHead } from '../../files/effectKinds';
import { MAX_BONES } from '../../files/RoleFile';
import { Display3DBoneShader } from '../../shaders/particles/Display3DBoneShader';
import { Display3DParticle } from '../Display3DParticle';
import { longest } from '../ItemMesh';
import { ParticleData } from '../ParticleData';

/** A small skinned mesh with one clip that loops. */
export class ParticleBoneData extends ParticleData {
  readonly shaderKind = Display3DBoneShader;
  override readonly bones: BoneTable;
  readonly frameCount: number;

  constructor(
    { vertices, uvs, indices, boneIds, boneWeights, posScale, frames }: BoneHead,
    common: ItemCommon,
  ) {
    super(common);
    // The longest frame sets the row length for all of them. No frames, or only empty ones, give 0
    // and are refused.
    const slots = frames.reduce((most, { length }) => Math.max(most, length), 0);
    if (!slots) throw new RangeError('a skinned mesh without frames');
    if (slots > MAX_BONES) throw new RangeError(`${slots} bones; ${MAX_BONES} fit`);
    if (boneIds.some((id) => id < 0 || id >= MAX_BONES)) throw new RangeError('a vertex on no bone');
    this.frameCount = frames.length;
    this.bones = boneTable(frames.length, slots);
    frames.forEach((bones, frame) =>
      bones.forEach(({ qx, qy, qz, qw, x, y, z }, bone) => {
        // Row by row: with 10 bones to a frame, bone 3 of frame 2 has slot 23, so its turn starts
        // at 92 and its position at 69.
        const slot = frame * slots + bone;
        this.bones.quat.set([qx, qy, qz, qw], slot * 4);
        this.bones.pos.set([x * posScale, y * posScale, z * posScale], slot * 3);
      }),
    );
    const attributes = [
      { slot: 0, width: 3, values: vertices },
      { slot: 1, width: 2, values: uvs },
      { slot: 3, width: 4, values: boneIds },
      { slot: 2, width: 4, values: boneWeights },
    ];
    this.objData.fill(attributes, indices);
    // A vertex can be as far out as its bone's farthest position in addition to its own distance.
    this.objData.radius += longest(this.bones.pos, 3);
  }

  creatPartilce(): Display3DParticle {
    return new Display3DBonePartilce(this);
  }
}

export class Display3DBonePartilce extends Display3DParticle<ParticleBoneData> {
  protected setVc() {
    // A clip's frame lasts two of the engine's.
    const frame = Math.max(Math.trunc(this.time / Scene_data.frameTime / 2), 0);
    // Ten engine frames are clip frame 5, which in a clip of 3 is frame 2. Time before the start
    // was raised to 0, since a remainder of a negative number would be negative.
    this.boneFrame = frame % this.data.frameCount;
  }
}
