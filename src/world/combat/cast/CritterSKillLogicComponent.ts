import type { Place } from '../../../core/helpers/tiles';
import { Trace } from '../../../core/Trace';
import { Component } from '../../entity/Component';
import { ComponentConst } from '../../entity/ComponentConst';
import { EntityState } from '../../entity/EntityState';
import type { GameEntity } from '../../entity/GameEntity';
import { halt } from '../display/bodyMoves';
import { SkillManager } from '../skills/SkillManager';
import { CritterSkillControl } from './CritterSkillControl';

type Targets = readonly GameEntity[];

/** Shows the casts and chants of others, as the server tells them: one or the other at a time. */
export class CritterSKillLogicComponent extends Component {
  private _cast: CritterSkillControl | undefined;
  private _chant: CritterSkillControl | undefined;

  /** The running cast. */
  get skillControl(): CritterSkillControl | undefined {
    return this._cast;
  }

  /** Breaks whatever runs. The target point is in map pixels; the cast's results wait under `realId`. */
  doSkill(skillId: string, tp: Place, targets: Targets, realId?: string) {
    const cast = this.control(skillId, tp, targets, realId);
    if (!cast) return;
    this.breakChant();
    if (this._cast) this.breakSkill();
    halt(this.entity);
    this._cast = cast;
    cast.owner = this;
    cast.skillFinish = this.castEnded;
    cast.doSkill();
  }

  /**
   * Takes the place of an earlier chant. It waits for the end of a running cast, which a slow page shows for longer
   * than its caster needs: without the chant nobody would see the ground that it marks.
   */
  enterChant(skillId: string, tp: Place, targets: Targets) {
    this.breakChant();
    this._chant = this.control(skillId, tp, targets);
    if (!this._cast) this.beginChant();
  }

  private beginChant() {
    const chant = this._chant;
    if (!chant) return;
    halt(this.entity);
    chant.owner = this;
    chant.skillFinish = this.chantEnded;
    chant.enterChant();
  }

  private control(skillId: string, tp: Place, targets: Targets, realId?: string) {
    const { entity: caster } = this;
    const skill = SkillManager.findSkillTemplate(skillId);
    if (!skill) Trace.warn(`未知技能ID:${skillId}`);
    return skill && new CritterSkillControl(skill, caster, targets, tp, realId);
  }

  private castEnded() {
    this._cast = undefined;
    this.beginChant();
  }

  private chantEnded() {
    this._chant = undefined;
  }

  /** Ends the cast and the chant, of whatever skill. */
  breakSkill() {
    const cast = this._cast;
    this._cast = undefined;
    cast?.breakControl();
    this.breakChant();
    if (this.entity.dataInfo?.death)
      this.entity.getComponent(ComponentConst.FSM)?.switchState(EntityState.IDLE);
  }

  /** With an id, only a chant of that skill. */
  breakChant(skillId = '') {
    const chant = this._chant;
    if (skillId && chant?.sm.id !== skillId) return;
    this._chant = undefined;
    chant?.breakControl();
  }

  override step() {
    (this._cast ?? this._chant)?.run();
  }

  override destroy() {
    this._cast?.dispose();
    this._chant?.dispose();
    this._cast = this._chant = undefined;
  }
}
