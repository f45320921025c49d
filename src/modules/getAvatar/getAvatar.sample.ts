/*
 * Supplies the gallery with a pet and a mount for the same window.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.GET_AVATAR]: { params: () => ['pet', Global.model.pet.petList.values[1]] },
  NewMount: {
    of: UIEnum.GET_AVATAR,
    withoutRealm: true,
    // The key NewMount is no window id, so "of" names the window.
    params: () => ['horse', Global.model.horse.sortHorseList[0]],
  },
};
