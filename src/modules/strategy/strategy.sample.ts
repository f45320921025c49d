import type { WindowSamples } from '../../../gallery/windowSamples';
import { STRATEGY } from './terms';

/** A link names the topic. */
export const windowSamples: WindowSamples = {
  StrategyTopic: { of: STRATEGY, withoutRealm: true, params: () => 2 },
};
