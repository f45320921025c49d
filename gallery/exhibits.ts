import { classes } from '../src/kit/display/classes';
import { Dialog } from '../src/kit/display/Dialog';
import { List } from '../src/kit/display/List';
import { Node } from '../src/kit/display/Node';
import { stage } from '../src/kit/stage/Stage';
import { LayoutManager } from '../src/ui/LayoutManager';

/** Fills a view with something to see; by the view's name. */
export type Samples = Record<string, (view: never) => void>;

const views = import.meta.glob('/src/**/*UI.ts');
const samples = import.meta.glob<{ samples?: Samples }>('/src/**/*.sample.ts');

const fillers = new Map<string, (view: never) => void>();

/** Registers every view and answers their names. */
export async function loadViews(): Promise<string[]> {
  await Promise.all(Object.values(views).map((load) => load()));
  for (const load of Object.values(samples)) {
    for (const [name, fill] of Object.entries((await load()).samples ?? {})) fillers.set(name, fill);
  }
  return classes.names().sort();
}

/** Makes a view, filled, in the middle of the stage. */
export function exhibit(name: string): Node {
  const view = classes.create<Node>(name);
  if (!(view instanceof Node)) throw new Error(`There is no view ${name}`);
  const fill = fillers.get(name);
  if (fill) fill(view as never);
  else fillLists(view);
  if (view instanceof Dialog) view.popup(false, false);
  else {
    stage.addChild(view);
    LayoutManager.center(view);
  }
  return view;
}

/** Without samples, lists show some cells as their layout leaves them. */
function fillLists(node: Node) {
  if (node instanceof List) node.array = Array.from({ length: 24 });
  else for (const child of node.children.slice()) fillLists(child);
}
