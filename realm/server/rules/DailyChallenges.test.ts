/*
 * Checks how a day's record in older shapes counts on that day and after midnight.
 */
import { expect, test } from 'vitest';
import { midnightOf } from '../../../src/core/helpers/days';
import { DAY } from '../../../src/core/timeUnits';
import { testRealm } from '../testRealm';
import { DailyChallenges } from './DailyChallenges';

// First row: 2 free + 2 bought - 3 used leaves 1, a bought one, so the next day has 2 + 1 = 3.
test.each([
  ['a dungeon', { used: 3, bought: 2, spare: 0 }, 1, 3],
  ['bosses', { left: 2, bought: 1, spare: 0, recovered: 0, nextAt: 0, enterAt: 0 }, 2, 3],
  ['red packets', { grabs: 3, bought: 1 }, 0, 2],
])(
  'what an earlier version has kept of %s counts, and what was bought then stays',
  (_, value, left, next) => {
    // Unread, the old record is converted only when the next day is made from it.
    for (const isReadThatDay of [true, false]) {
      const realm = testRealm();
      const { player } = realm.play();
      const challenges = new DailyChallenges(player, 'old', { free: 2 });
      // A copy, since reading converts the record in place and both rounds share the row.
      player.character.kept['day:old'] = { since: midnightOf(realm.game.now()), value: { ...value } };
      if (isReadThatDay) expect(challenges.left).toBe(left);
      realm.pass(DAY);
      expect(challenges.left).toBe(next);
    }
  },
);
