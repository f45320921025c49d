import { Global } from '../../../core/Global';
import { Trace } from '../../../core/Trace';
import { BaseEvent } from '../../../kv3d/base/EventDispatcher';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import type { CombineParticle } from '../../../kv3d/effect/CombineParticle';
import { GamePath } from '../../map/GamePath';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { EntityType } from '../EntityType';

export interface EffectOptions {
  /** False to play it once. */
  loop?: boolean;
  /** The entity goes when the effect has played once, even one that loops. */
  autoDispose?: boolean;
  onComplete?: () => void;
}

/** An effect that plays where the entity stands. */
export class EffectComponent extends Component {
  effect: CombineParticle | undefined;
  /** Its name, such as "ef/changjing/fog". */
  effectID = '';
  private _options: EffectOptions = {};

  addEffect(name: string, options: EffectOptions = {}) {
    if (this.effect && name === this.effectID) return;
    this.removeEffect();
    this.effectID = name;
    this._options = options;
    const { particleManager } = Global.model.world.myScene;
    const effect = particleManager.getParticleByte(
      Scene_data.fileRoot + GamePath.getParticlePath(name),
      false,
    );
    effect.addEventListener(BaseEvent.COMPLETE, this.ended, this);
    particleManager.addParticle(effect);
    this.effect = effect;
    const position = this.entity.getComponent(ComponentConst.POSITION);
    position?.updatePos();
    if (this.entity.entityType === EntityType.EFFECT) position?.updateRotation();
  }

  private ended() {
    const { loop = true, autoDispose, onComplete } = this._options;
    if (!loop) {
      this.removeEffect();
      onComplete?.();
    }
    if (autoDispose) Global.model.entityMgr.safeRemoveEntity(this.entityKey);
  }

  removeEffect() {
    const { effect } = this;
    if (!effect) return;
    this.effect = undefined;
    effect.removeEventListener(BaseEvent.COMPLETE, this.ended, this);
    effect.manager?.removeParticle(effect);
    effect.destory();
    Trace.log('移除特效', this.effectID);
  }

  override destroy() {
    this.removeEffect();
  }
}
