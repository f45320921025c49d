import type { WindowSamples } from '../../../gallery/windowSamples';
import { LilianTip } from './terms';

export const windowSamples: WindowSamples = {
  [LilianTip]: { commands: ['@vip 3'] },
};
