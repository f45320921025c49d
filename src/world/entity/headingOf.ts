import { getDirByTitlePos, type Place } from '../../core/helpers/tiles';
import { ComponentConst } from './ComponentConst';
import { EIGHTH } from './data/SceneEntityData';
import type { GameEntity } from './GameEntity';

const isSet = (tile: Place | undefined): tile is Place => !!tile && tile.x > 0 && tile.y > 0;

/** Where the last step of somebody's walk leads, or else where he looks: 0 is up, then clockwise in eighths. */
export function headingOf(entity: GameEntity): number {
  const { target, lastTarget } = entity.getComponent(ComponentConst.MOVE) ?? {};
  if (isSet(target) && isSet(lastTarget))
    return getDirByTitlePos(lastTarget.x, lastTarget.y, target.x, target.y);
  return Math.floor(entity.positionComponent.angle / EIGHTH) & 7;
}
