/*
 * Gives the gallery the pickup window twice: as the model fills it, and with the first two pickup
 * rows given opposite flags, so that both looks show.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { setFields } from './cells/values';
import { PickupSetMediator } from './PickupSetMediator';

export const windowSamples: WindowSamples = {
  SetPickup: { type: PickupSetMediator },
  SetPickupChosen: {
    type: PickupSetMediator,
    withoutRealm: true,
    params() {
      const [first, second] = Global.model.settings.getPickupSetData().map(({ id }) => id);
      setFields(first, false, true);
      setFields(second, true, false);
    },
  },
};
