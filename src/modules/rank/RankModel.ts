import { RankingTypeEnum as Kind } from '#proto/base';
import type { PlayerInfo } from '#proto/player';
import type { RankInfo, SC750_ShowRanking } from '#proto/rank';
import { worshipped } from './terms';

export interface Ranking {
  /** In the order of their places. */
  readonly rows: readonly RankInfo[];
  readonly first: PlayerInfo | undefined;
  /** The player's own, from 1; 0 while he has none. */
  readonly place: number;
  /** How often he may still worship the first. */
  readonly worships: number;
}

const UNTOLD: Ranking = { rows: [], first: undefined, place: 0, worships: 0 };
const PODIUM = 3;

const kept: readonly Kind[] = [...worshipped, Kind.DRAGONFIGHT, Kind.TIANGUAN];

/** The rankings, as the server has last told them. */
export class RankModel {
  private readonly _rankings = new Map<Kind, Ranking>();

  of(kind: Kind): Ranking {
    return this._rankings.get(kind) ?? UNTOLD;
  }

  store({ type, rankInfo: rows, playerInfo: first, index: place, moBaiCount }: SC750_ShowRanking) {
    if (!kept.includes(type)) return;
    this._rankings.set(type, { rows, first, place, worships: 0 });
    this.setWorships(type, moBaiCount);
  }

  setWorships(kind: Kind, worships: number) {
    if (worshipped.includes(kind)) this._rankings.set(kind, { ...this.of(kind), worships });
  }

  /** The player's place by power. */
  get mycombat(): number {
    return this.of(Kind.PLAYERPOWER).place;
  }

  /** The best three by god power. */
  getshenwei(): RankInfo[] {
    return this.of(Kind.SHENWEI).rows.slice(0, PODIUM);
  }

  /** Somebody leads that ranking, and the player may still worship him. */
  canMoBai(kind: Kind): boolean {
    const { first, worships } = this.of(kind);
    return !!first && worships > 0;
  }
}
