// For tests: a realm of few words, which the samples put into its mouth. So a window that waits for an answer has something to show.
import { type Message, toBinary } from '@bufbuild/protobuf';
import { ClientSocket } from '../../net/ClientSocket';

/** What a file `….sample.ts` may export as `told`: messages of the realm, each heard at once, and again when it is asked for. */
export type Told = () => Message[];

const files = import.meta.glob<{ told?: Told }>('/src/**/*.sample.ts');
const messages: Message[] = [];
let due = new Set<Message>();

const idOf = ({ $typeName }: Message) => Number(/\.SC(\d+)_/.exec($typeName)![1]);

export async function tellSamples() {
  for (const load of Object.values(files)) messages.push(...((await load()).told?.() ?? []));
  due = new Set(messages);
  answerAll();
}

/** An answer has the number of its request. */
export function ask(id: number) {
  for (const message of messages) if (idOf(message) === id) due.add(message);
}

/** Answers come later than the call that has asked. */
export function answerAll() {
  const answers = due;
  due = new Set();
  for (const message of answers) {
    const id = idOf(message);
    ClientSocket.websocket['handle'](id, toBinary(ClientSocket.SCPROTOLIST.get(id)!, message));
  }
}
