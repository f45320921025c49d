type Listener<A extends unknown[]> = (...values: A) => void;

interface ListenerData<A extends unknown[]> {
  readonly owner: unknown;
  readonly listener: Listener<A>;
  readonly priority: number;
  once: boolean;
}

/** A signal with several listeners. The lower priority is called first. */
export class ObserversHandler<A extends unknown[] = []> {
  /** Replaced and never changed, so that a dispatch goes through the list that it began with. */
  private _listeners: readonly ListenerData<A>[] = [];

  add(owner: unknown, listener: Listener<A>, priority = 0, once = false) {
    const known = this.find(owner, listener);
    if (known) {
      known.once = once;
      return;
    }
    const listeners = [...this._listeners, { owner, listener, priority, once }];
    this._listeners = listeners.sort((a, b) => a.priority - b.priority);
  }

  remove(owner: unknown, listener: Listener<A>): Listener<A> {
    const known = this.find(owner, listener);
    this._listeners = this._listeners.filter((other) => other !== known);
    return listener;
  }

  private find(owner: unknown, listener: Listener<A>) {
    return this._listeners.find((known) => known.owner === owner && known.listener === listener);
  }

  dispatch(...values: A) {
    for (const { owner, listener, once } of this._listeners) {
      if (once) this.remove(owner, listener);
      listener.apply(owner, values);
    }
  }

  reset() {
    this._listeners = [];
  }

  /** A dispatch that is under way still reaches all of its listeners. */
  dispose() {
    this.reset();
  }
}
