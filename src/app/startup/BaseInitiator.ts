import { EventDispatcher } from '../../kit/events/EventDispatcher';

export const InitiatorEvent = { COMPLETE: 'complete', PROGRESS: 'progress', ERROR: 'error' } as const;

/** One step of the start-up. It tells by events how it goes. */
export class BaseInitiator extends EventDispatcher {
  protected parameters: readonly unknown[] | undefined;

  get name() {
    return 'BaseInitiator';
  }

  startup(parameters: readonly unknown[]) {
    this.parameters = parameters;
  }

  protected _allComplete() {
    this.event(InitiatorEvent.COMPLETE);
  }

  destroy() {
    this.offAll();
    this.parameters = undefined;
  }
}
