/*
 * Checks that a match's health, and its attack beyond the armour, both grow in proportion to
 * `share`.
 */
import { expect, test } from 'vitest';
import { testRealm } from '../testRealm';
import { matchFor } from './matchFor';
import { fighterOf } from './PlayerFighter';

test('half a match stands half as long, and what passes the armour hurts half as much', () => {
  const { player } = testRealm().play({ lv: 80 });
  const own = fighterOf(player).statsAgainst({});
  const [whole, half] = [1, 0.5].map((share) => {
    const { hp, atk } = matchFor(player, own, share);
    // The defence in `atk` doesn't scale with `share`, so it comes off before the halves are
    // compared.
    return [hp, atk - own.maxDefense];
  });
  expect(Math.min(...half)).toBeGreaterThan(0);
  expect(half.map((value) => value * 2)).toEqual(whole.map((value) => expect.closeTo(value, 5)));
});
