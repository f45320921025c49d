// For tests: what a feature's model answers to whoever asks, one question a line. So a wrong comparison, order or key shows without a window.

import { AT_LIMIT, atEdges } from './atEdges';
import { edgesNear } from './edge';
import { isHidden } from './hidden';
import { inWords } from './inWords';

/** Questions by their names; whatever else a model can do may change it. */
export const QUESTION =
  /^_?(is|has|can|get|check|may|needs|sort|find|count|first|last|next|cur|left|worth|price|cost|power|open\w+s$)/;
/** Kinds, places, levels and counts: where the answer turns, a limit stands. */
const NUMBERS = Array.from({ length: 13 }, (_, i) => i);
const MOST = 8;
const [MOST_IDS, MOST_THINGS, FEW] = [40, 20, 4];
const MOST_TURNS = 24;
const [LONGEST, SHORT] = [160, 60];

function answer(ask: () => unknown, longest = LONGEST): string {
  try {
    return inWords(ask()).replaceAll('\n', ' ').slice(0, longest);
  } catch {
    // It was asked for something that there is not.
    return '';
  }
}

/** Messages and class instances; some plain lists have no prototype. */
const kindOf = (one: object): string =>
  '$typeName' in one ? String(one.$typeName).split('.').at(-1)! : (one.constructor?.name ?? 'Object');

/** Of what has no id, its kind does. */
function named(value: unknown): string {
  const words = inWords(value);
  return words.startsWith('{') ? kindOf(value as object) : words;
}

/** Where the answers change: "0 false, 3 true". */
function turns(values: readonly (readonly unknown[])[], ask: (...values: readonly unknown[]) => unknown) {
  const answers = values.map((value) => answer(() => ask(...value), SHORT));
  return answers
    .flatMap((one, i) => {
      const words = values[i].map(named).join('/');
      // Who gives back what he got says nothing.
      return one === answers[i - 1] || (i && one === words) ? [] : `${words} ${one}`;
    })
    .slice(0, MOST_TURNS)
    .join(', ');
}

/** Its tables are the last of its prototypes. What they say stands in the content. */
const isOfTables = (prototype: object) => prototype.constructor.name === 'Tables';

const isThing = (value: unknown): value is object => typeof value === 'object' && !!value;

/** Some of each of its tables. */
function rowsFor(model: object): [string, unknown][] {
  const tables = Object.getPrototypeOf(Object.getPrototypeOf(model));
  if (!isOfTables(tables)) return [];
  return Object.getOwnPropertyNames(tables).flatMap((name) =>
    name === 'constructor' ? [] : Object.entries(model[name as never] ?? {}).slice(0, MOST),
  );
}

/** What tells one of a list from the next: whether it was claimed, for example. */
const statusOf = (one: object) =>
  Object.entries(one)
    .map(([key, value]) =>
      typeof value === 'boolean' || (typeof value === 'number' && value < 5) ? `${key}${value}` : '',
    )
    .join();

/** Whoever asks a model has a row of its tables, or one of the things that it holds: here are some in each state. */
export function askedOf(model: object, held: readonly object[]): { ids: string[]; things: object[] } {
  const rows = rowsFor(model);
  const records = held.filter((one) => !Array.isArray(one) && !(one instanceof Map || one instanceof Set));
  const byStatus = new Map(records.toReversed().map((one) => [`${kindOf(one)} ${statusOf(one)}`, one]));
  const ids = records.flatMap((one) =>
    Object.entries(one).flatMap(([key, id]) => (/id$/i.test(key) ? id : [])),
  );
  const keys = held.flatMap((one) => (one instanceof Map || one instanceof Set ? [...one.keys()] : []));
  const isId = (id: unknown) => ['string', 'number'].includes(typeof id);
  return {
    ids: [...new Set([...rows.map(([id]) => id), ...[...keys, ...ids].filter(isId).map(String)])].slice(
      0,
      MOST_IDS,
    ),
    things: [
      ...rows.flatMap(([, row]) => (isThing(row) ? row : [])),
      ...[...byStatus.values()].slice(0, MOST_THINGS),
    ],
  };
}

export function* membersOf(model: object): Generator<[string, PropertyDescriptor]> {
  const seen = new Set<string>();
  for (let one = Object.getPrototypeOf(model); one !== Object.prototype; one = Object.getPrototypeOf(one)) {
    if (isOfTables(one)) continue;
    for (const [name, member] of Object.entries(Object.getOwnPropertyDescriptors(one))) {
      if (!seen.has(name) && !isHidden(one, name)) yield [name, member];
      seen.add(name);
    }
  }
}

/** `ids` are worth asking every model for. */
export async function answersOf(
  model: object,
  held: readonly object[],
  ids: readonly string[],
): Promise<string[]> {
  const lines: string[] = [];
  const own = askedOf(model, held);
  const others = [...own.ids, ...ids].filter((id) => !(Number(id) < NUMBERS.length));
  const values = [...NUMBERS, ...new Set(others), ...own.things].map((value) => [value]);
  const pairs = [...NUMBERS.slice(0, FEW), ...own.ids.slice(0, FEW), ...own.things].flatMap((value) =>
    NUMBERS.slice(0, FEW).map((other) => [value, other]),
  );
  const tellerOf = (get: unknown, method: unknown): [sign: string, tell: () => string] | undefined => {
    if (typeof get === 'function') return ['', () => answer(() => get.call(model))];
    if (typeof method !== 'function' || method.length > 2) return undefined;
    if (!method.length) return ['()', () => answer(() => method.call(model))];
    const all = method.length === 1 ? values : pairs;
    return ['(n)', () => turns(all, (...these) => method.apply(model, these))];
  };
  for (const [name, { get, value }] of membersOf(model)) {
    const [sign, tell] = (get || QUESTION.test(name) ? tellerOf(get, value) : undefined) ?? [];
    if (!tell) continue;
    edgesNear();
    const usual = tell();
    lines.push(`${name}${sign}: ${usual}`);
    for (const told of await atEdges(tell, (one) => one !== usual))
      lines.push(`${name}${sign}, ${AT_LIMIT}: ${told}`);
  }
  return lines.filter((line) => !/: (0(\/0)? )?$/.test(line)).sort();
}
