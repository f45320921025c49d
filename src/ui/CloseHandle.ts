import type { Node } from '../kit/display/Node';
import type { UIBase } from './UIBase';

/** Makes a button close its window, or do something else instead. */
export class CloseHandle {
  /** All that close a window, with that. */
  static readonly buttons = new WeakMap<Node, UIBase>();

  constructor(window: UIBase, button: Node, handler?: () => void) {
    CloseHandle.buttons.set(button, window);
    button.on('click', window, () => (handler ? handler.call(window) : window.stepBack()));
  }
}
