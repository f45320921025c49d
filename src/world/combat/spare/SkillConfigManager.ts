/*
 * Hands out the skills that the base class has parsed, along with three constants of
 * SkillClientPar.
 */
import { SPLIT_FIX, SPLIT_FIX_2, SPLIT_FIX_3 } from '../skills/SkillClientPar';
import { SkillConfigManager as Used } from '../skills/SkillConfigManager';

/** `SkillConfigManager` with the whole list. */
export class SkillConfigManager extends Used {
  static readonly SPLIT_FIX = SPLIT_FIX;
  static readonly SPLIT_FIX_2 = SPLIT_FIX_2;
  static readonly SPLIT_FIX_3 = SPLIT_FIX_3;

  /**
   * The array is new on each call, but the records in it are shared.
   */
  static getAllSkill() {
    return [...this._skills.values()];
  }
}
