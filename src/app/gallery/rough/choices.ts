// What a player chooses on a page before he presses its button.
import { dialogs } from '../../../kit/display/DialogManager';
import { List } from '../../../kit/display/List';
import type { Node } from '../../../kit/display/Node';
import { SlotGroup } from '../../../ui/widgets/SlotGroup';
import { tap } from './finger';
import { wait } from './time';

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
