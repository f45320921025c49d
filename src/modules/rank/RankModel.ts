import { RankingTypeEnum } from '#proto/base';
import type { SC750_ShowRanking } from '#proto/rank';

/** The rankings, as the server has last told them. */
export class RankModel {
  readonly rankings = new Map<RankingTypeEnum, SC750_ShowRanking>();

  /** The player's place by power, from 1; 0 while he has none. */
  get mycombat(): number {
    return this.rankings.get(RankingTypeEnum.PLAYERPOWER)?.index ?? 0;
  }

  /** Somebody leads that ranking, and the player may still worship him. */
  canMoBai(type: RankingTypeEnum): boolean {
    const ranking = this.rankings.get(type);
    return !!ranking?.playerInfo && ranking.moBaiCount > 0;
  }
}
