/*
 * Supplies sample parameters for two activity windows, looked up when called: the first takes the
 * running activity's id, or undefined if none runs, the second the activity itself.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { ActivityIds } from '../../core/ActivityIds';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { NewActivityOpenModule } from './spare/NewActivityOpenModule';

/** It is open day and night. */
const bossHunt = () => Global.model.daily.running(ActivityIds.OWN_LINK);

export const windowSamples: WindowSamples = {
  [UIEnum.ACTIVITY_PUSH]: { params: () => bossHunt()?.id },
  NewActivity: { type: NewActivityOpenModule, params: bossHunt },
};
