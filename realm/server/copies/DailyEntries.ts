import { TIP_NONE_LEFT } from '../../../src/core/commonWords';
import type { Allowance } from '../../../src/modules/noble/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { refuse } from '../amounts';
import type { Player } from '../Player';
import { DailyChallenges } from '../rules/DailyChallenges';
import { boughtToday, buyableToday } from '../rules/purchases';
import { items, trade } from '../rules/trade';

export interface EntryTerms {
  /** Entries a day that cost nothing. */
  free: number;
  /** The item that buys one more, and how many of it. The nobility limits its sale (`quickBuy`). */
  itemId: string;
  count?: number;
  /** Only for `buyable`. */
  allowance?: Allowance;
}

/** The day's entries of one dungeon. */
export class DailyEntries extends DailyChallenges {
  constructor(
    player: Player,
    key: string,
    private readonly _entry: EntryTerms,
  ) {
    super(player, `entries ${key}`, _entry);
  }

  /** Purchases that his nobility still allows today. Who holds an item besides can use it as long as one is left. */
  get buyable(): number {
    const { allowance, itemId } = this._entry;
    const bought = boughtToday(this._player)[fastBuyId(itemId)] ?? 0;
    return allowance ? buyableToday(this._player, allowance, bought) : 0;
  }

  /** Takes one, or tells that there is none. */
  override take(beganAt?: number): boolean {
    return super.take(beganAt) || refuse(this._player, TIP_NONE_LEFT);
  }

  /** One more, for items from the bag. */
  buy() {
    const { itemId, count = 1 } = this._entry;
    if (trade(this._player, [items(itemId, count)])) this.add(1);
  }

  /**
   * What is bought in quick buy counts at once: the purchase may have been the day's last, and then the plus button could
   * not use the item any more.
   */
  credit(bought: string, amount: number): boolean {
    const { itemId, count = 1 } = this._entry;
    if (bought !== itemId || amount % count) return false;
    this.add(amount / count);
    return true;
  }
}
