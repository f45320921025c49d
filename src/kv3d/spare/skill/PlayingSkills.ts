import * as TimeUtil from '../../base/TimeUtil';
import type { ParticleManager } from '../../effect/ParticleManager';
import type { Skill } from './Skill';

/** The skills that play in one place, and their clock. */
export class PlayingSkills {
  /** Replaced, never changed, so that a step keeps the list that it began with. */
  private _skillAry: readonly Skill[] = [];
  private _time = TimeUtil.getTimer();

  /** Their effects go to this manager. */
  constructor(readonly particleManager: ParticleManager) {}

  get skillAry() {
    return this._skillAry;
  }

  playSkill(skill: Skill) {
    skill.skillManager?.removeSkill(skill);
    // A view may not have been drawn for long; that time is not the new skill's.
    if (!this._skillAry.length) this._time = TimeUtil.getTimer();
    skill.skillManager = this;
    this._skillAry = [...this._skillAry, skill];
    skill.play();
  }

  removeSkill(skill: Skill) {
    this._skillAry = this._skillAry.filter((other) => other !== skill);
  }

  update() {
    const now = TimeUtil.getTimer();
    const elapsed = now - this._time;
    this._time = now;
    const skills = this._skillAry;
    for (let i = 0; i < skills.length; i++) skills[i]!.update(elapsed);
  }
}
