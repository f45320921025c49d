import type { Node } from '../kit/display/Node';
import { stage } from '../kit/stage/Stage';

/**
 * Something that takes presses reaches down over a view from a layer above its own: a window, a question, or the shade around
 * them.
 */
export function isBeneath(view: Node): boolean {
  const { x, y } = view.localToGlobal(view.width / 2, 0);
  const layerOf = (node: Node) => stage.children.findIndex((layer) => layer.contains(node));
  return layerOf(stage.hitAt(x, y)) > layerOf(view);
}
