import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { BuyItemsTipMediator } from './BuyItemsTipMediator';
import { ItemGetAwardModule } from './ItemGetAwardModule';

export const windowSamples: WindowSamples = {
  ItemGetAward: {
    type: ItemGetAwardModule,
    params: () => Object.keys(Global.model.props.equipVos).slice(0, 12),
  },
  TreasureKeys: { type: BuyItemsTipMediator, params: () => ['I3000001', 3] },
};
