import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GonglueInfoMediator } from './GonglueInfoMediator';
import { Guide } from './tables';

export const windowSamples: WindowSamples = {
  GoldRecoveryGuide: { type: GonglueInfoMediator, params: () => Guide.GOLD },
};
