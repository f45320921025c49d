import { readLater } from '../../core/tables/readLater';
import { type BoomSetting, luckyBoomTables } from './tables';
import { usefulEnergy } from './terms';

/** The bonus drops that the server grants. */
export class LuckyBoomModel extends readLater(luckyBoomTables) {
  /** Drops still to come, all that the day has brought as far as that is told, and its most. */
  iconcount = 0;
  earned: number | undefined;
  limit = 0;
  /** Towards the next count. */
  energy = 0;

  /** Of the window's last reply. */
  showItemList: readonly string[] = [];

  /** Drops that he hasn't seen, the oldest first. */
  readonly GetRewardList: string[] = [];
  noticeArr: readonly [playerName: string, monsterId: string, itemId: string] = ['', '', ''];

  setting(name: BoomSetting): number {
    return this.BigBoom[name]?.value ?? 0;
  }

  get ringProgress(): number {
    return this.setting('ringProgress');
  }

  /** Whether the day has no use for all of it. */
  wastesEnergy(gain: number): boolean {
    const useful = usefulEnergy(this.earned ?? this.iconcount, this.energy, this.limit, this.ringProgress);
    return this.limit > 0 && gain > useful;
  }
}
