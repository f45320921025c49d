import type { WindowSamples } from '../../app/gallery/windowSamples';
import { ADVENCED_TREASURE_MAP, TREASURE_MAP_END, TREASURE_MAP_USE } from './terms';

export const windowSamples: WindowSamples = {
  [TREASURE_MAP_USE]: { params: () => ADVENCED_TREASURE_MAP },
  [TREASURE_MAP_END]: { storiesOnly: true },
};
