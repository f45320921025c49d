// For tests: somebody who can pay for everything, and raises whatever can be raised.
import { moneyTypes, standsFor } from '../../../src/core/helpers/goods';
import { isWorn } from '../../../src/core/helpers/wearing';
import { propsTables } from '../../../src/modules/bag/tables';
import { fragmentGain, fragments } from '../../../src/modules/shengwu/tables';
import { baseSwords, swordPositions } from '../../../src/modules/sword/tables';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { inventoryOf, stackSize } from '../items/Inventory';
import { dress } from '../items/looks';
import { bestGear } from '../items/starterBag';
import type { Deed } from '../rules/deeds';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { remedies } from './remedies';

const MOST_OF_AN_ITEM = 500;
/** Of pictures for the hand book, the second step takes two. */
const STEPS = 3;
const slots = Array.from({ length: 10 }, (_, i) => i + 1);

/** He wears what can be raised. `deeds` hears of all that is done. */
export function richHero(deeds: Deed[]): TestClient {
  const realm = testRealm({ features: [{ happened: (_player, deed) => void deeds.push(deed) }] });
  const wealth = Object.fromEntries(Object.values(moneyTypes).map((of) => [of!, 1e7]));
  const hero = realm.play({ lv: ALL_OPEN, packIndex: 1000, ...wealth });
  for (const text of ['@guild 问剑阁', '@vip 10', '@elf', '@pet', '@prestige 50000']) hero.command(text);
  const { player } = hero;
  const inventory = inventoryOf(player);
  const gear = [...bestGear(player, slots), [swordPositions[0], baseSwords[0]] as [number, string]];
  inventory.transaction(() => (dress(player, gear), true));
  // Pictures for the hand book and fashion are pieces, too, which nobody wears out of the bag.
  const cards = Object.values(rowsOf(propsTables.equipVos)).filter((piece) => !isWorn(piece));
  const ids = [...Object.keys(rowsOf(propsTables.itemVos)), ...cards.map(({ id }) => id)];
  inventory.give(
    ...ids
      .filter((id) => !standsFor(id))
      .map((id) => ({ id, count: Math.max(Math.min(stackSize(id), MOST_OF_AN_ITEM), STEPS) })),
  );
  for (const type of fragments.keys()) trade(player, [], [{ kind: fragmentGain(type + 1), parts: ['1000'] }]);
  return hero;
}

/** Two steps of each. */
export function raiseEverything(hero: TestClient) {
  const dots = allFeatures.flatMap(({ attributes, power, redDots }) =>
    (attributes || power) && redDots ? Object.keys(redDots(hero.player)) : [],
  );
  for (const dot of [...dots, ...dots]) remedies[dot]?.(hero);
}
