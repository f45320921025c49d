/*
 * Checks the order that KeptPlaces gives to successive lists, written as strings with a letter for
 * each row. Each call builds on the places left by the one before.
 */
import { expect, test, vi } from 'vitest';
import { serverClock } from '../../core/ServerClock';
import { DAY } from '../../core/timeUnits';
import { KeptPlaces } from './KeptPlaces';

test('rows stay where they are: a new one comes in place of one that has gone, or at the end', () => {
  const places = new KeptPlaces<string>((one) => one);
  const keep = (list: string) => places.keep([...list]).join('');
  expect(keep('abcd')).toBe('abcd');
  expect(keep('bcda')).toBe('abcd');
  // "c" has gone from place 2, so "x" gets it.
  expect(keep('xbda')).toBe('abxd');
  // No place is free: "y" and "z" go last, in their own order.
  expect(keep('yzabxd')).toBe('abxdyz');
  // Another tab.
  expect(keep('pqra')).toBe('pqra');
  places.forget();
  expect(keep('arqp')).toBe('arqp');
});

test('a new day begins with a new order', () => {
  const places = new KeptPlaces<string>((one) => one);
  const keep = (list: string) => places.keep([...list]).join('');
  const clock = vi.spyOn(serverClock, 'now', 'get').mockReturnValue(DAY);
  keep('abc');
  expect(keep('cab')).toBe('abc');
  clock.mockReturnValue(2 * DAY);
  expect([keep('cab'), keep('abc')]).toEqual(['cab', 'cab']);
  clock.mockRestore();
});
