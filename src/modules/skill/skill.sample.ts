import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { SkillDescTipMediator } from './SkillDescTipMediator';
import { ROLE_SKILL, SKILL_ACTIVATION } from './terms';

export const windowSamples: WindowSamples = {
  // The skill of another window's page would stay chosen.
  [ROLE_SKILL]: { params: () => void (Global.model.skill.curSelVo = undefined) },
  // Only over the window where he has learnt it.
  [SKILL_ACTIVATION]: { storiesOnly: true },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, '110300'] },
};
