import type { WindowSamples } from '../../app/gallery/windowSamples';
import { LilianTip } from './terms';

export const windowSamples: WindowSamples = {
  [LilianTip]: { commands: ['@vip 3'] },
};
