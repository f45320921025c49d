import type { WindowSamples } from '../../app/gallery/windowSamples';
import { dressed, Outfit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  ChangeGuiseWorn: { of: UIEnum.CHANGEGUISE, ...dressed(Outfit.PLAIN) },
};
