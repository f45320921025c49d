import type { WindowSamples } from '../../app/gallery/windowSamples';
import { KnifeSoulSuitMediator } from './KnifeSoulSuitMediator';

export const windowSamples: WindowSamples = {
  KnifeSoulSuit: {
    type: KnifeSoulSuitMediator,
    params: () => [2, 3, 2].map((level, i) => ({ type: i + 1, level, star: 1 })),
  },
};
