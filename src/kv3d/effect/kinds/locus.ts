import { Scene_data } from '../../base/Scene_data';
import type { ItemCommon } from '../../files/effectCommon';
import type { LocusHead } from '../../files/effectKinds';
import type { Material } from '../../res/Material';
import { Display3DLocusShader } from '../../shaders/particles/Display3DLocusShader';
import { Draw } from '../../shaders/particles/ParticleShader';
import { Display3DParticle, vcmatData } from '../Display3DParticle';
import { ParticleData } from '../ParticleData';

/** The fade of a ribbon without a life: so long that it doesn't show. */
const NO_FADE = 99;

/** The share of a ribbon between two vertices up to which a straight line does for its ramp. */
const COARSEST = 1 / 40;

/** A ribbon along a fixed path. A front flows along it, from u = 0 to 1, and a stretch behind the front shows. */
export class ParticleLocusData extends ParticleData {
  readonly shaderKind = Display3DLocusShader;
  readonly flow: Pick<LocusHead, 'isLoop' | 'speed' | 'density' | 'isEnd'>;
  /** The length behind the front over which it fades; its life counts hundredths of the ribbon. */
  readonly fade: number;
  /** Minus the length behind the front at which it is cut off. */
  readonly cutOff: number;
  /** Whether its vertices lie close enough for its ramp. */
  private _isFine: boolean;

  constructor({ vertices, uvs, sides, indices, ...flow }: LocusHead, common: ItemCommon) {
    super(common);
    this.flow = flow;
    const stretch = this.life / 100;
    this.fade = stretch || NO_FADE;
    this.cutOff = flow.isLoop ? -stretch || -2 : -1;
    // Without side vectors it has no way to turn.
    const faces = common.watchEye && sides !== null;
    const { isU, isV, isUV } = common;
    this.setConstant('isUv', [isU ? -1 : 1, isV ? -1 : 1, isUV ? 1 : -1, faces ? 1 : 0]);
    this._isFine = indices.every((vertex, i) => {
      const next = indices[i % 3 === 2 ? i - 2 : i + 1]!;
      return Math.abs(uvs[vertex * 2]! - uvs[next * 2]!) <= COARSEST;
    });
    const attributes = [
      { slot: 0, width: 3, values: vertices },
      { slot: 1, width: 2, values: uvs },
    ];
    if (sides) attributes.push({ slot: 2, width: 4, values: sides });
    this.objData.fill(attributes, indices);
    this.objData.radius += sides?.reduce((most, value) => Math.max(most, Math.abs(value)), 0) ?? 0;
  }

  /** A batch reads the ramp only at the vertices. */
  protected override fitsBatch(material: Material) {
    return super.fitsBatch(material) && (this._isFine || !material.hasParticleColor);
  }

  creatPartilce(): Display3DParticle {
    return new Display3DLocusPartilce(this);
  }
}

export class Display3DLocusPartilce extends Display3DParticle<ParticleLocusData> {
  protected setVc() {
    const { flow, life, fade, cutOff } = this.data;
    let front = (flow.speed * (this.time / Scene_data.frameTime)) / flow.density / 10;
    if (flow.isEnd) front = Math.min(front, 1);
    if (flow.isLoop) front %= life / 100 + 1;
    vcmatData[Draw.own] = front;
    vcmatData[Draw.own + 1] = fade;
    vcmatData[Draw.own + 2] = cutOff;
  }
}
