import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { TO_SALE_BUY } from './terms';

export const windowSamples: WindowSamples = {
  [TO_SALE_BUY]: { params: () => void (Global.model.toSaleBuy.curSaleItem = itemInfo('E0020002')) },
};
