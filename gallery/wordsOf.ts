import { Button } from '../src/kit/display/Button';
import { FrameAnimation } from '../src/kit/display/FrameAnimation';
import { Image } from '../src/kit/display/Image';
import { List } from '../src/kit/display/List';
import { Node, type NodeProps } from '../src/kit/display/Node';
import { TextNode } from '../src/kit/display/TextNode';
import { contentOf } from './contentOf';

/** Buttons and panels, as every window has them. */
const OF_THE_HOUSE = /^Common\/[\w/]+\.png$/;
const OF_THE_FRAME = /^assets\/ui\/commonModule\/[\w/]+\.png$/;

const WHITE = '#ffffff';

/** Most others of a list are like them. */
const SOME_ROWS = 3;

type Given = NodeProps & { color?: string; skin?: string };

/**
 * What each node was made with. Layouts hand it over by `Object.assign` before it has a parent, the innermost first, and
 * nobody else keeps it.
 */
const given = new WeakMap<object, Given>();
const { assign } = Object;
Object.assign = (target: object, ...sources: object[]) => {
  if (target instanceof Node && !target.parent) given.set(target, { ...given.get(target), ...sources[0] });
  return assign(target, ...sources) as object;
};

/** Every cell with an item hides, shows and colours some of its parts. */
const OF_ITEMS = /\b(lb_name|img_pahse|img_bg)$/;
/** Each thing has a picture and a colour of its own. */
const OF_ONE_THING = /^assets|\/color_/;

/** What says how a row is, not what it is about: grey, hidden or coloured parts, and the pictures of buttons. */
function* mannersOf(cell: Node): Generator<string> {
  for (const [path, node] of namedIn(cell, '', true)) {
    if (OF_ITEMS.test(path)) continue;
    const { color, skin } = node as { color?: string; skin?: string };
    const picture = skin && !OF_ONE_THING.test(skin) && skin;
    // Cells of a bag are called after what lies in them.
    yield [path.slice(cell.name.length), node.visible, node.disabled, node.gray, color, picture].join();
  }
}

/** The first rows of a list, and each that looks like none before it. */
export function tellingRows({ cells }: List): Node[] {
  const known = new Set<string>();
  return cells.filter((cell, i) => {
    const manner = [...mannersOf(cell)].join('\n');
    const isNew = cell.visible && !known.has(manner);
    known.add(manner);
    return i < SOME_ROWS || isNew;
  });
}

/** They have no name. Good things glow wherever they are shown. */
const isEffect = (node: Node) => node instanceof FrameAnimation && !/^$|EquipIconEffect/.test(node.source);

function* namedIn(node: Node, path = '', withHidden = false): Generator<[path: string, node: Node]> {
  if (!node.visible && !withHidden) return;
  const name = node.name || (isEffect(node) ? 'effect' : '');
  const here = name ? `${path} ${name}`.trim() : path;
  if (name) yield [here, node];
  if (!node.visible) return;
  const children = node instanceof List ? tellingRows(node) : node.children;
  for (const child of children) yield* namedIn(child, here, withHidden);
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

/** What the code has hidden, and what it shows that the layout hides. */
export function* hiddenOf(view: Node): Generator<string> {
  for (const [path, node] of namedIn(view, '', true)) {
    const { visible = true } = given.get(node) ?? {};
    if (node.visible !== visible && !OF_ITEMS.test(path)) yield `${path}: ${visible ? 'hidden' : 'shown'}`;
  }
}

const isSet = (edge?: number) => edge !== undefined;
/** Boxes are as large as what stands in them. */
const hasSize = (node: Node) =>
  node instanceof TextNode || (node instanceof Image && !(node instanceof Button));
/** They stand at the corner of whatever is red. */
const RED_DOT = /\bhongdian$/;

/** Where the code has put a node, how large it has made it, how pale or turned, and how long a list. */
export function* placesOf(view: Node): Generator<string> {
  for (const [path, node] of namedIn(view)) {
    if (RED_DOT.test(path) || (hasSize(node) && !contentOf(node)[0])) continue;
    const { x = 0, y = 0, width, height, alpha = 1, rotation = 0, ...docked } = given.get(node) ?? {};
    const { left, right, top, bottom, centerX, centerY } = docked;
    const isMoved =
      (node.x !== x && ![left, right, centerX].some(isSet)) ||
      (node.y !== y && ![top, bottom, centerY].some(isSet));
    const isWide =
      hasSize(node) && node['_width'] >= 0 && node['_width'] !== width && !(isSet(left) && isSet(right));
    const isHigh =
      hasSize(node) && node['_height'] >= 0 && node['_height'] !== height && !(isSet(top) && isSet(bottom));
    const words = [
      isMoved && `at ${Math.round(node.x)}, ${Math.round(node.y)}`,
      isWide && `${Math.round(node.width)} wide`,
      isHigh && `${Math.round(node.height)} high`,
      node.alpha !== alpha && `${Math.round(node.alpha * 100)} % opaque`,
      node.rotation !== rotation && `turned by ${Math.round(node.rotation)}`,
      node instanceof List && node.length > SOME_ROWS && `${node.length} rows`,
    ].filter(Boolean);
    if (words.length) yield `${path}: ${words.join(', ')}`;
  }
}
