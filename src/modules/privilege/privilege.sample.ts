/*
 * Gallery samples for the expiry window and the reward card window.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { PREVILEGEEXPIRE, REWARDCARD } from './terms';

const CARD = 'I2600001';

export const windowSamples: WindowSamples = {
  [PREVILEGEEXPIRE]: { params: () => ({ index: 0, listIndex: 0 }) },
  [REWARDCARD]: {
    commands: [`@item ${CARD} 3`],
    // The item goes through the model; the returned 1 is the number to use.
    params() {
      Global.model.rewardCard.itemid = CARD;
      return 1;
    },
  },
};
