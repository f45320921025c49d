/*
 * Fills an index with sixteen blocks and checks which of them a view rectangle takes in.
 */
import { expect, test } from 'vitest';
import { BlockIndex } from './BlockIndex';

test('a thing is in sight within the blocks of the view, up to their last column and row', () => {
  const index = new BlockIndex<string>();
  const columns = [1, 2, 4, 5];
  const rows = [3, 4, 5, 6];
  // Blocks are 800 × 500 map pixels.
  for (const column of columns)
    for (const row of rows) index.add(column * 800 + 300, row * 500 + 200, `${column}_${row}`);
  const seen: string[] = [];
  // Columns 2 to 4 and rows 4 to 5 count: x + width = 5 is already outside.
  index.visit({ x: 2, y: 4, width: 3, height: 2 }, (thing, isInside) => {
    if (isInside) seen.push(thing);
  });
  expect(seen).toEqual(['2_4', '2_5', '4_4', '4_5']);
});
