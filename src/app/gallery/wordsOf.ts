import { Button } from '../../kit/display/Button';
import { Image } from '../../kit/display/Image';
import { List } from '../../kit/display/List';
import { Node, type NodeProps } from '../../kit/display/Node';
import { TextNode } from '../../kit/display/TextNode';
import { contentOf } from './contentOf';

/** Buttons and panels, as every window has them. */
const OF_THE_HOUSE = /^Common\/[\w/]+\.png$/;
const OF_THE_FRAME = /^assets\/ui\/commonModule\/[\w/]+\.png$/;

/** They are as long as what stands on them. */
const GROUNDS = /(mc_bg|img_bg|img_band)$/;
const WHITE = '#ffffff';

/** The others of a list are like them. */
export const SOME_ROWS = 3;

/** What each node was made with. Layouts hand it over by `Object.assign`, and nobody else keeps it. */
const given = new WeakMap<object, NodeProps & { color?: string; skin?: string }>();
const { assign } = Object;
Object.assign = (target: object, ...sources: object[]) => {
  if (target instanceof Node && !given.has(target)) given.set(target, sources[0]);
  return assign(target, ...sources) as object;
};

function* namedIn(node: Node, path = ''): Generator<[path: string, node: Node]> {
  if (!node.visible) return;
  const here = node.name ? `${path} ${node.name}`.trim() : path;
  if (node.name) yield [here, node];
  const children = node instanceof List ? node.cells.slice(0, SOME_ROWS) : node.children;
  for (const child of children) yield* namedIn(child, here);
}

/** What a view says where its layout leaves it to the code, by the names of nodes. */
export function* wordsOf(view: Node): Generator<string> {
  for (const [path, node] of namedIn(view)) {
    const state = node.disabled ? 'disabled' : node.gray && 'gray';
    const { color: plain = WHITE, skin } = given.get(node) ?? {};
    const color = node instanceof TextNode && node.color !== plain && node.color;
    const content = [...contentOf(node), state].filter(Boolean).join(', ');
    // One that the code has chosen tells something.
    const isPlain = OF_THE_FRAME.test(content) || (OF_THE_HOUSE.test(content) && content === skin);
    if (content && !isPlain) yield `${path}: ${[content, color].filter(Boolean).join(', ')}`;
  }
}

/** How long the code has made a bar, and how pale a picture. */
export function* barsOf(view: Node): Generator<string> {
  for (const [path, node] of namedIn(view)) {
    if (!(node instanceof Image) || node instanceof Button || GROUNDS.test(path)) continue;
    const { alpha = 1, width } = given.get(node) ?? {};
    if (node['_width'] >= 0 && node['_width'] !== width) yield `${path}: ${Math.round(node.width)} wide`;
    if (node.alpha !== alpha) yield `${path}: ${Math.round(node.alpha * 100)} % opaque`;
  }
}
