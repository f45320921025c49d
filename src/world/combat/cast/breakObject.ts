/*
 * Tells which entities can be broken and breaks one at most once: it is marked dead, then either
 * casts its death skill or plays its death animation.
 */
import { Global } from '../../../core/Global';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../entity/ComponentConst';
import { SceneStaticObjectData } from '../../entity/data/SceneStaticObjectData';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';

export function isBreakable({ entityType }: GameEntity): boolean {
  return entityType === EntityType.STATIC_ATTACK;
}

/** A jar or the like is hit. The server knows nothing of it: each client breaks its own. */
export function breakObject(thing: GameEntity) {
  const data = thing.dataInfo;
  if (!data || data.death) return;
  // `isFoe` in aiming accepts such a thing without looking at `death`, so if it stayed selected,
  // later casts would still go for it.
  SelectSpriteMouseManager.instance.clearEntity(thing);
  data.death = true;
  thing.renderComponent.mouseEnabled = false;
  // Data of another class gives false here, so it ends in the animation, as does a missing
  // `deathSkill`.
  const skill = data instanceof SceneStaticObjectData && data.deathSkill;
  if (skill)
    thing.getComponent(ComponentConst.CRITTER_SKILL, true).doSkill(skill, thing.getCurrent2DPoint(), []);
  else Global.model.entityUtils.playAnimation(thing, EnumMotion.DIE, CompleteState.HOLD, false);
}
