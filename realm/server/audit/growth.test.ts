// Whatever can be raised makes one stronger at each step, at the second as at the first.
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { moneyTypes, standsFor } from '../../../src/core/helpers/goods';
import { isWorn } from '../../../src/core/helpers/wearing';
import { propsTables } from '../../../src/modules/bag/tables';
import { fragmentGain, fragments } from '../../../src/modules/shengwu/tables';
import { baseSwords, swordPositions } from '../../../src/modules/sword/tables';
import { random } from '../../content/maps/random';
import { ALL_OPEN } from '../../content/tables/laterLevels';
import { inventoryOf, stackSize } from '../items/Inventory';
import { dress } from '../items/looks';
import { bestGear } from '../items/starterBag';
import type { Deed } from '../rules/deeds';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { allFeatures, type TestClient, testRealm } from '../testRealm';
import { remedies } from './remedies';

/** They change something else. */
const others: Record<string, string> = {
  CS1173_HorseLevelUp: 'a mount climbs by luck',
  CS1674_ElfActivateLevelUp: 'from now on the elf can be raised',
  CS215_ZhuanShengOpenStep: 'the tasks of a rebirth begin',
  CS216_ZhuanShengSubmitTask: 'a task ends',
  CS2501_ShenJianLv: 'a soul rises by luck',
  CS361_LearnSkill: 'a skill strikes',
  CS879_FamilyTaskSubmit: 'a task ends',
};

const MOST_OF_AN_ITEM = 500;
/** Of pictures for the hand book, the second step takes two. */
const STEPS = 3;
const slots = Array.from({ length: 10 }, (_, i) => i + 1);

beforeEach(() => void vi.spyOn(Math, 'random').mockImplementation(random(1)));
afterEach(() => void vi.restoreAllMocks());

/** Somebody who can pay for everything, and wears what can be raised. */
function richHero(deeds: Deed[]): TestClient {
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

test('each step of what can be raised makes him stronger', () => {
  const deeds: Deed[] = [];
  const hero = richHero(deeds);
  const [rising, idle] = [new Set<string>(), new Set<string>()];
  const ask = hero.ask.bind(hero);
  vi.spyOn(hero, 'ask').mockImplementation((schema, fields) => {
    const state = () => JSON.stringify(hero.player.character.kept);
    const [before, power] = [state(), hero.state.power];
    deeds.length = 0;
    ask(schema, fields);
    // Who has got something in return has bought it.
    if (state() !== before && !deeds.some(({ kind }) => kind === 'gain' || kind === 'receive'))
      (hero.state.power > power ? rising : idle).add(schema.name);
    return hero;
  });
  const dots = allFeatures.flatMap(({ attributes, power, redDots }) =>
    (attributes || power) && redDots ? Object.keys(redDots(hero.player)) : [],
  );
  for (const dot of [...dots, ...dots]) remedies[dot]?.(hero);
  expect([...idle].filter((name) => !others[name])).toEqual([]);
  expect(rising.size).toBeGreaterThan(30);
});
