/*
 * Checks the suit lookups against slots of all three suits and one slot outside them.
 */
import { expect, test } from 'vitest';
import { EquipPosEnum } from './EquipPosEnum';

const { FASHION, getEquipSuitType, SJ_LONGZHU, WUQI, XIEZI, ZX_ZXJ } = EquipPosEnum;

test('each slot belongs to a kind of suit, which says the quality that stars need; others to none', () => {
  const slots = [WUQI, XIEZI, SJ_LONGZHU, ZX_ZXJ, FASHION];
  expect(slots.map(getEquipSuitType)).toEqual([1, 1, 2, 3, undefined]);
  // Kind 0 reads index -1 of the suits, hence undefined.
  const suits = slots.map((slot) => EquipPosEnum.getEquipSuit(getEquipSuitType(slot) ?? 0));
  expect(suits.map((suit, i) => suit?.includes(slots[i]))).toEqual([true, true, true, true, undefined]);
  // The qualities rise, so the first accepted is the least; the limit for FASHION is Infinity,
  // which even 9 misses.
  const least = slots.map((slot) =>
    [2, 3, 4, 9].find((quality) => EquipPosEnum.checkShowStarTip(slot, quality)),
  );
  expect(least).toEqual([4, 4, 3, 3, undefined]);
});
