import { EventDispatcher, type BaseEvent, type EventListener } from '../../base/EventDispatcher';

const shared = new EventDispatcher();

/** The engine's own event bus, shared by its modules. */
export function addEvents(events: readonly BaseEvent[], listener: EventListener, owner: unknown) {
  for (const { type } of events) shared.addEventListener(type, listener, owner);
}

export function dispatchEvent(event: BaseEvent) {
  shared.dispatchEvent(event);
}
