/**
 * What a page is about, of several: the slot that is raised, the recipe that is made. The page proposes one, and keeps to it
 * then: only the player picks another. So no answer, red dot or lost line moves it, and a second press strikes what the first
 * has struck. A page has it from `UIBase.choice`.
 */
export class Choice<T> {
  private _value: T | undefined;

  /**
   * `_propose` answers nothing while the page can't tell yet; it is asked again then. `_isThere` answers false once the thing itself
   * has gone, and with it the choice.
   */
  constructor(
    private readonly _propose: () => T | undefined,
    private readonly _isThere: (value: T) => boolean,
  ) {}

  get value(): T | undefined {
    if (this._value !== undefined && !this._isThere(this._value)) this.forget();
    return (this._value ??= this._propose());
  }

  /** The player's own choice, or that of a link which he has followed. */
  pick(value: T) {
    this._value = value;
  }

  /** Answers how it becomes again what it is now. */
  keep(): () => void {
    const { _value } = this;
    return () => (this._value = _value);
  }

  /** The page proposes anew. */
  forget() {
    this._value = undefined;
  }
}
