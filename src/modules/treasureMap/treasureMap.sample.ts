import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { TREASURE_MAP_END, TREASURE_MAP_USE } from './terms';

export const windowSamples: WindowSamples = {
  [TREASURE_MAP_USE]: { params: () => Global.model.props.ADVENCED_TREASURE_MAP },
  [TREASURE_MAP_END]: { storiesOnly: true },
};
