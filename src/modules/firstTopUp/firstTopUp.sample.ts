import type { WindowSamples } from '../../app/gallery/windowSamples';
import { FirstChargeModule } from './spare/FirstChargeModule';

export const windowSamples: WindowSamples = { FirstChargeTiers: { type: FirstChargeModule } };
