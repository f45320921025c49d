/*
 * Samples the noble window for a player at the highest level, where the head has no next level to
 * name.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  NobleAtTop: {
    of: UIEnum.NOBLE,
    withoutRealm: true,
    params: () => void (Global.model.user.data.nobleLv = Global.model.noble.MaxLv),
  },
};
