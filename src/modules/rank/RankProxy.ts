/*
 * Carries the rankings between the server and RankModel. A reply is first put into the model and
 * then announced, in that order, because the listeners read the model and not the event. The
 * listeners of the socket are set by init, which has to run before the first request for its reply
 * to be heard.
 */
import type { RankingTypeEnum } from '#proto/base';
import * as rank from '#proto/rank';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';

export class RankProxy {
  init() {
    ClientSocket.listen(rank.SC750_ShowRankingSchema, this, this.onPeakRankResult);
    ClientSocket.listen(rank.SC749_RankMoBaiAwardSchema, this, this.onMoBaiResult);
  }

  sendPeakRankInfo(type: RankingTypeEnum) {
    ClientSocket.send(rank.CS750_ShowRankingSchema, { type });
  }

  /** Worships the first of a ranking. */
  sendMoBaiInfo(type: RankingTypeEnum, playerID: string) {
    ClientSocket.send(rank.CS749_RankMoBaiAwardSchema, { type, id: playerID });
  }

  /**
   * The event is sent even when the model ignores a ranking it doesn't keep.
   */
  private onPeakRankResult(reply: rank.SC750_ShowRanking) {
    Global.model.rank.store(reply);
    MessageManager.event(EventEnum.RANK_INFO);
  }

  private onMoBaiResult({ rankType, moBaiCount }: rank.SC749_RankMoBaiAward) {
    Global.model.rank.setWorships(rankType, moBaiCount);
    MessageManager.event(EventEnum.RANK_MOBAI);
  }
}
