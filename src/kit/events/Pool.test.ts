/*
 * Putting one object back twice fills a single place in the set of its kind, so the second take
 * finds nothing.
 */
import { expect, test } from 'vitest';
import { pool } from './Pool';

test('hands out what was put back, once, and nothing when it is empty', () => {
  const effect = { name: 'glow' };
  expect(pool.take('effect')).toBeUndefined();
  pool.put('effect', effect);
  pool.put('effect', effect);
  expect(pool.take('other')).toBeUndefined();
  expect(pool.take('effect')).toBe(effect);
  expect(pool.take('effect')).toBeUndefined();
});
