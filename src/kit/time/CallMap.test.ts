/*
 * Checks that a `CallMap` finds calls by receiver and method, and that the `sibling` links from
 * `firstOf` lead through the calls of one receiver. Calls are removed in each possible order of
 * three, then replaced by new ones with the same receiver and method.
 */
import { expect, test } from 'vitest';
import { type Call, CallMap } from './CallMap';

interface Named extends Call<Named> {
  name: string;
}

/**
 * Each gets a function of its own, as they are told apart by identity.
 */
const methods = ['a', 'b', 'c'].map((name) => [name, () => {}] as const);
const make = (caller: unknown, [name, method]: (typeof methods)[number]): Named => ({
  caller,
  method,
  name,
  sibling: undefined,
});

/** All of a receiver's, as a walk along them finds them. */
function walk(map: CallMap<Named>, caller: unknown) {
  const names: string[] = [];
  for (let one = map.firstOf(caller); one; one = one.sibling) names.push(one.name);
  // Sorted, so the tests don't depend on the order of the links.
  return names.sort().join('');
}

test.each(['abc', 'acb', 'bac', 'bca', 'cab', 'cba'])(
  'finds each receiver’s calls, and no others, while they go in the order %s',
  (order) => {
    const map = new CallMap<Named>();
    const [mine, other] = [{}, {}];
    // Both receivers use the same methods, so a mix-up between them would show.
    for (const method of methods) for (const caller of [mine, other]) map.put(make(caller, method));
    let left = 'abc';
    for (const name of order) {
      const [, method] = methods.find(([one]) => one === name)!;
      map.delete(map.get(mine, method)!);
      left = left.replace(name, '');
      expect([map.get(mine, method), walk(map, mine), walk(map, other)]).toEqual([undefined, left, 'abc']);
    }
  },
);

test('one that comes again takes the place of the earlier, which is answered', () => {
  const map = new CallMap<Named>();
  const first = methods.map((method) => make(null, method));
  expect(first.map((call) => map.put(call))).toEqual([undefined, undefined, undefined]);
  const again = methods.map((method) => make(null, method));
  again.forEach((call, i) => expect(map.put(call)).toBe(first[i]));
  again.forEach((call) => expect(map.get(null, call.method)).toBe(call));
  // Three names, not six: the replaced calls are no longer linked.
  expect(walk(map, null)).toBe('abc');
});
