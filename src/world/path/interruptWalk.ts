import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import type { Plan } from '../auto/Plan';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import type { Waypoint } from './Waypoint';

/** An automatic walk that has been interrupted. */
export interface Walk {
  readonly plan: Plan;
  readonly target: Place;
  readonly autoMapPath: Waypoint[];
}

const interrupted = new WeakMap<GameEntity, Walk>();

/** The automatic walk that somebody is on. Behaviour trees see to their walks themselves, and a hand to its own. */
export function walkOf(entity: GameEntity): Walk | undefined {
  const { myState, plan } = Global.model.autoPlay;
  const isLed = entity.isMain && myState !== GameEnum.HAND_CONTROL && !entity.hasComponent(ComponentConst.AI);
  const { autoMapPath, movePathArr, target } = (isLed && entity.getComponent(ComponentConst.MOVE)) || {};
  return movePathArr?.length && target ? { plan, target, autoMapPath: autoMapPath! } : undefined;
}

/** Unless something else has begun since. */
export const isStillMeant = ({ plan }: Walk) => plan === Global.model.autoPlay.plan;

export function goOn(entity: GameEntity, { autoMapPath, target }: Walk) {
  entity.moveComponent.autoMapPath = autoMapPath;
  Global.model.systems.findPathSystem.entityCharMove(entity, target);
}

/** A blow or a buff is about to stop somebody. Notes an automatic walk: the fight at its end would never come. */
export function interruptWalk(entity: GameEntity) {
  const walk = walkOf(entity);
  if (walk) interrupted.set(entity, walk);
}

/** He has landed, or is free again. */
export function resumeWalk(entity: GameEntity) {
  const walk = interrupted.get(entity);
  if (!walk || entity.getComponent(ComponentConst.BUFF)?.canMove === false) return;
  interrupted.delete(entity);
  if (isStillMeant(walk) && !entity.moveComponent.movePathArr.length) goOn(entity, walk);
}
