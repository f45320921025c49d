import type { Store } from './Store';

const PLACE_DIGITS = 9;

/**
 * Records of one kind, by name. They are plain data, changed by whoever asks for them: so what was asked for is compared
 * with the file when the realm is written next, and nothing else is.
 */
export class Records<T> extends Map<string, T> {
  private _touched = new Set<string>();
  /** Their order, which the file keeps: of two equals the older leads. */
  private readonly _places = new Map<string, number>();
  private _nextPlace = 0;

  constructor(
    readonly kind: string,
    private readonly _store: Store,
  ) {
    super();
  }

  override get(name: string): T | undefined {
    this.touch(name);
    return super.get(name);
  }

  override set(name: string, value: T): this {
    this.touch(name);
    return super.set(name, value);
  }

  override delete(name: string): boolean {
    this.touch(name);
    return super.delete(name);
  }

  /** For who holds a record, and is about to change it. */
  touch(name: string) {
    if (!this._store.isLooking) this._touched.add(name);
  }

  get touched(): ReadonlySet<string> {
    return this._touched;
  }

  /** What has been touched since this was last asked. */
  takeTouched(): ReadonlySet<string> {
    const touched = this._touched;
    this._touched = new Set();
    return touched;
  }

  /** As the file holds it; undefined for what is gone. */
  textOf(name: string): string | undefined {
    return JSON.stringify(super.get(name));
  }

  /** Under which the file has it, such as "character 000000031 1000001". */
  keyOf(name: string): string {
    const place = this._places.get(name) ?? this._nextPlace++;
    this._places.set(name, place);
    return `${this.kind} ${String(place).padStart(PLACE_DIGITS, '0')} ${name}`;
  }

  /** Takes a record over from the file. They come in the order of their keys. */
  load(place: number, name: string, text: string) {
    this._places.set(name, place);
    this._nextPlace = place + 1;
    super.set(name, JSON.parse(text) as T);
  }
}
