/*
 * Checks that a scale with one number leaves the second at its default.
 */
import { expect, test } from 'vitest';
import { TbZhanlingShow } from './tables';

test('missing numbers of a text have their defaults', () => {
  const { scalex, scaley, offsetx, offsety } = Object.assign(new TbZhanlingShow(), { scale: '1.5' });
  expect([scalex, scaley, offsetx, offsety]).toEqual([1.5, 1, 0, 0]);
});
