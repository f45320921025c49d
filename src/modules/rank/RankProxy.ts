import type { RankingTypeEnum } from '#proto/base';
import { CS750_ShowRankingSchema, type SC750_ShowRanking, SC750_ShowRankingSchema } from '#proto/rank';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';

export class RankProxy {
  init() {
    ClientSocket.listen(SC750_ShowRankingSchema, this, this.onPeakRankResult);
  }

  sendPeakRankInfo(type: RankingTypeEnum) {
    ClientSocket.send(CS750_ShowRankingSchema, { type });
  }

  private onPeakRankResult(reply: SC750_ShowRanking) {
    Global.model.rank.rankings.set(reply.type, reply);
    MessageManager.event(EventEnum.RANK_INFO);
  }
}
