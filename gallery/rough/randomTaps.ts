import { groupBy } from '../../src/core/helpers/groupBy';
import type { Node, Point } from '../../src/kit/display/Node';
import { stage } from '../../src/kit/stage/Stage';
import { layers } from '../../src/ui/layers';
import { seededRandom } from '../../src/world/nav/testing';
import { openWindows, type Place, windowOf } from './desk';
import { controlsIn, pathOf, spotOf, tap, touch } from './finger';
import { wait } from './time';

/** Milliseconds after a gesture; 0 does not even wait for the realm's answer. */
const PAUSES = [0, 0, 50, 400, 400, 400, 1500, 6000];
const HOLD = 1200;
const TEXTS = ['', '0', '-1', '1.5', '99999999999', ' ', '<b>&', '风清扬', '很长的一句话'.repeat(30)];
/** Of so many gestures, one lands anywhere. */
const ONE_ASTRAY = 12;
/** So many taps may go to what the window has led to, once it has closed itself. */
const FOLLOWING = 6;

let random = seededRandom(1);
const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
const anywhere = () => ({ x: random() * stage.width, y: random() * stage.height });

/** The last gestures, for who has to understand an error. */
export const trail: string[] = [];

const gestures: Record<string, (point: Point) => unknown> = {
  tap,
  twice(point) {
    tap(point);
    tap(point);
  },
  async hold(point) {
    touch('down', point);
    await wait(HOLD);
    touch('up', point);
  },
  drag(point) {
    const end = anywhere();
    touch('down', point);
    touch('move', { x: (point.x + end.x) / 2, y: (point.y + end.y) / 2 });
    touch('move', end);
    touch('up', end);
  },
};
const GESTURES = [...Array<string>(9).fill('tap'), 'twice', ...Object.keys(gestures)];

/** Each kind of control has the same chance, or a bag's cells would take all taps. What closes comes last. */
function aim(roots: Node[]): Point | undefined {
  const kinds = [...groupBy(roots.flatMap(controlsIn), pathOf)];
  while (kinds.length) {
    const [[path, nodes]] = kinds.splice(Math.floor(random() * kinds.length), 1);
    const spot = spotOf(pick(nodes)) ?? spotOf(nodes[0]);
    if (spot && (!/btn_(close|back)$/.test(path) || random() < 1 / 4)) return spot;
  }
  return undefined;
}

function typeSomething() {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return;
  field.value = pick(TEXTS).slice(0, field.maxLength > 0 ? field.maxLength : undefined);
  field.dispatchEvent(new Event('input'));
  field.blur();
}

/** Taps about in a window and what it opens; without one, on the main screen. Answers how many taps were left. */
export async function tapAbout({ place, taps, seed }: { place?: Place; taps: number; seed: number }) {
  random = seededRandom(seed);
  let left = taps;
  for (let away = 0; left > 0 && away < FOLLOWING; left--) {
    const roots = openWindows().map((window) => window.getView());
    if (!place) roots.push(layers.layHudContainer);
    else if (windowOf(place)) roots.push(windowOf(place)!.getView());
    else away++;
    const point = (random() * ONE_ASTRAY > 1 && aim(roots)) || anywhere();
    const gesture = pick(GESTURES);
    trail.push(`${gesture} ${pathOf(stage.hitAt(point.x, point.y))}`);
    await gestures[gesture](point);
    typeSomething();
    const time = pick(PAUSES);
    if (time) await wait(time);
  }
  return left;
}
