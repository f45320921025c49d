import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { SkillDescTipMediator } from './SkillDescTipMediator';

export const windowSamples: WindowSamples = {
  [UIEnum.SKILL_ACTIVATION]: { params: () => '110200' },
  SkillDescTip: { type: SkillDescTipMediator, params: () => [500, 400, '110300'] },
};
