import { readLater } from '../../core/tables/readLater';
import { type BoomSetting, luckyBoomTables } from './tables';

/** The bonus drops that the server grants. */
export class LuckyBoomModel extends readLater(luckyBoomTables) {
  /** Drops still to come, and the day's most. */
  iconcount = 0;
  limit = 0;
  /** Towards the next count. */
  energy = 0;

  /** Of the window's last reply. */
  showItemList: readonly string[] = [];

  /** Drops that wait to be claimed, the oldest first. */
  readonly GetRewardList: string[] = [];
  noticeArr: readonly [playerName: string, monsterId: string, itemId: string] = ['', '', ''];

  setting(name: BoomSetting): number {
    return this.BigBoom[name]?.value ?? 0;
  }

  get ringProgress(): number {
    return this.setting('ringProgress');
  }

  /** Whether so much would fill more rings than the day has left. */
  wastesEnergy(gain: number): boolean {
    const { energy, iconcount, limit, ringProgress } = this;
    return energy + gain > ringProgress && iconcount + Math.floor(gain / ringProgress) >= limit;
  }
}
