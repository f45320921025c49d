export class BaseEvent {
  /** A character's mesh has loaded, a clip or an effect has come to its end. */
  static readonly COMPLETE = 'complete';

  target: EventDispatcher | null = null;

  constructor(readonly type: string) {}
}

export type EventListener = (event: BaseEvent) => void;

interface Entry {
  listener: EventListener;
  owner: unknown;
}

export class EventDispatcher {
  /** The lists are replaced, never changed, so that a running dispatch keeps the one it began with. */
  private _eventsMap: Map<string, readonly Entry[]> | null = null;

  /** A listener is known by its function and its owner together. */
  addEventListener(type: string, listener: EventListener, owner: unknown) {
    this._eventsMap ??= new Map();
    const entries = this._eventsMap.get(type) ?? [];
    if (entries.some((entry) => entry.listener === listener && entry.owner === owner)) return;
    this._eventsMap.set(type, [...entries, { listener, owner }]);
  }

  removeEventListener(type: string, listener: EventListener, owner: unknown) {
    const entries = this._eventsMap?.get(type);
    if (!entries) return;
    this._eventsMap!.set(
      type,
      entries.filter((entry) => entry.listener !== listener || entry.owner !== owner),
    );
  }

  dispatchEvent(event: BaseEvent) {
    const entries = this._eventsMap?.get(event.type);
    if (!entries?.length) return;
    event.target = this;
    for (let i = 0; i < entries.length; i++) {
      const entry = entries[i]!;
      // Not to one that a listener before it has removed.
      if (this._eventsMap?.get(event.type)?.includes(entry)) entry.listener.call(entry.owner, event);
    }
  }
}
