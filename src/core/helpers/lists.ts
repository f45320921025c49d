export type Key<T> = keyof T & string;

/** A list of texts, lists of texts, and so on. */
export type Nested<T> = (T | Nested<T>)[];

/** Puts the list itself into random order. */
export function sortArrayRandom<T>(list: T[]): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [list[i], list[j]] = [list[j], list[i]];
  }
  return list;
}

/** Cuts a text into nested lists; the separators of the levels are joined by "_": "a,b;c" is [["a", "b"], ["c"]]. */
export function StringToArrays(text: string, separator?: ';_,'): string[][];
export function StringToArrays(text: string, separator: string): Nested<string>;
export function StringToArrays(text: string, separator = ';_,'): Nested<string> {
  const [first, ...deeper] = separator.split('_');
  return deeper.reduce<Nested<string>>(ArrayToArrays, text.split(first));
}

/** Cuts every text of a nested list, in place. */
export function ArrayToArrays(list: Nested<string>, separator: string): Nested<string> {
  list.forEach((item, i) => {
    list[i] = typeof item === 'string' ? item.split(separator) : ArrayToArrays(item, separator);
  });
  return list;
}

/** Turns every text of a nested list into a number, in place. */
export function ArrayStrToNum(list: string[]): number[];
export function ArrayStrToNum(list: string[][]): number[][];
export function ArrayStrToNum(list: Nested<string>): Nested<number>;
export function ArrayStrToNum(list: Nested<string>): Nested<number> {
  const numbers = list as Nested<string | number>;
  numbers.forEach((item, i) => {
    numbers[i] = Array.isArray(item) ? ArrayStrToNum(item as Nested<string>) : Number(item);
  });
  return numbers as Nested<number>;
}

/** The first two parts of each entry of "a,1;b,2". */
export function getSplitList(text: string): [string, string | undefined][] {
  return text.split(';').map((entry) => {
    const [first, second] = entry.split(',');
    return [first, second];
  });
}

/** Records by one field, or by several whose names and values are joined by "_"; the later of two alike. */
export function ArrayToObject<T extends object>(list: readonly T[], key: string): Record<string, T> {
  const names = key.split('_') as Key<T>[];
  return Object.fromEntries(list.map((item) => [names.map((name) => item[name]).join('_'), item]));
}

/** Takes an item out and keeps the order of the others. Unlike `splice` it takes no memory. */
export function removeFrom<T>(list: T[], item: T) {
  const index = list.indexOf(item);
  if (index < 0) return;
  for (let i = index + 1; i < list.length; i++) list[i - 1] = list[i];
  list.pop();
}

/** The sum for each key, in the order of their first mention. */
export function sumByKey<K>(pairs: readonly { key: K; value: number }[]): Map<K, number> {
  const sums = new Map<K, number>();
  for (const { key, value } of pairs) sums.set(key, (sums.get(key) ?? 0) + value);
  return sums;
}
