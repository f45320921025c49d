// For tests: what each button of a page does, in a line. Nothing of it happens.
import { EventEnum } from '../src/core/EventEnum';
import { Global } from '../src/core/Global';
import { MessageManager } from '../src/core/MessageManager';
import { SECOND } from '../src/core/timeUnits';
import { Button } from '../src/kit/display/Button';
import { List } from '../src/kit/display/List';
import type { Node } from '../src/kit/display/Node';
import { TextInput } from '../src/kit/display/TextInput';
import { stage } from '../src/kit/stage/Stage';
import { Timer } from '../src/kit/time/Timer';
import { Tween } from '../src/kit/time/Tween';
import { Assist } from '../src/modules/link/Assist';
import { TaskManager } from '../src/modules/task/TaskManager';
import { TipManager } from '../src/modules/tips/TipManager';
import { ClientSocket } from '../src/net/ClientSocket';
import { AppModule } from '../src/ui/AppModule';
import { templateOf } from '../src/ui/cells/itemSource';
import { MainModuleBtn } from '../src/ui/frame/MainModuleBtn';
import { UIBase, type WindowClass } from '../src/ui/UIBase';
import { UIManager } from '../src/ui/UIManager';
import { waitSpinner } from '../src/ui/waitSpinner';
import { CountDownTimer } from '../src/ui/widgets/CountDownTimer';
import { FindPathSystem } from '../src/world/path/FindPathSystem';
import { asked } from './asked';
import { AT_LIMIT, atEdges, newsIn } from './atEdges';
import { edgesNear } from './edge';
import { ancestry, controlsIn, isTab, spotOf } from './rough/finger';
import { fillBag, takeAll } from './samplePlayer';
import { tellingRows, wordsOf } from './wordsOf';

const MOST = 120;

const plain = (values: readonly unknown[]) =>
  values.flat().filter((value) => ['string', 'number', 'boolean'].includes(typeof value));

/** Puts others in the place of some methods, until what it answers is called. */
function replace<T extends object>(object: T, others: Partial<T>): () => void {
  const own = Object.getOwnPropertyDescriptors(object);
  const names = Object.keys(others) as (keyof T)[];
  for (const name of names) Object.defineProperty(object, name, { ...own[name], value: others[name] });
  return () => names.forEach((name) => Object.defineProperty(object, name, own[name]));
}

/** Classes lend each other their names with a line before them. */
export const nameOf = ({ name }: WindowClass) => name.replace(/^_/, '');

/** What was to open, and how it does so after all. */
export interface Opening {
  name: string;
  data: readonly unknown[];
  /** Answers how to find it, as it may still be on its way. */
  show: () => () => UIBase | undefined;
}

/** By name, the last of each. */
export const openings = new Map<string, Opening>();

/** What moves does so more often than what looks anew. */
const SLOW = 200;

/** They tick by waits of their own. */
const isShared = (caller: unknown) => caller === waitSpinner || caller instanceof CountDownTimer;

const then = (onEnd: unknown) => (onEnd ? ', then acts' : '');

/** What is put off, repeated or moved, in milliseconds, and for whom; and what is counted down. */
export function noteWaits(note: (what: string, whose: unknown) => void): () => void {
  const { once, loop } = Timer.prototype;
  const { start, until } = CountDownTimer.prototype;
  const { to } = Tween;
  const ends = [
    replace(Timer.prototype, {
      once(ms, caller, ...rest) {
        if (!isShared(caller)) note(`waits ${Math.round(ms)}`, caller);
        once.call(this, ms, caller, ...rest);
      },
      loop(ms, caller, ...rest) {
        if (ms >= SLOW) note(`does something every ${Math.round(ms)}`, caller);
        loop.call(this, ms, caller, ...rest);
      },
    }),
    replace(CountDownTimer.prototype, {
      start(seconds, onEnd) {
        note(`counts ${seconds} seconds${then(onEnd)}`, this);
        start.call(this, seconds, onEnd);
      },
      until(time, onEnd) {
        const left = Math.max(time - Global.serverTime, 0);
        note(`counts ${Math.ceil(left / SECOND)} seconds${then(onEnd)}`, this);
        until.call(this, time, onEnd);
      },
    }),
    replace(Tween, {
      to(target, goal, ms, options) {
        // Every dialog opens so.
        if (!('openScale' in goal)) note(`moves for ${Math.round(ms)}`, target);
        return to.call(Tween, target, goal, ms, options);
      },
    }),
  ];
  return () => ends.forEach((end) => end());
}

