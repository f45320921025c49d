import { SkillManager as Used } from '../skills/SkillManager';
import type { SkillVO } from '../skills/SkillVO';

/** `SkillManager` with what no message asks. */
export class SkillManager extends Used {
  static editUpdateSkill(record: SkillVO) {
    const index = this._learned.findIndex(({ id }) => id === record.id);
    this._learned[index < 0 ? this._learned.length : index] = record;
  }

  /** Talents change nothing about a skill. */
  static getModelWidthTalents(id: string | number, _talents?: readonly unknown[]): SkillVO {
    return this.getSkillTemplate(id);
  }
}
