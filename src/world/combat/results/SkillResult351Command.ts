/*
 * Applies one skill result from the server to the scene. A message for this map first settles the
 * pending cast request. Then each element passes through `apply`, which has `write` set mana and
 * life and `kill` report a death, and yields a record. `handOver` takes the records last and
 * decides whether the hits play now or go along with a display. The steps share the message, the
 * caster and the player through fields that `execute` sets. Targets and hurt flags only
 * accumulate, so a second `execute` on the same instance would start with those of the first.
 */
import { type AttackResultData, AttackResultEnum } from '#proto/common';
import type { SC351_UseSkill } from '#proto/skill';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { Trace } from '../../../core/Trace';
import { ComponentConst } from '../../entity/ComponentConst';
import type { SceneEntityData } from '../../entity/data/SceneEntityData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { MapConst } from '../../map/MapConst';
import { MapModel } from '../../map/MapModel';
import { BulletSystem } from '../bullet/BulletSystem';
import { CastRequests } from '../cast/CastRequests';
import { BattleCommandKeys, CommandManager } from '../cast/CommandManager';
import { endGlide, setpixelPoint } from '../display/bodyMoves';
import { FightClock } from '../FightClock';
import { SkillManager } from '../skills/SkillManager';
import { SkillType } from '../skills/SkillType';
import { isRival } from '../targets/isRival';
import { MarkedGround } from '../targets/MarkedGround';
import { SkillUtils } from '../targets/SkillUtils';
import { FightResultManager } from './FightResultManager';
import { FightResultVO } from './FightResultVO';
import { showChange, showNoChange } from './hitNumbers';

const TOOK_EFFECT = 1;
/** What a message tells of. */
const Source = { CAST: 0, BULLET: 1 } as const;

/**
 * One empty list serves every command as its start. That holds only because `apply` replaces the
 * list through `concat`; pushing into it would leak targets from one message into the next.
 */
const NOBODY: readonly GameEntity[] = [];

/** One result of the server: life, mana, numbers and deaths at once; the hits when their display reaches the blow. */
export class SkillResult351Command {
  private _message!: SC351_UseSkill;
  private _player!: GameEntity;
  /**
   * Undefined when the entity manager has nobody under the message's id. The targets still take
   * their life and deaths then.
   */
  private _caster: GameEntity | undefined;
  /** Everybody concerned but the caster. Replaced by a longer one: a list that grows takes room for sixteen. */
  private _targets = NOBODY;
  private _isAnybodyHurt = false;
  private _isPlayerInFight = false;

  execute(message: SC351_UseSkill) {
    const { entityMgr, systems } = Global.model;
    const { id, mapId, skillId, buffId, trapId, attackResultData: elements } = message;
    // A message without a map id passes and is applied to whatever map is current.
    if (mapId && mapId !== MapModel.instance.mapID) return;
    // What heals him meanwhile is not the blow for which he has marked the ground.
    if (!buffId && !trapId) MarkedGround.instance.lift(id);
    const isPlayers = id === entityMgr.mainCharKey;
    // What he has left on himself or others works on while he rides away.
    const isHisCast = isPlayers && !buffId && !trapId;
    if (isHisCast) MessageManager.event(EventEnum.MAIN_CHAR_FIGHTS);
    if (!elements.length)
      Trace.log(`服务器返回的空的伤害列表，使用技能id为：-----------------------${skillId}`);
    const player = entityMgr.getMainChar();
    if (!player?.dataInfo || !systems.ready) return;
    // Done before the result is looked at, so a cast that took no effect also clears its request.
    if (isHisCast) CastRequests.clear(player.dataInfo.vocation);
    else if (id === entityMgr.mainPetKey) CastRequests.clear(GameEnum.JOB_TYPE_PET);
    if (message.result !== TOOK_EFFECT) return;

    const skill = SkillManager.findSkillTemplate(skillId);
    // An unknown skill is no reason to stop: life, mana and deaths are still written, and
    // `handOver` learns through its flag that there is nothing to display.
    if (!skill) Trace.warn(`未知技能ID:${skillId}`);
    else if (skill.type === SkillType.CHUJUE_SKILL && !isPlayers) return;
    this._message = message;
    this._player = player;
    this._caster = entityMgr.getEntity(id);
    if (this._caster?.entityType === EntityType.MONSTER && !this._caster.dataInfo) {
      Trace.warn(`没有精灵数据1：----------------${id}`);
    }

    // Must be finished before `handOver`, because `apply` fills the target list and the two hurt
    // flags on the way.
    const records = elements.map(this.apply, this);
    this.handOver(records, !!skill);
    // Sent at most once per message, however many were hurt.
    if (this._isAnybodyHurt) MessageManager.event(EventEnum.SCENE_OBJ_HURT);
    if (this._isPlayerInFight) MessageManager.event(EventEnum.HURT_OTHER_OR_ME);
  }

