import { create } from '@bufbuild/protobuf';
import { AuctionDataSchema } from '#proto/auction';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { tradableItems } from '../../core/helpers/tradable';
import { UIEnum } from '../../ui/UIEnum';

const listing = () => create(AuctionDataSchema, { itemid: 'I0200004', count: 3, singleprice: 32_000 });

export const windowSamples: WindowSamples = {
  [UIEnum.MARKET_BUY]: { params: listing },
  [UIEnum.MARKET_SALE]: { commands: ['@item _I0200004 8'], params: () => tradableItems()[0] },
  MarketRelist: { of: UIEnum.MARKET_SALE, params: listing },
};
