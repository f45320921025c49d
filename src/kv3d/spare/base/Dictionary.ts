/** A lookup that also keeps its keys and values as lists, in the order in which they were added. */
export class Dictionary<K, V> {
  private _lookup = new Map<K, V>();
  private _keys: K[] = [];
  private _values: V[] = [];

  constructor(pairs: readonly { key: K; value: V }[] = []) {
    for (const { key, value } of pairs) this.add(key, value);
  }

  /** A key that is there already is listed once more; the lookup holds its last value. */
  add(key: K, value: V) {
    this._lookup.set(key, value);
    this._keys.push(key);
    this._values.push(value);
  }

  get(key: K) {
    return this._lookup.get(key);
  }

  /** Whether the key's value counts as true. */
  has(key: K) {
    return Boolean(this._lookup.get(key));
  }

  containsKey(key: K) {
    return this._lookup.has(key);
  }

  remove(key: K) {
    if (!this._lookup.delete(key)) return;
    const index = this._keys.indexOf(key);
    this._keys.splice(index, 1);
    this._values.splice(index, 1);
  }

  keys(): readonly K[] {
    return this._keys;
  }

  values(): readonly V[] {
    return this._values;
  }

  toLookup() {
    return this;
  }
}
