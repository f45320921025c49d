import type { WindowSamples } from '../../app/gallery/windowSamples';
import { SkillDescTipMediator } from './SkillDescTipMediator';
import { SKILL_ACTIVATION } from './terms';

export const windowSamples: WindowSamples = {
  // Only over the window where he has learnt it.
  [SKILL_ACTIVATION]: { storiesOnly: true },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, '110300'] },
};
