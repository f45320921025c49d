import { expect, test } from 'vitest';
import { RankingTypeEnum as Kind } from '#proto/base';
import { DAY } from '../../../src/core/timeUnits';
import { testRealm } from '../testRealm';
import { rankingOf } from './rankings';
import { leadersLevel } from './settleResidents';

test('on each evening of the first week somebody is a little ahead, whoever plays', () => {
  const realm = testRealm();
  for (let day = 1; day <= 7; day++) {
    for (const kind of [Kind.PLAYERLV, Kind.PLAYERPOWER, Kind.TIANGUAN]) {
      const marks = rankingOf(realm.game, kind).map(({ counter }) => counter);
      const upper = marks.slice(0, marks.length / 2);
      const steps = upper.slice(1).map((mark, i) => upper[i] / mark);
      // So the next is never more than a fifth ahead, wherever a player stands among them.
      expect(Math.max(...steps), `${Kind[kind]} on day ${day}`).toBeLessThan(1.2);
    }
    expect(rankingOf(realm.game, Kind.PLAYERLV)[0].counter).toBe(leadersLevel(day));
    realm.pass(DAY);
  }
});
