import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.TREASURE_MAP_USE]: { params: () => Global.model.props.ADVENCED_TREASURE_MAP },
  [UIEnum.TREASURE_MAP_END]: { storiesOnly: true },
};
