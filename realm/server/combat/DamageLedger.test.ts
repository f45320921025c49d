/*
 * Feeds one ledger five blows from four players, then checks the rankings it gives.
 */
import { expect, test } from 'vitest';
import { testRealm } from '../testRealm';
import { DamageLedger } from './DamageLedger';

test('damage is ranked by player, by guild, and by whom it is for', () => {
  const realm = testRealm();
  const [a, b, c, loner] = ['x', 'y', 'x', ''].map((familyId) => {
    const { player } = realm.play();
    player.common.familyId = familyId;
    return player;
  });
  const ledger = new DamageLedger();
  // The first player strikes twice, 10 + 20 = 30, and ties with the third; his place in the Map
  // dates from his first blow, so he ranks ahead.
  [a, b, c, loner, a].forEach((player, i) => ledger.add(player, [10, 50, 30, 90, 20][i]));
  const read = (from: DamageLedger) => from.ranking().map(({ player, damage }) => [player.id, damage]);

  expect(read(ledger)).toEqual([
    [loner.id, 90],
    [b.id, 50],
    [a.id, 30],
    [c.id, 30],
  ]);
  expect(
    ledger.byGuild().map(({ familyId, damage, rank, members }) => [familyId, damage, rank, members.length]),
  ).toEqual([
    ['x', 60, 1, 2],
    ['y', 50, 2, 1],
  ]);
  // The loner's 90 joins the 30 of a.
  expect(read(ledger.creditedTo((player) => (player === loner ? a : player)))[0]).toEqual([a.id, 120]);
});
