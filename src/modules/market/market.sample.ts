import { create } from '@bufbuild/protobuf';
import { AuctionDataSchema } from '#proto/auction';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { tradableItems } from '../../core/helpers/tradable';
import { MARKET_SALE, MARKET_BUY } from './terms';

const listing = () => create(AuctionDataSchema, { itemid: 'I0200004', count: 3, singleprice: 9_876_543 });

export const windowSamples: WindowSamples = {
  [MARKET_BUY]: { params: listing },
  [MARKET_SALE]: { commands: ['@item _I0200004 8'], params: () => tradableItems()[0] },
  MarketRelist: { of: MARKET_SALE, params: listing },
};
