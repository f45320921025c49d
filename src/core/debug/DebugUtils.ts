import { Single, single } from '../single';
import { Trace } from '../Trace';

/** Times pieces of code for developers; off until `isOpen(true)`. */
export class DebugUtils extends Single {
  static get instance() {
    return single(DebugUtils);
  }

  private _isDebug = false;
  /** Shorter times are not worth a line; in ms. */
  private _threshold = 3;
  private readonly _starts = new Map<string, number>();

  get isDebug(): boolean {
    return this._isDebug;
  }

  isOpen(flag: boolean) {
    this._isDebug = flag;
  }

  setThreshold(milliseconds: number) {
    this._threshold = milliseconds;
  }

  start(key: string) {
    if (this._isDebug) this._starts.set(key, Date.now());
  }

  /** The time since `start`, also a second time; 0 when it was not started. */
  stop(key: string): number {
    const start = this._starts.get(key);
    if (!this._isDebug || start === undefined) return 0;
    const elapsed = Date.now() - start;
    if (elapsed > this._threshold) Log.trace(`${key}: ${elapsed}`);
    return elapsed;
  }
}

export class Log {
  /** Prints on local builds while the timing is switched on. */
  static trace(message: unknown, ...more: unknown[]) {
    if (DebugUtils.instance.isDebug) Trace.log(`[DebugLog]${String(message)}`, ...more);
  }
}
