import { midnightOf } from '../../../src/core/helpers/days';
import type { Player } from '../Player';
import type { Remake } from './calendar';

interface Challenges {
  /** Of those that the day gives. */
  left: number;
  /** Bought ones. They are spent last, and stay until then. */
  extra?: number;
  /** So many were bought today. */
  bought?: number;
  /** What the day before gave, and he has not used. */
  spare?: number;
  /** So many have come back today, and the next one does then; 0 while none is missing. */
  recovered?: number;
  nextAt?: number;
}

interface Terms {
  /** A day gives so many. */
  free: number;
  /** Milliseconds after which one of those comes back, and how often a day. */
  recovery?: number;
  recoveries?: number;
}

/**
 * How often a player may still fight somewhere today. It holds nothing itself, and may be made whenever it is needed.
 * `More` is what else is kept for the day.
 */
export class DailyChallenges<More extends object = object> {
  constructor(
    protected readonly _player: Player,
    private readonly _name: string,
    private readonly _terms: Terms,
  ) {}

  get left(): number {
    const { left, extra = 0 } = this.today;
    return left + extra;
  }

  get bought(): number {
    return this.today.bought ?? 0;
  }

  /** What the day before gave, and he has not used. */
  get missed(): number {
    return this.today.spare ?? 0;
  }

  /** When the next one comes back; 0 while none is missing. */
  get nextAt(): number {
    return this.today.nextAt ?? 0;
  }

  /** He has paid for them. */
  add(count: number) {
    const { today } = this;
    today.extra = (today.extra ?? 0) + count;
    today.bought = (today.bought ?? 0) + count;
  }

  /** For a fight that began then. Over midnight he pays with what he had the day before. */
  take(beganAt = this._player.game.now()): boolean {
    const { today } = this;
    const isOfToday = beganAt >= midnightOf(this._player.game.now());
    const stocks = isOfToday ? (['left', 'extra'] as const) : (['spare', 'extra', 'left'] as const);
    const stock = stocks.find((one) => today[one]);
    if (stock) today[stock]!--;
    this.recover(today);
    return !!stock;
  }

  protected get today(): Challenges & Partial<More> {
    const today = this.keep();
    this.recover(today);
    return today;
  }

  private keep(): Challenges & Partial<More> {
    const { free } = this._terms;
    const renew: Remake<Challenges> = (last, newest) => ({
      left: free,
      extra: newest ? stocksOf(newest, free).extra : 0,
      spare: last ? stocksOf(last, free).left : free,
    });
    return stocksOf(this._player.daily(this._name, renew), free) as Challenges & Partial<More>;
  }

  /** Gives back what has come back by now, and begins to wait for the next. */
  private recover(today: Challenges) {
    const { free, recovery = 0, recoveries = Infinity } = this._terms;
    const now = this._player.game.now();
    const isMissing = () => recovery > 0 && today.left < free && (today.recovered ?? 0) < recoveries;
    if (isMissing()) today.nextAt ||= now + recovery;
    while (isMissing() && today.nextAt! <= now) {
      today.left++;
      today.recovered = (today.recovered ?? 0) + 1;
      today.nextAt! += recovery;
    }
    // Who only looks leaves nothing behind.
    if (today.nextAt && !isMissing()) today.nextAt = 0;
  }
}

/** Earlier versions kept how many were used, or the bought ones among the others: these lapsed with the day. */
function stocksOf(day: Challenges & { used?: number; grabs?: number }, free: number): Challenges {
  if (day.extra !== undefined) return day;
  const { bought = 0, grabs = 0, used = grabs, left = Math.max(free + bought - used, 0) } = day;
  const extra = Math.min(bought, left);
  return Object.assign(day, { left: left - extra, extra });
}
