import type { WindowSamples } from '../../../gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  // It is offered for a far task only where the story doesn't carry him itself.
  [UIEnum.AUTO_TRANSFER]: { storiesOnly: true },
};
