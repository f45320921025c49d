// Finds texts that lie over each other, such as a value on the words before it, and those that leave their row, their card or their window.
import { Image } from '../src/kit/display/Image';
import type { Node } from '../src/kit/display/Node';
import { TextNode } from '../src/kit/display/TextNode';
import { stage } from '../src/kit/stage/Stage';
import { pathOf, type Unfit } from './thumbSizes';

/** On the stage. */
interface Box {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

interface Words extends Box {
  node: TextNode;
  text: string;
  /** The innermost ground on which it is written. */
  ground?: Box;
}

/** Signs fill so much of their line, and end so far above it. */
const INK = { height: 0.62, top: 0.18 };
/** Stage pixels by which a frame, or a title on it, may hang over. */
const RIM = 24;
/** Stage pixels that nobody sees. */
const TOUCH = 2;

const shared = (a: Box, b: Box): Box => ({
  left: Math.max(a.left, b.left),
  right: Math.min(a.right, b.right),
  top: Math.max(a.top, b.top),
  bottom: Math.min(a.bottom, b.bottom),
});
const isSeen = ({ left, right, top, bottom }: Box) => right - left > TOUCH && bottom - top > TOUCH;

function boxOf(node: Node, x = 0, y = 0, width = node.width, height = node.height): Box {
  const [from, to] = [node.localToGlobal(x, y), node.localToGlobal(x + width, y + height)];
  return { left: from.x, right: to.x, top: from.y, bottom: to.y };
}

const covers = (a: Box, b: Box) =>
  a.left <= b.left && a.right >= b.right && a.top <= b.top && a.bottom >= b.bottom;

/** The picture that fills a node, such as that of a row or a card. */
function groundOf(node: Node): Box | undefined {
  const own = boxOf(node);
  return node.children
    .filter((child) => child instanceof Image && child.visible)
    .map((child) => boxOf(child))
    .find((picture) => covers(picture, own));
}

function collect(node: Node, window: Box, found: Words[], below?: Box) {
  if (!node.visible || !node.alpha) return;
  const seen = node.clip ? shared(window, boxOf(node)) : window;
  const ground = groundOf(node) ?? below;
  if (node instanceof TextNode) {
    node['eachPiece'](({ run, text, width }, x, y, line) => {
      if (run.picture || !text.trim()) return;
      // The right half of a wide colon or comma is empty.
      const ink = /[：，。；]$/.test(text) ? width - node.fontSize / 2 : width;
      const box = boxOf(node, x, y - node.scrollY + line.height * INK.top, ink, line.height * INK.height);
      if (isSeen(shared(box, seen))) found.push({ node, text, ground, ...shared(box, seen) });
    });
  }
  for (const child of node.children) collect(child, seen, found, ground);
}

/** Of all that shows in a window. */
export function misplacedTexts(window: Node): Unfit[] {
  const words: Words[] = [];
  collect(window, { left: 0, top: 0, right: stage.width, bottom: stage.height }, words);
  const overlaps = words.flatMap((one, i) =>
    words
      .slice(i + 1)
      .filter((other) => other.node !== one.node && isSeen(shared(one, other)))
      .map((other) => ({ path: pathOf(other.node), what: `"${other.text}" lies over "${one.text}"` })),
  );
  const frame = boxOf(window, -RIM, -RIM, window.width + 2 * RIM, window.height + 2 * RIM);
  const isIn = ({ left, right, top, bottom }: Box) =>
    left >= frame.left && right <= frame.right && top >= frame.top && bottom <= frame.bottom;
  const outside = words
    .filter((one) => !isIn(one))
    .map(({ node, text }) => ({ path: pathOf(node), what: `"${text}" is out of its window` }));
  const hanging = words
    .filter(
      ({ left, right, ground }) => ground && (left < ground.left - TOUCH || right > ground.right + TOUCH),
    )
    .map(({ node, text }) => ({ path: pathOf(node), what: `"${text}" hangs out of its ground` }));
  return [...overlaps, ...hanging, ...(window.width && window.height ? outside : [])];
}
