/*
 * Follows one hero with three potions through rising levels, and checks the limit, the red dot,
 * what may be sold and the attributes gained.
 */
import { expect, test } from 'vitest';
import { CS3051_YaoShuiEatSchema, SC3051_YaoShuiEatSchema } from '#proto/yaoshui';
import { TIP_MOST_TAKEN } from '../../../src/core/commonWords';
import { potionId } from '../../content/tables/potionKinds';
import { soldTo } from '../rules/needless';
import { testRealm } from '../testRealm';
import { attributes } from './potions';

const realm = testRealm({ development: true });

test('a limit holds up to its level, and the next level lifts it', () => {
  const itemId = potionId(1, 3);
  const hero = realm.play({ lv: 30, items: { [itemId]: 3 } });
  const drink = () => hero.ask(CS3051_YaoShuiEatSchema, { itemId });
  drink();
  // The second drink is refused at level 30: two of the three potions remain, and the dot stays
  // dark although he holds them.
  expect([drink().tips, hero.count(itemId), hero.redDots.Equipment_Potions]).toEqual([
    [TIP_MOST_TAKEN],
    2,
    0,
  ]);
  expect(hero.command('@level 31').redDots.Equipment_Potions).toBe(1);
  expect(drink().last(SC3051_YaoShuiEatSchema)?.yaoShuiData?.value).toBe(2);
  // Another one would wait in the bag.
  expect(soldTo(hero.player, itemId)).toBe(0);
  expect(hero.command('@level 61').redDots.Equipment_Potions).toBe(1);
  expect(soldTo(hero.player, itemId)).toBe(2);
  // Two potions drunk give one entry of 1600, the value for both together.
  expect(attributes(hero.player)).toMatchObject([{ value: 1600 }]);
});
