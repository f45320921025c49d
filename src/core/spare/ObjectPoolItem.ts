/** A pool of reusable objects of one class; the one returned last goes out first. */
export class ObjectPoolItem<T extends object> {
  private readonly _free: T[] = [];
  private readonly _max: number;
  private _out = 0;

  /** With a count, the objects are made at once and never become more; without, it grows as needed. */
  constructor(
    private readonly _type: new () => T,
    count = 0,
  ) {
    this._max = count;
    for (let i = 0; i < count; i++) this._free.unshift(new _type());
  }

  /** How many are handed out. */
  get poolLen(): number {
    return this._out;
  }

  getInstance(): T {
    const free = this.getExistingIns();
    if (free) return free;
    if (this.isFull) throw `对象池达到上限不能再创建了,${this._type.name}`;
    this._out++;
    return new this._type();
  }

  /** A free object, or null; never makes one. */
  getExistingIns(): T | null {
    const free = this._free.pop();
    if (!free) return null;
    this._out++;
    return free;
  }

  /** Counts an object made elsewhere as handed out by this pool. */
  addObject(object: T) {
    this.check(object);
    if (!this.isFull) this._out++;
  }

  returnObject(object: T): boolean {
    this.check(object);
    if (!this._out) return false;
    this._out--;
    this._free.push(object);
    return true;
  }

  private get isFull() {
    return this._max > 0 && this._out + this._free.length >= this._max;
  }

  private check(object: T) {
    console.assert(object instanceof this._type, '类型不对应');
  }
}
