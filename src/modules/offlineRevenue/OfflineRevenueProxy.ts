/*
 * Requests and claims the yield of the time away, and stores the server's answer before announcing
 * it.
 */
import {
  CS2600_OfflineRevenueInfoSchema,
  CS2601_OfflineRevenueRewardSchema,
  type SC2600_OfflineRevenueInfo,
  SC2600_OfflineRevenueInfoSchema,
  SC2601_OfflineRevenueRewardSchema,
} from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class OfflineRevenueProxy extends Single {
  init() {
    ClientSocket.listen(SC2600_OfflineRevenueInfoSchema, this, this.infoRspd);
    // The reward's answer is not read; it only prompts a new request, whose result updates window
    // and dot.
    ClientSocket.listen(SC2601_OfflineRevenueRewardSchema, this, this.getInfo);
  }

  getInfo() {
    ClientSocket.send(CS2600_OfflineRevenueInfoSchema);
  }

  claim() {
    ClientSocket.send(CS2601_OfflineRevenueRewardSchema);
  }

  private infoRspd({ totalTime, items }: SC2600_OfflineRevenueInfo) {
    const { user, offlineRevenue } = Global.model;
    if (user.userData) user.userData.offlineRevenueTotalTime = totalTime;
    offlineRevenue.items = items;
    // Never leaves more marked as shown than there is. After a claim the total may fall from 5
    // hours to 0; a mark still at 5 would keep the next, shorter absence from being shown.
    offlineRevenue.toldTime = Math.min(offlineRevenue.toldTime, totalTime);
    // Reads the total from the user data, so it must come after the assignment above.
    offlineRevenue.checkOfflineHongdian();
    MessageManager.event(EventEnum.OFFLINE_REVENUE_INFO);
  }
}
