/*
 * Adds four lottery requests to the inherited proxy: recycling and exchange name their entry by
 * id, while the wish value and the day's reward are asked for without any fields.
 */
import * as lottery from '#proto/lottery';
import { ClientSocket } from '../../../net/ClientSocket';
import { TreasureProxy as Used } from '../TreasureProxy';

/** `TreasureProxy` with the requests that no window sends. */
export class TreasureProxy extends Used {
  sendLotteryRecycling(id: number) {
    ClientSocket.send(lottery.CS685_LotteryRecyclingSchema, { id });
  }

  sendLotteryExchange(id: number) {
    ClientSocket.send(lottery.CS686_LotteryExchangeSchema, { id });
  }

  sendLotteryWishValue() {
    ClientSocket.send(lottery.CS688_LotteryWishValueSchema);
  }

  sendLotteryDayReward() {
    ClientSocket.send(lottery.CS689_LotteryRewardSchema);
  }
}
