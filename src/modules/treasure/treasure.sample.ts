/*
 * Supplies example input for the gallery: opening parameters for two windows, and one lottery
 * record message for each of two log types. Both messages list the same items; only the second
 * player name depends on the type.
 */
import { create } from '@bufbuild/protobuf';
import { LotteryLogEnum, SC684_LotteryRecordSchema } from '#proto/lottery';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { BuyItemsTipMediator } from './BuyItemsTipMediator';
import { ItemGetAwardModule } from './ItemGetAwardModule';

export const windowSamples: WindowSamples = {
  ItemGetAward: {
    type: ItemGetAwardModule,
    // Read when called, not on import, so equipVos need only be filled by then. At most twelve ids
    // are taken.
    params: () => Object.keys(Global.model.props.equipVos).slice(0, 12),
  },
  TreasureKeys: { type: BuyItemsTipMediator, params: () => ['I3000001', 3] },
};

/** His own draws, and those of all. */
export const told: Told = () =>
  [LotteryLogEnum.PLAYERDRAW, LotteryLogEnum.SERVERDRAW].map((type) =>
    create(SC684_LotteryRecordSchema, {
      type,
      record: [
        { itemId: 'I0200003', playerName: '沈青崖' },
        { itemId: 'I0200004', playerName: type ? '风清扬' : '沈青崖' },
      ],
    }),
  );
