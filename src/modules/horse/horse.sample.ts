import type { WindowSamples } from '../../app/gallery/windowSamples';
import { HorseAttrFlutterSp } from './suit/HorseAttrFlutterSp';

export const windowSamples: WindowSamples = {
  HorseAttrFlutter: { type: HorseAttrFlutterSp, params: () => ({ level: 3, params: [0.012, 0.006, 0.009] }) },
};
