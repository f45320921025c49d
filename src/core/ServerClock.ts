/** Unlike `Date.now()` it goes on evenly when the device's clock is set. In ms since 1970 (UTC). */
const localTime = () => Math.round(performance.timeOrigin + performance.now());

/** Estimates the game server's clock from the times that its messages carry. All in ms since 1970 (UTC). */
export class ServerClock {
  private _accepted = 0;
  private _offset = 0;
  private _first = 0;

  get now(): number {
    return localTime() + this._offset;
  }

  /** Server time minus local time. */
  get offset(): number {
    return this._offset;
  }

  /** Time since the first server time arrived. */
  get duration(): number {
    return this.now - this._first;
  }

  /** Takes a server time unless it would turn the clock back; answers whether it was taken. */
  set(time: number): boolean {
    this._first ||= time;
    if (this._accepted && time <= this.now) return false;
    this._accepted = time;
    this._offset = time - localTime();
    return true;
  }
}

export const serverClock = new ServerClock();
