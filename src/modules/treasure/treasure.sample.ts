import type { WindowSamples } from '../../app/gallery/windowSamples';
import { BuyItemsTipMediator } from './BuyItemsTipMediator';

export const windowSamples: WindowSamples = {
  TreasureKeys: { type: BuyItemsTipMediator, params: () => ['I3000001', 3] },
};