  /**
   * Answers with a record even when the entity is missing or has no data, so the records match the
   * elements one to one and in order.
   */
  private apply(element: AttackResultData): FightResultVO {
    const { entityMgr, scene } = Global.model;
    const { _caster: caster, _player: player, _message: message } = this;
    const entity = entityMgr.getEntity(element.id);
    // A missing caster passes this test too: the player then counts as fighting, but nobody is
    // named as the one who struck him.
    if (entity === player && caster !== player) {
      if (caster?.entityType === EntityType.PLAYER) scene.setHurtMeID(caster.key);
      MessageManager.event(EventEnum.MAIN_CHAR_FIGHTS);
      // Back at a player he strikes only where he may.
      if (caster?.entityType === EntityType.MONSTER || (caster && player && isRival(player, caster)))
        MessageManager.event(EventEnum.MAIN_CHAR_ATTACKED, caster.key);
    }
    const own = entity === player && caster === player && player.dataInfo?.player;
    // A value of 0 is skipped and leaves the old one standing, as do results that a bullet brings.
    if (own && element.nuqi && message.type === Source.CAST) own.nuqi = element.nuqi;

    if (!entity) Trace.log(`技能目标不存在：${element.id}`);
    else if (!entity.dataInfo) Trace.warn(`该精灵没有血值！${element.id}`);
    else {
      this.write(entity, entity.dataInfo, element);
      // An entity that stands in two elements is listed twice.
      if (entity !== caster) this._targets = this._targets.concat(entity);
      FightClock.instance.strike(caster, entity);
    }
    // Outside the branches above, so a death is reported by id even for an entity that isn't found
    // here.
    if (element.death) this.kill(element.id, entity);
    return new FightResultVO(message, element, caster === player);
  }

  private write(entity: GameEntity, data: SceneEntityData, element: AttackResultData) {
    const { _caster: caster, _player: player } = this;
    if (data.curMp !== element.curMp) {
      data.curMp = element.curMp;
      if (entity === player) MessageManager.event(EventEnum.UPDATE_MP);
    }
    const { isIgnoreHurtBoss } = entity;
    // Equal life on an ordinary entity means that the blow changed nothing. Entities with
    // `isIgnoreHurtBoss` go past this, since their life is never written here and so can't be
    // compared.
    if (!isIgnoreHurtBoss && data.curHp === element.curHp) {
      if (entity !== caster) showNoChange(entity, this._message.id, element);
      return;
    }
    // With 500 life before, an element of 420 is a hurt. One of 560 is not: it still gets its bar
    // and number, but sets neither flag.
    const isHurt = isIgnoreHurtBoss
      ? element.resultType !== AttackResultEnum.RESTOREHP
      : element.curHp < data.curHp;
    this._isAnybodyHurt ||= isHurt;
    this._isPlayerInFight ||= isHurt && (entity === player || caster === player);
    if (!isIgnoreHurtBoss) {
      data.curHp = element.curHp;
      // For a deadly blow the new life is stored, but the bar is not refreshed here.
      if (!element.death) showLife(entity);
    }
    // The caster's own element may only bring his health up to date.
    if (entity !== caster || element.shuxingHp) showChange(entity, this._message.id, element);
  }

