import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIBase } from '../../ui/UIBase';
import { RoleSkillJueXueSceneMediator } from './RoleSkillJueXueSceneMediator';
import { SkillActivationModule } from './SkillActivationModule';
import { SkillDescTipMediator } from './SkillDescTipMediator';
import { SKILL_ACTIVATION } from './terms';

const SKILL = '110300';

/** Without the window where he has learnt it. */
class SampleActivation extends SkillActivationModule {
  override show(skillId: string) {
    UIBase.prototype.show.call(this, skillId);
  }
}

export const windowSamples: WindowSamples = {
  [SKILL_ACTIVATION]: { storiesOnly: true },
  SkillActivation: { type: SampleActivation, withoutRealm: true, params: () => SKILL },
  SkillBranchName: { type: RoleSkillJueXueSceneMediator, withoutRealm: true, params: () => [SKILL, 1] },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, SKILL] },
};
