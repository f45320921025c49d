// What a window says, node by node, so that two looks at it can be compared.
import { List } from '../../src/kit/display/List';
import type { Node } from '../../src/kit/display/Node';
import { contentOf } from '../contentOf';
import { type Place, windowOf } from './desk';

/** What each node shows, by its path in the window. */
export type Look = Record<string, string>;

function note(node: Node, path: string, look: Look) {
  if (!node.visible || !node.alpha) return;
  const content = [...contentOf(node), node.disabled && 'disabled', node.grayed && 'gray'].filter(Boolean);
  if (content.length) look[path] = content.join(', ');
  const count: Record<string, number> = {};
  // A list takes its cells from those that it has, in any order.
  const children =
    node.parent instanceof List ? node.children.toSorted((a, b) => a.y - b.y || a.x - b.x) : node.children;
  for (const child of children) {
    const name = child.name || child.constructor.name;
    count[name] = (count[name] ?? 0) + 1;
    note(child, `${path} > ${name}${count[name] > 1 ? `[${count[name] - 1}]` : ''}`, look);
  }
}

/** Nothing for a window that is not open. */
export function lookAt(place: Place): Look | undefined {
  const view = windowOf(place)?.getView();
  if (!view) return undefined;
  const look: Look = {};
  note(view, place.name, look);
  return look;
}
