import type { SceneManager } from '../../scene/SceneManager';
import { PlayingSkills } from '../skill/PlayingSkills';
import { SkillManager } from '../skill/SkillManager';

/** Plays skills in one view, whose frames advance them from now on. Files and skills are the global pool's. */
export class StageOverride2dSkillManager extends PlayingSkills {
  constructor(readonly sceneManager: SceneManager) {
    super(sceneManager.particleManager);
    sceneManager.skillManager = this;
  }

  getSkill(url: string, name: string, callback?: () => void) {
    return SkillManager.getInstance().getSkill(url, name, callback);
  }

  preLoadSkill(url: string) {
    SkillManager.getInstance().preLoadSkill(url);
  }
}
