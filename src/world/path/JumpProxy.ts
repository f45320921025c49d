import { ResultTypeEnum } from '#proto/base';
import {
  CS166_PointJumpSchema,
  type SC166_BroadcastPointJump,
  SC166_BroadcastPointJumpSchema,
} from '#proto/common';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { CharStateCheck } from '../entity/CharStateCheck';
import { ComponentConst } from '../entity/ComponentConst';
import { EntityState } from '../entity/EntityState';
import { EntityType } from '../entity/EntityType';
import type { GameEntity } from '../entity/GameEntity';
import { MapModel } from '../map/MapModel';
import { JumpModel, type JumpVo } from './JumpModel';

/** Lets the player jump from a jump point and tells the server; lets others jump as the server says. */
export class JumpProxy extends Single {
  static get instance(): JumpProxy {
    return single(JumpProxy);
  }

  constructor() {
    super();
    ClientSocket.listen(SC166_BroadcastPointJumpSchema, this, this.jumpReceive);
  }

  /** Jumps from the start that the character stands on, or with `hasNear` next to. It doesn't wait for the server. */
  checkCharJumpPoint(mainChar: GameEntity, hasNear = true): boolean {
    const model = JumpModel.instance;
    if (!CharStateCheck.canJump(mainChar) || mainChar.isJumping || mainChar.dataInfo?.death) return false;
    const { tile_x, tile_y } = mainChar.positionComponent;
    // A route takes only the jumps that it has planned.
    const next = mainChar.getComponent(ComponentConst.MOVE)?.autoMapPath[0];
    const landing = next && { x: next[1], y: next[2] };
    const start = model.getJumpPointKey(tile_x, tile_y, hasNear, landing);
    const jump = start && model.getJumpByNode(start.x, start.y);
    if (!jump || !mainChar.getComponent(ComponentConst.FSM, true).canSwitch(EntityState.JUMP)) return false;
    if (mainChar.isMain)
      ClientSocket.send(CS166_PointJumpSchema, { mapId: MapModel.instance.mapID, point: start });
    leap(mainChar, jump);
    return true;
  }

  private jumpReceive({ result, id, point }: SC166_BroadcastPointJump) {
    const entity = Global.model.entityMgr.getEntity(id);
    const jump = point && JumpModel.instance.getJumpByTarget(point.x, point.y);
    if (
      result !== ResultTypeEnum.SUCCESS ||
      !jump ||
      entity?.entityType !== EntityType.PLAYER ||
      entity.isMain
    )
      return;
    // He may still be in the air here, while on his own screen he has landed and jumped on.
    entity.getComponent(ComponentConst.JUMP)?.abort();
    leap(entity, jump);
  }
}

function leap(entity: GameEntity, { targetX, targetY }: JumpVo) {
  const jump = entity.getComponent(ComponentConst.JUMP, true);
  jump.targetTileX = targetX;
  jump.targetTileY = targetY;
  entity.getComponent(ComponentConst.FSM, true).switchState(EntityState.JUMP);
}
