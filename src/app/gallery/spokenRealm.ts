// For tests: what windows are told. The realm itself has answered them, but where samples put words into its mouth.
import { type DescMessage, type Message, type MessageInitShape, toBinary } from '@bufbuild/protobuf';
import { commands } from 'vitest/browser';
import { ClientSocket } from '../../net/ClientSocket';
import { messageId } from '../../net/messageId';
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

/** Answers come later than the call that has asked. */
export function answerAll() {
  const heard = due;
  due = new Set();
  for (const { id, body } of heard) ClientSocket.websocket['handle'](id, body);
}
