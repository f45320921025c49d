/*
 * Pays each reward effect to fresh players of level 80, once singly and once three times over, and
 * compares the numbers in their state and kept data before and after.
 */
import { expect, test } from 'vitest';
import { numbersIn } from '../numbersIn';
import { testRealm } from '../testRealm';
import type { Effect } from './trade';

/**
 * An effect that adds 7 once has to add 21 for 3 times; 7 again would mean that it ignores
 * `times`.
 */
const [COUNT, TIMES] = [7, 3];

test('what a feature counts as a reward counts as often as it is paid', () => {
  const realm = testRealm();
  const rewards = realm.game.hooks('rewards').flatMap((all) => Object.entries<Effect>(all));
  /** By the places of numbers, what they have gained. */
  const pay = (effect: Effect, times: number) => {
    const { player } = realm.play({ lv: 80 });
    const before = numbersIn([player.state, player.character.kept]);
    try {
      realm.game.turn.run(() => void effect(player, [String(COUNT)], times));
    } catch {
      // It takes the id of a row, and is no count.
    }
    const now = [...numbersIn([player.state, player.character.kept])];
    return new Map(now.map(([path, value]) => [path, value - (before.get(path) ?? 0)]));
  };
  const counted = rewards.flatMap(([kind, effect]) => {
    const [once, often] = [pay(effect, 1), pay(effect, TIMES)];
    const places = [...once].filter(([, gain]) => gain === COUNT).map(([path]) => path);
    return places.map((path) => [kind, often.get(path)]);
  });
  // Were no place found to gain exactly 7, the next check would pass on an empty list.
  expect(counted.length).toBeGreaterThan(3);
  expect(counted.filter(([, gain]) => gain !== COUNT * TIMES)).toEqual([]);
});
