/*
 * Tells the gallery how to show the battle pass window, its unlock dialog on its own, and the same
 * dialog reached by a click.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { EarnDiamondShowMediator } from './EarnDiamondShowMediator';
import { EARN_DIAMOND } from './terms';

export const windowSamples: WindowSamples = {
  [EARN_DIAMOND]: { tabs: ['box_tab'] },
  EarnDiamondShow: {
    type: EarnDiamondShowMediator,
    withoutRealm: true,
    // `void` drops the value of the assignment, so the dialog receives no parameters.
    params: () => void (Global.model.earnDiamond.baseInfo.certifyGrade = 12),
  },
  EarnDiamondUnlock: {
    of: EARN_DIAMOND,
    clicks: ['EarnDiamondWarOrderMediator > btn_buy'],
    veteranOnly: true,
  },
};
