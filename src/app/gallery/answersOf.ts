// For tests: what a feature's model answers to whoever asks, one question a line. So a wrong comparison, order or key shows without a window.

/** Questions by their names; whatever else a model can do may change it. */
const QUESTION =
  /^_?(is|has|can|get|check|may|needs|sort|find|count|first|last|next|cur|left|worth|price|cost|power|open\w+s$)/;
/** Kinds, places, levels and counts: where the answer turns, a limit stands. */
const NUMBERS = Array.from({ length: 13 }, (_, i) => i);
const MOST = 8;
const LONGEST = 160;

/** Of a thing its id is enough, and of a table nothing: the content's own tests hold that. */
function inWords(value: unknown): string {
  if (typeof value === 'number') return Number.isNaN(value) ? '' : String(Math.round(value * 1000) / 1000);
  if (typeof value === 'string' || typeof value === 'boolean') return String(value);
  if (value instanceof Map || value instanceof Set) return inWords([...value.keys()]);
  if (Array.isArray(value)) {
    const words = value.slice(0, MOST).map(inWords);
    return words.some(Boolean) ? `[${words.join(' ')}]` : '';
  }
  if (typeof value !== 'object' || !value) return '';
  const { id, ID } = value as { id?: unknown; ID?: unknown };
  return ['number', 'string'].includes(typeof (id ?? ID)) ? String(id ?? ID) : '';
}

function answer(ask: () => unknown): string {
  try {
    return inWords(ask()).replaceAll('\n', ' ').slice(0, LONGEST);
  } catch {
    // It was asked for something that there is not.
    return '';
  }
}

/** Where the answers change: "0 false, 3 true". */
function turns(values: readonly unknown[], ask: (value: unknown) => unknown): string {
  const answers = values.map((value) => answer(() => ask(value)));
  return answers.flatMap((one, i) => (one === answers[i - 1] ? [] : `${values[i]} ${one}`)).join(', ');
}

/** Its tables are the last of its prototypes. What they say stands in the content. */
const isOfTables = (prototype: object) => prototype.constructor.name === 'Tables';

/** The first ids of each of its tables. */
function idsFor(model: object): string[] {
  const tables = Object.getPrototypeOf(Object.getPrototypeOf(model));
  if (!isOfTables(tables)) return [];
  return Object.getOwnPropertyNames(tables).flatMap((name) =>
    name === 'constructor' ? [] : Object.keys(model[name as never] ?? {}).slice(0, MOST),
  );
}

function* membersOf(model: object): Generator<[string, PropertyDescriptor]> {
  const seen = new Set<string>();
  for (let one = Object.getPrototypeOf(model); one !== Object.prototype; one = Object.getPrototypeOf(one)) {
    if (isOfTables(one)) continue;
    for (const [name, member] of Object.entries(Object.getOwnPropertyDescriptors(one))) {
      if (!seen.has(name)) yield [name, member];
      seen.add(name);
    }
  }
}

/** `ids` are worth asking every model for. */
export function answersOf(model: object, ids: readonly string[]): string[] {
  const lines: string[] = [];
  const others = [...idsFor(model), ...ids].filter((id) => !(Number(id) < NUMBERS.length));
  const values = [...NUMBERS, ...new Set(others)];
  for (const [name, { get, value: method }] of membersOf(model)) {
    if (get) lines.push(`${name}: ${answer(() => get.call(model))}`);
    else if (typeof method !== 'function' || !QUESTION.test(name)) continue;
    else if (!method.length) lines.push(`${name}(): ${answer(() => method.call(model))}`);
    else if (method.length === 1)
      lines.push(`${name}(n): ${turns(values, (value) => method.call(model, value))}`);
  }
  return lines.filter((line) => !/: (0 )?$/.test(line)).sort();
}