/** Everything by which a press reaches out of its page writes itself down instead; who `walks` does so. */
export function listen(note: (what: string) => void, walks = false): () => void {
  const { dispatch, hide } = UIManager;
  const { showView } = AppModule.prototype;
  const opens = (name: string, data: readonly unknown[], show: Opening['show']) => {
    note(['opens', name, ...plain(data)].join(' '));
    openings.set(name, { name, data, show });
  };
  const reload = () => note('loads the page anew');
  const ends = [
    replace(ClientSocket, {
      send: (schema, fields) => note(asked(schema, fields)),
    }),
    replace(Global, { reloadGame: reload, reloadPage: reload }),
    replace(window, {
      open: (address) => (note(`visits ${String(address).replace(location.origin, '')}`), null),
    }),
    replace(UIManager, {
      dispatch: (name, event, ...data) =>
        opens(name, data, () => {
          dispatch.call(UIManager, name, event, ...data);
          return () => UIManager.allModuleInstance[name];
        }),
    }),
    replace(AppModule.prototype, {
      showView(type, ...params) {
        opens(nameOf(type), params, () => {
          const window = showView.call(this, type, ...params);
          return () => window;
        });
        return undefined;
      },
    }),
    replace(UIBase.prototype, { hide: () => note('closes') }),
    replace(Assist.prototype, {
      toLink(link, _, extras = [], task) {
        note(['leads to', link, ...plain(extras), ...(task ? ['until that is done'] : [])].join(' '));
        return true;
      },
    }),
    replace(TaskManager.prototype, {
      moveToNpc: ({ id }) => note(`walks to ${id}`),
      moveToCollect: ({ id }) => note(`walks to ${id}`),
      moveAndKill: (mapId, _x, _y, id, _distance, _transfer, task) =>
        note(`walks to ${id} on ${mapId}${task ? ' until that is done' : ''}`),
    }),
    ...(walks
      ? []
      : [
          replace(FindPathSystem.prototype, {
            currMapFindPath: (_, { x, y }) => note(`walks to ${x}, ${y}`),
          }),
          replace(UIManager, {
            // An open one closes by itself, which is noted above.
            hide(name) {
              if (UIManager.isShow(name)) hide.call(UIManager, name);
              else note(`closes ${name}`);
            },
          }),
        ]),
    replace(TipManager.prototype, {
      showCommonTip: (text) => note(`says ${text}`),
      showLeftBottomTip: async (text) => note(`tells ${text}`),
      showHudNotice: async (text) => note(`announces ${text}`),
      propsTip: async (item, ...offer) => {
        const id = typeof item === 'string' ? item : item && templateOf(item)?.id;
        note(['describes', id, ...plain(offer)].join(' '));
      },
      showModuleFuncTip: (id) => note(`explains ${id}`),
      showModuleFuncHtmlTip: (id) => note(`explains ${id}`),
      // Whoever is asked says yes.
      showAlert(content, answer) {
        note(`asks ${content}`);
        answer?.(true);
      },
    }),
  ];
  return () => ends.forEach((end) => end());
}

function click(node: Node) {
  const { x, y } = spotOf(node)!;
  const event = new PointerEvent('pointerup', { clientX: x / stage.pageScale, clientY: y / stage.pageScale });
  for (const type of ['down', 'up', 'click']) stage.pointer['send'](type, stage.hitAt(x, y), event, 0);
}

/** The cell of a list that it is, or stands in. */
function cellOf(node: Node): { row: number; isTelling: () => boolean } | undefined {
  const list = node.parent?.parent;
  if (list instanceof List)
    return { row: list.cells.indexOf(node as never), isTelling: () => tellingRows(list).includes(node) };
  return node.parent ? cellOf(node.parent) : undefined;
}

/** First what stands by itself, then rows, which may choose something; and the tabs, which show something else, last. */
const turnOf = (node: Node) => (isTab(node) ? 2 : cellOf(node) ? 1 : 0);
/** A list may have its cells in another order than its rows. */
const byTurn = (a: Node, b: Node) => turnOf(a) - turnOf(b) || (cellOf(a)?.row ?? 0) - (cellOf(b)?.row ?? 0);

/** The pages of a frame are turned by whoever presses. */
const isOfFrame = (node: Node) => ancestry(node).some((one) => one instanceof MainModuleBtn);

const isWorthPressing = (node: Node) =>
  node.listeners.has('click') &&
  !/btn_(close|back)$/.test(node.name) &&
  !isOfFrame(node) &&
  (cellOf(node)?.isTelling() ?? true) &&
  !!spotOf(node);

function pathIn(view: Node, node: Node): string {
  const names = node.parent && node !== view ? pathIn(view, node.parent) : '';
  return `${names} ${node === view ? '' : node.name}`.trim();
}

/** Waits for code that a press has called for. */
export type Settle = () => Promise<void>;

async function pressOne(node: Node, settle: Settle): Promise<string> {
  const said: string[] = [];
  const stop = listen((what) => said.push(what));
  try {
    click(node);
    await settle();
  } catch (error) {
    said.push(`throws ${error}`);
  } finally {
    stop();
  }
  return said.filter((one, i) => one !== said[i - 1]).join('; ');
}

/** It passes for a name, a number and a line of chat. */
const TYPED = '12';
const LEADS = /\b(CS\d+_|opens|leads|visits|walks)/;
const isRefusal = (what: string) => /^says [^;]+$/.test(what);

