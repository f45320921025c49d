import type { WindowSamples } from '../../app/gallery/windowSamples';
import { PickupSetMediator } from './PickupSetMediator';

export const windowSamples: WindowSamples = { SetPickup: { type: PickupSetMediator } };
