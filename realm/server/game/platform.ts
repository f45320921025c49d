/*
 * Answers the request for a platform gift. Type and opened system are checked first, then the gift
 * is paid through a trade unless the player's state is already marked, and the answer reports it
 * as taken.
 */
import { create } from '@bufbuild/protobuf';
import {
  CS100_TakePlatformGiftSchema,
  PlatformDataSchema,
  PlatformTalkType,
  SC100_TakePlatformGiftInfoSchema,
} from '#proto/platform';
import { GIFT_TAKEN } from '../../../src/modules/platform/gifts';
import { platformTables } from '../../../src/modules/platform/tables';
import { ID_MICRO_CLIENT } from '../../../src/modules/platform/terms';
import { on } from '../feature';
import { itemPairs } from '../rules/itemPairs';
import { demandOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { PLATFORM } from '../web/gameConfig';

export const messages = [
  // Of all a platform's gifts, the realm has only this one.
  on(CS100_TakePlatformGiftSchema, (player, { type }) => {
    if (type !== PlatformTalkType.miniClient || !demandOpen(player, ID_MICRO_CLIENT)) return;
    if (!player.state.platformData?.miniClient) {
      const gift = itemPairs(rowsOf(platformTables.tbPlatFormGiftDate)[PLATFORM].miniClientList);
      // The mark below is set after the trade has succeeded, so whoever could not be paid may ask
      // again.
      if (!trade(player, [], gift)) return;
      (player.state.platformData ??= create(PlatformDataSchema)).miniClient = true;
    }
    // Reached for a gift taken earlier as well, so a repeated request gets the same status without
    // a second payment.
    player.send(SC100_TakePlatformGiftInfoSchema, { type, status: GIFT_TAKEN });
  }),
];
