import { call, type Listener } from './Handler';

export interface Registration {
  readonly caller: unknown;
  readonly listener: Listener;
  readonly args?: unknown[];
  readonly once: boolean;
}

/**
 * Delivers events at once, in the order of subscription. The same receiver and function under one type
 * count once: registering them again replaces the earlier arguments. A listener that is removed during a
 * delivery is no longer called by it; one that is added waits for the next.
 */
export class EventDispatcher {
  /** Per event type, replaced and never changed in place, so that a running delivery keeps its own list. */
  readonly listeners = new Map<string, readonly Registration[]>();

  on(type: string, caller: unknown, listener: Listener, args?: unknown[]): this {
    return this.add(type, { caller, listener, args, once: false });
  }

  /** For a single delivery. */
  once(type: string, caller: unknown, listener: Listener, args?: unknown[]): this {
    return this.add(type, { caller, listener, args, once: true });
  }

  off(type: string, caller: unknown, listener: Listener, onceOnly = false): this {
    const list = this.listeners.get(type);
    const index = list ? indexOf(list, caller, listener) : -1;
    if (list && index >= 0 && (!onceOnly || list[index].once)) this.replace(type, list.toSpliced(index, 1));
    return this;
  }

  /** Removes all listeners of a type, or of every type. */
  offAll(type?: string): this {
    if (type === undefined) this.listeners.clear();
    else this.listeners.delete(type);
    return this;
  }

  /** Removes everything that one receiver registered. */
  offAllCaller(caller: unknown): this {
    for (const [type, list] of this.listeners) {
      if (list.some((one) => one.caller === caller)) {
        this.replace(
          type,
          list.filter((one) => one.caller !== caller),
        );
      }
    }
    return this;
  }

  hasListener(type: string): boolean {
    return this.listeners.has(type);
  }

  /** Answers whether anybody listened. An array is spread into several arguments. */
  event(type: string, data?: unknown): boolean {
    const list = this.listeners.get(type);
    if (!list) return false;
    for (let i = 0; i < list.length; i++) {
      const one = list[i];
      const current = this.listeners.get(type);
      if (current !== list && !(current && indexOf(current, one.caller, one.listener) >= 0)) continue;
      if (one.once) this.off(type, one.caller, one.listener);
      call(one.caller, one.listener, one.args, data);
    }
    return true;
  }

  private add(type: string, registration: Registration): this {
    const list = this.listeners.get(type) ?? [];
    const index = indexOf(list, registration.caller, registration.listener);
    this.replace(type, index < 0 ? [...list, registration] : list.with(index, registration));
    return this;
  }

  private replace(type: string, list: readonly Registration[]) {
    if (list.length) this.listeners.set(type, list);
    else this.listeners.delete(type);
  }
}

function indexOf(list: readonly Registration[], caller: unknown, listener: Listener) {
  for (let i = 0; i < list.length; i++) {
    if (list[i].listener === listener && list[i].caller === caller) return i;
  }
  return -1;
}
