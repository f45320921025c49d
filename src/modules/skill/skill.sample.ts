import type { WindowSamples } from '../../app/gallery/windowSamples';
import { SkillDescTipMediator } from './SkillDescTipMediator';
import { SKILL_ACTIVATION } from './terms';

export const windowSamples: WindowSamples = {
  [SKILL_ACTIVATION]: { params: () => '110200' },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, '110300'] },
};
