// For tests: what follows from each message of the realm, and from each call of a proxy or a model. So a wrong field, a
// missed event or a turned condition shows without a window.
import { create, type DescField, type DescMessage, type Message, ScalarType } from '@bufbuild/protobuf';
import { MessageManager } from '../src/core/MessageManager';
import { ClientSocket } from '../src/net/ClientSocket';
import { askedOf, membersOf, QUESTION } from './answersOf';
import { AT_LIMIT, atEdges, newsIn } from './atEdges';
import { edgesNear } from './edge';
import { inWords } from './inWords';
import type { ModelsAsNow } from './modelsAsNow';
import { listen, noteWaits, type Settle } from './pressed';

/** What begins it, or is told of a frame. */
const NO_CALL = /^(constructor|init|start)$/;
/** They come once, or with files that may be there already. */
const BY_CHANCE =
  /^(fires (WINDOWS_LOADING|NOTICE_OPERATE|NOTICE_BUTTON_CHANGE|SHOW|SHOW_MDR)\b|noticeButtons _early|scene: _monsterMap|entityMgr: _list)/;
const [MOST_CALLS, MOST_THINGS, MOST_DATA] = [3, 5, 3];
const LONGEST = 240;
/** Of a made-up list, and of messages in each other. */
const [ROWS, DEPTH] = [2, 4];
/** The rows of a list stand apart by it. */
const OF_ROW = 10;
/** Arguments of a call; a number that is none is a string. */
const TRIED: readonly (readonly unknown[])[] = [
  [1, 2, 3, 4],
  ['1', '2', '3', '4'],
  ['1', 2, 3, 4],
  [1, '2', 3, 4],
  [[1, 2], 3, 4, 5],
  [['1', '2'], 3, 4, 5],
];

/** What is known of a field; nothing for one that may say anything. */
export type Known = (field: DescField) => unknown;

const isYes = ({ fieldKind, scalar }: DescField) => fieldKind === 'scalar' && scalar === ScalarType.BOOL;

/**
 * Each field of a message says something else, so that no two can be mixed up: its own number, and on top of it those of the
 * fields around it. So a new field changes nothing of what others say.
 */
export function madeUp(
  schema: DescMessage,
  known: Known = () => undefined,
  around = 0,
  depth = DEPTH,
): Message {
  const scalar = (type: ScalarType, number: number) => {
    if (type === ScalarType.BOOL) return true;
    if (type === ScalarType.STRING) return String(number);
    if (type === ScalarType.BYTES) return new Uint8Array();
    return [ScalarType.INT64, ScalarType.UINT64].includes(type) ? BigInt(number) : number;
  };
  // Most answers begin with their result.
  const before = schema.fields[0]?.enum ? 1 : 0;
  const one = (field: DescField, row = 0): unknown => {
    const number = around + field.number - before + row * OF_ROW;
    if (field.message) return depth ? madeUp(field.message, known, number, depth - 1) : undefined;
    if (field.enum) return field.enum.values.at(1)?.number ?? 0;
    return scalar(field.scalar as ScalarType, number);
  };
  const fields = schema.fields.map((field) => {
    const { fieldKind, localName } = field;
    const told = known(field);
    if (told !== undefined) return [localName, told];
    if (fieldKind === 'list') return [localName, Array.from({ length: ROWS }, (_, row) => one(field, row))];
    return [localName, one(field)];
  });
  return create(schema, Object.fromEntries(fields));
}

/** Does it, tells what follows, also from code that it has called for, and makes it undone. */
export async function follows(
  act: () => unknown,
  models: ModelsAsNow,
  settle: Settle,
  longest = LONGEST,
): Promise<string> {
  const notes: string[] = [];
  const stops = [
    listen((what) => notes.push(what)),
    noteWaits((what) => notes.includes(what) || notes.push(what)),
  ];
  const { event } = MessageManager.dispatcher;
  MessageManager.dispatcher.event = (type, data) => {
    notes.push(`fires ${type} ${inWords(data)}`.trim());
    return event.call(MessageManager.dispatcher, type, data);
  };
  try {
    const answer = inWords(act());
    if (answer) notes.push(`answers ${answer}`);
    const atOnce = notes.length;
    await settle();
    // Of what comes later, the first is another each time.
    notes.push(...notes.splice(atOnce).sort());
  } catch {
    notes.push('fails');
  } finally {
    MessageManager.dispatcher.event = event;
    for (const stop of stops) stop();
  }
  notes.push(...models.bringBack());
  return notes
    .filter((one) => !BY_CHANCE.test(one))
    .map((one) => `\n  ${one.replaceAll('\n', ' ').slice(0, longest)}`)
    .join('');
}

const isFailure = (told: string) => told.includes('\n  fails');

async function followsAtEdges(usual: string, tell: () => Promise<string>): Promise<string[]> {
  const others = await atEdges(tell, (told) => told !== usual && !isFailure(told));
  const linesOf = (told: string) => told.split('\n  ').slice(1);
  return others.map((told) => [`, ${AT_LIMIT}`, ...newsIn(linesOf(told), linesOf(usual))].join('\n  '));
}

