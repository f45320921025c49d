// For tests: what follows from each message of the realm, and from each call of a proxy or a model. So a wrong field, a
// missed event or a turned condition shows without a window.
import { create, type DescField, type DescMessage, type Message, ScalarType } from '@bufbuild/protobuf';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { askedOf, membersOf, QUESTION } from './answersOf';
import { inWords } from './inWords';
import type { ModelsAsNow } from './modelsAsNow';
import { listen } from './pressed';

/** What begins it, or is told of a frame. */
const NO_CALL = /^(constructor|init|start)$/;
/** They come once, or with files that may be there already. */
const BY_CHANCE =
  /^(fires (WINDOWS_LOADING|NOTICE_OPERATE|NOTICE_BUTTON_CHANGE|SHOW|SHOW_MDR)\b|noticeButtons _early|scene: _monsterMap)/;
const [MOST_CALLS, MOST_THINGS] = [3, 5];
const LONGEST = 240;
/** Of a made-up list, and of messages in each other. */
const [ROWS, DEPTH] = [2, 4];
/** Arguments of a call; a number that is none is a string. */
const TRIED: readonly (readonly unknown[])[] = [
  [1, 2, 3, 4],
  ['1', '2', '3', '4'],
  ['1', 2, 3, 4],
  [1, '2', 3, 4],
  [[1, 2], 3, 4, 5],
  [['1', '2'], 3, 4, 5],
];

/** Each field says something else, so that no two can be mixed up. */
function madeUp(schema: DescMessage, next = { number: 0 }, depth = DEPTH): Message {
  const scalar = (type: ScalarType) => {
    const number = ++next.number;
    if (type === ScalarType.BOOL) return true;
    if (type === ScalarType.STRING) return String(number);
    if (type === ScalarType.BYTES) return new Uint8Array();
    return [ScalarType.INT64, ScalarType.UINT64].includes(type) ? BigInt(number) : number;
  };
  const one = (field: DescField): unknown => {
    if (field.message) return depth ? madeUp(field.message, next, depth - 1) : undefined;
    if (field.enum) return field.enum.values.at(1)?.number ?? 0;
    return scalar(field.scalar as ScalarType);
  };
  const fields = schema.fields.map((field) => {
    const { fieldKind, localName } = field;
    if (fieldKind === 'list') return [localName, Array.from({ length: ROWS }, () => one(field))];
    if (fieldKind === 'map')
      return [localName, Object.fromEntries(Array.from({ length: ROWS }, () => [++next.number, one(field)]))];
    return [localName, one(field)];
  });
  return create(schema, Object.fromEntries(fields));
}

/** Does it, tells what follows, and makes it undone. */
function follows(act: () => unknown, models: ModelsAsNow): string {
  const notes: string[] = [];
  const stop = listen((what) => notes.push(what));
  const { event } = MessageManager.dispatcher;
  MessageManager.dispatcher.event = (type, data) => {
    notes.push(`fires ${type} ${inWords(data)}`.trim());
    return event.call(MessageManager.dispatcher, type, data);
  };
  try {
    const answer = inWords(act());
    if (answer) notes.push(`answers ${answer}`);
  } catch {
    notes.push('fails');
  } finally {
    MessageManager.dispatcher.event = event;
    stop();
  }
  notes.push(...models.bringBack());
  return notes
    .filter((one) => !BY_CHANCE.test(one))
    .map((one) => `\n  ${one.replaceAll('\n', ' ').slice(0, LONGEST)}`)
    .join('');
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

export function followsOfMessage(id: number, answers: readonly Message[], models: ModelsAsNow): string[] {
  const handler = ClientSocket.websocket['handlers'].get(id)!;
  const schema = ClientSocket.SCPROTOLIST.get(id)!;
  return [madeUp(schema), ...answers].map(
    (message) => `${schema.name}${follows(() => handler.runWith(message), models)}`,
  );
}

/** What follows from a call with whatever it takes; nothing if it takes something else. */
function followsOfCall(
  call: (...values: never[]) => unknown,
  things: readonly object[],
  models: ModelsAsNow,
) {
  const { length } = call;
  const tried = length ? [...TRIED, ...things.slice(0, MOST_THINGS).map((thing) => [thing, 1, 2, 3])] : [[]];
  const found = new Set<string>();
  for (const values of tried) {
    const one = follows(() => Reflect.apply(call, undefined, values.slice(0, length)), models);
    if (one && !one.includes('\n  fails')) found.add(one);
    if (found.size === MOST_CALLS) break;
  }
  return [...found];
}

/** Of each method that asks nothing of it, and hears no message. */
export function followsOfCalls(model: object, models: ModelsAsNow): string[] {
  const heard = new Set([...ClientSocket.websocket['handlers'].values()].map(({ method }) => method));
  const { things } = askedOf(model, models.partsOf(model));
  return [...membersOf(model)].flatMap(([name, { value: method }]) => {
    if (typeof method !== 'function' || heard.has(method) || NO_CALL.test(name) || QUESTION.test(name))
      return [];
    const call = Object.defineProperty(method.bind(model), 'length', { value: method.length });
    return followsOfCall(call, things, models).map((one) => name + one);
  });
}

/** Of what a feature adds to a list: its values, and what follows when its functions are called. */
export function followsOfRows(rows: object, models: ModelsAsNow, path = '', depth = 3): string[] {
  return Object.entries(rows).flatMap(([key, row]) => {
    const name = `${path} ${key}`.trim();
    if (typeof row === 'function') return followsOfCall(row, [], models).map((one) => name + one);
    const isList = typeof row === 'object' && row && depth && Object.getPrototypeOf(row) === Object.prototype;
    return isList ? followsOfRows(row, models, name, depth - 1) : `${name}: ${inWords(row)}`;
  });
}
