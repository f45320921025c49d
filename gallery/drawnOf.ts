import { Image } from '../src/kit/display/Image';
import { Label } from '../src/kit/display/Label';
import type { Node } from '../src/kit/display/Node';
import { RichText } from '../src/kit/display/RichText';
import { contentOf } from './contentOf';

/** What tells how a node looks and whether it takes a press, beside its place and size. */
const MANNERS = [
  ...(['alpha', 'rotation', 'scaleX', 'scaleY', 'blend', 'clip', 'gray', 'disabled'] as const),
  ...(['mouseEnabled', 'mouseThrough', 'tint', 'sizeGrid', 'color', 'fontSize', 'bold', 'stroke'] as const),
  ...(['strokeColor', 'align', 'valign', 'wordWrap', 'maxLines', 'leading', 'letterSpacing'] as const),
  ...(['underline', 'labelSize', 'labelColors'] as const),
];

const usual: object = new Label();
const usualPicture: object = new Image();
const get = (of: object, key: string): unknown => (of as Record<string, unknown>)[key];
const isUsual = (key: string, value: unknown) =>
  [undefined, 'normal', get(usual, key), get(usualPicture, key)].includes(value);

/** Each node that shows, below the one that holds it: place, size, and whatever isn't as in a plain one. */
export function* drawnOf(node: Node, indent = ''): Generator<string[]> {
  if (!node.visible) return;
  const size = [node.width, node.height].map(Math.round);
  const place = indent && `at ${Math.round(node.x)} ${Math.round(node.y)}`;
  const manners = MANNERS.filter((key) => !isUsual(key, get(node, key))).map(
    (key) => `${key} ${String(get(node, key))}`,
  );
  const content = contentOf(node).filter(Boolean).map(String);
  const isText = node instanceof Label || node instanceof RichText;
  const kind = node.name || (isText ? 'text' : node instanceof Image ? 'picture' : 'box');
  yield [`${indent}${kind}`, place, `size ${size.join(' ')}`, ...content, ...manners].filter(Boolean);
  for (const child of node.children) yield* drawnOf(child, `${indent}  `);
}
