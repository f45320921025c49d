/*
 * Sends rune requests through a test realm as a client would, and checks the replies, the tips,
 * the bag and the red dot. The first test takes one rune through refusals, raising and
 * replacement, each step resting on the state left by the one before; the second looks at the dot
 * alone.
 */
import { expect, test } from 'vitest';
import { CS2421_FuWenPutOnSchema, CS2422_FuWenLvSchema, SC2420_FuWenInfoSchema } from '#proto/fuwen';
import { RUNE_DOT, TIP_SLOT_CLOSED } from '../../../src/modules/rune/terms';
import { RUNE_ESSENCE, runeId } from '../../content/tables/runes';
import { testRealm } from '../testRealm';
import { attributes, redDots, TIP_RUNE_UNFIT } from './rune';

const realm = testRealm();

test('a type stands in one slot, the heart follows the levels, and a replaced rune comes back with its essence', () => {
  const [plain, fine] = [runeId(2, 1), runeId(2, 2)];
  const hero = realm.play({ lv: 50, items: { [plain]: 2, [fine]: 1, [RUNE_ESSENCE]: 999 } });
  const putOn = (pos: number, itemId: string) => hero.ask(CS2421_FuWenPutOnSchema, { pos, itemId });
  expect(putOn(2, plain).tips).toEqual([TIP_SLOT_CLOSED]);
  hero.player.state.fuwentaMaxIndex = 5;
  putOn(1, plain);
  for (const [pos, id] of [
    [1, plain],
    [2, fine],
    [2, RUNE_ESSENCE],
  ] as const)
    expect(putOn(pos, id).tips).toEqual([TIP_RUNE_UNFIT]);

  // Nineteen raises take the rune from level 1 to 20, enough for one heart level; the attribute is
  // then floor(1302.95) = 1302.
  for (let lv = 1; lv < 20; lv++) hero.ask(CS2422_FuWenLvSchema, { pos: 1 });
  expect(hero.last(SC2420_FuWenInfoSchema)).toMatchObject({ heartLv: 1, fuWenData: [{ lv: 20 }] });
  expect(attributes(hero.player)).toMatchObject([{ value: Math.floor(1265 * 1.03) }]);
  expect(putOn(1, fine).last(SC2420_FuWenInfoSchema)).toMatchObject({ heartLv: 0, fuWenData: [{ lv: 1 }] });
  // One of the two plain runes was set and has come back, along with the essence of all nineteen
  // raises.
  expect([plain, fine, RUNE_ESSENCE].map((id) => hero.count(id))).toEqual([2, 0, 999]);
});

test('the dot calls for a better rune also where one is set, and not for one that is as good', () => {
  const [plain, other, fine] = [runeId(2, 1), runeId(3, 1), runeId(3, 2)];
  const hero = realm.play({ lv: 50, items: { [plain]: 1, [other]: 1, [fine]: 1 } });
  const isLitWith = (itemId: string) => {
    hero.ask(CS2421_FuWenPutOnSchema, { pos: 1, itemId });
    return redDots(hero.player)[RUNE_DOT];
  };
  // Evaluated in order: `fine` in the bag lights the dot, then takes the slot and sends `plain`
  // back.
  expect([isLitWith(plain), isLitWith(fine), hero.count(plain)]).toEqual([true, false, 1]);
});
