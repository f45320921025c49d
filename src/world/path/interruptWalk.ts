import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { MapModel } from '../map/MapModel';
import type { Waypoint } from './Waypoint';

interface Walk {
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

/** A blow or a buff is about to stop somebody. Notes an automatic walk: the fight at its end would never come. */
export function interruptWalk(entity: GameEntity) {
  const move = isLed(entity) ? entity.getComponent(ComponentConst.MOVE) : undefined;
  if (!move?.movePathArr.length || !move.target) return;
  const { target, autoMapPath } = move;
  const mode = Global.model.autoPlay.myState;
  interrupted.set(entity, { mode, mapId: MapModel.instance.mapID, target, autoMapPath });
}

/** He has landed, or is free again. Takes the noted walk up, unless something else has begun meanwhile. */
export function resumeWalk(entity: GameEntity) {
  const walk = interrupted.get(entity);
  if (!walk || entity.getComponent(ComponentConst.BUFF)?.canMove === false) return;
  interrupted.delete(entity);
  const { autoPlay, systems } = Global.model;
  const isSame = autoPlay.myState === walk.mode && MapModel.instance.mapID === walk.mapId;
  if (!isSame || !isLed(entity) || entity.dataInfo?.death || entity.moveComponent.movePathArr.length) return;
  entity.moveComponent.autoMapPath = walk.autoMapPath;
  systems.findPathSystem.entityCharMove(entity, walk.target);
}
