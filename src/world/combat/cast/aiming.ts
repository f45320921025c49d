import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import type { Place } from '../../../core/helpers/tiles';
import { SceneTrapData } from '../../entity/data/SceneTrapData';
import { EntityType } from '../../entity/EntityType';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { SPARED_THERE } from '../../entity/spares';
import { GameMapUtils } from '../../map/GameMapUtils';
import { MapConst } from '../../map/MapConst';
import { BulletSystem } from '../bullet/BulletSystem';
import { isSpared } from '../enmity/EnmityManager';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { bulkOf, roomBefore } from '../targets/bodies';
import { isAgainstFoes, isInRange, type RangePlace } from '../targets/getRangeTarget';
import { isRival } from '../targets/isRival';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';
import { SkillUtils } from '../targets/SkillUtils';
import { TrapConfigManager } from '../trap/TrapConfigManager';

// Where the player's casts go. Points are map pixels; ranges are measured on the ground of the 3D view.

const { Default_HitOffsetMin: NEAR } = SkillDataConst;
/** How far short of its target a skill of `TARGET_ROLE_7` is chanted. */
const CHANT_GAP = 100;
/** Within it a foe is beside the player, whatever the skill's range. */
const BESIDE = 200;
/** How far a charge leads at the least: it tells everybody its direction. */
const LUNGE = 6;

/** A cast that is being aimed. */
export interface Aiming {
  readonly caster: GameEntity;
  readonly skill: SkillVO;
  /** Where the player points. */
  readonly aim: Place;
}

/** The target point, the start point (where the hit area lies) and the chant point. */
export interface CastPoints {
  readonly tp: Place;
  readonly sp: Place;
  readonly cp: Place;
}

const selected = () => SelectSpriteMouseManager.instance.selectEntity;
/** What he casts upon himself may lie before a foe; a friend whom he has selected has nothing to do with it. */
function targetFor({ caster, skill }: Omit<Aiming, 'aim'>): GameEntity | undefined {
  const target = selected();
  return target && skill.rangeType === SkillDataConst.RANGE_T10 && !isFoe(caster, target)
    ? undefined
    : target;
}
const planeDistance = (from: Place, to: Place) => GameMathUtils.get3dDistanceFromTowPixelPoint(from, to);
const walkRay = (from: Place, to: Place, crossBlock = false) =>
  GameMapUtils.getRayWalkablePixel(from.x, from.y, to.x, to.y, crossBlock);

/** Straight ahead of a figure, whose facing is 0 upwards. */
function facingPoint(caster: GameEntity, length: number): Place {
  const { positionComponent: position } = caster;
  const point = GameMathUtils.getPostionByAngleDistance(position, position.angle - 90, length);
  GameMapUtils.fixMapPoint(point);
  return point;
}

function reachOf(skill: SkillVO, target: GameEntity): number {
  if (target.entityType !== EntityType.MONSTER) return skill.distance;
  return skill.distance + target.infoComponent.hitOffsetMin + bulkOf(target.positionComponent.scale);
}

/** Whether it leads anywhere but to himself. */
export const needsPlace = (skill: SkillVO) => isAgainstFoes(skill) || !!skill.distance;

/**
 * Whoever presses a skill means the foe beside him, and need not tap that one first; nor does he mean the herb or the man whom he
 * has tapped on his way. Who steers himself is not made to walk: he strikes whom he can reach. False when there is only a
 * player whom he may not strike here: he is told why, and spares himself the way and the cool-down.
 */
export function chooseFoe(caster: GameEntity, skill: SkillVO): boolean {
  if (!needsPlace(skill)) return true;
  const { entityMgr, pkRelation, scene, tips } = Global.model;
  const distanceTo = (one: GameEntity) => planeDistance(caster.positionComponent, one.positionComponent);
  const chosen = selected();
  const target = chosen && isFoe(caster, chosen) ? chosen : undefined;
  if (target && (!scene.isRockerMoving || distanceTo(target) <= reachOf(skill, target))) return true;
  const isBeside = (one: GameEntity) =>
    distanceTo(one) <= Math.max(reachOf(skill, one), scene.isRockerMoving ? 0 : BESIDE);
  const nearestOf = (isMeant: (one: GameEntity) => boolean, isThere = isBeside) => {
    let [nearest, least] = [target, Infinity];
    for (const one of entityMgr.list) {
      if (one.dataInfo?.death || !isMeant(one)) continue;
      const distance = distanceTo(one);
      if (distance < least && isThere(one)) [nearest, least] = [one, distance];
    }
    return nearest;
  };
  const isPrey = (one: GameEntity) => isHostileMonster(one) && !isSpared(one);
  const foeWho = (isThere: (one: GameEntity) => boolean) =>
    nearestOf(isPrey, isThere) ?? nearestOf((one) => one.shieldBoo && isRival(caster, one), isThere);
  const close = foeWho(isBeside);
  const ahead = close || !isAgainstFoes(skill) ? [] : foesAhead(caster, skill);
  // A charge needs one of them: he steps nearer first, if he isn't steering himself.
  const nearest =
    close ??
    (skill.hasPositionCom() && !scene.isRockerMoving ? foeWho((one) => ahead.includes(one)) : undefined);
  const isPointless = !nearest && isAgainstFoes(skill) && (skill.hasPositionCom() || !ahead.length);
  if (isPointless && chosen?.entityType !== EntityType.PLAYER) {
    // Whoever wants the boss beside him taps it first. A charge at nobody would end where the server
    // doesn't believe him, and a war cry would give him nothing.
    const hint = nearestOf(isHostileMonster)
      ? '先点选目标，再出手'
      : (skill.hasPositionCom() || skill.strengthensCaster) && '附近没有可攻击的目标';
    if (hint) {
      tips.showCommonTip(hint);
      return false;
    }
  }
  // Who means to strike back is told why another takes the blow.
  if (chosen && nearest && nearest !== chosen && scene.hurtMeIDs.includes(chosen.key))
    pkRelation.mayStrike(chosen);
  if (nearest || chosen?.entityType !== EntityType.PLAYER) {
    SelectSpriteMouseManager.instance.selectEntity = nearest;
    return true;
  }
  if (!isAgainstFoes(skill)) return true;
  if (pkRelation.mayStrike(chosen)) tips.showCommonTip(SPARED_THERE);
  return false;
}

