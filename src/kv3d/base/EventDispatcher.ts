export class BaseEvent {
  /** A character's mesh has loaded, a clip or an effect has come to its end. */
  static readonly COMPLETE = 'complete';

  target: EventDispatcher | null = null;

  constructor(readonly type: string) {}
}

export type EventListener = (event: BaseEvent) => void;

interface Entry {
  type: string;
  listener: EventListener;
  owner: unknown;
}

const NOBODY: readonly Entry[] = [];

export class EventDispatcher {
  /** The list is replaced, never changed, so that a running dispatch keeps the one it began with. */
  private _entries = NOBODY;

  /** A listener is known by its function and its owner together. */
  addEventListener(type: string, listener: EventListener, owner: unknown) {
    if (this.indexOfListener(type, listener, owner) >= 0) return;
    this._entries = this._entries.toSpliced(this._entries.length, 0, { type, listener, owner });
  }

  removeEventListener(type: string, listener: EventListener, owner: unknown) {
    const index = this.indexOfListener(type, listener, owner);
    if (index >= 0) this._entries = this._entries.length > 1 ? this._entries.toSpliced(index, 1) : NOBODY;
  }

  dispatchEvent(event: BaseEvent) {
    const entries = this._entries;
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!;
      // Not to one that a listener before it has removed.
      if (entry.type !== event.type || !this._entries.includes(entry)) continue;
      event.target = this;
      entry.listener.call(entry.owner, event);
    }
  }

  protected removeAllListeners() {
    this._entries = NOBODY;
  }

  private indexOfListener(type: string, listener: EventListener, owner: unknown) {
    for (let i = 0; i < this._entries.length; i++) {
      const entry = this._entries[i]!;
      if (entry.type === type && entry.listener === listener && entry.owner === owner) return i;
    }
    return -1;
  }
}
