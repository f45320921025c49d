export type Key<T> = keyof T & string;

/** Puts the list itself into random order. */
export function sortArrayRandom<T>(list: T[]): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [list[i], list[j]] = [list[j], list[i]];
  }
  return list;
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

/** Takes an item out and keeps the order of the others; false when it isn't there. Unlike `splice` it takes no memory. */
export function removeFrom<T>(list: T[], item: T): boolean {
  const index = list.indexOf(item);
  if (index < 0) return false;
  for (let i = index + 1; i < list.length; i++) list[i - 1] = list[i];
  list.pop();
  return true;
}

/** The sum for each key, in the order of their first mention. */
export function sumByKey<K>(pairs: readonly { key: K; value: number }[]): Map<K, number> {
  const sums = new Map<K, number>();
  for (const { key, value } of pairs) sums.set(key, (sums.get(key) ?? 0) + value);
  return sums;
}