/** Some areas are wider than the skill's reach: a war cry pulls those who stand further off. */
function foesAhead(caster: GameEntity, skill: SkillVO): GameEntity[] {
  const aim = facingPoint(caster, skill.distance);
  const origin = skill.spRole === SkillDataConst.SP_ROLE_0 ? aim : caster.getCurrent2DPoint();
  return meantBy(skill, { caster, aim, origin });
}

function isFoe(caster: GameEntity, one: GameEntity): boolean {
  if (one.entityType === EntityType.PLAYER) return isRival(caster, one);
  return isHostileMonster(one) || one.entityType === EntityType.STATIC_ATTACK;
}

const isHostileMonster = ({ entityType, infoComponent }: GameEntity) =>
  entityType === EntityType.MONSTER && infoComponent.pkRelation === SkillDataConst.PK_RELATION_ENEMY;

/** At the target of who fights automatically or presses a skill; else along the caster's facing, or at the pointer. */
export function aimPoint(caster: GameEntity, skill: SkillVO, useDir: boolean): Place {
  const isAutomatic = Global.model.autoPlay.myState === GameEnum.AUTO_FIGHT;
  const target = (isAutomatic || useDir) && targetFor({ caster, skill });
  if (target) return target.getCurrent2DPoint();
  const aim = useDir ? facingPoint(caster, skill.distance + NEAR) : { ...Global.model.world.getMousePoint() };
  return SkillUtils.isFixMouse(skill) ? walkRay(caster.positionComponent, aim, skill.crossBlock) : aim;
}

/** Where the caster has to go first, and how near; nothing when he can cast from where he stands. */
export function wayIntoRange({ caster, skill, aim }: Aiming): { to: Place; reach: number } | undefined {
  if (caster.isJumping) return undefined;
  const target = targetFor({ caster, skill });
  const role = skill.targetChooseRole;
  const { TARGET_ROLE_1, TARGET_ROLE_2, TARGET_ROLE_4, TARGET_ROLE_7 } = SkillDataConst;
  let way;
  if (target && (role === TARGET_ROLE_1 || role === TARGET_ROLE_2 || role === TARGET_ROLE_7)) {
    way = { to: target.getCurrent2DPoint(), reach: reachOf(skill, target) };
  } else if (role === TARGET_ROLE_2 || role === TARGET_ROLE_4) way = { to: aim, reach: NEAR };
  return way && planeDistance(caster.positionComponent, way.to) > way.reach ? way : undefined;
}

/** Walks until a point is within reach. */
export function followTarget(caster: GameEntity, to: Place, reach: number) {
  const { TILE_SIZE } = MapConst;
  const from = caster.positionComponent;
  // A walk counts plain pixels between tiles. Upwards the reach is fewer of those, and either end may be off by
  // half a tile: a walk that ended beyond the reach would never lead to a cast.
  const plain = Math.hypot(to.x - from.x, to.y - from.y) / planeDistance(from, to);
  const standDis = Math.max((reach - NEAR) * plain - TILE_SIZE, 0);
  const tile = { x: Math.trunc(to.x / TILE_SIZE), y: Math.trunc(to.y / TILE_SIZE) };
  Global.model.systems.findPathSystem.currMapFindPathFixPos(null, tile, standDis);
}

/** `before` is the target point of the cast that this one follows. Nothing for an unknown way to aim. */
export function confirmTargetPoint(aiming: Aiming, before?: Place): CastPoints | undefined {
  const { caster, skill } = aiming;
  const self = caster.getCurrent2DPoint();
  const tp = targetPoint(aiming, self, before);
  if (!tp) return undefined;
  const sp = skill.spRole === SkillDataConst.SP_ROLE_0 ? tp : self;
  if (skill.targetChooseRole !== SkillDataConst.TARGET_ROLE_7) return { tp, sp, cp: tp };

  const distance = planeDistance(self, selected() ? tp : aiming.aim);
  if (distance <= CHANT_GAP) return { tp, sp, cp: self };
  const short = GameMathUtils.fixMousePointNew(self, tp, distance - CHANT_GAP);
  return { tp, sp, cp: skill.crossBlock ? tp : walkRay(self, short) };
}

