import { Global } from '../../../core/Global';
import { ComponentConst } from '../ComponentConst';
import { EntityState } from '../EntityState';
import { IState } from './IState';

/** Asks for the skill that the player has pressed, frame by frame, until it is sent. */
export class FightAttack extends IState {
  readonly stateName = EntityState.ATTACK;

  override enter() {
    Global.model.entityUtils.stopMove(this.owner);
  }

  override udpate() {
    const { autoPlay, selection, buffSystem } = Global.model;
    const skillId = autoPlay.attackSkillId;
    if (!skillId || !selection.selectEntity || !buffSystem.checkBuffCanUseSkill(this.owner)) return;
    const skills = this.owner.getComponent(ComponentConst.SKILL, true);
    if (!skills.hasSkillContorl) skills.useSkill(skillId);
  }
}
