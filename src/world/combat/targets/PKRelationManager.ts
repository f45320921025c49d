import { SpriteTypeEnum } from '#proto/base';
import { Global } from '../../../core/Global';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { FRIEND_GROUP, isBystander, spares } from '../../entity/spares';

/** Who is the player's friend or enemy. It steers what the client aims at; the server decides who is hurt. */
export class PKRelationManager {
  static readonly ENEMY = SkillDataConst.PK_RELATION_ENEMY;
  static readonly FRIEND = SkillDataConst.PK_RELATION_FRIEND;
  /** Camps of monsters that are nobody's enemies: those that can't be hurt, and those that help. */
  static readonly WUDI_GROUP = 'wudi';
  static readonly FRIEND_GROUP = FRIEND_GROUP;

  /** Of anybody but another player. */
  static getPKRealtionAI(entity: GameEntity): number {
    const player = Global.model.entityMgr.getMainChar();
    const group = entity.dataInfo?.group;
    const isFriend =
      !player ||
      entity === player ||
      entity.isDestroy() ||
      group === this.WUDI_GROUP ||
      group === this.FRIEND_GROUP ||
      // Nobody can strike at a cart.
      entity.entityType === EntityType.NPC ||
      entity.entityType === SpriteTypeEnum.BIAOCHE ||
      (entity.entityType === EntityType.MONSTER && isCamp(group) && group === player.dataInfo?.group);
    return isFriend ? this.FRIEND : this.ENEMY;
  }

  /** Players are neither: the server adds them to the areas that they stand in. */
  static getPKRealtionCharacter(_entity: GameEntity): number {
    return 0;
  }

  /** Whether the player's PK mode lets him attack somebody. */
  static checkPKState(_owner: GameEntity | undefined, { entityType, dataInfo }: GameEntity): boolean {
    return entityType !== EntityType.PLAYER || !spares(Global.model.user.data, dataInfo ?? {});
  }
}

function isCamp(group: string | undefined): boolean {
  return !!group && group !== '0';
}

/** The same for the folders that combat stands on: `Global.model.pkRelation`. */
export class PkRelations {
  of(entity: GameEntity): number {
    return PKRelationManager.getPKRealtionAI(entity);
  }

  isEnemy(entity: GameEntity): boolean {
    return PKRelationManager.checkPKState(Global.model.entityMgr.getMainChar(), entity);
  }

  /** The same for who is about to be struck: if he is spared, the player is told how to change that, or that nothing does. */
  mayStrike(entity: GameEntity): boolean {
    const isEnemy = this.isEnemy(entity);
    const why = isBystander(entity.dataInfo ?? {})
      ? '对方无意与你为敌，不能攻击'
      : '当前模式不能攻击对方，请点头像旁的模式切换';
    if (!isEnemy) Global.model.tips.showCommonTip(why);
    return isEnemy;
  }
}