export function targetPoint({ caster, skill, aim }: Aiming, self: Place, before?: Place): Place | undefined {
  const target = targetFor({ caster, skill });
  const atTarget = target && pointOn(target, self, skill);
  const isFree = SkillUtils.isFixMouse(skill);
  /** The aim at the skill's full distance. */
  const atRange = (endsAtBlocks = !skill.crossBlock) => {
    if (!isFree) return aim;
    const far = GameMathUtils.fixMousePointNew(self, aim, skill.distance);
    return endsAtBlocks ? walkRay(self, far) : far;
  };

  switch (skill.targetChooseRole) {
    case SkillDataConst.TARGET_ROLE_0:
      return self;
    case SkillDataConst.TARGET_ROLE_1:
    case SkillDataConst.TARGET_ROLE_7:
      return atTarget ?? (planeDistance(self, aim) > skill.distance ? atRange() : aim);
    case SkillDataConst.TARGET_ROLE_2:
      return atTarget ?? aim;
    case SkillDataConst.TARGET_ROLE_3:
      return Math.hypot(aim.x - self.x, aim.y - self.y) > skill.distance ? atRange(true) : aim;
    case SkillDataConst.TARGET_ROLE_4:
      return aim;
    case SkillDataConst.TARGET_ROLE_5:
      return atRange();
    case SkillDataConst.TARGET_ROLE_6:
      return atTarget ?? atRange();
    case SkillDataConst.TARGET_ROLE_8:
      return ownTrap(caster, skill)?.getCurrent2DPoint() ?? before ?? aim;
    case SkillDataConst.TARGET_ROLE_9:
      return takeBullets(skill) ?? aim;
    case SkillDataConst.TARGET_ROLE_10: {
      const ahead = facingPoint(caster, skill.distance);
      return skill.crossBlock ? ahead : walkRay(self, ahead);
    }
    default:
      return before;
  }
}

/** A skill that moves its caster leads before the target, where both are seen, and into no wall: the realm stops there. */
function pointOn(target: GameEntity, from: Place, skill: SkillVO): Place {
  const { x, y } = target.getCurrent2DPoint();
  if (!skill.hasPositionCom()) return { x, y };
  const before = (room: number) => ({ ...GameMathUtils.fixMousePoint2(from.x, from.y, x, y, room) });
  const most = Math.max(Math.hypot(x - from.x, y - from.y) - LUNGE, 0);
  let room = roomBefore(target.positionComponent.scale);
  while (room < most && !GameMapUtils.isWayFree(from, before(room))) room += MapConst.TILE_SIZE;
  return before(Math.min(room, most));
}

function ownTrap(caster: GameEntity, { targetChoosePar = '' }: SkillVO): GameEntity | undefined {
  const { entityMgr } = Global.model;
  return entityMgr.list.find(
    ({ dataInfo: trap }) =>
      trap instanceof SceneTrapData &&
      trap.ownerId === caster.key &&
      TrapConfigManager.getTrapConfig(trap.templateId)?.modelId.includes(targetChoosePar),
  );
}

/** Ends the bullets that wait for the skill, and answers where the last one was. */
function takeBullets(skill: SkillVO): Place | undefined {
  const keys = SkillManager.delDoSkillBullet(skill.id) ?? [];
  const bullets = keys.flatMap((key) => BulletSystem.instance.get(key) ?? []);
  for (const bullet of bullets) bullet.dispose();
  return bullets.at(-1)?.getMiddlePoint();
}

/** Those in its area, but for whom he only passes by. */
const meantBy = (skill: SkillVO, place: RangePlace) =>
  SkillUtils.getRangeTarget(skill, place).filter((one) => one === place.preferred || !isSpared(one));

/** Whom the cast takes. Without a selection one of them becomes it; with nobody in the area, the selected one is taken. */
export function chooseTargets({ caster, skill }: Aiming, { tp, sp }: CastPoints): GameEntity[] {
  if (!skill.rangeType) return [];
  const preferred = selected();
  const targets = meantBy(skill, { caster, aim: tp, origin: sp, preferred });
  if (preferred) return targets.length ? targets : [preferred];
  // A spell on himself must not leave the player as the target of his next blow.
  const others = targets.filter((entity) => entity !== caster);
  SelectSpriteMouseManager.instance.selectEntity = others[Math.floor(Math.random() * others.length)];
  return targets;
}

/** Whom a chanted skill still finds. Since the chant began some have died or run out of its area, and others come. */
export function targetsAfterChant(
  { caster, skill }: Omit<Aiming, 'aim'>,
  { tp, sp }: CastPoints,
): GameEntity[] {
  const preferred = selected();
  const place = { caster, aim: tp, origin: sp, preferred };
  const targets = meantBy(skill, place);
  return !targets.length && preferred && isInRange(preferred, skill, place) ? [preferred] : targets;
}
