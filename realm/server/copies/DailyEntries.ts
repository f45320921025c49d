import { TIP_NONE_LEFT } from '../../../src/core/commonWords';
import type { Allowance } from '../../../src/modules/noble/tables';
import { fastBuyId } from '../../../src/modules/shop/terms';
import { tell } from '../amounts';
import type { Player } from '../Player';
import { boughtToday, buyableToday } from '../rules/purchases';
import { items, trade } from '../rules/trade';
import type { CopyRun } from './CopyRun';

interface Day {
  used: number;
  bought: number;
  /** What the day before has left over. */
  spare: number;
}

export interface EntryTerms {
  /** Entries a day that cost nothing. */
  free: number;
  /** The item that buys one more, and how many of it. The nobility limits its sale (`quickBuy`). */
  itemId: string;
  count?: number;
  /** Only for `buyable`. */
  allowance?: Allowance;
}

/** The day's entries of one dungeon. It holds nothing itself, and may be made whenever it is needed. */
export class DailyEntries {
  constructor(
    private readonly _player: Player,
    private readonly _key: string,
    private readonly _terms: EntryTerms,
  ) {}

  get bought(): number {
    return this.today.bought;
  }

  get left(): number {
    return this._terms.free + this.today.bought - this.today.used;
  }

  /** What yesterday has left over. */
  get missed(): number {
    return this.today.spare;
  }

  /** Purchases that his nobility still allows today. Who holds an item besides can use it as long as one is left. */
  get buyable(): number {
    const { allowance, itemId } = this._terms;
    const bought = boughtToday(this._player)[fastBuyId(itemId)] ?? 0;
    return allowance ? buyableToday(this._player, allowance, bought) : 0;
  }

  /** Takes entries, or tells that there are too few. */
  take(entries = 1): boolean {
    const isEnough = this.demand(entries);
    if (isEnough) this.today.used += entries;
    return isEnough;
  }

  /** Takes the one that a run has begun with then. Over midnight that is one of yesterday's, and the new day is whole. */
  takeFor({ isOfToday }: CopyRun): boolean {
    if (isOfToday || !this.today.spare) return this.take();
    this.today.spare--;
    return true;
  }

  /** Whether there are so many, or tells that there are too few. */
  demand(entries = 1): boolean {
    const isEnough = entries > 0 && entries <= this.left;
    if (!isEnough) tell(this._player, TIP_NONE_LEFT);
    return isEnough;
  }

  /** One more, for items from the bag. */
  buy() {
    const { itemId, count = 1 } = this._terms;
    if (trade(this._player, [items(itemId, count)])) this.today.bought++;
  }

  /**
   * What is bought in quick buy counts at once: the purchase may have been the day's last, and then the plus button could
   * not use the item any more.
   */
  credit(bought: string, amount: number): boolean {
    const { itemId, count = 1 } = this._terms;
    if (bought !== itemId || amount % count) return false;
    this.today.bought += amount / count;
    return true;
  }

  private get today() {
    return this._player.daily<Day>(`entries ${this._key}`, (last) => ({
      used: 0,
      bought: 0,
      spare: this._terms.free + (last ? last.bought - last.used : 0),
    }));
  }
}
