/*
 * Runs one change twice through `attempt`, first failing and then succeeding, to show that a
 * collection's parts and its index roll back together.
 */
import { expect, test } from 'vitest';
import { testRealm } from '../testRealm';
import { Collection } from './Collection';

test('what a failed transaction has added, changed or removed is as before', () => {
  const { game } = testRealm();
  const flags = new Collection<{ id: string; color: string }>('flags', 'list');
  flags.add(game, { id: 'a', color: 'red' });
  const spoil = (isDone: boolean) =>
    game.turn.attempt([], () => {
      flags.get(game, 'a')!.color = 'blue';
      flags.add(game, { id: `b${flags.newNumber(game)}`, color: 'green' });
      flags.remove(game, 'a');
      return isDone;
    });
  spoil(false);
  expect(flags.all(game)).toEqual([{ id: 'a', color: 'red' }]);
  spoil(true);
  // It is b1 again, not b2, because the failed attempt gave its number back.
  expect([flags.all(game), flags.get(game, 'a')]).toEqual([[{ id: 'b1', color: 'green' }], undefined]);
  // The space leaves out the index, which is kept under plain `flags`.
  expect([...game.store.kept.keys()].filter((name) => name.startsWith('flags '))).toEqual(['flags b1']);
});
