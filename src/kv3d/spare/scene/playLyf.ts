/*
 * Loads a group file and starts its particle effects at one place and angle in the given scene.
 * The work happens in the loader's callback, so a caller gets no handle on the effects. Their
 * complete event takes them out again.
 */
import { BaseEvent } from '../../base/EventDispatcher';
import { logProblem } from '../../base/log';
import { Scene_data } from '../../base/Scene_data';
import type { CombineParticle } from '../../effect/CombineParticle';
import { ItemType } from '../../files/GroupFile';
import type { Vector3D } from '../../math/Vector3D';
import { GroupDataManager } from '../../res/GroupDataManager';
import type { SceneManager } from '../../scene/SceneManager';

/** Plays the effects of a group file once in a scene. */
export function playLyf(scene: SceneManager, url: string, position: Vector3D, rotationY = 0) {
  const { particleManager } = scene;
  // One listener serves the whole group and finds the finished effect by the event's target. It
  // leaves the scene's list before it is destroyed.
  const onPlayCom = ({ target }: BaseEvent) => {
    const effect = target as CombineParticle;
    particleManager.removeParticle(effect);
    effect.destory();
  };
  GroupDataManager.getInstance().getGroupData(Scene_data.fileRoot + url, (group) => {
    // A group that could not be had comes as null and plays nothing.
    for (const { types, particleUrl } of group?.dataAry ?? []) {
      if (types !== ItemType.SCENE_PARTICLE_TYPE) {
        logProblem('播放的不是单纯特效', url);
        // Skips this item alone; effects after it still play.
        continue;
      }
      const effect = particleManager.getParticleByte(Scene_data.fileRoot + particleUrl, false);
      effect.setPos(position.x, position.y, position.z);
      effect.rotationY = rotationY;
      effect.addEventListener(BaseEvent.COMPLETE, onPlayCom, scene);
      particleManager.addParticle(effect);
    }
  });
}
