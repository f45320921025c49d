import { Graphics, NineSliceSprite, Sprite } from 'pixi.js';
import { vi } from 'vitest';
import { Button } from '../display/Button';
import { Label } from '../display/Label';
import { List } from '../display/List';
import type { Node } from '../display/Node';
import { ScrollBar } from '../display/ScrollBar';
import { stage } from '../stage/Stage';
import { timer } from '../time/Timer';
import { testStage } from './stage';

const FRAME = 16;
/** The page's clock, too: nothing hangs on how fast the machine is. */
let now = 2e6;

/** The `testStage` for stories. Unlike there, a press may come too early for what has just moved. */
export async function storyStage() {
  await testStage();
  // A pixel of the page is two of the stage.
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(640);
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(360);
  stage.fit();
  Reflect.deleteProperty(stage.pointer, 'isTooEarly');
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  return stage;
}

/** Lets frames go by. */
export function wait(ms: number) {
  for (const end = now + ms; now < end;) {
    now += FRAME;
    timer.update(now);
    stage.pointer.drawn();
  }
}

type Spot = readonly [x: number, y: number];

/** What the browser would tell of a finger or a mouse, at a place of the stage. */
export function send(
  type: 'down' | 'move' | 'up' | 'cancel' | 'wheel',
  [x, y]: Spot,
  { finger = 0, isTouch = true, isHeld = type === 'down' || type === 'move' } = {},
) {
  const scale = 1 / stage.pageScale;
  const at = { clientX: x * scale, clientY: y * scale, bubbles: true, cancelable: true };
  const press = { pointerId: finger + 1, pointerType: isTouch ? 'touch' : 'mouse', buttons: Number(isHeld) };
  const event =
    type === 'wheel'
      ? new WheelEvent(type, { ...at, deltaY: 100 })
      : new PointerEvent(`pointer${type}`, { ...at, ...press });
  Object.defineProperty(event, 'timeStamp', { value: now });
  stage.canvas.dispatchEvent(event);
}

export function tap(at: Spot) {
  send('down', at);
  wait(FRAME * 3);
  send('up', at);
}

/** A finger that is down already moves on, in so many frames. */
export function pull([x, y]: Spot, [toX, toY]: Spot, frames = 4, finger = 0) {
  for (let i = 1; i <= frames; i++) {
    wait(FRAME);
    send('move', [x + ((toX - x) * i) / frames, y + ((toY - y) * i) / frames], { finger });
  }
}

export function swipe(from: Spot, to: Spot, frames = 4) {
  send('down', from);
  pull(from, to, frames);
  send('up', to);
}

const round = (value: number) => Math.round(value * 100) / 100;

/** What it draws itself: from where in its file, and how large. */
function picturesOf({ view }: Node): string[] {
  const own = view.children.filter((one) => one instanceof Sprite || one instanceof NineSliceSprite);
  return own
    .filter(({ visible, texture }) => visible && texture.width > 1)
    .map(({ texture: { frame }, x, width, height, tint }) => {
      const colour = tint === 0xffffff ? '' : ` #${tint.toString(16).padStart(6, '0')}`;
      const place = x ? ` at ${round(x)}` : '';
      return `picture ${frame.x} ${frame.y}${place}, ${round(width)}x${round(height)}${colour}`;
    });
}

/** Where its lines and areas are. */
function shapesOf({ view }: Node): string[] {
  return view.children
    .filter((one) => one instanceof Graphics)
    .map((one) => {
      const { x, y, width, height } = one.getLocalBounds();
      return `drawn at ${[x, y].map(round).join(' ')}, ${round(width)}x${round(height)}`;
    });
}

function lookOf(node: Node): string {
  const { x, y, width, height, alpha } = node;
  const words = [
    `${round(x)} ${round(y)}, ${round(width)}x${round(height)}`,
    ...picturesOf(node),
    ...shapesOf(node),
  ];
  if (alpha < 1) words.push(`alpha ${round(alpha)}`);
  if (node.disabled) words.push('disabled');
  if (node.clip) words.push('clipped');
  if (node instanceof Label) words.push(`"${node.text}" ${node.color}`);
  if (node instanceof Button && node.selected) words.push('selected');
  if (node instanceof ScrollBar) words.push(`at ${round(node.value)} of ${node.max}`);
  if (node instanceof List) words.push(`from ${node.startIndex}, chosen ${node.selectedIndex}`);
  return words.join('; ');
}

/** All that is seen, by its place among the others. */
function seen(node: Node, path = '', all = new Map<string, string>()): Map<string, string> {
  if (!node.visible) return all;
  if (path) all.set(path, lookOf(node));
  node.children.forEach((child, i) => seen(child, `${path}/${child.name || i}`, all));
  return all;
}

const above = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** In words, what follows from each step: what is heard, and whatever looks otherwise than before. */
export class Story {
  readonly lines: string[] = [];
  private last = new Map<string, string>();
  private heard: string[] = [];

  readonly say = (words: string) => void this.heard.push(words);

  /** Tells of a node's events, with their numbers. */
  hear(node: Node, ...types: string[]) {
    for (const type of types)
      node.on(type, this, (data: unknown) =>
        this.say([node.name, type, typeof data === 'number' ? data : ''].join(' ').trim()),
      );
  }

  readonly step = (what: string, act: () => void) => {
    act();
    wait(FRAME);
    const { last, heard } = this;
    const all = seen(stage);
    const times = new Map<string, number>();
    for (const words of heard) times.set(words, (times.get(words) ?? 0) + 1);
    const followed = Array.from(times, ([words, count]) => (count > 1 ? `${words} ×${count}` : words));
    this.lines.push([what, followed.join(', ')].filter(Boolean).join(': '));
    for (const path of last.keys())
      if (!all.has(path) && (all.has(above(path)) || !above(path))) this.lines.push(`  ${path}: gone`);
    for (const [path, look] of all) if (last.get(path) !== look) this.lines.push(`  ${path}: ${look}`);
    this.last = all;
    this.heard = [];
  };

  get text() {
    return `${this.lines.join('\n')}\n`;
  }
}
