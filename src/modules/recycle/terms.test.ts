/*
 * Checks that `proceedsOf` survives floating point: 100 * 1.15 falls just below 115, and plain
 * truncation would give 114.
 */
import { expect, test } from 'vitest';
import { EquipVo } from '../../core/tables/EquipVo';
import { proceedsOf } from './terms';

test('a bonus of 15 % on 100 coins is 15', () => {
  const piece = Object.assign(new EquipVo(), { rct: 0, quality: 1 });
  const table = { '0_1': { rewardname: ['e_AddMoney'], reward: ['100'] } };
  expect(proceedsOf([piece], table, 0.15)).toEqual({ money: 115, stones: 0 });
});
