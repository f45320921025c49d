import { BaseEvent } from '../base/EventDispatcher';
import type { Vector3D } from '../math/Vector3D';
import type { CombineParticleData } from './CombineParticleData';
import type { Display3DParticle } from './Display3DParticle';
import { EffectPlace } from './EffectPlace';
import type { ParticleManager } from './ParticleManager';

export type { BindTarget } from './EffectPlace';

/** The length of an effect whose file has not come yet, in milliseconds. */
const WAITING_TIME = 1000000;

/** Whose effect it is. */
export interface EffectPlayer {
  /** It has come to its end. */
  ended(): void;
}

const NO_ITEMS: readonly Display3DParticle[] = [];

/**
 * One playing effect: a clock, and a display for each item of its file. From the end of its time on it tells
 * `COMPLETE` at every advance; nothing starts it again but `reset`.
 */
export class CombineParticle extends EffectPlace {
  url = '';
  /** Without it the effect neither advances nor draws. */
  sceneVisible = true;
  /** Moved by code in every frame. */
  dynamic = false;
  hasDestory = false;
  /** Its length in milliseconds. */
  maxTime = WAITING_TIME;
  /** Who advances and draws it. */
  manager: ParticleManager | null = null;
  /** Hears of its end like a listener, but takes no memory for it: a fight starts an effect in every frame. */
  player: EffectPlayer | null = null;
  /** Whether its last advance found it on the stage; outside only its clock runs. */
  inView = false;
  private _sourceData: CombineParticleData | null = null;
  private _displayAry = NO_ITEMS;
  private _time = 0;
  private _complete = new BaseEvent(BaseEvent.COMPLETE);

  /** The number of its items. */
  get size() {
    return this._displayAry.length;
  }

  /** The file it plays; absent until that has arrived. It counts one use. */
  get sourceData() {
    return this._sourceData;
  }
  set sourceData(data: CombineParticleData | null) {
    this._sourceData?.giveBack(this._displayAry);
    this._sourceData = data;
    this._displayAry = data?.lend(this) ?? NO_ITEMS;
    // Nobody has seen these: what their keys began while the file was on its way is caught up with.
    this.inView = false;
    if (data) this.maxTime = data.maxTime;
  }

  /** Puts it somewhere without a trail from where it was; `x`, `y` and `z` move it there. */
  setPos(x: number, y: number, z: number) {
    this.bindVecter3d.setTo(x, y, z);
    this.resetPos();
  }

  /** For effects between several places; no kind of item takes them yet. */
  setMulPos(_places: readonly (readonly Vector3D[] | readonly number[])[]) {}

  private resetPos() {
    for (let i = 0; i < this._displayAry.length; i++) this._displayAry[i]!.resetPos();
  }

  /** Moves its clock on by some milliseconds. */
  updateTime(elapsed: number) {
    if (this.hasDestory) return;
    this._time += elapsed;
    this.updateItems();
    if (this._time < this.maxTime) return;
    const { player } = this;
    this.dispatchEvent(this._complete);
    // A listener may have given it to another.
    if (player === this.player) player?.ended();
  }

  private updateItems() {
    const { bindTarget, _displayAry: displays } = this;
    const wasInView = this.inView;
    if (bindTarget?.inView) this.updateBind();
    this.reach = this._sourceData?.reach ?? 0;
    this.inView = (!bindTarget || (bindTarget.inView && bindTarget.visible)) && this.reachesStage();
    if (!this.inView) return;
    // Whole milliseconds: a fraction would take memory each time it is handed on.
    const time = Math.ceil(this._time);
    if (!wasInView) {
      // Nobody saw where it went in the meantime.
      this.resetPos();
      for (let i = 0; i < displays.length; i++) displays[i]!.timeline.catchUp(time);
    }
    for (let i = 0; i < displays.length; i++) displays[i]!.updateTime(time);
  }

  /** Draws all its items. */
  update() {
    for (let i = 0; i < this._displayAry.length; i++) this.updateItem(i);
  }

  updateItem(index: number) {
    if (this.sceneVisible && this.inView && index < this._displayAry.length)
      this._displayAry[index]!.update();
  }

  /** Plays it again from its start. */
  reset() {
    this._time = 0;
    for (let i = 0; i < this._displayAry.length; i++) this._displayAry[i]!.reset();
  }

  /** Makes a destroyed one as good as new. */
  renew(): this {
    this.resetPlace();
    this.removeAllListeners();
    this.player = null;
    this.sceneVisible = true;
    this.dynamic = this.hasDestory = this.inView = false;
    this.maxTime = WAITING_TIME;
    this._time = 0;
    return this;
  }

  destory() {
    this.sourceData = null;
    this.bindTarget = null;
    this.hasDestory = true;
  }
}
