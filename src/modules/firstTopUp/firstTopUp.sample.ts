import type { WindowSamples } from '../../app/gallery/windowSamples';
import { FirstChargeModule } from './popup/FirstChargeModule';

export const windowSamples: WindowSamples = { FirstChargeTiers: { type: FirstChargeModule } };
