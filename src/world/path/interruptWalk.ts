import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';

/**
 * For a blow or a buff that is about to stop somebody. Answers what takes an automatic walk of the player's up again,
 * unless something else has begun meanwhile: the fight or the talk at its end would never come. Behaviour trees see to
 * their walks themselves.
 */
export function interruptWalk(entity: GameEntity): (() => void) | undefined {
  const { autoPlay, systems } = Global.model;
  if (!entity.isMain || autoPlay.myState === GameEnum.HAND_CONTROL) return undefined;
  const { movePathArr, target, autoMapPath } = entity.moveComponent;
  if (!movePathArr.length || !target || entity.hasComponent(ComponentConst.AI)) return undefined;
  const mode = autoPlay.myState;
  return () => {
    const isFree = !entity.dataInfo?.death && !entity.moveComponent.movePathArr.length;
    if (!isFree || autoPlay.myState !== mode) return;
    entity.moveComponent.autoMapPath = autoMapPath;
    systems.findPathSystem.entityCharMove(entity, target);
  };
}
