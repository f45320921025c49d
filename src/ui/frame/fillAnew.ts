import { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import { Panel } from '../../kit/display/Panel';
import { Tab } from '../../kit/display/Tab';
import { TextInput } from '../../kit/display/TextInput';

let isFilling = false;
const keepers = new WeakMap<Node, () => () => void>();

/** For a widget that knows more of the player's choice than its nodes: `read` answers how to choose the same again. */
export const keepChoice = (node: Node, read: () => () => void) => void keepers.set(node, read);

/**
 * A page that keeps its selection itself, or empties a list until its answer comes, asks this when it opens: what the
 * player has chosen holds then.
 */
export const isFilledAnew = () => isFilling;

/** Has an open view begin from scratch, and gives back what the player has chosen, scrolled and typed in it. */
export function fillAnew(view: Node, fill: () => void, choices = choicesIn(view)) {
  const isWithin = isFilling;
  // What has not come yet opens for the first time.
  isFilling = view.children.length > 0;
  try {
    fill();
    // Twice, as a choice may fill another list, or open a page within the page.
    for (const restore of [...choices, ...choices]) restore();
  } finally {
    isFilling = isWithin;
  }
}

/** What the player has chosen there: each entry chooses the same again. */
export function choicesIn(node: Node): (() => void)[] {
  if (!node.visible) return [];
  const own = [...choiceOf(node), ...(keepers.has(node) ? [keepers.get(node)!()] : [])];
  // The cells of a list are filled with it.
  return node instanceof List ? own : [...own, ...node.children.flatMap(choicesIn)];
}

function choiceOf(node: Node): (() => void)[] {
  if (node instanceof List) {
    const { array, length, selectedIndex, selectedItem, scrollBar } = node;
    const { value } = scrollBar;
    const restore = () => {
      // It may stand elsewhere now; but some pages make their rows anew.
      const isRemade = node.length === length && !node.array.some((row) => array.includes(row));
      const index = isRemade ? selectedIndex : node.array.indexOf(selectedItem);
      if (index >= 0) node.selectedIndex = index;
      if (node.length === length) scrollBar.value = value;
    };
    return [restore];
  }
  if (node instanceof Tab) {
    const { selectedIndex } = node;
    return [() => (node.selectedIndex = selectedIndex)];
  }
  if (node instanceof Panel) {
    const [x, y] = [node.hScrollBar.value, node.vScrollBar.value];
    return [() => node.scrollTo(x, y)];
  }
  if (node instanceof TextInput) {
    const { text } = node;
    return [() => (node.text = text)];
  }
  return [];
}
