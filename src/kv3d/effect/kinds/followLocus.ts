import { scaleWorld } from '../../base/Object3D';
import type { ItemCommon } from '../../files/effectCommon';
import { MAX_SEGMENTS } from '../../files/EffectFile';
import type { FollowLocusHead } from '../../files/effectKinds';
import { Display3DFollowLocusShader } from '../../shaders/particles/Display3DFollowLocusShader';
import { Draw } from '../../shaders/particles/ParticleShader';
import { Display3DParticle, modelMatrix, vcmatData } from '../Display3DParticle';
import { ParticleData } from '../ParticleData';
import { WAKE } from './follow';

/** How much of the picture lies on the trail, in both directions. */
const SHOWN = 0.9;

/** Floats of a cross-section in the trail: its place, then its direction. */
const SECTION = 6;

/** A ribbon through the places where the effect has just been. Only the world's scale applies to it. */
export class ParticleFollowLocusData extends ParticleData {
  readonly shaderKind = Display3DFollowLocusShader;
  /** One more than its segments. */
  readonly sections: number;

  constructor({ fenduanshu: segments }: FollowLocusHead, common: ItemCommon) {
    super(common);
    if (!Number.isInteger(segments) || segments < 1 || segments > MAX_SEGMENTS) {
      throw new RangeError(`a trail of ${segments} segments; 1 to ${MAX_SEGMENTS} fit`);
    }
    this.sections = segments + 1;
    const { width, originWidthScale, isU, isV, isUV } = common;
    const [vertices, uvs, indices]: number[][] = [[], [], []];
    for (let i = 0; i <= segments; i++) {
      for (const edge of [0, 1]) {
        vertices.push(i, 0, ((edge - originWidthScale) * width) / 100);
        const u = ((isU ? -SHOWN : SHOWN) * i) / segments;
        const v = (isV ? -SHOWN : SHOWN) * edge;
        uvs.push(...(isUV ? [v, u] : [u, v]));
      }
      if (i < segments) indices.push(...[0, 1, 2, 1, 3, 2].map((corner) => 2 * i + corner));
    }
    const attributes = [
      { slot: 0, width: 3, values: vertices },
      { slot: 1, width: 2, values: uvs },
    ];
    this.objData.fill(attributes, indices);
  }

  override get reach() {
    return this.objData.radius + WAKE;
  }

  creatPartilce(): Display3DParticle {
    return new Display3DFollowLocusPartilce(this);
  }
}

export class Display3DFollowLocusPartilce extends Display3DParticle<ParticleFollowLocusData> {
  /** Milliseconds between two steps of the trail: every frame at 60 a second, and no faster on other screens. */
  static readonly waitCdTime = 15;

  /** A ring of cross-sections; the newest is at `_front`, the older ones follow it. */
  override readonly places = new Float32Array(this.data.sections * SECTION);
  private _front = 0;
  /** The item's time at the last step. */
  private _flag = 0;
  private _placed = false;

  /** The trail collapses at the next draw, by when its effect surely has its place. */
  override resetPos() {
    this._placed = false;
  }

  override reset() {
    this.resetPos();
    super.reset();
  }

  protected override updateMatrix() {
    modelMatrix.identity();
    modelMatrix.appendScale(scaleWorld.x, scaleWorld.y, scaleWorld.z);
  }

  protected setVc() {
    if (!this._placed) this.collapse();
    else if (this.time - this._flag >= Display3DFollowLocusPartilce.waitCdTime) this.step();
    vcmatData[Draw.own] = this._front;
    vcmatData[Draw.own + 1] = this.data.sections;
  }

  private collapse() {
    const { x, y, z } = this.place.bindVecter3d;
    // Without a direction it has no width either, so it opens from a point.
    const trail = this.places.fill(0);
    for (let i = 0; i < trail.length; i += SECTION) {
      trail[i] = x;
      trail[i + 1] = y;
      trail[i + 2] = z;
    }
    this._placed = true;
    this._flag = this.time;
  }

  /** The oldest cross-section becomes the newest. */
  private step() {
    const trail = this.places;
    const { sections } = this.data;
    const { x, y, z } = this.place.bindVecter3d;
    const before = this._front * SECTION;
    this._front = (this._front + sections - 1) % sections;
    this._flag = this.time;
    const front = this._front * SECTION;
    trail[front] = x;
    trail[front + 1] = y;
    trail[front + 2] = z;
    let squared = 0;
    for (let i = 0; i < 3; i++) squared += (trail[front + i]! - trail[before + i]!) ** 2;
    for (let i = 0; i < 3; i++) {
      // At rest it keeps its last direction.
      if (squared) trail[before + 3 + i] = (trail[front + i]! - trail[before + i]!) / Math.sqrt(squared);
      trail[front + 3 + i] = trail[before + 3 + i]!;
    }
  }
}
