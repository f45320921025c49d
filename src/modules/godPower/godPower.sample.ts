/*
 * Gives the window gallery two samples: one opened by its id with the viewed player's data, one by
 * its class.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { GodPowerTipMediator } from './GodPowerTipMediator';

export const windowSamples: WindowSamples = {
  GodPowerAtTop: { of: UIEnum.OTHER_GOD_POWER, params: () => Global.model.viewPlayer.sourceData },
  GodPowerTitles: { type: GodPowerTipMediator },
};
