import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ActivityIds } from '../../core/ActivityIds';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

/** It is open all day. */
const escort = () => Global.model.daily.running(ActivityIds.ESCORT);

export const windowSamples: WindowSamples = {
  [UIEnum.ACTIVITY_PUSH]: { params: () => escort()?.id },
  [UIEnum.NEW_ACTIVITY]: { params: escort },
};
