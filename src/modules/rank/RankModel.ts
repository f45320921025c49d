import { RankingTypeEnum } from '#proto/base';
import type { SC750_ShowRanking } from '#proto/rank';
import { Global } from '../../core/Global';

/** The rankings, as the server has last told them. */
export class RankModel {
  readonly rankings = new Map<RankingTypeEnum, SC750_ShowRanking>();

  /** The player's place by power, from 1; 0 while he has none. */
  get mycombat(): number {
    return this.rankings.get(RankingTypeEnum.PLAYERPOWER)?.index ?? 0;
  }

  /** Body, weapon and wings of the figure on a place that nobody holds. */
  get defaultAvatar(): number[] {
    const { user } = Global.model;
    const parts = user.getGameSetVo('Listdefaultdisplay')?.value.split(';') ?? [];
    // A part has one look for all, or one for each sex.
    return parts.map((part) => Number(part.split(',')[user.data.sex] ?? part));
  }

  /** Somebody leads that ranking, and the player may still worship him. */
  canMoBai(type: RankingTypeEnum): boolean {
    const ranking = this.rankings.get(type);
    return !!ranking?.playerInfo && ranking.moBaiCount > 0;
  }
}
