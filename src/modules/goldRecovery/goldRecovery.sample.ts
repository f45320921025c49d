import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GonglueInfoMediator, Guide } from './GonglueInfoMediator';

export const windowSamples: WindowSamples = {
  GoldRecoveryGuide: { type: GonglueInfoMediator, params: () => Guide.GOLD },
};
