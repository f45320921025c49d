/**
 * The order of a list while it is looked at. What changes would sort it anew, but the next press is to find what it
 * aims at. What comes newly takes the place of what has gone, or the end.
 */
export class KeptPlaces<T> {
  private _places = new Map<unknown, number>();

  constructor(private readonly keyOf: (one: T) => unknown) {}

  forget() {
    this._places.clear();
  }

  /** The list in the places that it has had. One that holds mostly others is another list, and stays as it is. */
  keep(list: readonly T[]): T[] {
    const known = list.filter((one) => this._places.has(this.keyOf(one)));
    const kept = known.length * 2 < list.length ? [...list] : this.settle(list, new Set(known));
    this._places = new Map(kept.map((one, place) => [this.keyOf(one), place]));
    return kept;
  }

  private settle(list: readonly T[], known: ReadonlySet<T>): T[] {
    const taken = new Set([...known].map((one) => this._places.get(this.keyOf(one))));
    const free = [...this._places.values()].filter((place) => !taken.has(place));
    const places = new Map(
      list.map((one) => [
        one,
        known.has(one) ? this._places.get(this.keyOf(one))! : (free.shift() ?? Infinity),
      ]),
    );
    // Two at the end stay in their order: they differ by nothing.
    return list.toSorted((a, b) => (places.get(a) === places.get(b) ? 0 : places.get(a)! - places.get(b)!));
  }
}
