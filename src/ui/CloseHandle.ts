import type { Node } from '../kit/display/Node';
import type { UIBase } from './UIBase';

/** Makes a button close its window, or do something else instead. */
export class CloseHandle {
  /** All that close a window. */
  static readonly buttons = new WeakSet<Node>();

  constructor(window: UIBase, button: Node, handler?: () => void) {
    CloseHandle.buttons.add(button);
    button.on('click', window, () => (handler ? handler.call(window) : window.stepBack()));
  }
}
