/*
 * Shows the gathering bar with ten minutes to fill, so that it stays open.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { CAIJI_LOAD } from './terms';

export const windowSamples: WindowSamples = {
  [CAIJI_LOAD]: { params: () => ['正在小心地采摘止血草', 600_000] },
};
