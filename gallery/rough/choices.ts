// What a player chooses on a page before he presses its button.
import { Button } from '../../src/kit/display/Button';
import { dialogs } from '../../src/kit/display/DialogManager';
import { List } from '../../src/kit/display/List';
import type { Node } from '../../src/kit/display/Node';
import { SlotGroup } from '../../src/ui/widgets/SlotGroup';
import { nodesIn, spotOf, tap } from './finger';
import { wait } from './time';

const TAB = 'Common/tab.png';
/** Milliseconds. */
const NO_DOUBLE_CLICK = 1000;

/** Lets a press be one of its own, and closes what the last has brought up over the page. */
export async function aimAgain(node: Node) {
  await wait(NO_DOUBLE_CLICK);
  for (let top = dialogs.topmost; top && !top.contains(node); top = dialogs.topmost) top.close();
}

export const isToChoose = (list: List) => !!(list.clickHandler || list.selectHandler);

/** The second of several slots or rows: a page that chose by itself would sooner take the first. */
function otherChoice(node: Node): Node | undefined {
  if (node instanceof SlotGroup) return node.selectable ? node.slots[1] : undefined;
  if (node instanceof List) return isToChoose(node) ? node.cells[1] : undefined;
  return undefined;
}

export async function chooseOthers(node: Node) {
  const other = node.visible && otherChoice(node);
  if (other) {
    tap(other.localToGlobal(other.width / 2, other.height / 2));
    await aimAgain(node);
  } else if (!(node instanceof List)) for (const child of node.children.slice()) await chooseOthers(child);
}

/** By page, the places of those of its own tabs that he has turned to. He stands at the last. */
const turned = new Map<string, readonly number[]>();

const tabsOf = (view: Node) =>
  nodesIn(view).filter((node): node is Button => node instanceof Button && node.skin === TAB);

/** Answers the place of the tab at which he was, and has it show again. */
export async function turnBack(view: Node, page: string): Promise<number | undefined> {
  const place = turned.get(page)?.at(-1);
  const tab = place === undefined ? undefined : tabsOf(view)[place];
  const spot = tab && !tab.selected && spotOf(tab);
  if (spot) tap(spot);
  if (spot) await aimAgain(view);
  return place;
}

/** Whether there is another tab: the next look at the page begins with it. */
export function turnOver(view: Node, page: string): boolean {
  const tabs = tabsOf(view);
  const seen = turned.get(page) ?? [tabs.findIndex(({ selected }) => selected)];
  const next = tabs.findIndex((tab, place) => !seen.includes(place) && !tab.disabled && !!spotOf(tab));
  if (next >= 0) turned.set(page, [...seen, next]);
  return next >= 0;
}
