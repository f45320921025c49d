import { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import { contentOf } from './contentOf';

/** Buttons, panels and the frame, as every window has them. */
const OF_THE_HOUSE = /^(Common|assets\/ui\/commonModule)\/[\w/]+\.png$/;

/** The others of a list are like them. */
export const SOME_ROWS = 3;

/** What a view says where its layout leaves it to the code, by the names of nodes. */
export function* wordsOf(node: Node, path = ''): Generator<string> {
  if (!node.visible) return;
  const here = node.name ? `${path} ${node.name}`.trim() : path;
  const state = node.disabled ? 'disabled' : node.gray && 'gray';
  const content = node.name && [...contentOf(node), state].filter(Boolean).join(', ');
  if (content && !OF_THE_HOUSE.test(content)) yield `${here}: ${content}`;
  const children = node instanceof List ? node.cells.slice(0, SOME_ROWS) : node.children;
  for (const child of children) yield* wordsOf(child, here);
}
