import type { Node } from '../../kit/display/Node';
import type { Listener } from '../../kit/events/Handler';
import { MessageManager as Used } from '../MessageManager';

/** `MessageManager` with a look at nodes that leave the stage. */
export class MessageManager extends Used {
  /** Calls the listener whenever the node leaves the stage, also by way of an ancestor. */
  static onRemoveFromStage(target: Node, caller: unknown, listener: Listener, args?: unknown[]) {
    target.on('undisplay', caller, listener, args);
  }

  static clearRemoveFromStage(target: Node, caller: unknown, listener: Listener) {
    target.off('undisplay', caller, listener);
  }
}
