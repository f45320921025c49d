/*
 * Supplies made-up market data for the gallery: what the market's dialogs are opened with, and
 * messages such as the server would send. The dialogs take what the model or the bag already holds
 * where they can. The messages are built anew at each call, so their times follow the current
 * server time.
 */
import { create } from '@bufbuild/protobuf';
import {
  AuctionDataSchema,
  SC667_AuctionAllInfoSchema,
  SC668_AuctionMyInfoSchema,
  SC669_AuctionRecordInfoSchema,
} from '#proto/auction';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { tradableItems } from '../../core/helpers/tradable';
import { HOUR } from '../../core/timeUnits';
import { MARKET_BUY, MARKET_SALE, RecordType } from './terms';

/**
 * Three pieces at this price come to 29629629, which gives the dialogs an eight-digit total to
 * show.
 */
const listing = () => create(AuctionDataSchema, { itemid: 'I0200004', count: 3, singleprice: 9_876_543 });

export const windowSamples: WindowSamples = {
  [MARKET_BUY]: {
    // The first listing of whichever category has one; categories without listings count as empty,
    // and the made-up one steps in when nothing is found at all.
    params: () =>
      Object.values(Global.model.market.allData).flatMap((listed) => listed ?? [])[0] ?? listing(),
  },
  [MARKET_SALE]: { commands: ['@item _I0200004 8'], params: () => tradableItems()[0] },
  MarketRelist: { of: MARKET_SALE, params: listing },
};

/**
 * The dearer listing comes first, so sorting by rising price visibly swaps the two. The sale has
 * three params and the purchase two; recordLine offers them to its template as param0, param1 and
 * so on.
 */
export const told: Told = () => [
  create(SC667_AuctionAllInfoSchema, {
    typeStr: '0,0',
    dataList: [
      { id: 'dear', itemid: 'I0200004', count: 3, singleprice: 900 },
      { id: 'cheap', itemid: 'I0100001', count: 20, singleprice: 50 },
    ],
  }),
  create(SC668_AuctionMyInfoSchema, {
    dataList: [
      { id: 'mine', itemid: 'I0100001', count: 2, singleprice: 60, auctiontime: Global.serverTime - HOUR },
      { id: 'over', itemid: 'I0200004', count: 1, singleprice: 70, state: 1 },
    ],
  }),
  create(SC669_AuctionRecordInfoSchema, {
    dataList: [
      {
        time: Global.serverTime,
        itemId: 'I0200004',
        type: RecordType.SOLD,
        buyPlayerName: '风清扬',
        params: ['3', '270', '13'],
      },
      {
        time: Global.serverTime,
        itemId: 'I0100001',
        type: RecordType.BOUGHT,
        buyPlayerName: '阿青',
        params: ['20', '1000'],
      },
    ],
  }),
];
