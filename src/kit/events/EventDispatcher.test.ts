/*
 * Records deliveries as rows of a listener's name and the arguments it got, so one comparison
 * covers both order and arguments. Each test calls `setup` for its own bus and its own record, and
 * nothing carries over between tests.
 */
import { expect, test } from 'vitest';
import { EventDispatcher } from './EventDispatcher';

function setup() {
  const bus = new EventDispatcher();
  const calls: unknown[][] = [];
  const listener = (name: string) =>
    function (...args: unknown[]) {
      calls.push([name, ...args]);
    };
  return { bus, calls, listener };
}

test('hands over bound arguments first and spreads an array', () => {
  const { bus, calls, listener } = setup();
  const a = listener('a');
  bus.on('x', null, a, [1]);
  bus.event('x');
  bus.event('x', 0);
  // Only the outermost array is spread: this one gives the listener 1, 2 and 3, while `[[4]]`
  // below gives it 1 and `[4]`.
  bus.event('x', [2, 3]);
  bus.event('x', [[4]]);
  expect(calls).toEqual([
    ['a', 1],
    ['a', 1, 0],
    ['a', 1, 2, 3],
    ['a', 1, [4]],
  ]);
});

test('registering the same pair again replaces its arguments and keeps its place', () => {
  const { bus, calls, listener } = setup();
  const [a, b] = [listener('a'), listener('b')];
  // The third call replaces the first in place, so `a` still runs before `b`. With null as caller
  // it is a different pair and goes to the end.
  bus.on('x', bus, a, [1]).on('x', bus, b).on('x', bus, a, [2]).on('x', null, a, [3]);
  bus.event('x');
  expect(calls).toEqual([['a', 2], ['b'], ['a', 3]]);
});

test('changes made during a delivery do not disturb the others', () => {
  const { bus, calls, listener } = setup();
  const [removed, added, again, last] = ['removed', 'added', 'again', 'last'].map(listener);
  bus.once('x', null, () => {
    bus.off('x', null, removed);
    bus.on('x', null, added);
    bus.on('x', null, again);
    // This delivery reads the list as it stands now: `removed` is gone, `again` kept its place and
    // `added` is last. The outer one goes on with its older list afterwards, skipping `removed`
    // and never reaching `added`.
    bus.event('x', 'nested');
  });
  bus.on('x', null, removed).on('x', null, again).on('x', null, last);
  bus.event('x', 'outer');
  expect(calls).toEqual([
    ['again', 'nested'],
    ['last', 'nested'],
    ['added', 'nested'],
    ['again', 'outer'],
    ['last', 'outer'],
  ]);
});

test('removes by pair, by caller and by type', () => {
  const { bus, calls, listener } = setup();
  const a = listener('a');
  bus.on('x', 1, a).on('x', 2, a).on('y', 2, a).once('z', 1, a);
  // The last argument limits removal to registrations made with `once`: the one for `x` stays, the
  // one for `z` goes.
  bus.off('x', 2, a, true).off('z', 1, a, true);
  bus.offAllCaller(2);
  expect([bus.event('x'), bus.event('y'), bus.event('z')]).toEqual([true, false, false]);
  expect(calls).toHaveLength(1);
});
