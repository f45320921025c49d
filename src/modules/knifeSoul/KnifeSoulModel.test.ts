/*
 * Checks the sums and the choice of suits in `KnifeSoulModel` against small tables that are put
 * over the singleton's own, so the results do not depend on the game's tables.
 */
import { expect, test } from 'vitest';
import { KnifeSoulModel } from './KnifeSoulModel';
import { KnifeSoulSuitVo } from './tables';

const state = (value: number) => ({ propertys: [{ key: 'hp', value }] });
const suits = [2, 4, 6].map((strengnum) => Object.assign(new KnifeSoulSuitVo(), { strengnum }));
const model = Object.defineProperties(KnifeSoulModel.instance, {
  KnifeSoulVos: { value: { '1_1_2': state(10), '1_2_1': state(15), '2_1_1': state(100) } },
  KnifeSoultSuit: { value: { ...suits } },
});

test('the next column is the total with one soul a step further', () => {
  const souls = [
    { type: 1, level: 1, star: 2 },
    { type: 2, level: 1, star: 1 },
  ];
  // 10 + 100 = 110; "1_1_3" is missing, so the next step is "1_2_1" and 15 + 100 = 115.
  expect([model.totalOf(souls), model.totalOf(souls, souls[0])].map(([hp]) => hp.value)).toEqual([110, 115]);
  expect(model.nextOf(souls[1])).toBeUndefined();
});

test.each([
  [1, [2, 4]],
  [2, [2, 4]],
  [4, [4, 6]],
  [6, [6]],
])('with the least soul at level %i the suits %j are listed', (least, listed) => {
  // The two souls at 9 reach all three suits, so the middle one decides.
  const souls = [9, least, 9].map((level, i) => ({ type: i + 1, level, star: 1 }));
  expect(model.suitlist(souls).map(({ strengnum }) => strengnum)).toEqual(listed);
});
