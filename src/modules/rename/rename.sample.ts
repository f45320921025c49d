import type { WindowSamples } from '../../../gallery/windowSamples';
import { itemInfo } from '../../core/helpers/itemInfo';
import { UIEnum } from '../../ui/UIEnum';
import { RENAME_CARD } from './terms';

export const windowSamples: WindowSamples = {
  [UIEnum.CHANGE_NAME]: { params: () => [itemInfo(RENAME_CARD), 1] },
  RenameGuild: { of: UIEnum.CHANGE_NAME, withoutRealm: true, params: () => [itemInfo(RENAME_CARD), 2] },
};
