import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import { byteUrl } from '../base/Util';
import { CombineParticle } from './CombineParticle';
import type { CombineParticleData } from './CombineParticleData';
import { EffectFiles } from './EffectFiles';
import { EffectList } from './EffectList';
import { batchPainter } from './painting/BatchPainter';

/** The effects of one file. */
class DrawGroup extends EffectList {
  /** Item by item, so that program, pictures and buffers are set once for all of them. */
  draw() {
    const { slots } = this;
    let items = 0;
    for (let i = 0; i < slots.length; i++) if (slots[i]?.inView) items = Math.max(items, slots[i]!.size);
    for (let item = 0; item < items; item++)
      for (let i = 0; i < slots.length; i++) slots[i]?.updateItem(item);
  }
}

/** Effects that are kept to be used again. */
const MAX_SPARE = 64;
const spare: CombineParticle[] = [];

let instance: ParticleManager | undefined;

/** The effects that play in one view. It destroys none of them: their owners do, after they have removed them. */
export class ParticleManager {
  private _particleList = new EffectList();
  private _renderDic = new Map<string, DrawGroup>();
  /** Those of them that have effects, in the order in which they got their first. */
  private _groups: DrawGroup[] = [];
  private _time = TimeUtil.getTimer();

  /** For what stands in no view. */
  static getInstance() {
    return (instance ??= new ParticleManager());
  }

  get particleList(): readonly CombineParticle[] {
    return this._particleList.slots.filter((effect) => effect !== null);
  }

  /**
   * A new effect, which plays as soon as its file is there; if that can't be had, it is over at once.
   * With `addUse` the file counts one more use than the effect itself does, to be given back with `releaseUrl`.
   */
  getParticleByte(url: string, addUse = true) {
    const effect = spare.pop()?.renew() ?? new CombineParticle();
    const files = EffectFiles.getInstance();
    if (addUse) files.registerUrl(url);
    effect.url = byteUrl(url);
    const data = files._dic.get(effect.url);
    if (data) effect.sourceData = data;
    else playWhenLoaded(effect);
    return effect;
  }

  /** Removes and destroys an effect that nobody will touch again: it comes back as another. */
  static recycle(effect: CombineParticle) {
    // Its file may still be on its way, and would come to the other.
    if (effect.sourceData && spare.length < MAX_SPARE) spare.push(effect);
    effect.manager?.removeParticle(effect);
    effect.destory();
  }

  /**
   * Fetches a file with its materials and pictures and compiles its programs, and keeps them until `releaseUrl`.
   * An effect's time runs while it loads, so a short one that isn't preloaded is missed the first time.
   */
  preload(url: string, fun?: (data: CombineParticleData | null) => void) {
    const files = EffectFiles.getInstance();
    files.registerUrl(url);
    files.get(url, (data) => {
      if (data) data.useNum--;
      fun?.(data);
    });
  }

  registerUrl(url: string) {
    EffectFiles.getInstance().registerUrl(url);
  }
  releaseUrl(url: string) {
    EffectFiles.getInstance().releaseUrl(url);
  }
  addResByte(url: string, bytes: Uint8Array<ArrayBuffer>) {
    EffectFiles.getInstance().add(url, bytes);
  }

  addParticle(effect: CombineParticle) {
    // A window's view may not have been drawn for long; that time is not the new effect's.
    if (!this._particleList.size) this._time = TimeUtil.getTimer();
    if (!this._particleList.add(effect)) return;
    effect.manager = this;
    let group = this._renderDic.get(effect.url);
    if (!group) this._renderDic.set(effect.url, (group = new DrawGroup()));
    if (!group.slots.length) this._groups.push(group);
    group.add(effect);
  }

  removeParticle(effect: CombineParticle) {
    if (!this._particleList.remove(effect)) return;
    this._renderDic.get(effect.url)?.remove(effect);
    if (effect.manager === this) effect.manager = null;
  }

  /** Advances the effects by the time since the last call. Whoever hears that one is complete may remove any. */
  updateTime() {
    const now = TimeUtil.getTimer();
    // Whole milliseconds, and the rest next time: a fraction would take memory each time it is handed on.
    const elapsed = Math.floor(now - this._time);
    this._time += elapsed;
    this.compact();
    const { slots } = this._particleList;
    for (let i = 0, count = slots.length; i < count; i++) {
      const effect = slots[i];
      if (effect?.sceneVisible) effect.updateTime(elapsed);
    }
  }

  private compact() {
    const { _particleList: list, _groups: groups } = this;
    if (list.slots.length === list.size) return;
    list.compact();
    let kept = 0;
    for (let i = 0; i < groups.length; i++) {
      const group = groups[i]!;
      group.compact();
      if (group.size) groups[kept++] = group;
    }
    groups.length = kept;
  }

  /** Draws the effects, and leaves depth writing off. */
  update() {
    for (let i = 0; i < this._groups.length; i++) this._groups[i]!.draw();
    batchPainter.flush();
    Scene_data.context3D.setWriteDepth(false);
  }
}

function playWhenLoaded(effect: CombineParticle) {
  EffectFiles.getInstance().get(effect.url, (data) => {
    if (!data) effect.maxTime = 0;
    else {
      if (!effect.hasDestory) effect.sourceData = data;
      data.useNum--;
    }
  });
}
