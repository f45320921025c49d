// Listeners are called with whatever their event carries, so their parameters cannot be typed here.
// eslint-disable-next-line typescript/no-explicit-any
export type Listener = (...args: any[]) => unknown;

/** A call to be made later: a receiver, a function and the arguments that come first. */
export class Handler {
  private _done = false;

  constructor(
    readonly caller: unknown,
    readonly method: Listener,
    readonly args?: unknown[],
    /** Runs a single time; later runs do nothing. */
    readonly once = true,
  ) {}

  /** Calls with the bound arguments first; an array is spread, and nothing adds nothing. */
  runWith(data?: unknown): unknown {
    if (this.once) {
      if (this._done) return undefined;
      this._done = true;
    }
    return call(this.caller, this.method, this.args, data);
  }
}

/** How every event, timer and handler reaches its function: bound arguments, then the data. */
export function call(caller: unknown, method: Listener, args: unknown[] | undefined, data: unknown): unknown {
  if (data === undefined) return args ? method.apply(caller, args) : method.call(caller);
  if (Array.isArray(data)) return method.apply(caller, args ? args.concat(data) : data);
  return args ? method.call(caller, ...args, data) : method.call(caller, data);
}
