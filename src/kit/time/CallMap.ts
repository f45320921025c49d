import type { Listener } from '../events/Handler';

export interface Call<T> {
  readonly caller: unknown;
  readonly method: Listener;
  /** The same receiver's next call; only the map sets it. */
  sibling: T | undefined;
}

/** Calls, found by receiver and function. They come and go in every frame, so a receiver's are a chain, not a map. */
export class CallMap<T extends Call<T>> {
  private readonly chains = new Map<unknown, T>();

  get(caller: unknown, method: Listener): T | undefined {
    let call = this.chains.get(caller);
    while (call && call.method !== method) call = call.sibling;
    return call;
  }

  /** Where a receiver's chain begins. */
  firstOf(caller: unknown): T | undefined {
    return this.chains.get(caller);
  }

  /** In place of the one with the same receiver and function, which is answered. */
  put(call: T): T | undefined {
    const earlier = this.get(call.caller, call.method);
    call.sibling = this.chains.get(call.caller);
    this.chains.set(call.caller, call);
    if (earlier) this.delete(earlier);
    return earlier;
  }

  /** It keeps its sibling, so that a walk along the chain can go on. */
  delete(call: T): void {
    let before = this.chains.get(call.caller);
    if (before === call) {
      if (call.sibling) this.chains.set(call.caller, call.sibling);
      else this.chains.delete(call.caller);
      return;
    }
    while (before && before.sibling !== call) before = before.sibling;
    if (before) before.sibling = call.sibling;
  }
}
