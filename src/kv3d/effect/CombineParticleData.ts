import { attempt } from '../base/log';
import { ResCount } from '../base/ResCount';
import { Scene_data } from '../base/Scene_data';
import { ParticleType, type EffectFile, type EffectItem } from '../files/EffectFile';
import type { Display3DParticle } from './Display3DParticle';
import type { EffectPlace } from './EffectPlace';
import { ParticleBallData } from './kinds/ball';
import { ParticleBoneData } from './kinds/bone';
import { ParticleFacetData } from './kinds/facet';
import { ParticleFollowData } from './kinds/follow';
import { ParticleFollowLocusData } from './kinds/followLocus';
import { ParticleLocusData } from './kinds/locus';
import { ParticleLocusballData } from './kinds/locusBall';
import { ParticleModelData } from './kinds/model';
import type { ParticleData } from './ParticleData';

/** Sets of displays that a file keeps for its next effects. */
const MAX_SPARE = 32;

/** An effect's file, shared by all effects that play it. */
export class CombineParticleData extends ResCount {
  /** The items in the order in which they are drawn. */
  readonly dataAry: readonly ParticleData[];
  /** Its length in milliseconds: up to the last key of any item, whatever their lives and delays are. */
  readonly maxTime: number;
  /** No item is drawn further from the effect's place. Whole, because reading a fraction can take memory. */
  reach = 0;
  private _spare: (readonly Display3DParticle[])[] = [];
  private readonly widenReach = ({ reach }: ParticleData) => {
    this.reach = Math.max(this.reach, Math.ceil(reach));
  };

  /** `url` is for the log. */
  constructor({ items }: EffectFile, url = 'An effect') {
    super();
    this.dataAry = items.flatMap(
      (item, i) => attempt(`${url}, item ${i}`, () => getParticleDataType(item)) ?? [],
    );
    const frames = items.reduce((last, { common }) => Math.max(last, common.keys.at(-1)?.frameNum ?? 0), 0);
    this.maxTime = frames * Scene_data.frameTime;
    this.load();
  }

  /** Whether every item can be drawn. */
  get ready() {
    return this.dataAry.every(({ ready }) => ready);
  }

  /** Asks for the materials and pictures that are missing. */
  private load() {
    for (let i = 0; i < this.dataAry.length; i++) this.dataAry[i]!.load(this.widenReach);
  }

  /** The displays for one effect, at their start. This counts one use, until they are given back. */
  lend(place: EffectPlace) {
    this.useNum++;
    this.load();
    const displays = this._spare.pop() ?? this.dataAry.map((data) => data.creatPartilce());
    for (let i = 0; i < displays.length; i++) {
      displays[i]!.setBind(place);
      displays[i]!.reset();
    }
    return displays;
  }

  giveBack(displays: readonly Display3DParticle[]) {
    this.useNum--;
    for (let i = 0; i < displays.length; i++) displays[i]!.setBind(null);
    if (this._spare.length < MAX_SPARE) this._spare.push(displays);
  }

  destory() {
    for (const data of this.dataAry) data.destory();
    this._spare = [];
  }
}

function getParticleDataType({ type, head, common }: EffectItem): ParticleData {
  switch (type) {
    case ParticleType.FACET:
      return new ParticleFacetData(head, common);
    case ParticleType.LOCUS:
      return new ParticleLocusData(head, common);
    case ParticleType.MODEL:
    case ParticleType.MODEL_ANIM:
    case ParticleType.MODEL_OBJ:
      return new ParticleModelData(head, common, type);
    case ParticleType.FOLLOW:
      return new ParticleFollowData(head, common);
    case ParticleType.FOLLOW_LOCUS:
      return new ParticleFollowLocusData(head, common);
    case ParticleType.BONE:
      return new ParticleBoneData(head, common);
    case ParticleType.LOCUS_BALL:
      return new ParticleLocusballData(head, common);
    case ParticleType.BALL:
      return new ParticleBallData(head, common);
  }
}
