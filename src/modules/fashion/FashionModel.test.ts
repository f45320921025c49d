/*
 * Checks the model of the appearances against a small made-up table: order and status, stars, and
 * which looks count as seen. One shared instance serves nearly all tests, so `own` resets what is
 * owned, while the seen ids carry over from test to test.
 */
import { expect, test, vi } from 'vitest';
import { PropertyType } from '#proto/property';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { giveModels } from '../../core/testModels';
import { FashionModel } from './FashionModel';
import { FashionTypes } from './FashionTypes';
import { FashionModel as WholeModel } from './spare/FashionModel';

vi.mock('../../ui/hongdian/HongdianManager', () => ({
  HongdianManager: { instance: { updateHongdianList() {} } },
}));

const { MAIN_TYPE, STATUS } = FashionTypes;
const fashion = FashionModel.instance;
/**
 * Read at each call, so a test can change the holdings after the models are given.
 */
const held: Record<string, number> = {};
const row = (id: string, modelId: string) => ({ id, modelId, mainType: MAIN_TYPE.WEAPON, strength: 1 });
/**
 * Level n costs n pieces of the item itself: activating takes 1, the second level 2.
 */
const level = (itemId: string, level: number) => ({ itemId, level, consumeId: itemId, consumeNum: level });
const own = (...all: [id: string, lv: number][]) =>
  (fashion.fashionInfo = new Map(all.map(([id, lv]) => [id, { id, lv, activeTime: 0, continueTime: 0 }])));

const looks: Record<string, number> = {};
const note = vi.fn();
giveModels({
  fashionProxy: { send1159_AppearanceSetHistoryAdd: note },
  user: { data: { sex: 0, base: looks } },
  tabBase: {
    tbFanshionTypeData: { A: row('A', '7'), B: row('B', '7'), C: row('C', '8') },
    tbFashionStrengthData: ['A', 'B', 'C'].flatMap((id) => [level(id, 1), level(id, 2)]),
  },
  props: {
    getEquipCount: (id: string) => held[id] ?? 0,
    getEquipVoById: (id: string) => ({
      avatarStr: '7',
      poss: [id === 'EArmour' ? EquipPosEnum.YIFU : EquipPosEnum.WUQI],
    }),
    // One rebirth alone has a weapon, so `getGuises` adds exactly one piece behind the owned
    // appearances.
    getEquipmentsByZslv: (rebirth: number) =>
      rebirth === 3 ? { [EquipPosEnum.WUQI]: { id: 'E3' } } : undefined,
  },
});

test('the last level of a piece', () => {
  const whole = new WholeModel();
  expect(['A', 'none'].map((id) => whole.getMaxLv(id))).toEqual([2, 0]);
});

test('what can be paid comes first, then what is owned', () => {
  own(['B', 2]);
  // C can be activated with the 1 held. B is at its last level, so the 9 held buy nothing and it
  // counts as owned. A needs 1 and has none.
  Object.assign(held, { B: 9, C: 1 });
  const sorted = fashion.sortFashion(MAIN_TYPE.WEAPON).map(({ id }) => [id, fashion.getStatusById(id)]);
  expect(sorted).toEqual([
    ['C', STATUS.NOT_ACTIVE],
    ['B', STATUS.NOT_WEAR],
    ['A', STATUS.NOT_HAVE],
  ]);
});

// Tiers change after ten levels, not at the tenth: 10 - 1 = 9 still falls in tier 1 with all ten
// lit, while 11 - 1 = 10 opens tier 2 with one. Level 0 gives tier 0 and no light.
test.each([
  [0, 0, 0],
  [1, 1, 1],
  [10, 1, 10],
  [11, 2, 1],
  [21, 3, 1],
])('level %i is tier %i with %i stars', (lv, tier, lit) => {
  own(['A', lv]);
  expect(fashion.getStarData('A')).toEqual(
    Array.from({ length: 10 }, (_, i) => `${tier}_${Number(i < lit)}`),
  );
});

test('a look that he wears is known, also once another has taken its place', () => {
  own(['C', 1]);
  looks[PropertyType.avatorWeaponId] = 8;
  fashion.updateGuiseHongdian();
  // The second call shows that a known look is not sent again.
  fashion.updateGuiseHongdian();
  // C is no longer worn but stays known, so the one new look left is the piece E3.
  looks[PropertyType.avatorWeaponId] = 0;
  expect([
    note.mock.calls,
    fashion.getGuises(MAIN_TYPE.WEAPON).filter((one) => fashion.isNew(one)).length,
  ]).toEqual([[['C']], 1]);
});

test('a look is seen under any id of its own source', () => {
  own(['A', 1]);
  const seen = () => fashion.getGuises(MAIN_TYPE.WEAPON).map((guise) => fashion.isSeen(guise));
  expect(seen()).toEqual([false, false]);
  // B is not owned, but has the same model 7 as A, and both are appearances. E3 has that number
  // too, but is a piece, so it stays unseen.
  fashion.updateHasClickId(['B']);
  expect(seen()).toEqual([true, false]);
  // The model of the same number, but for another slot.
  fashion.updateHasClickId(['EArmour']);
  expect(seen()).toEqual([true, false]);
  // E1 is a weapon piece with the model of E3, which is enough to make E3 seen.
  fashion.updateHasClickId(['E1']);
  expect(seen()).toEqual([true, true]);
});
