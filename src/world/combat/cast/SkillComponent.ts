import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Component } from '../../entity/Component';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityType } from '../../entity/EntityType';
import { EnumMotion } from '../../entity/EnumMotion';
import { SkillManager } from '../skills/SkillManager';
import { SelectSpriteMouseManager } from '../targets/SelectSpriteMouseManager';
import { SkillUtils } from '../targets/SkillUtils';
import { CastRequests } from './CastRequests';
import { SelfSkillControl } from './SelfSkillControl';

/** Casts the skills of the player's own character, one at a time. */
export class SkillComponent extends Component {
  /** A walk that was ordered during a cast. It begins when that has run to its end; a break drops it. */
  skillEndFun: (() => void) | null = null;
  private _control: SelfSkillControl | undefined;

  get hasSkillContorl(): boolean {
    return !!this._control;
  }

  /**
   * False when it is refused. True also when it only leads to a walk into range, and while another cast runs: the
   * same skill is then noted as the combo, any other is dropped.
   */
  useSkill(sid: string, useDir = false): boolean {
    const { entity } = this;
    const { scene, autoFight, entityUtils } = Global.model;
    const { selectEntity } = SelectSpriteMouseManager.instance;
    if (selectEntity && !scene.checkCanAttack(selectEntity)) return false;
    const user =
      entity.entityType === EntityType.PET ? GameEnum.JOB_TYPE_PET : (entity.dataInfo?.vocation ?? 0);
    if (CastRequests.isOut(user)) return false;
    if (this._control) {
      if (this._control.curSm.id === sid) autoFight.comboSkill = sid;
      return true;
    }

    const skill = SkillManager.getSkillVo(sid) ?? SkillManager.findSkillTemplate(sid);
    if (!skill || !SkillUtils.checkCanUseSkill(entity, skill)) {
      const isInSkill = entity.getComponent(ComponentConst.MOTION)?.currMotion.includes('skill');
      if (isInSkill) entityUtils.playAnimation(entity, EnumMotion.STAND);
      return false;
    }
    const control = (this._control = new SelfSkillControl(entity, skill));
    control.onbreak = () => this.destroy();
    control.onfinish = () => this.skillControlFinish();
    control.begin(useDir);
    return true;
  }

  override step() {
    this._control?.run();
  }

  isCanBreck(): boolean {
    return this._control?.canBreak ?? true;
  }

  breakCurAction() {
    this._control?.breakControl();
  }

  /** No blow breaks a chant of the player's, nor his attack: only what calls `breakCurAction` does. */
  tryBreakSkill(): boolean {
    return false;
  }

  private skillControlFinish() {
    const { skillEndFun } = this;
    this.destroy();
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
