import { readEntries } from '../../../src/core/helpers/goods';

/** The reward of a table that lists only items: "I0200001,2;I0102001,500", or its entries. */
export function itemPairs(list: string | readonly string[]) {
  const pairs = typeof list === 'string' ? list.split(';') : list;
  return readEntries(
    pairs.map(() => 'e_AddItem'),
    pairs.join(';'),
  );
}
