/*
 * Checks that each warning line is logged once: a table and a picture of one name count apart, as
 * do a missing and a doubled table.
 */
import { expect, test, vi } from 'vitest';
import { warnMissing, warnTwice } from './warnMissing';

test('tells of each thing once, however often it is asked for', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  for (let i = 0; i < 3; i++) {
    warnMissing('table', 'TbNone');
    warnMissing('picture', 'TbNone');
    warnTwice('table', 'TbNone');
  }
  expect(warn.mock.calls.flat()).toEqual([
    'Missing: table TbNone',
    'Missing: picture TbNone',
    'Twice: table TbNone',
  ]);
  warn.mockRestore();
});
