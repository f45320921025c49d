/*
 * A base for event handlers: a subclass overrides the list of events and the receiver, and hears
 * nothing until registerEvents is called.
 */
import type { BaseEvent } from '../../base/EventDispatcher';
import * as ModuleEventManager from '../base/ModuleEventManager';

/** Handles the module events that it names. */
export class Processor {
  getName(): string {
    throw new Error('process必须复写命名');
  }

  listenModuleEvents(): BaseEvent[] | null {
    return null;
  }

  receivedModuleEvent(_event: BaseEvent) {}

  registerEvents() {
    const events = this.listenModuleEvents();
    // The method goes unbound, with the processor as its owner.
    if (events?.length) ModuleEventManager.addEvents(events, this.receivedModuleEvent, this);
  }

  getHanderMap() {
    return new Map<string, unknown>();
  }
}