  private kill(targetId: string, entity: GameEntity | undefined) {
    const { entityMgr } = Global.model;
    const sourceId = this._message.id;
    const victim = entity?.entityType === EntityType.PLAYER ? entity.dataInfo : undefined;
    // Read before the death command is called, so that it tells the state from before this
    // message. A player who was already dead gives no second kill event. For anything but a player
    // `victim` is undefined, and no kill event follows.
    const wasAlive = !victim?.death;
    MarkedGround.instance.lift(targetId);
    CommandManager.call(BattleCommandKeys.DEATH, { targetId, sourceId });
    if (entity === this._player) {
      MessageManager.event(EventEnum.MAIN_CHAR_DIED);
    } else if (victim && wasAlive && entityMgr.isMy(sourceId)) {
      MessageManager.event(EventEnum.MY_KILL_OTHER, victim.name);
    }
  }

  /** Hits wait only for a display that is really shown. */
  private handOver(records: FightResultVO[], isKnownSkill: boolean) {
    const { type, bulletId, realId } = this._message;
    const caster = this._caster;
    // Undefined when the message concerns nobody but the caster.
    const last = this._targets.at(-1);
    const bullet = type === Source.BULLET ? BulletSystem.instance.get(bulletId) : undefined;
    // The player's own bullets find their hits themselves.
    if (bullet?.ownerId !== this._player?.key) bullet?.doHit(last);
    if (type !== Source.CAST || !caster) FightResultManager.playHit(records);
    else if (caster.isMain || caster.isMainPet) FightResultManager.checkResult(realId, records);
    else if (records.length && this.place(caster) && isKnownSkill) this.showCast(caster, records);
    else FightResultManager.playHit(records);
  }

  /** Puts another caster where he cast. Answers whether there is a cast to be seen. */
  private place(caster: GameEntity): boolean {
    const { index, buffId, trapId, currentPoint } = this._message;
    const data = caster.dataInfo;
    if (!data || data.death) return false;
    // Stands before the return for buffs and traps, so their messages update it too. An index that
    // is no number becomes 0.
    if (index) data.bulletId = Number(index) || 0;
    if (buffId || trapId) return false;
    // Walking and gliding are ended before the tiles are compared, so neither carries him on from
    // the place set below.
    Global.model.entityUtils.stopMove(caster);
    endGlide(caster);
    const { tile_x, tile_y } = caster.positionComponent;
    // Within his tile he stays where he is: a jolt would show.
    if (currentPoint && (currentPoint.x !== tile_x || currentPoint.y !== tile_y)) {
      const { TILE_SIZE } = MapConst;
      // The half leads to the middle of the tile: tile 12 gives 12.5 tile sizes.
      setpixelPoint(caster, (currentPoint.x + 0.5) * TILE_SIZE, (currentPoint.y + 0.5) * TILE_SIZE);
    }
    return caster.renderComponent.visible;
  }

  private showCast(caster: GameEntity, records: FightResultVO[]) {
    // The caster's own position stands in when the message has no target point.
    const { skillId, targetPoint = caster.getCurrent2DPoint() } = this._message;
    // A monster's cast gets a fresh id in place of the message's. The same id must go to all the
    // calls below, as it ties the hits to this display.
    const realId = caster.entityType === EntityType.MONSTER ? SkillUtils.getUniqueId() : this._message.realId;
    if (realId) FightResultManager.addSkillId(realId);
    caster
      .getComponent(ComponentConst.CRITTER_SKILL, true)
      .doSkill(skillId, targetPoint, this._targets, realId);
    FightResultManager.checkResult(realId, records);
  }
}

function showLife(entity: GameEntity) {
  const head = entity.headComponent;
  // Has to precede `updateHp`, so that the bar is already switched on when it is refreshed.
  if (entity.shieldBoo) head.isShowBlood = true;
  head.updateHp();
  if (entity.isBoss) MessageManager.event(EventEnum.BOSS_BLOOD);
  else if (entity.entityType === EntityType.PLAYER) MessageManager.event(EventEnum.PLAYER_BLOOD);
}
