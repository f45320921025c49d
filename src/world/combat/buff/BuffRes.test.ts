/*
 * Checks how `buffResColumn` reads a packed text and writes one, above all that an empty entry and
 * one beyond the column's end can differ.
 */
import { expect, test, vi } from 'vitest';
import { buffResColumn } from './BuffRes';

/** A column of so many entries, of which some are given. */
const column = (length: number, entries: Record<number, string> = {}) =>
  Array.from({ length }, (_, place) => entries[place] ?? '').join('|');

// `canDoSkill` is at place 49: a column of 44 ends before it and gives true, one of 50 has it
// empty and gives false. Likewise `removeEffectTime` at 43 is 0 when empty, NaN when absent.
test.each([
  [column(44), { canMove: true, canJump: false, canDoSkill: true, canTran: true, forbidSkillIds: undefined }],
  [column(50), { canDoSkill: false, canTran: true, removeEffectTime: 0 }],
  [column(21, { 4: 'ef/a', 19: '0', 20: '1' }), { bufferEffect: 'ef/a', canMove: false, canSkill: true }],
  [column(63, { 56: 'x,y', 61: "['a','b']" }), { fuzhouEffect: ['x', 'y'], affectSkillIds: ['a', 'b'] }],
  ['', { removeEffectTime: NaN, canSkill: true }],
])('the packed column reads by place: %#', (text, values) => {
  expect(buffResColumn.read(text)).toMatchObject(values);
});

test('broken JSON costs only its own entry', () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const res = buffResColumn.read(column(63, { 44: "['a'", 62: "['b']" }));
  expect(res).toMatchObject({ forbidSkillIds: undefined, onlyUseSkillIds: ['b'] });
  expect(logged).toHaveBeenCalledOnce();
});

test('a row that names one entry forbids nothing else', () => {
  // `write` fills the places left out with their absent values, here "1" for `canDoSkill`; left
  // empty, it would read as false.
  const res = buffResColumn.read(buffResColumn.write({ onlyUseSkillIds: ['1'] }));
  expect(res).toMatchObject({ onlyUseSkillIds: ['1'], canMove: true, canSkill: true, canDoSkill: true });
});
