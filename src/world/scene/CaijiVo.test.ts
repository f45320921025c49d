/*
 * Checks that the tile string "12,34" becomes numbers and the id 7 becomes "Npc7".
 */
import { expect, test } from 'vitest';
import { CaijiVo } from './CaijiVo';

test('what can be gathered stands where its row says', () => {
  const { commonData, pos } = Object.assign(new CaijiVo(), { id: 7, posStr: '12,34' });
  expect([commonData, pos]).toEqual([{ id: 'Npc7', point: { x: 12, y: 34 } }, [12, 34]]);
});
