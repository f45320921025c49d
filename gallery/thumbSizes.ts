// Finds what is too small on a phone, whatever the page's own size is.
import { Button } from '../src/kit/display/Button';
import { List } from '../src/kit/display/List';
import type { Node } from '../src/kit/display/Node';
import { TextNode } from '../src/kit/display/TextNode';
import { nearControl } from '../src/kit/stage/nearControl';
import { stage } from '../src/kit/stage/Stage';

/** Stage pixels for one of the page, on a phone of 844 × 390; and where a home bar takes 21 of its height. */
const PHONE_SCALE = 720 / 390;
const PHONE_SCALE_WITH_BAR = 720 / (390 - 21);
/** Page pixels. */
const LEAST_TOUCH = 24;
const LEAST_TEXT = 9;
/** A button answers to a finger within so many of its own pixels. */
const LEAST_BUTTON = 48;
const STEP = 2;

export interface Unfit {
  /** Names from the window down, without the numbers of cells. */
  path: string;
  /** "13 × 13", or a text with its size. */
  what: string;
}

const scaleOf = (node: Node): number => {
  const [a, b] = [node.localToGlobal(0, 0), node.localToGlobal(0, 100)];
  return Math.hypot(b.x - a.x, b.y - a.y) / 100;
};

export function pathOf(node: Node): string {
  const steps: string[] = [];
  for (let one: Node | null = node; one?.parent; one = one.parent)
    if (one.name || one === node) steps.unshift(one.name || one.constructor.name);
  return steps.slice(1).join(' > ');
}

/** How many page pixels of a line through its middle still press it. */
function touchLength(control: Node, dx: number, dy: number): number {
  const middle = control.localToGlobal(control.width / 2, control.height / 2);
  const isPressed = (distance: number) => {
    const [x, y] = [middle.x + dx * distance * PHONE_SCALE, middle.y + dy * distance * PHONE_SCALE];
    return control.contains(nearControl(stage, stage.hitAt(x, y), x, y, PHONE_SCALE));
  };
  let length = 0;
  for (const way of [1, -1])
    for (let at = STEP / 2; at < LEAST_TOUCH && isPressed(way * at); at += STEP) length += STEP;
  return length;
}

function touchSize(control: Node): string | undefined {
  const scale = scaleOf(control) / PHONE_SCALE;
  const least = control instanceof Button ? LEAST_BUTTON : 0;
  const area = control.hitArea ?? control;
  const own = [area.width, area.height].map((side) => Math.max(side, least) * scale);
  // A rounding of the layout is no fault.
  if (Math.min(...own) > LEAST_TOUCH - 0.5) return undefined;
  const middle = control.localToGlobal(control.width / 2, control.height / 2);
  if (!control.contains(stage.hitAt(middle.x, middle.y))) return undefined;
  const sides = [touchLength(control, 1, 0), touchLength(control, 0, 1)].map((side, i) =>
    Math.max(side, own[i]),
  );
  return Math.min(...sides) > LEAST_TOUCH - 0.5 ? undefined : sides.map(Math.round).join(' × ');
}

function textSize(node: TextNode): string | undefined {
  const { text, html } = node as { text?: unknown; html?: unknown };
  const shown = String(text || html || '').replace(/<[^>]*>/g, '');
  const size = (node.fontSize * scaleOf(node)) / PHONE_SCALE_WITH_BAR;
  return shown.trim() && size < LEAST_TEXT ? `${size.toFixed(1)} ${shown.slice(0, 12)}` : undefined;
}

/** A cell is pressed by whoever scrolls; only some lists do anything with that. */
function isIdleCell(node: Node): boolean {
  const list = node.parent?.parent;
  if (!(list instanceof List) || node.listeners.get('click')!.length > 1) return false;
  return !list.clickHandler && !list.selectHandler && !list.hasListener('select');
}

/** All that shows now and is too small to be pressed or read. */
export function tooSmall(node: Node = stage, found: Unfit[] = []): Unfit[] {
  if (!node.visible || !node.alpha) return found;
  const isControl = node.catchesPointer && node.listeners.has('click') && !isIdleCell(node);
  const touch = isControl && !node.disabled && node !== stage ? touchSize(node) : undefined;
  const text = node instanceof TextNode ? textSize(node) : undefined;
  for (const what of [touch, text]) if (what) found.push({ path: pathOf(node), what });
  for (const child of node.children) tooSmall(child, found);
  return found;
}
