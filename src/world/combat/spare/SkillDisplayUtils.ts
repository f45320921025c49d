import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { stage } from '../../../kit/stage/Stage';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { MapModel } from '../../map/MapModel';
import * as moves from '../display/bodyMoves';
import { getEffectInfo, getPositionInfo, getAniInfo, getGhostInfo } from '../display/displayInfo';
import { SkillDisplayUtils as Used } from '../display/SkillDisplayUtils';
import type { SkillEffect } from '../display/SkillEffect';
import { NO_SOCKET } from '../display/SkillEffect';
import { isInQuad } from '../targets/HitArea';

/** The kind of height that is the middle of a figure. */
const MIDDLE = 1;

/** `SkillDisplayUtils` with what no display asks. */
export class SkillDisplayUtils extends Used {
  static readonly getEffectInfo = getEffectInfo;
  static readonly getPositionInfo = getPositionInfo;
  static readonly getAniInfo = getAniInfo;
  static readonly getGhostInfo = getGhostInfo;
  static readonly setpixelPoint = moves.setpixelPoint;

  /** The camera's upper left corner, held on the map. */
  static getTopPoint(): Place {
    const { x, y } = Global.model.world.getCameraTopPoint();
    const { width, height } = MapModel.instance.editorCfg!;
    return {
      x: Math.min(Math.max(x, 0), width - stage.width),
      y: Math.min(Math.max(y, 0), height - stage.height),
    };
  }

  /** Whether a corner of the one's hit box lies in the other's. */
  static isHit(entity: GameEntity, other: GameEntity): boolean {
    const box = hitRectList(other);
    return hitRectList(entity).some(({ x, y }) => isInQuad(x, y, box));
  }

  static getHeightByPos(entity: GameEntity, kind: number): number {
    return kind === MIDDLE ? entity.renderComponent.meshMiddleHeight : 0;
  }

  static addEffectToEntityByEntity(owner: GameEntity, effect: SkillEffect, tag: string = NO_SOCKET) {
    return effect.bindTo(owner, tag);
  }

  static getEffectSpeed(entity: GameEntity, timeSpeed: number, lifeTime: number, start: number, end: number) {
    return ((end > start ? end - start : lifeTime) / timeSpeed) * (entity.dataInfo?.attackSpeed ?? 1);
  }

  static getDirectionByPoint(entity: GameEntity, point: Place): number {
    return this.getFacing(entity.positionComponent, point) - 180;
  }

  static trunToDirectionByAngle(entity: GameEntity, angle: number) {
    entity.positionComponent.angle = angle;
  }

  static playStand(entity: GameEntity) {
    moves.halt(entity);
    this.playAnimation(entity, EnumMotion.STAND);
  }
}

/** The corners of the box in which somebody is hit, in map pixels, from the lower left on. */
export function hitRectList({ positionComponent: { x, y } }: GameEntity): readonly Place[] {
  const { Default_HitOffsetX: across, Default_HitOffsetY: down } = SkillDataConst;
  return [
    { x: x - across, y: y + down },
    { x: x + across, y: y + down },
    { x: x + across, y: y - down },
    { x: x - across, y: y - down },
  ];
}
