import type { WindowSamples } from '../../app/gallery/windowSamples';
import { WeaponSkillMediator } from './WeaponSkillMediator';

export const windowSamples: WindowSamples = {
  WeaponSkill: { type: WeaponSkillMediator, params: () => 1 },
};
