import { EventDispatcher } from '../kit/events/EventDispatcher';
import type { Listener } from '../kit/events/Handler';
import type { EventData, EventName } from './EventEnum';

/** Hears an event: gets the arguments that were bound to it, then what the event carries. */
export type EventListener<K extends EventName, A extends unknown[] = []> = (
  ...data: [...A, ...EventData[K]]
) => unknown;

/**
 * The one app-wide event bus. Events are delivered at once, so whatever a listener does is done when `event`
 * returns. Their names are in `EventEnum`, and what they carry is in `EventData`.
 */
export class MessageManager {
  /** Also carries the requests to windows (a window's name and a suffix of `UIBase`), which `UIManager` types. */
  static readonly dispatcher = new EventDispatcher();

  static on<K extends EventName, const A extends unknown[] = []>(
    type: K,
    caller: unknown,
    listener: NoInfer<EventListener<K, A>>,
    args?: A,
  ) {
    this.dispatcher.on(type, caller, listener as Listener, args);
  }

  /** For a single delivery. */
  static once<K extends EventName, const A extends unknown[] = []>(
    type: K,
    caller: unknown,
    listener: NoInfer<EventListener<K, A>>,
    args?: A,
  ) {
    this.dispatcher.once(type, caller, listener as Listener, args);
  }

  /** Listeners get the arguments as they are given here: a list arrives as a list. */
  static event<K extends EventName>(type: K, ...data: EventData[K]) {
    this.dispatcher.event(type, data);
  }

  static off(type: EventName, caller: unknown, listener: Listener, onceOnly = false) {
    this.dispatcher.off(type, caller, listener, onceOnly);
  }
}
