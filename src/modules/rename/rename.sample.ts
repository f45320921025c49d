/*
 * Shows the rename window twice with the same card, for the player's name (1) and his guild's (2).
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { itemInfo } from '../../core/helpers/itemInfo';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.CHANGE_NAME]: { params: () => [itemInfo('I0420001'), 1] },
  RenameGuild: { of: UIEnum.CHANGE_NAME, withoutRealm: true, params: () => [itemInfo('I0420001'), 2] },
};
