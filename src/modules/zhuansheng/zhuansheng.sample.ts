import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ZhuanshengOverMediator } from './ZhuanshengOverMediator';

export const windowSamples: WindowSamples = {
  ZhuanShengOver: { type: ZhuanshengOverMediator },
};
