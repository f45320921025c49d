import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { UIEnum } from '../../ui/UIEnum';
import { SHOP_BUY } from './terms';

export const windowSamples: WindowSamples = {
  [SHOP_BUY]: { params: () => ['SHOP_I0300003', GameEnum.SHOP_COMMON, 2] },
  [UIEnum.FAST_BUY]: { params: () => ['I0200001', 0] },
  [UIEnum.BUY_COUNT]: { params: () => ['', 1] },
  [UIEnum.FAST_EXCHANGE]: {
    params: () => GameEnum.EXCHANGE_HEAVENLY_COIN,
    commands: ['@money bindMoney 50000'],
    needsRealm: true,
  },
};
