import type { Key } from '../helpers/lists';

/** A list of texts, lists of texts, and so on. */
type Nested<T> = (T | Nested<T>)[];

/** Sorts the list itself by one field. */
export function sortIn<T>(list: T[], property: Key<T>, isAscending = true): T[] {
  return list.sort(compareBy([property], [isAscending]));
}

/** Sorts the list itself by several fields, each with its flag; without a flag it descends. */
export function sortOnNew<T>(list: T[], properties: readonly Key<T>[], isAscending: readonly boolean[]) {
  list.sort(compareBy(properties, isAscending));
}

/** Sorts by the fields in turn, ascending unless told otherwise. The list itself is sorted, too. */
export function sortOn<T>(
  list: T[],
  properties: readonly Key<T>[],
  isAscending: readonly boolean[] | null = null,
): T[] {
  return list.sort(compareBy(properties, isAscending ?? properties.map(() => true)));
}

function compareBy<T>(properties: readonly Key<T>[], isAscending: readonly boolean[]) {
  return (a: T, b: T) => {
    for (let i = 0; i < properties.length; i++) {
      const difference = Number(a[properties[i]]) - Number(b[properties[i]]);
      if (difference) return isAscending[i] ? difference : -difference;
    }
    return 0;
  };
}

/** Pairs whose second value is multiplied. */
export function ArrayMultipleValue<T>(
  list: readonly (readonly [T, string | number])[],
  multiple = 1,
): [T, number][] {
  return list.map(([first, second]) => [first, Number(second) * multiple]);
}

/** The values of a map, filtered and sorted; nothing for a map without keys. */
export function ObjectToArray<T>(
  map: Record<string, T>,
  compare?: (a: T, b: T) => number,
  filter?: (value: T) => boolean,
): T[] | undefined {
  const values = Object.values(map);
  if (!values.length) return undefined;
  const chosen = filter ? values.filter((value) => filter(value)) : values;
  return compare ? chosen.sort(compare) : chosen;
}

export function getArrayByObject<T>(map: Record<string, T>): T[] {
  return Object.values(map);
}

export function isAllTrue(list: readonly unknown[]): boolean {
  return list.every(Boolean);
}

/** True for an empty text, for nothing and for what is not a number; 0 is not empty. */
export function isEmpty(value: unknown): boolean {
  return value == null || value === '' || Number.isNaN(value);
}

/** The sum without rounding noise, cut to so many decimals. */
export function addDecimals(a: number, b: number, accurate = 4): number {
  const decimals = (value: number) => String(value).split('.')[1]?.length ?? 0;
  const places = Math.max(decimals(a), decimals(b));
  const scale = 10 ** places;
  const sum = Math.round(a * scale) + Math.round(b * scale);
  return places <= accurate ? sum / scale : Math.floor(sum / 10 ** (places - accurate)) / 10 ** accurate;
}

let lastGid = 0;

/** A number that nobody else got. */
export function getGID(): number {
  return lastGid++;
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
