import type { Listener } from '../events/Handler';

/** Values kept under a receiver and a function. */
export class CallMap<T> {
  private readonly callers = new Map<unknown, Map<Listener, T>>();
  /** Emptied maps for the next receivers: calls come and go every frame. */
  private readonly spare: Map<Listener, T>[] = [];

  get(caller: unknown, method: Listener): T | undefined {
    return this.callers.get(caller)?.get(method);
  }

  set(caller: unknown, method: Listener, value: T): void {
    let methods = this.callers.get(caller);
    if (!methods) {
      methods = this.spare.pop() ?? new Map();
      this.callers.set(caller, methods);
    }
    methods.set(method, value);
  }

  delete(caller: unknown, method: Listener): void {
    const methods = this.callers.get(caller);
    if (methods?.delete(method) && !methods.size) {
      this.callers.delete(caller);
      if (this.spare.length < 64) this.spare.push(methods);
    }
  }

  /** What one receiver has. Entries may be deleted while walking through it. */
  of(caller: unknown): Iterable<T> {
    return this.callers.get(caller)?.values() ?? [];
  }
}
