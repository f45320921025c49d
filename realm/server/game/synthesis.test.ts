/*
 * Checks crafting through the client's own request, in two parts. The first shows that a refused
 * craft changes no stones and is still answered, and that a good one takes exactly its price. The
 * second follows one piece of equipment from bag or body into the better piece made of it.
 */
import { expect, test } from 'vitest';
import { CS2160_SynthesisSchema, SC2160_SynthesisSchema } from '#proto/item';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { pieceId } from '../../content/tables/rows/equipmentSets';
import { stones } from '../../content/tables/rows/forging';
import { inventoryOf } from '../items/Inventory';
import { dress } from '../items/looks';
import { testRealm } from '../testRealm';

const realm = testRealm();

test('a craft is all or nothing, and is answered either way', () => {
  const hero = realm.play({ lv: 42, bindMoney: 1000, items: { [stones.strength]: 6, [stones.iron]: 3 } });
  // A newcomer has some of his own.
  const held = hero.count(stones.strength);
  // Three souls fail for want of money: two of them already bring it from 1000 to 0, which is 500
  // each.
  const refused = [
    { id: stones.soul, num: 3 },
    { id: stones.soul, num: -1 },
    { id: stones.holyStar, num: 1 },
    { id: stones.iron, num: 1 },
  ];
  for (const wish of refused) {
    expect(hero.ask(CS2160_SynthesisSchema, wish).heard(SC2160_SynthesisSchema)).toHaveLength(1);
    expect([hero.tips.length, hero.count(stones.strength)]).toEqual([1, held]);
  }
  // No dot calls for what uses up stones that he may be saving.
  expect(hero.redDots.Forging_4).toBe(0);
  hero.ask(CS2160_SynthesisSchema, { id: stones.soul, num: 2 });
  expect([hero.count(stones.soul), hero.count(stones.strength), hero.state.bindMoney]).toEqual([
    2,
    held - 4,
    0,
  ]);
});

test('a worn piece is an ingredient when the bag has none, and the product takes its place; a second one is not made', () => {
  const [lower, higher] = [1, 2].map((phase) => pieceId(EquipPosEnum.SX_SHU, phase));
  const craftWith = (spares: Record<string, number>) => {
    const items = { [stones.soul]: 40, [stones.luck]: 16, ...spares };
    const hero = realm.play({ lv: 60, bindMoney: 99_000, items });
    const inventory = inventoryOf(hero.player);
    inventory.transaction(() => (dress(hero.player, [[EquipPosEnum.SX_SHU, lower]]), true));
    expect(hero.command('@level 60').redDots.Forging_4).toBe(1);
    // Three wishes in a row: two at once is more than may be made, the first single one succeeds,
    // and the last is refused since he has the piece by then.
    for (const num of [2, 1, 1]) hero.ask(CS2160_SynthesisSchema, { id: higher, num });
    expect(hero.redDots.Forging_4).toBe(0);
    return [hero.count(lower), hero.count(higher), inventory.wears(lower), inventory.wears(higher)];
  };
  // count looks at the bag alone. With a spare, the spare is used up and the product lands in the
  // bag; without one, the worn piece goes and the product is worn.
  expect([craftWith({ [lower]: 1 }), craftWith({})]).toEqual([
    [0, 1, true, false],
    [0, 0, false, true],
  ]);
});
