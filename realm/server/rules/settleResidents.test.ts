import { expect, test } from 'vitest';
import { RankingTypeEnum as Kind } from '#proto/base';
import { DAY } from '../../../src/core/timeUnits';
import { godPower } from '../game/godPower';
import { rankOf } from '../game/official';
import type { Player } from '../Player';
import { testRealm } from '../testRealm';
import { rankingOf } from './rankings';
import { residentsOf } from './residents';
import { leadersLevel } from './settleResidents';

test('on each evening of the first week somebody is a little ahead, whoever plays, but nobody for ever', () => {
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

  // Few are at the top of a ladder by then, and a player who has come as far leads them.
  const people = residentsOf(realm.game);
  for (const heightOf of [(one: Player) => rankOf(one).id, (one: Player) => godPower.step(one)]) {
    const heights = people.map(heightOf);
    const atTop = heights.filter((height) => height === Math.max(...heights));
    expect([atTop.length < 4, new Set(heights).size > 8]).toEqual([true, true]);
  }
  const hero = realm.play({ lv: 100 });
  hero.state.fuwentaMaxIndex = rankingOf(realm.game, Kind.TIANGUAN)[0].counter;
  godPower.moveTo(hero.player, godPower.steps.length - 1);
  for (const kind of [Kind.TIANGUAN, Kind.SHENWEI])
    expect(rankingOf(realm.game, kind)[0].player, Kind[kind]).toBe(hero.player);
});
