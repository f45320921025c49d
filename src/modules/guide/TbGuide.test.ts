/*
 * Writes a one-row table, reads it back, and checks the phone's side: "35#36" gives 36, an
 * undivided "a" stays whole, and `mobilePos` falls back to `pos`.
 */
import { expect, test } from 'vitest';
import { Global } from '../../core/Global';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { TbGuide } from './TbGuide';

test('a step takes the entry for phones', () => {
  const row = { pos: '1,2,3', nextId: '35#36', closeTerm: 'a' };
  Global.initTable(writeTables([['guide_1', writeTable('guide_1', TbGuide, [row])]]));
  const [step] = Global.tableToArray('guide_1', TbGuide)!;
  expect([step.mobilePos, step.getNextId(), step.closeCondition()]).toEqual(['1,2,3', 36, 'a']);
});
