// For tests: what the realm may say while a window is open, about the things of which it has told before.
import { create, type DescField, type Message } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { SC308_ItemChangeSchema } from '#proto/item';
import { EventEnum } from '../src/core/EventEnum';
import { MessageManager } from '../src/core/MessageManager';
import { ClientSocket } from '../src/net/ClientSocket';
import { follows, hearers, madeUp } from './followsOf';
import { emptyHands, fillHands } from './samplePlayer';
import { spoken } from './spokenRealm';
import { settled } from './waiting';
import { asNow, frames } from './windowsAtNoon';

/** It tells which one a message is about, not how that is. */
const IS_NAME = /(ids?|type|key|index|pos|position|name|result)$/i;
const IS_STATE = /stat(e|us)|flag|award|prize|open|got/i;
const STATES = 3;

const isPart = (value: unknown): value is object =>
  typeof value === 'object' && !!value && !ArrayBuffer.isView(value);

/** In a message, and all that it holds. */
const changed = (value: object, change: (part: unknown, field: string) => unknown) =>
  Object.fromEntries(
    Object.entries(value).map(([field, part]) => [field, field.startsWith('$') ? part : change(part, field)]),
  );

/** The same with a share of each list. */
function shorter(value: unknown, share: number): unknown {
  if (Array.isArray(value)) return value.slice(0, value.length * share).map((one) => shorter(one, share));
  return isPart(value) ? changed(value, (part) => shorter(part, share)) : value;
}

/** Of several that are known, the first or the last is told of. */
type Which = 0 | -1;

/** What some messages have told, by the names of fields and the kinds of messages in them. */
class Sayings {
  private readonly _values = new Map<string, Set<unknown>>();

  constructor(messages: readonly Message[]) {
    for (const message of messages) this.add(message, '');
  }

  private add(value: unknown, field: string) {
    if (Array.isArray(value)) return value.forEach((one) => this.add(one, field));
    if (!value) return;
    const key = isPart(value) && '$typeName' in value ? String(value.$typeName) : field.toLowerCase();
    this._values.set(key, (this._values.get(key) ?? new Set()).add(value));
    if (isPart(value)) changed(value, (part, name) => this.add(part, name));
  }

  /** A "horseType" may have been told of as the "equippedHorseType". */
  private find(field: string, which: Which, type?: string): unknown {
    const name = field.toLowerCase();
    const keys = [...this._values.keys()].filter((key) => key.endsWith(name) || (key && name.endsWith(key)));
    const values = keys.flatMap((key) => [...this._values.get(key)!]);
    return values.filter((value) => !isPart(value) && (!type || typeof value === type)).at(which);
  }

  /** For a message that nobody has heard yet. */
  knownOf({ fieldKind, localName, message }: DescField, which: Which): unknown {
    if (fieldKind === 'map') return undefined;
    if (localName === 'result') return ResultTypeEnum.SUCCESS;
    const told = message
      ? [...(this._values.get(message.typeName) ?? [])].at(which)
      : this.find(localName, which);
    if (told === undefined) return undefined;
    const value = this.moved(told, localName, which, 1);
    return fieldKind === 'list' ? [value] : value;
  }

  /** The same things are otherwise; what the whole message is about may be another. */
  moved(value: unknown, field: string, which: Which, depth = 0): unknown {
    if (Array.isArray(value)) return value.map((one) => this.moved(one, field, which, depth + 1));
    if (isPart(value)) return changed(value, (part, name) => this.moved(part, name, which, depth));
    if (field === 'result') return value;
    if (IS_NAME.test(field)) return depth ? value : (this.find(field, which, typeof value) ?? value);
    if (typeof value === 'boolean') return !value;
    if (typeof value === 'bigint') return value + 1n;
    if (typeof value !== 'number') return value;
    return IS_STATE.test(field) && value < STATES ? (value + 1) % STATES : value + 1;
  }
}

/** What happens while a window is open, in words. */
export interface News {
  words: string;
  happen: () => void;
  /** What follows without one. */
  always: string;
}

function newsOfMessage(id: number, sayings: Sayings): News[] {
  const schema = ClientSocket.SCPROTOLIST.get(id)!;
  const [said] = spoken(id);
  const news = (words: string, message: unknown) => ({
    words: `${schema.name}${words}`,
    happen: () => void ClientSocket.websocket['handlers'].get(id)!.runWith(message),
    always: '',
  });
  const told = ([0, -1] as const).map((which) =>
    news(
      '',
      said ? sayings.moved(said, '', which) : madeUp(schema, (field) => sayings.knownOf(field, which)),
    ),
  );
  if (!said) return told;
  return [...told, news(' with less', shorter(said, 0.5)), news(' with nothing', shorter(said, 0))];
}

/** Windows hear of these for reasons of many kinds. */
const OF_ALL: string[] = [
  EventEnum.BAG_CHANGE,
  EventEnum.BAG_INIT,
  EventEnum.UPDATE_ROLE_ATTRI,
  EventEnum.EQUIP_CHANGE,
];

const holdings: News[] = (
  [
    ['With empty hands', emptyHands],
    ['With full hands', fillHands],
  ] as const
).map(([words, change]) => ({
  words,
  happen() {
    change();
    const none = create(SC308_ItemChangeSchema, { result: ResultTypeEnum.SUCCESS });
    MessageManager.event(EventEnum.BAG_CHANGE, none);
    MessageManager.event(EventEnum.BAG_INIT);
    MessageManager.dispatcher.event(EventEnum.UPDATE_ROLE_ATTRI, []);
  },
  always: '',
}));

/** It would begin a way to another map that nobody ends. */
const LEADS_AWAY = 'MapProxy';

/** By the events that follow. */
let byEvent: Map<string, News[]> | undefined;

async function findNews(): Promise<Map<string, News[]>> {
  const found = new Map<string, News[]>();
  const listen = async (one: News, settle = settled) =>
    (one.always = await follows(one.happen, asNow, settle));
  for (const one of holdings) await listen(one, frames);
  for (const [name, ids] of hearers()) {
    if (name === LEADS_AWAY) continue;
    const sayings = new Sayings(ids.flatMap(spoken));
    for (const id of new Set(ids)) {
      const news = newsOfMessage(id, sayings);
      const fired = new Set<string>();
      for (const one of news)
        for (const [, type] of (await listen(one)).matchAll(/\n {2}fires (\w+)/g)) fired.add(type);
      for (const type of fired) found.set(type, [...(found.get(type) ?? []), ...news]);
    }
  }
  await frames();
  asNow.bringBack();
  return found;
}

/** While no window is open. Answers what brings one of some events. */
export async function allNews(): Promise<(events: readonly string[]) => News[]> {
  const found = (byEvent ??= await findNews());
  return (events) => {
    const own = events.filter((type) => !OF_ALL.includes(type)).flatMap((type) => found.get(type) ?? []);
    return [...new Set(own), ...(events.some((type) => OF_ALL.includes(type)) ? holdings : [])];
  };
}
