import type { ArenaFastChallengeData } from '#proto/arena';
import { Global } from '../../core/Global';
import type { TbArenaChallenge } from '../../core/tables/simpleRecords';
import { type ArenaSetting, isClosedAt, priceOf } from './terms';

/** The arena's settings and the day's rewards. The standing and the match are the daily model's. */
export class ArenaModel {
  quickChallengeList: readonly ArenaFastChallengeData[] = [];
  /** Today's challenges, and the rewards that were claimed for them. */
  alreadyNum = 0;
  alreadyRewardReward: readonly number[] = [];

  setting(key: ArenaSetting): string {
    return Global.model.tabBase.tbArenaConfigData[key]?.content ?? '';
  }

  /** Nobody is matched, and nothing is sold, while the season is settled. */
  get isClosed(): boolean {
    return isClosedAt(this.setting('limitTime'), Global.serverTime);
  }

  /** Of the day's n-th challenge that is bought. */
  getPriceByNum(num: number): number {
    return priceOf(this.setting('buyExpend'), num);
  }

  get everyDayReward(): TbArenaChallenge[] {
    return Object.values(Global.model.tabBase.tbArenaChallengeData);
  }

  canReceiveByConts(conts: number): boolean {
    return this.alreadyNum >= conts && !this.alreadyRewardReward.includes(conts);
  }

  get hasRewardCanReceive(): boolean {
    return this.everyDayReward.some(({ conts }) => this.canReceiveByConts(conts));
  }
}
