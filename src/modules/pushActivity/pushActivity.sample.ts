/*
 * Gallery samples for the ladder's window and for the popup after a claim.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { PUSH_ACTIVITY, PUSH_ACTIVITY_AWARD } from './terms';

export const windowSamples: WindowSamples = {
  PushActivityHalfway: {
    of: PUSH_ACTIVITY,
    withoutRealm: true,
    // Marks the first eight rows as taken, replacing the player's list, so `userData` must be
    // there already.
    params() {
      const { pushActivity, user } = Global.model;
      user.userData!.sysPushId = pushActivity.rows.slice(0, 8).map(({ id }) => id);
    },
  },
  [PUSH_ACTIVITY_AWARD]: { params: () => [itemInfo('I0200001', 5), itemInfo('I0200003')] },
};
