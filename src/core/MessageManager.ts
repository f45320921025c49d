import type { Node } from '../kit/display/Node';
import { EventDispatcher } from '../kit/events/EventDispatcher';
import type { Listener } from '../kit/events/Handler';

/**
 * The one app-wide event bus. Events are delivered at once, so whatever a listener does is done when `event`
 * returns. Keys are members of `EventEnum`, window requests (a window's name and a suffix of `UIBase`) and
 * the socket's events.
 */
export class MessageManager {
  static readonly dispatcher = new EventDispatcher();

  static on(type: string, caller: unknown, listener: Listener, args?: unknown[]) {
    this.dispatcher.on(type, caller, listener, args);
  }

  /** For a single delivery. */
  static once(type: string, caller: unknown, listener: Listener, args?: unknown[]) {
    this.dispatcher.once(type, caller, listener, args);
  }

  /** An array becomes several arguments; wrap it in another one to hand it over whole. */
  static event(type: string, data?: unknown) {
    this.dispatcher.event(type, data);
  }

  static off(type: string, caller: unknown, listener: Listener, onceOnly = false) {
    this.dispatcher.off(type, caller, listener, onceOnly);
  }

  /** Calls the listener whenever the node leaves the stage, also by way of an ancestor. */
  static onRemoveFromStage(target: Node, caller: unknown, listener: Listener, args?: unknown[]) {
    target.on('undisplay', caller, listener, args);
  }

  static clearRemoveFromStage(target: Node, caller: unknown, listener: Listener) {
    target.off('undisplay', caller, listener);
  }
}
