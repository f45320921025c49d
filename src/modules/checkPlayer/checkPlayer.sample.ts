/*
 * Lets the gallery open the player menu for a fixed player of level 40.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.CHECK_PLAYER]: { params: () => ({ id: 'resident1', name: '东方未明', lv: 40 }) },
};
