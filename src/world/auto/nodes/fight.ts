// The player's character fights. A node with a cadence of its own is made by a call.

import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { getDis, type Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { BuffUtils } from '../../combat/buff/BuffUtils';
import { isRival } from '../../combat/targets/isRival';
import { CharStateCheck } from '../../entity/CharStateCheck';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { SPARED_THERE } from '../../entity/spares';
import { tileOf } from '../../entity/tileOf';
import { MapModel } from '../../map/MapModel';
import { type BehaviorNode, FAILURE, RUNNING, SUCCESS } from '../BehaviorTree';
import { isOnGuard, isPlayedByHand } from '../hindrances';
import { BODY, isFighter, isMoving, occupantOf, selected } from './measures';

/** Milliseconds between two requests to dismount. */
const DISMOUNT_PERIOD = 1000;
/** And between two words on why he doesn't strike. */
const TRUCE_PERIOD = 8000;
/** Tiles from where the hunted live. */
const STRAY = 20;
/** Map pixels from its enemy at which a character who can't cast waits. */
const STAND_OFF = 90;

/** Nobody waits for a player who stands where he may not be struck. */
const mayFight = (own: GameEntity, other: GameEntity) =>
  other.entityType === EntityType.PLAYER ? isRival(own, other) : isEnemy(other);
const isEnemy = (other: GameEntity) => Global.model.pkRelation.isEnemy(other);
/** Whom he has selected to fight. A person whom the player has talked to or looked at may still be selected. */
export function chosenFoe(player: GameEntity): GameEntity | undefined {
  const known = selected();
  return known && isFighter(known) && mayFight(player, known) ? known : undefined;
}
const deselect = () => Global.model.scene.delSelObj();

/**
 * A defence is over: nobody strikes at him any more, or the player has closed what he read, and plays by hand. A duel becomes
 * one when his rival is gone, or may not be struck any more.
 */
export const MainCharHasPeace: BehaviorNode = ({ target }) => {
  const { autoPlay, fightClock, tips } = Global.model;
  if (autoPlay.plan.isDuel) {
    const rival = selected();
    if (rival && isRival(target, rival)) return FAILURE;
    if (rival?.entityType === EntityType.PLAYER && isEnemy(rival)) tips.showCommonTip(SPARED_THERE);
    deselect();
    autoPlay.defend();
    return SUCCESS;
  }
  if (autoPlay.plan.by !== 'defence' || (fightClock.isFierce && !isPlayedByHand())) return FAILURE;
  autoPlay.stopAutoFight();
  return SUCCESS;
};

export const MainCharFindEnemy: BehaviorNode = ({ target }) => {
  if (chosenFoe(target)) return SUCCESS;

  const { enmity, entityMgr, fightClock, scene } = Global.model;
  const enemy = isOnGuard()
    ? fightClock.foe
    : entityMgr.getEntity(enmity.findTargetID(GameEnum.JOB_TYPE_ZHANSHI, (one) => mayFight(target, one)));
  if (returnsToHunt(target, enemy)) return FAILURE;
  if (!enemy || enemy.dataInfo?.death || !mayFight(target, enemy)) return FAILURE;
  scene.setSelObj(0, enemy.key);
  return SUCCESS;
};

/** Who hunts bandits passes the time with their neighbours, but doesn't stray to the wolves. */
function returnsToHunt(player: GameEntity, enemy: GameEntity | undefined): boolean {
  const { autoPlay, scene } = Global.model;
  const { aim: hunt } = autoPlay.plan;
  if (!hunt || hunt.targetMap !== scene.currentMapID || enemy?.dataInfo?.templateId === hunt.targetID)
    return false;
  const { tile_x, tile_y } = player.positionComponent;
  if (getDis(tile_x, tile_y, hunt.x, hunt.y) <= STRAY) return false;
  return autoPlay.huntOn(hunt);
}

export function MainCharAttackMountOff(): BehaviorNode {
  let lastSendTime = 0;
  return ({ target, time }) => {
    if (isMoving(target)) return RUNNING;
    if (!Global.model.user.isRiseIng) return SUCCESS;
    if (time - lastSendTime > DISMOUNT_PERIOD) {
      lastSendTime = time;
      MessageManager.event(EventEnum.MAIN_CHAR_FIGHTS);
    }
    return RUNNING;
  };
}

/**
 * Whoever strikes from where another player stands then goes aside, as near to the enemy as before. Once for each, for
 * some skills lead him back.
 */
export function MainCharStandApart(): BehaviorNode {
  let [struck, settled] = ['', ''];
  return ({ target }) => {
    const enemy = selected();
    if (!enemy || enemy.key === settled) return SUCCESS;
    if (target.getComponent(ComponentConst.SKILL)?.hasSkillContorl) struck = enemy.key;
    else if (struck === enemy.key) {
      settled = enemy.key;
      const place = CharStateCheck.canMove(target) && placeApart(tileOf(target), tileOf(enemy));
      if (place) Global.model.systems.findPathSystem.entityMove(target, place);
      if (place) return RUNNING;
    }
    return SUCCESS;
  };
}

/** Nothing for who has his place for himself, or finds no other. Two who both go turn to different sides. */
function placeApart(from: Place, enemy: Place): Place | undefined {
  const { entityMgr, scene } = Global.model;
  const map = MapModel.instance;
  const occupant = occupantOf(from);
  if (!occupant) return undefined;
  const [dx, dy] = [from.x - enemy.x, from.y - enemy.y];
  const radius = Math.max(Math.hypot(dx, dy), BODY);
  const step = ((entityMgr.mainCharKey < occupant.key ? 1 : -1) * (BODY + 0.5)) / radius;
  return [step, -step, 2 * step, -2 * step]
    .map((turn) => Math.atan2(dy, dx) + turn)
    .map((angle) => ({
      x: Math.round(enemy.x + Math.cos(angle) * radius),
      y: Math.round(enemy.y + Math.sin(angle) * radius),
    }))
    .find(
      (place) =>
        !map.isSolid(place.x, place.y) &&
        !map.hasBarrier(from.x, from.y, place.x, place.y) &&
        !scene.isTeleport(place.x, place.y) &&
        !occupantOf(place),
    );
}

/** Runs as long as there is somebody to attack. */
export function MainCharAttack(): BehaviorNode {
  let toldAt = -Infinity;
  return ({ target, time }) => {
    const skills = target.getComponent(ComponentConst.SKILL, true);
    if (skills.hasSkillContorl) return RUNNING;
    const enemy = selected();
    if (!enemy) return SUCCESS;
    if (!mayFight(target, enemy)) {
      deselect();
      return FAILURE;
    }
    // He waits there until he may, and is told why.
    const tells = time > toldAt + TRUCE_PERIOD;
    if (!Global.model.scene.checkCanAttack(enemy, tells)) {
      if (tells) toldAt = time;
      return SUCCESS;
    }
    if (!BuffUtils.checkBuffCanUseSkill(target)) return FAILURE;
    const id = !skills.castPressed() && Global.model.skill.getAutoPlayNextSkillId();
    if (id) skills.useSkill(id);
    return RUNNING;
  };
}

/** Breaks what the character is doing, so it comes after the cast. */
export const IsMainCharCanMove: BehaviorNode = ({ target }) => {
  if (!CharStateCheck.canMove(target)) return FAILURE;
  const enemy = selected();
  if (!enemy) return FAILURE;
  Global.model.systems.findPathSystem.currMapFindPathFixPos(target.key, tileOf(enemy), STAND_OFF);
  return SUCCESS;
};

export const MainCharAttackMove: BehaviorNode = ({ target }) => (isMoving(target) ? RUNNING : SUCCESS);
