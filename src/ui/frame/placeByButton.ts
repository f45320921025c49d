import type { Node } from '../../kit/display/Node';
import { LayoutManager } from '../LayoutManager';

/**
 * The middle of the button that takes a reward: right of the stage's middle, and above its lower edge, clear of the main screen's
 * buttons, which a late press would open.
 */
const place = { x: 387, bottom: 302 } as const;

/** Places a view so that its button is where all of its kind are: who presses on hits the next one, not the ground beside it. */
export function placeByButton(view: Node, button: Node) {
  const { scaleX: scale, width, height } = view;
  const middle = { x: button.width / 2, y: button.height / 2 };
  for (let node: Node | null = button; node && node !== view; node = node.parent) {
    middle.x += node.x;
    middle.y += node.y;
  }
  LayoutManager.add(
    view,
    1,
    2,
    place.x - (middle.x - width / 2) * scale,
    (height - middle.y) * scale - place.bottom,
  );
}
