/** Something that several users share; its cache destroys it some time after the last of them has let go. */
export abstract class ResCount {
  /** Collection passes, 20 seconds apart, for which a resource without users is kept. */
  static readonly GCTime = 12;

  idleTime = 0;
  private _useNum = 0;

  get useNum() {
    return this._useNum;
  }

  set useNum(count: number) {
    this._useNum = count;
    if (count === 0) this.idleTime = 0;
  }

  /** Gives one use back; after the last one the next collection pass destroys the resource. */
  clearUseNum() {
    if (--this._useNum <= 0) this.idleTime = ResCount.GCTime;
  }

  abstract destory(): void;
}
