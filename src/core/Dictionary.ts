/** Pairs in the order they were added. Keys are compared strictly: 5 and "5" are two keys. */
export class Dictionary<K, V> {
  private readonly _keys: K[] = [];
  private readonly _values: V[] = [];
  /**
   * Holds each key's place in both lists, so a key and its value must stay at the same index.
   */
  private readonly _index = new Map<K, number>();
  /** The living lists, not copies. */
  readonly keys: readonly K[] = this._keys;
  readonly values: readonly V[] = this._values;

  set(key: K, value: V) {
    const index = this._index.get(key);
    if (index !== undefined) {
      // A key that is set again keeps its old place.
      this._values[index] = value;
      return;
    }
    this._index.set(key, this._keys.length);
    this._keys.push(key);
    this._values.push(value);
  }

  get(key: K): V | undefined {
    const index = this._index.get(key);
    return index === undefined ? undefined : this._values[index];
  }

  indexOf(key: K): number {
    return this._index.get(key) ?? -1;
  }

  remove(key: K): boolean {
    const index = this._index.get(key);
    if (index === undefined) return false;
    this._index.delete(key);
    this._keys.splice(index, 1);
    this._values.splice(index, 1);
    // The later pairs have moved down by one: with a, b, c, removing b puts c at 1, where the
    // index still says 2.
    for (let i = index; i < this._keys.length; i++) this._index.set(this._keys[i], i);
    return true;
  }

  clear() {
    this._index.clear();
    // Emptied in place, because `keys` and `values` are these same arrays.
    this._keys.length = 0;
    this._values.length = 0;
  }
}
