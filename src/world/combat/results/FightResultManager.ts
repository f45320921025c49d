import { Global } from '../../../core/Global';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { PosMoveProxy } from '../../entity/PosMoveProxy';
import { halt } from '../display/bodyMoves';
import { SkillDisplayUtils } from '../display/SkillDisplayUtils';
import { EffectConstant } from '../display/SkillEffect';
import { TrapConfigManager } from '../trap/TrapConfigManager';
import { FightResultPool } from './FightResultPool';
import { type FightResultVO, FlyType } from './FightResultVO';

/** Map pixels by which the common hit effect stands in front of its target. */
const IN_FRONT = 10;
const FLINCHING: readonly number[] = [EntityType.PLAYER, EntityType.ROBOTPLAYER, EntityType.MONSTER];

/** Plays hits at the moment of the blow, however early the server has told of them. */
export class FightResultManager {
  /** A display will ask for the results of that cast. Before the request is sent. */
  static addSkillId(id: string) {
    FightResultPool.Instance.addSkill(id);
  }

  /** An answer has come: it waits for its display, if there is one. */
  static checkResult(id: string, records: FightResultVO[]) {
    const pool = FightResultPool.Instance;
    if (pool.checkSkill(id)) pool.addResult(id, records);
    else this.playHit(records);
  }

  /** The display has reached its blow, or its end. What comes later is played when it comes. */
  static checkSkill(id: string) {
    const pool = FightResultPool.Instance;
    const records = pool.getResult(id);
    pool.removeResult(id);
    pool.removeSkill(id);
    if (records) this.playHit(records);
  }

  static playHit(records: readonly FightResultVO[]) {
    for (let i = 0; i < records.length; i++) {
      const record = records[i];
      const target = Global.model.entityMgr.getEntity(record.targetId);
      if (!target) continue;
      this.playHitEffect(target, record);
      // A flight has its own motions and its own way.
      if (!target.dataInfo || target.dataInfo.death || target.isJumping) continue;
      if (record.flyType > 0) knock(target, record);
      else if (!record.isSource && FLINCHING.includes(target.entityType)) flinch(target);
    }
  }

  /** Only the player's own hits have effects. */
  static playHitEffect(target: GameEntity, { isSource, sourceId, skillId, buffId, trapId }: FightResultVO) {
    const { entityMgr, buffConfig } = Global.model;
    if (isSource || sourceId !== entityMgr.mainCharKey) return;
    const ofBuff = buffId && buffConfig.getResByID(buffId)?.hitTopEffect;
    if (ofBuff) SkillDisplayUtils.addEffectToEntityById(target, ofBuff);
    const ofTrap = trapId && TrapConfigManager.getTrapConfig(trapId)?.hitTopEffect;
    if (ofTrap) SkillDisplayUtils.addEffectToEntityById(target, ofTrap);
    if (!skillId || !Global.showParticle) return;
    const { x, y } = target.positionComponent;
    const effect = SkillDisplayUtils.createDisplayEffect(EffectConstant.HIT_EFFECT, true);
    effect.moveTo(x, y + IN_FRONT, target.renderComponent.meshMiddleHeight);
  }
}

function knock(target: GameEntity, record: FightResultVO) {
  if (target.isMain) target.getComponent(ComponentConst.SKILL)?.tryBreakSkill();
  else target.getComponent(ComponentConst.CRITTER_SKILL)?.breakSkill();
  const { flyType, x, y } = record;
  if (flyType === FlyType.REPEL) SkillDisplayUtils.critterRepel(target, x, y);
  else if (flyType === FlyType.HIT_FLY) SkillDisplayUtils.critterHitFly(target, x, y);
  else if (flyType === FlyType.LINE) SkillDisplayUtils.critterDoLine(record);
  else if (flyType === FlyType.LINE_FLY) SkillDisplayUtils.critterDoLineFly(record);
}

function flinch(target: GameEntity) {
  if (target.dataInfo?.bati) {
    if (target.isMain) {
      PosMoveProxy.instance.send156();
      target.breakCurAction();
    }
    halt(target);
  }
  SkillDisplayUtils.playAnimation(target, EnumMotion.INJURED, CompleteState.BACK);
}
