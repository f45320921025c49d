/*
 * Plays arrivals and departures against the shared timer, writing places as letters and free ones
 * as spaces.
 */
import { expect, test } from 'vitest';
import { timer } from '../../kit/time/Timer';
import { FixedPlaces } from './FixedPlaces';

test('all stand in order as he comes; from then on nobody moves, and who comes takes a free place', () => {
  const places = new FixedPlaces<string>();
  const settle = (present: string) => Array.from(places.settle([...present]), (one) => one ?? ' ').join('');
  expect([settle('bd'), settle('abd')]).toEqual(['bd', 'abd']);
  // 5000 is past the arrival time, so 'acbd' now leaves 'abd' standing and puts c last.
  timer.update(timer.now() + 5000);
  expect(['acbd', 'cd', 'bcde', 'cd', ''].map(settle)).toEqual(['abdc', '  dc', 'bedc', '  dc', '']);
  settle('b');
  places.forget();
  expect(settle('ab')).toBe('ab');
});
