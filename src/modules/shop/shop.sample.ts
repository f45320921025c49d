/*
 * Gives example opening parameters for the shop's windows, keyed by window, some with a class or
 * window of their own. The exchange sample shows itself as usual and then hands the shop proxy a
 * ready-made answer, so a remaining count arrives without a request to a server.
 */
import { create } from '@bufbuild/protobuf';
import { SC3020_FastExchangeOpenSchema } from '#proto/exchange';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { FastExchangeMediator } from './quick/FastExchangeMediator';
import { SHOP_BUY } from './terms';

/** The server has said at once that some are left. */
class SampleExchange extends FastExchangeMediator {
  override show(params: Parameters<FastExchangeMediator['show']>[0]) {
    const [id] = params;
    super.show(params);
    const { shopProxy } = Global.model;
    // The answer carries the id that the window was opened with: for `CoinExchange` that is
    // `EXCHANGE_HEAVENLY_COIN`, with 3 left.
    shopProxy['FastExchangeOpenRspd'](create(SC3020_FastExchangeOpenSchema, { id, leftCount: 3, opt: 1 }));
  }
}

export const windowSamples: WindowSamples = {
  [SHOP_BUY]: { params: () => ['SHOP_I0300003', GameEnum.SHOP_COMMON, 2] },
  [UIEnum.FAST_BUY]: { params: () => ['I0200001', 0] },
  [UIEnum.BUY_COUNT]: { params: () => ['', 1] },
  DungeonEntries: { of: UIEnum.BUY_COUNT, withoutRealm: true, params: () => ['I2001013', 0] },
  CoinExchange: {
    type: SampleExchange,
    withoutRealm: true,
    params: () => [GameEnum.EXCHANGE_HEAVENLY_COIN, 1],
  },
  [UIEnum.FAST_EXCHANGE]: {
    params: () => [GameEnum.EXCHANGE_HEAVENLY_COIN, 1],
    commands: ['@money bindMoney 50000'],
    needsRealm: true,
  },
};
