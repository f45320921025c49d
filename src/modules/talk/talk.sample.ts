import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

const STORYTELLER = 1110;

export const windowSamples: WindowSamples = { [UIEnum.Talk]: { params: () => STORYTELLER } };
