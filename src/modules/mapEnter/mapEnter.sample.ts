/*
 * Gives the gallery row 1 to open the entrance window with.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = { [UIEnum.MAP_ENTER_LGF]: { params: () => 1 } };
