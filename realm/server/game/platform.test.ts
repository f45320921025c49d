/*
 * Plays the request for the desktop client's gift from login to answer, and compares the stones in
 * the bag with the answers. Other types and a hero of level 1 must get neither stones nor an
 * answer.
 */
import { expect, test } from 'vitest';
import {
  CS100_TakePlatformGiftSchema,
  PlatformTalkType,
  SC100_TakePlatformGiftInfoSchema,
} from '#proto/platform';
import { inventoryOf } from '../items/Inventory';
import { testRealm } from '../testRealm';

test('the gift of the desktop client is given once, and only when its system is open', () => {
  const realm = testRealm();
  const stonesAfter = (lv: number, ...types: PlatformTalkType[]) => {
    const hero = realm.play({ lv });
    const before = inventoryOf(hero.player).count('I0200001');
    // He logs in anew before each request, so the last one also shows that the taken mark outlasts
    // a logout: 10 stones in all, yet status 2 both times.
    const answers = types.map((type) =>
      hero
        .logOut()
        .logIn()
        .ask(CS100_TakePlatformGiftSchema, { type })
        .last(SC100_TakePlatformGiftInfoSchema),
    );
    return [inventoryOf(hero.player).count('I0200001') - before, ...answers.map((answer) => answer?.status)];
  };
  const { miniClient, share } = PlatformTalkType;
  expect(stonesAfter(30, share, miniClient, miniClient)).toEqual([10, undefined, 2, 2]);
  expect(stonesAfter(1, miniClient)).toEqual([0, undefined]);
});
