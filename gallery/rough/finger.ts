// Taps as the page's own pointer events, so that the stage decides what they hit.
import type { Node, Point } from '../../src/kit/display/Node';
import { Tab } from '../../src/kit/display/Tab';
import { stage } from '../../src/kit/stage/Stage';
import { MainModuleBtn } from '../../src/ui/frame/MainModuleBtn';

/** Where a node is tried, as shares of its size: its middle may lie under a child with a use of its own. */
const SPOTS = [
  [0.5, 0.5],
  [0.15, 0.15],
  [0.85, 0.85],
];

const listens = ({ listeners }: Node) => listeners.has('click') || listeners.has('down');

export function touch(type: 'down' | 'move' | 'up', { x, y }: Point) {
  const { pageScale, canvas } = stage;
  const place = { clientX: x / pageScale, clientY: y / pageScale };
  const event = new PointerEvent(`pointer${type}`, { ...place, pointerType: 'touch', bubbles: true });
  canvas.dispatchEvent(Object.defineProperty(event, 'timeStamp', { value: performance.now() }));
}

export function tap(point: Point) {
  touch('down', point);
  touch('up', point);
}

/** A point of the stage at which a tap reaches the node before any other listener. */
export function spotOf(node: Node): Point | undefined {
  return SPOTS.map(([x, y]) => node.localToGlobal(node.width * x, node.height * y)).find(({ x, y }) => {
    if (!stage.hitTest(x, y)) return false;
    let hit: Node | null = stage.hitAt(x, y);
    while (hit && hit !== node && !listens(hit)) hit = hit.parent;
    return hit === node;
  });
}

/** All that shows in a node, and the node itself. */
export const nodesIn = (node: Node): Node[] =>
  node.visible ? [node, ...node.children.flatMap(nodesIn)] : [];

/** All that shows in a node and listens to taps, covered or not. */
export function controlsIn(node: Node): Node[] {
  if (!node.visible || node.disabled || node.mouseEnabled === false) return [];
  return [...(listens(node) ? [node] : []), ...node.children.flatMap(controlsIn)];
}

export function ancestry(node: Node | null): Node[] {
  return node?.parent ? [...ancestry(node.parent), node] : [];
}

/** Of the window's frame, or of its page. */
export const isTab = (node: Node) =>
  ancestry(node).some((one) => one instanceof Tab || one instanceof MainModuleBtn);

/** By its class, or by the name of its layout. */
export const kindOf = ({ constructor: type }: Node) =>
  type.name === 'type' && 'viewName' in type ? String(type.viewName).split('.').at(-1)! : type.name;

/** Tells a reader which node it is. Cells of one list have the same. */
export const pathOf = (node: Node) =>
  ancestry(node)
    .map((one) => ('getCell' in (one.parent?.parent ?? {}) ? '' : one.name) || kindOf(one))
    .filter((name) => !['Node', 'Box'].includes(name))
    .join(' > ');
