/*
 * Writes a fresh relation into the info component of each player and monster in the entity list,
 * and passes over other types.
 */
import { Global } from '../../../core/Global';
import { EntityType } from '../../entity/EntityType';
import { PKRelationManager as Used } from '../targets/PKRelationManager';

/** `PKRelationManager` that judges everybody on the map anew. */
export class PKRelationManager extends Used {
  static updateAroundPKRelation() {
    const { entityMgr } = Global.model;
    // Without the player's own character the stored relations stay as they were.
    if (!entityMgr.getMainChar()) return;
    for (const entity of entityMgr.list) {
      if (entity.entityType === EntityType.PLAYER) {
        entity.infoComponent.pkRelation = this.getPKRealtionCharacter(entity);
      } else if (entity.entityType === EntityType.MONSTER) {
        entity.infoComponent.pkRelation = this.getPKRealtionAI(entity);
      }
    }
  }
}