const fieldsIn = (node: Node): TextInput[] =>
  node instanceof TextInput ? [node] : node.children.flatMap(fieldsIn);

/** Whoever is refused types something, and presses again. */
async function pressAndType(view: Node, node: Node, settle: Settle): Promise<string> {
  const what = await pressOne(node, settle);
  const fields = isRefusal(what) ? fieldsIn(view) : [];
  const texts = fields.map(({ text }) => text);
  if (!fields.length || !spotOf(node)) return what;
  for (const field of fields) field.text += TYPED;
  const then = await pressOne(node, settle);
  // What stays in a search would hide the rows.
  fields.forEach((field, i) => (field.text = texts[i]));
  return then === what ? what : `${what}; with "${TYPED}" typed ${then}`;
}

/** What it does where two things that the code compares are just equal, if that is something else. */
async function pressAtEdges(node: Node, edges: readonly string[], settle: Settle) {
  if (!edges.length) return [];
  const press = () => {
    // As before, it waits for no answer.
    MessageManager.event(EventEnum.SERVER_TIP);
    return spotOf(node) ? pressOne(node, settle) : '';
  };
  const usual = await press();
  return atEdges(press, (what) => what !== usual, edges);
}

const NEEDS = { 'with a full bag': fillBag, 'with empty hands': takeAll };

/** What asks something of the realm has its price, or brings something: how it refuses him who lacks money or room. */
async function pressInNeed(
  node: Node,
  usual: string,
  settle: Settle,
): Promise<[need: string, what: string][]> {
  if (isTab(node) || (node instanceof Button && node.toggle) || !/\bCS\d+_/.test(usual)) return [];
  const found: [string, string][] = [];
  for (const [need, begin] of Object.entries(NEEDS)) {
    // As before, it waits for no answer.
    MessageManager.event(EventEnum.SERVER_TIP);
    const end = begin();
    found.push([need, spotOf(node) ? await pressOne(node, settle) : '']);
    end();
  }
  // What it always does the second time has another reason.
  const isAlways = found.every(([, what]) => what === found[0][1]);
  return found.filter(([, what]) => what && !isAlways && !/\bCS\d+_/.test(what));
}

/** In the order of their turns. Behind a row or a tab may stand others, which are pressed before the next one. */
function* pressable(view: Node): Generator<Node> {
  const seen = new Set<Node>();
  for (let isChanged = true; isChanged && seen.size < MOST;) {
    isChanged = false;
    for (const node of controlsIn(view).sort(byTurn)) {
      if (seen.has(node) || !isWorthPressing(node)) continue;
      seen.add(node);
      yield node;
      isChanged = true;
      if (turnOf(node)) break;
    }
  }
}

/** What leads somewhere leads elsewhere once another row or tab is chosen, or a larger number. */
async function* pressAgain(
  known: ReadonlyMap<Node, string>,
  settle: Settle,
): AsyncGenerator<[node: Node, what: string]> {
  // The realm has refused it before, or it would still wait for the answer.
  MessageManager.event(EventEnum.SERVER_TIP);
  for (const [node, before] of known) {
    const what = spotOf(node) ? await pressOne(node, settle) : '';
    if (what && what !== before) yield [node, what];
  }
}

/**
 * A line for each button; of several that are numbered and do the same, for one. Behind it stands what else the page shows
 * then, and behind what chooses something what the others do then.
 */
export async function pressAll(view: Node, settle: Settle): Promise<string[]> {
  const lines = new Map<string, string>();
  const known = new Map<Node, string>();
  for (const node of pressable(view)) {
    const path = pathIn(view, node);
    const before = [...wordsOf(view)];
    edgesNear();
    const what = await pressAndType(view, node, settle);
    const after = [...wordsOf(view)];
    const news = isTab(node) ? after.filter((line) => !before.includes(line)) : newsIn(after, before);
    const key = news.length ? path : `${path.replace(/\d+/g, '')}: ${what}`;
    if (news.length || (what && !lines.has(key)))
      lines.set(key, [`${path}: ${what}`, ...news.map((line) => `  ${line}`)].join('\n'));
    if (!turnOf(node))
      for (const then of await pressAtEdges(node, edgesNear(), settle))
        lines.set(`${path}, ${AT_LIMIT}: ${then}`, `${path}, ${AT_LIMIT}: ${then || 'nothing'}`);
    for (const [need, then] of await pressInNeed(node, what, settle))
      lines.set(`${path}, ${need}`, `${path}, ${need}: ${then}`);
    if (turnOf(node) || !what)
      for await (const [other, then] of pressAgain(known, settle)) {
        known.set(other, then);
        lines.set(`${path}: ${pathIn(view, other)}`, `${path}, then ${pathIn(view, other)}: ${then}`);
      }
    else if (LEADS.test(what)) known.set(node, what);
  }
  return [...lines.values()];
}
