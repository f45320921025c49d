import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';

/** Moves a button among its sisters. For a moment it takes no press there, which was meant for the one before. */
export function placeButton(button: Node, x: number, y: number) {
  if (button.x === x && button.y === y) return;
  button.pos(x, y);
  if (button.onStage) stage.pointer.hasMoved(button);
}
