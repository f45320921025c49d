import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { MapModel } from '../map/MapModel';
import type { Waypoint } from './Waypoint';

/** An automatic walk that has been interrupted. */
export interface Walk {
  readonly mode: number;
  readonly mapId: string;
  readonly target: Place;
  readonly autoMapPath: Waypoint[];
}

const interrupted = new WeakMap<GameEntity, Walk>();

/** Behaviour trees see to their walks themselves, and a hand to its own. */
const isLed = (entity: GameEntity) =>
  entity.isMain &&
  Global.model.autoPlay.myState !== GameEnum.HAND_CONTROL &&
  !entity.hasComponent(ComponentConst.AI);

/** The automatic walk that somebody is on; nothing for who stands, or is led otherwise. */
export function walkOf(entity: GameEntity): Walk | undefined {
  const move = isLed(entity) ? entity.getComponent(ComponentConst.MOVE) : undefined;
  if (!move?.movePathArr.length || !move.target) return undefined;
  const { target, autoMapPath } = move;
  return { mode: Global.model.autoPlay.myState, mapId: MapModel.instance.mapID, target, autoMapPath };
}

/** Whether nothing else has begun since. */
export function isStillMeant(walk: Walk, entity: GameEntity): boolean {
  const isSame = Global.model.autoPlay.myState === walk.mode && MapModel.instance.mapID === walk.mapId;
  return isSame && isLed(entity) && !entity.dataInfo?.death;
}

export function goOn(entity: GameEntity, { autoMapPath, target }: Walk) {
  entity.moveComponent.autoMapPath = autoMapPath;
  Global.model.systems.findPathSystem.entityCharMove(entity, target);
}

/** A blow or a buff is about to stop somebody. Notes an automatic walk: the fight at its end would never come. */
export function interruptWalk(entity: GameEntity) {
  const walk = walkOf(entity);
  if (walk) interrupted.set(entity, walk);
}

/** He has landed, or is free again. Takes the noted walk up, unless something else has begun meanwhile. */
export function resumeWalk(entity: GameEntity) {
  const walk = interrupted.get(entity);
  if (!walk || entity.getComponent(ComponentConst.BUFF)?.canMove === false) return;
  interrupted.delete(entity);
  if (isStillMeant(walk, entity) && !entity.moveComponent.movePathArr.length) goOn(entity, walk);
}
