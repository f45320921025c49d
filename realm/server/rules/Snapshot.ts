/** How plain data stood at a moment. It is put back in place, so whoever holds a part of it holds the right one. */
export class Snapshot {
  /** Each object and list that was reached, with a flat copy. */
  private readonly _copies = new Map<object, object>();

  /** What has been noted already stays as it was then. */
  note(value: unknown) {
    if (typeof value !== 'object' || !value || this._copies.has(value)) return;
    const copy = Array.isArray(value) ? [...value] : { ...value };
    this._copies.set(value, copy);
    for (const inner of Object.values(copy)) this.note(inner);
  }

  /** Takes over from a later snapshot what this one has not noted. */
  include(later: Snapshot) {
    for (const [value, copy] of later._copies) if (!this._copies.has(value)) this._copies.set(value, copy);
  }

  restore() {
    for (const [value, copy] of this._copies) {
      if (Array.isArray(value)) value.length = 0;
      for (const key of Object.keys(value)) if (!Object.hasOwn(copy, key)) Reflect.deleteProperty(value, key);
      Object.assign(value, copy);
    }
  }
}
