import { readLater } from '../../core/tables/readLater';
import { type BoomSetting, luckyBoomTables } from './tables';
import { usefulEnergy } from './terms';

/** The bonus drops that the server grants. */
export class LuckyBoomModel extends readLater(luckyBoomTables) {
  /** Drops still to come, all that the day has brought, and its most. */
  iconcount = 0;
  earned = 0;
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

  /** Whether the day has use for some of it, but not for all. */
  wastesEnergy(gain: number): boolean {
    const useful = usefulEnergy(this.earned, this.energy, this.limit, this.ringProgress);
    return useful > 0 && gain > useful;
  }
}
