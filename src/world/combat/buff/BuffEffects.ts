import { Global } from '../../../core/Global';
import { Scene_data } from '../../../kv3d/base/Scene_data';
import type { CombineParticle } from '../../../kv3d/effect/CombineParticle';
import type { GameEntity } from '../../entity/GameEntity';
import { GamePath } from '../../map/GamePath';

/** No figure has this socket: what is bound to it stands where the figure stands. */
const AT_THE_FEET = 'none';

/** The effects that an entity's buffs show on it: one of each name. */
export class BuffEffects {
  private readonly _shown = new Map<string, CombineParticle>();

  constructor(private readonly _entity: GameEntity) {}

  /** One that shows already begins anew. */
  show(name: string) {
    this.remove(name);
    const { particleManager } = Global.model.world.myScene;
    const url = Scene_data.fileRoot + GamePath.getParticlePath(name);
    const effect = particleManager.getParticleByte(url, false);
    effect.bindTarget = this._entity.renderComponent.char;
    effect.bindSocket = AT_THE_FEET;
    particleManager.addParticle(effect);
    this._shown.set(name, effect);
  }

  remove(name: string) {
    const effect = this._shown.get(name);
    if (!effect) return;
    this._shown.delete(name);
    effect.manager?.removeParticle(effect);
    effect.destory();
  }
}
