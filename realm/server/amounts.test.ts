/*
 * Checks the table behind `setAmounts` by writing a played hero's numbers one at a time and
 * reading back the message sent for each.
 */
import { expect, test } from 'vitest';
import { SC353_UpdateAttributeSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { type Amounts, setAmounts } from './amounts';
import { testRealm } from './testRealm';

test('each number of the login reply is told anew by the property of its name, or of the places that it counts', () => {
  const hero = testRealm().play();
  const places = { packIndex: 'bagExpand', storeIndex: 'storeExpand' };
  const names = Object.keys(hero.state).filter((name) => name in PropertyType || name in places);
  // An empty list would let the loop pass without checking anything.
  expect(names).toContain('bindMoney');
  names.forEach((name, i) => {
    hero.forget();
    hero.realm.game.turn.run(() => setAmounts(hero.player, { [name]: i + 1 } as Amounts));
    const [{ type, value }] = hero.last(SC353_UpdateAttributeSchema)!.propertyInfo;
    // `places` is spread last and wins: `packIndex` must come back as `bagExpand`, `gold` as
    // itself.
    expect([PropertyType[type], value]).toEqual([{ [name]: name, ...places }[name], i + 1]);
  });
});
