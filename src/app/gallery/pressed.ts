// For tests: what each button of a page does, in a line. Nothing of it happens.
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { List } from '../../kit/display/List';
import type { Node } from '../../kit/display/Node';
import { TextInput } from '../../kit/display/TextInput';
import { stage } from '../../kit/stage/Stage';
import { Assist } from '../../modules/link/Assist';
import { TaskManager } from '../../modules/task/TaskManager';
import { TipManager } from '../../modules/tips/TipManager';
import { ClientSocket } from '../../net/ClientSocket';
import { AppModule } from '../../ui/AppModule';
import { MainModuleBtn } from '../../ui/frame/MainModuleBtn';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { asked } from './asked';
import { ancestry, controlsIn, isTab, spotOf } from './rough/finger';
import { SOME_ROWS, wordsOf } from './wordsOf';

const MOST = 60;

const plain = (values: readonly unknown[]) =>
  values.flat().filter((value) => ['string', 'number', 'boolean'].includes(typeof value));

/** Puts others in the place of some methods, until what it answers is called. */
function replace<T extends object>(object: T, others: Partial<T>): () => void {
  const own = Object.getOwnPropertyDescriptors(object);
  const names = Object.keys(others) as (keyof T)[];
  for (const name of names) Object.defineProperty(object, name, { ...own[name], value: others[name] });
  return () => names.forEach((name) => Object.defineProperty(object, name, own[name]));
}

/** Everything by which a press reaches out of its page writes itself down instead. */
export function listen(note: (what: string) => void): () => void {
  const opens = (name: string, data: readonly unknown[]) => note(['opens', name, ...plain(data)].join(' '));
  const reload = () => note('loads the page anew');
  const ends = [
    replace(ClientSocket, {
      send: (schema, fields) => note(asked(schema, fields)),
    }),
    replace(Global, { reloadGame: reload, reloadPage: reload }),
    replace(window, {
      open: (address) => (note(`visits ${String(address).replace(location.origin, '')}`), null),
    }),
    replace(UIManager, { dispatch: (name, _, ...data) => opens(name, data) }),
    replace(AppModule.prototype, {
      showView(type, ...params) {
        opens(type.name.replace(/^_/, ''), params);
        return undefined;
      },
    }),
    replace(UIBase.prototype, { hide: () => note('closes') }),
    replace(Assist.prototype, { toLink: (link) => (note(`leads to ${link}`), true) }),
    replace(TaskManager.prototype, {
      moveToNpc: ({ id }) => note(`walks to ${id}`),
      moveToCollect: ({ id }) => note(`walks to ${id}`),
      moveAndKill: (mapId, x, y, id) => note(`walks to ${id} on ${mapId}`),
    }),
    replace(TipManager.prototype, {
      showCommonTip: (text) => note(`says ${text}`),
      propsTip: async () => {},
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
function cellOf(node: Node): { row: number } | undefined {
  const list = node.parent?.parent;
  if (list instanceof List) return { row: list.cells.indexOf(node as never) };
  return node.parent ? cellOf(node.parent) : undefined;
}

/** First what stands by itself, then rows, which may choose something; and the tabs, which show something else, last. */
const turnOf = (node: Node) => (isTab(node) ? 2 : cellOf(node) ? 1 : 0);

/** The pages of a frame are turned by whoever presses. */
const isOfFrame = (node: Node) => ancestry(node).some((one) => one instanceof MainModuleBtn);

const isWorthPressing = (node: Node) =>
  node.listeners.has('click') &&
  !/btn_(close|back)$/.test(node.name) &&
  !isOfFrame(node) &&
  (cellOf(node)?.row ?? 0) < SOME_ROWS &&
  !!spotOf(node);

function pathIn(view: Node, node: Node): string {
  const names = node.parent && node !== view ? pathIn(view, node.parent) : '';
  return `${names} ${node === view ? '' : node.name}`.trim();
}

function pressOne(node: Node): string {
  const said: string[] = [];
  const stop = listen((what) => said.push(what));
  try {
    click(node);
  } catch (error) {
    said.push(`throws ${error}`);
  } finally {
    stop();
  }
  return said.filter((one, i) => one !== said[i - 1]).join('; ');
}

/** It passes for a name, a number and a line of chat. */
const TYPED = '12';
const ASKS = /\bCS\d+_/;
const isRefusal = (what: string) => /^says [^;]+$/.test(what);

const fieldsIn = (node: Node): TextInput[] =>
  node instanceof TextInput ? [node] : node.children.flatMap(fieldsIn);

/** Whoever is refused types something, and presses again. */
function pressAndType(view: Node, node: Node): string {
  const what = pressOne(node);
  const fields = isRefusal(what) ? fieldsIn(view) : [];
  const texts = fields.map(({ text }) => text);
  if (!fields.length || !spotOf(node)) return what;
  for (const field of fields) field.text += TYPED;
  const then = pressOne(node);
  // What stays in a search would hide the rows.
  fields.forEach((field, i) => (field.text = texts[i]));
  return then === what ? what : `${what}; with "${TYPED}" typed ${then}`;
}

/** In the order of their turns. Behind a row or a tab may stand others, which are pressed before the next one. */
function* pressable(view: Node): Generator<Node> {
  const seen = new Set<Node>();
  for (let isChanged = true; isChanged && seen.size < MOST;) {
    isChanged = false;
    for (const node of controlsIn(view).sort((a, b) => turnOf(a) - turnOf(b))) {
      if (seen.has(node) || !isWorthPressing(node)) continue;
      seen.add(node);
      yield node;
      isChanged = true;
      if (turnOf(node)) break;
    }
  }
}

/** What asks the realm for something asks for another once another row is chosen, or a larger number. */
function* pressAgain(asking: ReadonlyMap<Node, string>): Generator<[node: Node, what: string]> {
  // The realm has refused it before, or it would still wait for the answer.
  MessageManager.event(EventEnum.SERVER_TIP);
  for (const [node, before] of asking) {
    const what = spotOf(node) ? pressOne(node) : '';
    if (ASKS.test(what) && what !== before) yield [node, what];
  }
}

/**
 * A line for each button; of several that are numbered and do the same, for one. Behind a tab's stands what else it shows,
 * and behind what chooses something what the others ask for then.
 */
export function pressAll(view: Node): string[] {
  const lines = new Map<string, string>();
  const asking = new Map<Node, string>();
  for (const node of pressable(view)) {
    const path = pathIn(view, node);
    const before = isTab(node) ? new Set(wordsOf(view)) : undefined;
    const what = pressAndType(view, node);
    const news = before ? [...wordsOf(view)].filter((line) => !before.has(line)) : [];
    const key = news.length ? path : `${path.replace(/\d+/g, '')}: ${what}`;
    if (news.length || (what && !lines.has(key)))
      lines.set(key, [`${path}: ${what}`, ...news.map((line) => `  ${line}`)].join('\n'));
    if (!what)
      for (const [other, then] of pressAgain(asking)) {
        asking.set(other, then);
        lines.set(`${path}: ${pathIn(view, other)}`, `${path}, then ${pathIn(view, other)}: ${then}`);
      }
    else if (!turnOf(node) && ASKS.test(what)) asking.set(node, what);
  }
  return [...lines.values()];
}
