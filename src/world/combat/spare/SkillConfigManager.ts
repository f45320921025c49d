import { SkillConfigManager as Used } from '../skills/SkillConfigManager';

/** `SkillConfigManager` with the whole list. */
export class SkillConfigManager extends Used {
  static getAllSkill() {
    return [...this._skills.values()];
  }
}
