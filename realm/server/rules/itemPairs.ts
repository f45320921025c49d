import { type Items, readItems } from '../../../src/core/helpers/goods';

/** A column that lists only items, "I0200001,2;I0102001,500", or several. One, where it names no count. */
export function itemPairs(list: string | readonly string[], times = 1): Items[] {
  return [list]
    .flat()
    .flatMap((column) => column.split(';'))
    .filter(Boolean)
    .map((pair) => {
      const [id, count = 1] = pair.split(',');
      return readItems(id, Number(count) * times);
    });
}
