import type { WindowSamples } from '../../app/gallery/windowSamples';
import { UIEnum } from '../../ui/UIEnum';
import { BagExtendTipMediator } from './BagExtendTipMediator';

export const windowSamples: WindowSamples = {
  BagExtend: { type: BagExtendTipMediator },
  BagWarehouse: { of: UIEnum.BAG, clicks: ['btn_cangku'] },
  BagItemTip: { of: UIEnum.BAG, clicks: ['I0100001'] },
  BagEquipTip: { of: UIEnum.BAG, clicks: ['E0020000'] },
};
