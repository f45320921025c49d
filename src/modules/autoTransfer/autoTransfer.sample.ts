import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  // Only who stands in the world, in peace, is offered it.
  [UIEnum.AUTO_TRANSFER]: { commands: [] },
};
