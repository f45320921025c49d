/*
 * Two samples of the dragon window for the gallery, one in a plain outfit and one in the best.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { dressed, Outfit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  DragonEquipWorn: { of: UIEnum.DRAGONEQUIP, ...dressed(Outfit.PLAIN) },
  DragonEquipAtTop: { of: UIEnum.DRAGONEQUIP, ...dressed(Outfit.BEST) },
};
