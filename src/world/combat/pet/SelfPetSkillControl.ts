import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { GameMathUtils } from '../../../core/helpers/GameMathUtils';
import { type Place, tile2world } from '../../../core/helpers/tiles';
import { timer } from '../../../kit/time/Timer';
import { ComponentConst } from '../../entity/ComponentConst';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { GameMapUtils } from '../../map/GameMapUtils';
import { MapConst } from '../../map/MapConst';
import { PointUtils } from '../../nav/PointUtils';
import { targetPoint } from '../cast/aiming';
import { CastBullets } from '../cast/CastBullets';
import type { CastRequest } from '../cast/FightProxy';
import { SkillDisplayControl } from '../display/SkillDisplayControl';
import { FightResultManager } from '../results/FightResultManager';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { SkillUtils } from '../targets/SkillUtils';

const Const = SkillDataConst;
/** The `type`s of the skills that pets cast. */
const PET_SKILLS: readonly number[] = [8, 14];
/** Map pixels inside its reach at which a walk into range ends. */
const MARGIN = 2.5 * Const.Default_HitOffsetMin;

// By the way in which a skill is aimed: the pet first walks to its target, casts from where it is, aims at the target.
const CLOSES_IN: readonly number[] = [Const.TARGET_ROLE_1, Const.TARGET_ROLE_2, Const.TARGET_ROLE_7];
const STAYS: readonly number[] = [
  Const.TARGET_ROLE_0,
  Const.TARGET_ROLE_3,
  Const.TARGET_ROLE_5,
  Const.TARGET_ROLE_6,
  Const.TARGET_ROLE_8,
];
const AT_TARGET: readonly number[] = [...CLOSES_IN, Const.TARGET_ROLE_6];

/**
 * One attempt of the player's pet to cast: a walk into range, which ends it; or aim, chant and a chain of attacks. It
 * never waits for the server. Points are map pixels.
 */
export class SelfPetSkillControl {
  /** Until the chant or the first attack. */
  canBreak = true;
  /** The results of the running attack wait under it. */
  skillRealId: string | undefined;
  onUseSkill: ((cast: CastRequest) => void) | undefined;
  onChantEnd: ((skillId: string) => void) | undefined;
  onFinish: (() => void) | undefined;
  onBreak: (() => void) | undefined;

  /** Of the chain's attack that is under way. */
  private _skill: SkillVO;
  private _attackCount = 0;
  /** Where the pet stood when it aimed, where it aimed, and where the hit area lies: the same for the whole chain. */
  private _self: Place;
  private _tp: Place;
  private _sp: Place;
  private _targets: GameEntity[] = [];
  private _display: SkillDisplayControl | undefined;
  private _bullets: CastBullets | undefined;

  constructor(
    private readonly _pet: GameEntity,
    private readonly _first: SkillVO,
  ) {
    this._skill = _first;
    this._self = this._tp = this._sp = _pet.getCurrent2DPoint();
  }

  private get attackTarget(): GameEntity | undefined {
    return this._pet.getComponent(ComponentConst.BEAUTY_SKILL)?.attackTarget;
  }

  checkSkill({ idPrefix, type }: SkillVO): boolean {
    return CDManager.isReady(String(idPrefix)) && PET_SKILLS.includes(type);
  }

  /** False when there is nothing to cast, or nobody to cast at. */
  begin(): boolean {
    const { _pet: pet, _skill: skill, _self: self } = this;
    const target = this.attackTarget?.getCurrent2DPoint();
    if (!this.checkSkill(skill) || !target) return false;
    const aim = SkillUtils.isFixMouse(skill)
      ? GameMapUtils.getRayWalkablePixel(self.x, self.y, target.x, target.y, false)
      : target;
    const role = skill.targetChooseRole;
    const goal = CLOSES_IN.includes(role) ? target : role === Const.TARGET_ROLE_4 ? aim : undefined;
    if (goal && !pet.isJumping && !this.isInRange(goal)) this.followTarget(goal);
    else if (goal || STAYS.includes(role)) this.confirmTargetPoint(target, aim);
    return true;
  }

  private isInRange(point: Place): boolean {
    const reach = this._skill.distance + Const.Default_HitOffsetMin;
    return GameMathUtils.get3dDistanceFromTowPixelPoint(this._self, point) <= reach;
  }

