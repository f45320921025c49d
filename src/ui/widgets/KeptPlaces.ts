import { midnightOf } from '../../core/helpers/days';
import { serverClock } from '../../core/ServerClock';

/**
 * The order of a list while it is looked at. What changes would sort it anew, but the next press is to find what it
 * aims at. What comes newly takes the place of what has gone, or the end. A new day begins with a new order: what was
 * done and stood last may be the first to claim.
 */
export class KeptPlaces<T> {
  private _places = new Map<unknown, number>();
  private _day = 0;

  constructor(private readonly keyOf: (one: T) => unknown) {}

  forget() {
    this._places.clear();
  }

  /** The list in the places that it has had. One that holds mostly others is another list, and stays as it is. */
  keep(list: readonly T[]): T[] {
    const today = midnightOf(serverClock.now);
    if (today !== this._day) this.forget();
    this._day = today;
    const fresh = list.filter((one) => !this._places.has(this.keyOf(one)));
    const kept = fresh.length * 2 > list.length ? [...list] : this.settle(list, fresh);
    this._places = new Map(kept.map((one, place) => [this.keyOf(one), place]));
    return kept;
  }

  private settle(list: readonly T[], fresh: readonly T[]): T[] {
    const keys = new Set(list.map((one) => this.keyOf(one)));
    const free = [...this._places].flatMap(([key, place]) => (keys.has(key) ? [] : place));
    const given = new Map(fresh.map((one, i) => [one, free[i] ?? Number.MAX_VALUE]));
    const placeOf = (one: T) => given.get(one) ?? this._places.get(this.keyOf(one))!;
    return list.toSorted((a, b) => placeOf(a) - placeOf(b));
  }
}
