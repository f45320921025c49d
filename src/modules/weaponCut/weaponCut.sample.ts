/*
 * Gives the gallery the skill window, opened for skill id 1.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { WeaponSkillMediator } from './WeaponSkillMediator';

export const windowSamples: WindowSamples = {
  WeaponSkill: { type: WeaponSkillMediator, params: () => 1 },
};
