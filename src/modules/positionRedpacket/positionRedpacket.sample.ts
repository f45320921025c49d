import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = { [UIEnum.MAIN_POSITION_REDPACKET]: { storiesOnly: true } };
