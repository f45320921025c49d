import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = { [UIEnum.LIMITGIFT]: { veteranOnly: true } };
