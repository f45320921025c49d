import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { Component } from '../../entity/Component';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillManager } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';
import { isAgainstFoes } from '../targets/getRangeTarget';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';
import { SkillUtils } from '../targets/SkillUtils';
import { chooseFoe, needsPlace } from './aiming';
import { CastRequests } from './CastRequests';
import { SelfSkillControl } from './SelfSkillControl';

/** A target that runs away is followed so often for one press. */
const MOST_WALKS = 3;
/** Milliseconds for which a pressed skill waits until it has cooled down. */
const SOON = 1000;

/** Whoever has pressed a skill sees all that may keep it from him, but not this. */
const lacksMana = (caster: GameEntity, skill: SkillVO) =>
  CDManager.isReady(skill.id) && SkillUtils.checkStatus(caster) && !SkillUtils.checkSkillCost(caster, skill);

const findSkill = (sid: string) => SkillManager.getSkillVo(sid) ?? SkillManager.findSkillTemplate(sid);
const coolingLeft = (sid: string) => (CDManager.getCD(sid) ?? 0) - Global.serverTime;

/** Casts the skills of the player's own character, one at a time. */
export class SkillComponent extends Component {
  /** A walk that was ordered during a cast. It begins when that has run to its end; a break drops it. */
  skillEndFun: (() => void) | null = null;
  private _control: SelfSkillControl | undefined;

  get hasSkillContorl(): boolean {
    return !!this._control;
  }

  /** How often the pressed skill has led to a walk. */
  private _walks = 0;
  /** When his plain attack is ready again, after a cast; 0 once that is known. */
  private _readyAt = 0;

  /**
   * False when it is refused. True also when it only leads to a walk into range, and while another cast runs: the
   * same skill is then noted as the combo, any other is dropped.
   */
  useSkill(sid: string, useDir = false): boolean {
    const { entity } = this;
    const { scene, autoFight, entityUtils, tips } = Global.model;
    const { selectEntity } = SelectSpriteMouseManager.instance;
    const user =
      entity.entityType === EntityType.PET ? GameEnum.JOB_TYPE_PET : (entity.dataInfo?.vocation ?? 0);
    if (CastRequests.isOut(user)) return false;
    if (this._control) {
      if (this._control.curSm.id === sid) autoFight.comboSkill = sid;
      return true;
    }

    const skill = findSkill(sid);
    const isStrike = !!skill && isAgainstFoes(skill);
    if (isStrike && selectEntity && !scene.checkCanAttack(selectEntity)) return this.refuse(sid);
    if (!skill || !SkillUtils.checkCanUseSkill(entity, skill)) {
      const isInSkill = entity.getComponent(ComponentConst.MOTION)?.currMotion.includes('skill');
      if (isInSkill) entityUtils.playAnimation(entity, EnumMotion.STAND);
      if (useDir && skill && lacksMana(entity, skill)) tips.showCommonTip('内力不足');
      return this.refuse(sid);
    }
    if (useDir && !chooseFoe(entity, skill)) return this.refuse(sid);
    const control = (this._control = new SelfSkillControl(entity, skill));
    control.onbreak = () => this.destroy();
    control.onfinish = () => this.skillControlFinish();
    control.begin(useDir);
    if (this._control) this._walks = 0;
    else if (++this._walks > MOST_WALKS) this.refuse(sid);
    return true;
  }

  /** What can't be cast soon is not cast later, when the player has forgotten it. In the air it waits for the landing. */
  private refuse(sid: string): false {
    const { autoPlay } = Global.model;
    if (this.entity.isJumping) return false;
    const left = coolingLeft(sid);
    if (autoPlay.attackSkillId === sid && (left <= 0 || left > SOON)) autoPlay.attackSkillId = '';
    this._walks = 0;
    return false;
  }

  override step() {
    if (this._control) return this._control.run();
    this.castPressed();
    if (!this._readyAt || Global.serverTime <= this._readyAt) return;
    this._readyAt = 0;
    // A faster attack would be worth little if it waited for the tree's next turn.
    this.entity.getComponent(ComponentConst.AI)?.hurry();
  }

  /**
   * A skill that was pressed during a cast, or out of range, follows it before automatic play chooses the next; one for himself
   * doesn't wait for the end of his way. False when there is none, or not yet.
   */
  castPressed(): boolean {
    const { entity } = this;
    const { autoPlay, scene } = Global.model;
    if (!autoPlay.attackSkillId || !entity.isMain) return false;
    const skill = findSkill(autoPlay.attackSkillId);
    if (coolingLeft(autoPlay.attackSkillId) > 0) return this.refuse(autoPlay.attackSkillId);
    const isOnHisWay = entity.getComponent(ComponentConst.MOVE)?.movePathArr.length && !scene.isRockerMoving;
    if (isOnHisWay && (!skill || needsPlace(skill))) return false;
    return this.useSkill(autoPlay.attackSkillId, true);
  }

  isCanBreck(): boolean {
    return this._control?.canBreak ?? true;
  }

  breakCurAction() {
    this._control?.breakControl();
  }

  /**
   * A stun has ended it: the server would refuse the skill, and he would see it strike nobody. What is told of another skill
   * has come too late.
   */
  breakChant(skillId: string) {
    const control = this._control;
    if (control?.isChanting && skillId.startsWith(`${control.curSm.idPrefix}`)) control.breakControl();
  }

  /** No blow breaks a chant of the player's, nor his attack: only what calls `breakCurAction` does. */
  tryBreakSkill(): boolean {
    return false;
  }

  private skillControlFinish() {
    const { _control: control, skillEndFun } = this;
    this.destroy();
    // After any other skill it is ready already.
    const cast = control?.curSm;
    this._readyAt = Math.max((!cast?.pos && CDManager.getCD(cast?.id ?? '')) || 0, Global.serverTime);
    skillEndFun?.();
  }

  /** Drops the running cast. The component stays of use. */
  override destroy() {
    const control = this._control;
    this._control = undefined;
    this.skillEndFun = null;
    control?.dispose();
  }
}