  /** Walks to the side of a point, so that it stands in nobody's way. A later attempt casts. */
  private followTarget(point: Place) {
    const { _pet: pet } = this;
    const { entityMgr, systems } = Global.model;
    const { TILE_SIZE, TILE_SIZE_NUMBER } = MapConst;
    const walk = (tile: Place, standDis: number) =>
      systems.findPathSystem.currMapFindPathFixPos(pet.key, tile, standDis);
    const goal = { x: Math.round(point.x * TILE_SIZE_NUMBER), y: Math.round(point.y * TILE_SIZE_NUMBER) };
    const length = this._skill.distance - MARGIN;
    const owner = entityMgr.getMainChar();
    const end = owner?.getComponent(ComponentConst.MOVE)?.target;
    const side =
      owner && PointUtils.calcD(end ? tile2world(end.x, end.y) : owner.positionComponent, point, length);
    if (side?.x) walk({ x: side.x, y: Math.trunc(side.y) }, 0);
    else walk(goal, length);
    // Upwards a reach is fewer pixels than a walk counts: the pet may stand there already, and still too far.
    if (!pet.moveComponent.movePathArr.length) walk(goal, TILE_SIZE);
    this.breakControl();
  }

  private confirmTargetPoint(target: Place, aim: Place) {
    const { _pet: caster, _skill: skill, _self: self } = this;
    const isAtTarget = AT_TARGET.includes(skill.targetChooseRole);
    this._tp = isAtTarget ? target : (targetPoint({ caster, skill, aim }, self) ?? aim);
    this._sp = skill.spRole === Const.SP_ROLE_0 ? this._tp : self;
    this.enterChant();
  }

  private enterChant() {
    if (!(this._skill.chantTime > 0)) return this.doSkill();
    this.canBreak = false;
    this.newDisplay(SkillDisplayControl.TYPE_CHANT_CONTROL, () => {
      this.onChantEnd?.(this._first.id);
      if (this.checkSkill(this._skill)) this.doSkill();
      else this.breakControl();
    }).play();
  }

  private chooseTargets(): GameEntity[] {
    const { _pet: caster, _skill: skill, _tp: aim, _sp: origin, _self: from } = this;
    if (!skill.rangeType) return [];
    return SkillUtils.getRangeTarget(skill, { caster, aim, origin, from, preferred: this.attackTarget });
  }

  private doSkill() {
    const { _pet: pet, _skill: skill, _tp: tp } = this;
    const targets = (this._targets = this.chooseTargets());
    const realId = (this.skillRealId = SkillUtils.getUniqueId());
    this.canBreak = false;
    FightResultManager.addSkillId(realId);
    skill.leftCdTime = skill.cdTime;
    const display = this.newDisplay(SkillDisplayControl.TYPE_ATTACK_CONTROL, () => {
      this.playResults();
      timer.frameOnce(1, this, this.skillDoFinish);
    });
    const doPoint = skill.spRole === Const.SP_ROLE_0 ? this._sp : pet.getCurrent2DPoint();
    this.onUseSkill?.({ skillId: skill.id, tp, targets, realId, doPoint });
    display.play();
    this._bullets = new CastBullets(pet, skill, tp, false, this._first);
    this._bullets.start();
  }

  private newDisplay(kind: number, onFinish: () => void): SkillDisplayControl {
    const { _pet: caster, _skill: skill, _targets: targets, _sp: sp, _tp: tp, skillRealId: realId } = this;
    const display = (this._display = new SkillDisplayControl(kind));
    display.reset({ skill, caster, targets, sp, tp, realId });
    display.onFinish = onFinish;
    display.onBreak = () => this.breakControl();
    return display;
  }

  private playResults() {
    if (this.skillRealId) FightResultManager.checkSkill(this.skillRealId);
    this.skillRealId = undefined;
  }

  private skillDoFinish() {
    this._bullets?.finish();
    const isLast = ++this._attackCount >= this._first.attackCount;
    const next = isLast ? undefined : SkillManager.findSkillTemplate(this._skill.nextAttackId);
    if (!next) return this.end(this.onFinish);
    this._skill = next;
    if (this.checkSkill(next)) this.enterChant();
    else this.breakControl();
  }

  /** Once a frame. */
  run() {
    this._display?.run();
  }

  breakControl() {
    this.end(this.onBreak);
  }

  private end(tell: (() => void) | undefined) {
    this.destroy();
    tell?.();
  }

  destroy() {
    this.playResults();
    timer.clearAll(this);
    this._bullets?.cancel();
    this._display?.clear();
    this._display = this._bullets = undefined;
    this.onUseSkill = this.onChantEnd = this.onFinish = this.onBreak = undefined;
  }
}
