/*
 * Gives the gallery its sample of `DailyActivitityTip`, with 2 as parameter.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { DailyActivitityTip } from './tasks/DailyActivitityTip';

export const windowSamples: WindowSamples = {
  DailyActivitityTip: { type: DailyActivitityTip, params: () => 2 },
};
