import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  [UIEnum.TO_SALE_BUY]: { params: () => void (Global.model.toSaleBuy.curSaleItem = itemInfo('E0020002')) },
};
