import { ResGC } from '../base/ResGC';
import * as TimeUtil from '../base/TimeUtil';
import { byteUrl } from '../base/Util';
import { LoadManager } from '../res/LoadManager';
import { CombineParticle, CombineParticleData } from './CombineParticle';

/** Effect files by address, shared by all views. */
class EffectFiles extends ResGC<CombineParticleData> {
  protected override normalize(url: string) {
    return byteUrl(url);
  }

  get(url: string, fun: (data: CombineParticleData | null) => void) {
    this.request(url, fun, (done) => {
      LoadManager.getInstance().load(url, LoadManager.BYTE_TYPE, (data) => {
        done(data && new CombineParticleData(new Uint8Array(data)));
      });
    });
  }

  add(url: string, bytes: Uint8Array) {
    const key = this.normalize(url);
    if (!this._dic.has(key)) this.store(key, new CombineParticleData(bytes));
  }
}

let files: EffectFiles | undefined;
const effectFiles = () => (files ??= new EffectFiles());

let instance: ParticleManager | undefined;

/** The effects that play in one view. */
export class ParticleManager {
  /** Replaced, never changed: an effect that ends may be taken out while the others are advanced. */
  private _particleList: readonly CombineParticle[] = [];
  private _time = TimeUtil.getTimer();

  /** For what stands in no view. */
  static getInstance() {
    return (instance ??= new ParticleManager());
  }

  get particleList() {
    return this._particleList;
  }

  /**
   * A new effect, which plays as soon as its file is there. With `addUse` the file counts one more
   * use than the effect itself does, to be given back with `releaseUrl`.
   */
  getParticleByte(url: string, addUse = true) {
    const effect = new CombineParticle();
    effect.url = byteUrl(url);
    effectFiles().get(effect.url, (data) => {
      if (data && !effect.hasDestory) effect.sourceData = data;
      if (!addUse) data?.clearUseNum();
    });
    return effect;
  }

  registerUrl(url: string) {
    effectFiles().registerUrl(url);
  }
  releaseUrl(url: string) {
    effectFiles().releaseUrl(url);
  }
  addResByte(url: string, bytes: Uint8Array) {
    effectFiles().add(url, bytes);
  }

  addParticle(effect: CombineParticle) {
    if (this._particleList.includes(effect)) return;
    this._particleList = [...this._particleList, effect];
    effect.manager = this;
  }

  removeParticle(effect: CombineParticle) {
    if (!this._particleList.includes(effect)) return;
    this._particleList = this._particleList.filter((listed) => listed !== effect);
    effect.manager = null;
  }

  /** Advances the effects by the time since the last call. */
  updateTime() {
    const now = TimeUtil.getTimer();
    const elapsed = now - this._time;
    this._time = now;
    const list = this._particleList;
    for (let i = 0; i < list.length; i++) {
      const effect = list[i]!;
      if (effect.sceneVisible && effect.manager === this) effect.updateTime(elapsed);
    }
  }

  update() {
    const list = this._particleList;
    for (let i = 0; i < list.length; i++) if (list[i]!.sceneVisible) list[i]!.update();
  }
}
