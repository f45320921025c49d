/**
 * The order of a list while it is looked at. What changes would sort it anew, but the next press is to find what it
 * aims at: only others than before bring a new order.
 */
export class KeptPlaces<T> {
  private _places = new Map<unknown, number>();

  constructor(private readonly keyOf: (one: T) => unknown) {}

  forget() {
    this._places.clear();
  }

  /** The list in the places that it has had, or, when there are new ones in it, as it is. */
  keep(list: readonly T[]): T[] {
    const placeOf = (one: T) => this._places.get(this.keyOf(one));
    const isKnown = list.every((one) => placeOf(one) !== undefined);
    const kept = isKnown ? list.toSorted((a, b) => placeOf(a)! - placeOf(b)!) : [...list];
    this._places = new Map(kept.map((one, place) => [this.keyOf(one), place]));
    return kept;
  }
}
