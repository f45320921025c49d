// For tests: what windows are told. The realm itself has answered them, but where samples put words into its mouth.
import { type DescMessage, type Message, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { commands } from 'vitest/browser';
import { ClientSocket } from '../src/net/ClientSocket';
import { messageId } from '../src/net/messageId';
import { readMessage } from '../src/net/readMessage';
import { asked } from './asked';

/** What a file `….sample.ts` may export as `told`: messages of the realm, each heard at once, and again when it is asked for. */
export type Told = () => Message[];

interface Answer {
  id: number;
  body: Uint8Array;
  to?: string;
}

const files = import.meta.glob<{ told?: Told }>('/src/**/*.sample.ts');
/** It takes seconds, in which everything else is loaded. */
const frames = commands.askRealm();
let answers: Answer[] = [];
let due = new Set<Answer>();

const idOf = ({ $typeName }: Message) => Number(/\.SC(\d+)_/.exec($typeName)![1]);
/** Tips, maps and the player's own numbers: he is the gallery's. */
const isCommon = ({ id }: Answer) => ClientSocket.SCPROTOLIST.get(id)?.file.name === 'common';

/** All of it before the first window opens: so each finds the same, whichever was open before it. */
export async function tellSamples() {
  const messages: Message[] = [];
  for (const load of Object.values(files)) messages.push(...((await load()).told?.() ?? []));
  const samples = messages.map((message) => {
    const id = idOf(message);
    return { id, body: toBinary(ClientSocket.SCPROTOLIST.get(id)!, message) };
  });
  const others = (await frames)
    .filter(({ id }) => !samples.some((sample) => sample.id === id))
    .map(({ body, ...frame }) => ({
      ...frame,
      body: Uint8Array.from(atob(body), (one) => one.charCodeAt(0)),
    }));
  answers = [...others.filter((answer) => !isCommon(answer)), ...samples];
  due = new Set(answers);
  answerAll();
}

/** An answer has the number of its request. */
export function ask<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>) {
  const [id, words] = [messageId(schema), asked(schema, fields)];
  for (const answer of answers) if (answer.id === id && (answer.to ?? words) === words) due.add(answer);
}

/** What it says under this number. */
export const spoken = (id: number): Message[] =>
  answers
    .filter((answer) => answer.id === id)
    .map(({ body }) => readMessage(ClientSocket.SCPROTOLIST.get(id)!, body));

const STATE = /stat(e|us)|flag|draw|receiv|award|prize|count|num|times|finish|complete|open|got|isget/i;
const STATES = 3;

/** As if it stood otherwise with everything: what was claimed is due, what was due isn't yet, and what was shut is open. */
function turnOver(message: object, row = 1) {
  for (const [key, value] of Object.entries(message)) {
    if (Array.isArray(value)) value.forEach((one, i) => typeof one === 'object' && turnOver(one, row + i));
    else if (typeof value === 'object' && value && !ArrayBuffer.isView(value)) turnOver(value, row);
    else if (typeof value === 'boolean') Object.assign(message, { [key]: row % 2 > 0 });
    else if (STATE.test(key) && value < STATES) Object.assign(message, { [key]: (value + row) % STATES });
  }
}

/** As for who has just come: every list is empty. */
function empty(message: object) {
  for (const value of Object.values(message)) {
    if (Array.isArray(value)) value.length = 0;
    else if (typeof value === 'object' && value && !ArrayBuffer.isView(value)) empty(value);
  }
}

const WAYS = { other: turnOver, empty };
let way: keyof typeof WAYS | undefined;

/** The realm says everything anew, and so until it is turned back. */
export function turnAnswers(to?: keyof typeof WAYS) {
  way = to;
  due = new Set(to ? answers : []);
}

/** Answers come later than the call that has asked. */
export function answerAll() {
  const heard = due;
  due = new Set();
  for (const { id, body } of heard) ClientSocket.websocket['handle'](id, turned(id, body));
}

function turned(id: number, body: Uint8Array): Uint8Array {
  const schema = ClientSocket.SCPROTOLIST.get(id);
  if (!schema || !way) return body;
  const message = readMessage(schema, body);
  WAYS[way](message);
  return toBinary(schema, message);
}
