import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Node } from '../../kit/display/Node';
import type { EventDispatcher } from '../../kit/events/EventDispatcher';
import { loader } from '../../kit/load/Loader';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { UIBase } from '../UIBase';

/** What a window may leave behind when it closes. */
export interface Leftovers {
  /** On the event bus, and on everything that is on the stage. */
  listeners: number;
  timers: number;
  /** On the stage and inside the window's own view. */
  nodes: number;
  /** Uses of pictures: each keeps a texture in memory. */
  pictures: number;
}

/** Counts what is there now. A window that was closed should leave every count as it found it. */
export function leftovers(window?: UIBase): Leftovers {
  const tree: Node[] = [stage];
  for (const node of tree) tree.push(...node.children);
  const inside: Node[] = window?.getView() ? [window.getView()] : [];
  for (const node of inside) inside.push(...node.children);
  const count = ({ listeners }: EventDispatcher) =>
    [...listeners.values()].reduce((sum, list) => sum + list.length, 0);
  return {
    listeners: [MessageManager.dispatcher, ...tree, ...inside].reduce((sum, one) => sum + count(one), 0),
    timers: timer.entries.length,
    nodes: tree.length + inside.length,
    pictures: [...loader.loaded.keys()].reduce((sum, address) => sum + loader.users(address), 0),
  };
}

/** By these a window opens itself, so it hears them while it is closed. */
const openers: string[] = [EventEnum.SELECTED_NPC, EventEnum.GET_NEW_AVATAR];

/** A window, a node, or the first of these that a helper holds. Classes last as long as the page. */
function partOf(listener: unknown): UIBase | Node | undefined {
  const held = typeof listener === 'object' && listener ? [listener, ...Object.values(listener)] : [];
  return held.find((one) => one instanceof UIBase || one instanceof Node);
}

const isIn = (node: Node | null, outer?: Node): boolean =>
  !!node && !!outer && (node === outer || isIn(node.parent, outer));

const isOnStage = (part: UIBase | Node) => !!(part instanceof UIBase ? part.getView() : part)?.onStage;

function absentPart(listener: unknown): UIBase | Node | undefined {
  const part = partOf(listener);
  return part && !isOnStage(part) ? part : undefined;
}

/** Whether it is a part of the window, or a helper of one. */
export const isWithin = (window: UIBase, caller: unknown): boolean => {
  const part = partOf(caller);
  const view = part instanceof UIBase ? part.getView() : part;
  return !!view && isIn(view, window.getView());
};

/** What each part of an open window hears, beside the requests to open it: "ShopMediator hears BAG_CHANGE UPDATE_VIP". */
export function heardBy(window: UIBase): string[] {
  const heard = new Map<string, string[]>();
  for (const [type, list] of MessageManager.dispatcher.listeners)
    for (const { caller } of list) {
      if (!isWithin(window, caller) || type.startsWith(partOf(caller)!.name || ' ')) continue;
      const { name } = (caller as object).constructor;
      heard.set(name, [...(heard.get(name) ?? []), type]);
    }
  return [...heard].map(([name, types]) => `${name} hears ${[...new Set(types)].sort().join(' ')}`).sort();
}

/**
 * What windows and their parts still hear of while they are off the stage, beside the requests to open: "ShopMediator
 * hears BAG_CHANGE". As the event bus knows a listener only once, such a one is no count that grows.
 */
export function stillListening(isMeant = (_part: UIBase | Node) => true): string[] {
  return [...MessageManager.dispatcher.listeners].flatMap(([type, list]) =>
    list.flatMap(({ caller }) => {
      const part = absentPart(caller);
      if (!part || !isMeant(part)) return [];
      const isRequest = !!part.name && type.startsWith(part.name);
      return isRequest || openers.includes(type)
        ? []
        : `${(caller as object).constructor.name} hears ${type}`;
    }),
  );
}

/** Whose repeated calls go on off the stage: the timer, too, knows each only once. A tween ends by itself. */
export const stillTicking = (): string[] =>
  timer.entries
    .filter(({ period, caller }) => period && !(caller instanceof Tween) && absentPart(caller))
    .map(({ caller }) => `${(caller as object).constructor.name} has a timer`);

/**
 * Opens and closes a window again and again, letting some frames pass each time, and gives what there is after the
 * second and after the last time: the two should be equal.
 */
export async function wearOut(
  {
    open,
    close,
    frames,
  }: {
    open: () => Promise<UIBase | undefined> | UIBase | undefined;
    close: () => void;
    frames: () => Promise<void> | void;
  },
  times = 100,
): Promise<[Leftovers, Leftovers]> {
  let early: Leftovers | undefined;
  let window: UIBase | undefined;
  for (let i = 1; i <= times; i++) {
    window = await open();
    await frames();
    close();
    await frames();
    if (i === 2) early = leftovers(window);
  }
  return [early!, leftovers(window)];
}
