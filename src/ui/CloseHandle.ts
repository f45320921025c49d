import type { Node } from '../kit/display/Node';
import type { UIBase } from './UIBase';

/** Makes a button close its window, or do something else instead. */
export class CloseHandle {
  constructor(window: UIBase, button: Node, handler?: () => void) {
    button.on('click', window, () => (handler ? handler.call(window) : window.hide()));
  }
}