/** Each message that one object hears, by its class. */
export function hearers(): Map<string, number[]> {
  const found = new Map<string, number[]>();
  for (const [id, { caller }] of ClientSocket.websocket['handlers']) {
    const name = (caller as object)?.constructor.name ?? 'nobody';
    found.set(name, [...(found.get(name) ?? []), id]);
  }
  return found;
}

export async function followsOfMessage(
  id: number,
  answers: readonly Message[],
  models: ModelsAsNow,
  settle: Settle,
): Promise<string[]> {
  const handler = ClientSocket.websocket['handlers'].get(id)!;
  const schema = ClientSocket.SCPROTOLIST.get(id)!;
  const lines: string[] = [];
  // Whoever asked may also be refused.
  const refusals = schema.fields.some(isYes)
    ? [madeUp(schema, (field) => (isYes(field) ? false : undefined))]
    : [];
  for (const message of [madeUp(schema), ...refusals, ...answers]) {
    const tell = () => follows(() => handler.runWith(message), models, settle);
    edgesNear();
    const usual = await tell();
    lines.push(schema.name + usual, ...(await followsAtEdges(usual, tell)).map((one) => schema.name + one));
  }
  return lines;
}

/** What follows from a call with whatever it takes; nothing if it takes something else. */
async function followsOfCall(
  call: (...values: never[]) => unknown,
  things: readonly object[],
  models: ModelsAsNow,
  settle: Settle,
) {
  const { length } = call;
  const tried = length ? [...TRIED, ...things.slice(0, MOST_THINGS).map((thing) => [thing, 1, 2, 3])] : [[]];
  const found = new Set<string>();
  const edges = new Set<string>();
  for (const values of tried) {
    // Some keep a list that they are given, and add to it.
    const own = values.slice(0, length).map((value) => (Array.isArray(value) ? [...value] : value));
    const act = () => Reflect.apply(call, undefined, own) as unknown;
    const tell = () => follows(act, models, settle);
    edgesNear();
    const one = await tell();
    if (isFailure(one)) continue;
    if (one) found.add(one);
    for (const told of await followsAtEdges(one, tell)) edges.add(told);
    if (found.size === MOST_CALLS) break;
  }
  return [...found, ...edges];
}

/** Of an event, whatever it carries; nothing when it is only heard. */
export async function followsOfEvent(type: string, models: ModelsAsNow, settle: Settle): Promise<string[]> {
  const fire = (...data: never[]) => void MessageManager.dispatcher.event(type, data);
  const call = Object.defineProperty(fire, 'length', { value: MOST_DATA });
  const found = await followsOfCall(call, [], models, settle);
  return found.map((one) => one.replace(/^,?\s+/, '')).filter((one) => one.includes('\n'));
}

/** Of each method that asks nothing of it, and hears no message. */
export async function followsOfCalls(model: object, models: ModelsAsNow, settle: Settle): Promise<string[]> {
  const heard = new Set([...ClientSocket.websocket['handlers'].values()].map(({ method }) => method));
  const { things } = askedOf(model, models.partsOf(model));
  const lines: string[] = [];
  for (const [name, { value: method }] of membersOf(model)) {
    if (typeof method !== 'function' || heard.has(method) || NO_CALL.test(name) || QUESTION.test(name))
      continue;
    const call = Object.defineProperty(method.bind(model), 'length', { value: method.length });
    for (const one of await followsOfCall(call, things, models, settle)) lines.push(name + one);
  }
  return lines;
}

const isClass = (row: unknown): row is new () => object =>
  typeof row === 'function' && String(row).startsWith('class');

/** What one of a class does by itself, without what it has from others. */
function doingsOf(type: new () => object): object {
  const one = new type();
  const names = Object.getOwnPropertyNames(type.prototype).filter((name) => name !== 'constructor');
  return Object.fromEntries(
    names.map((name) => {
      const value: unknown = one[name as never];
      if (typeof value !== 'function') return [name, value];
      return [name, Object.defineProperty(value.bind(one), 'length', { value: value.length })];
    }),
  );
}

/** Of what a feature adds to a list: its values, and what follows when its functions are called. */
export async function followsOfRows(
  rows: object,
  models: ModelsAsNow,
  settle: Settle,
  path = '',
  depth = 3,
): Promise<string[]> {
  const lines: string[] = [];
  for (const [key, added] of Object.entries(rows)) {
    const row: unknown = isClass(added) ? doingsOf(added) : added;
    const name = `${path} ${key}`.trim();
    const isList = typeof row === 'object' && row && depth && Object.getPrototypeOf(row) === Object.prototype;
    if (typeof row === 'function')
      for (const one of await followsOfCall(row as () => unknown, [], models, settle)) lines.push(name + one);
    else if (isList) lines.push(...(await followsOfRows(row, models, settle, name, depth - 1)));
    else lines.push(`${name}: ${inWords(row)}`);
  }
  return lines;
}
