// What the timed events give and sell.
import { standIns, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import type { Gift } from './activities';

const gift =
  (id: string) =>
  (count: number): Gift => [id, count];

export const coins = gift(standIns.bindMoney);
export const gold = gift(standIns.gold);
export const heavenlyCoins = gift(standIns.heavenlyCoin);
export const vouchers = gift(TOPUP_ITEM);
export const stones = gift('I0200001');
export const iron = gift('I0200002');
export const luckStones = gift('I0200003');
export const starStones = gift('I0200004');
export const healing = gift('I0100005');
export const petFood = gift('I2310001');

const leading = [stones, petFood, iron, luckStones, starStones];
/** How many of each are about as dear. */
const worth = [5, 4, 5, 1, 1];

/** The rewards of a ladder's n-th step, from 0: richer with each step, and led by another thing. */
export function stepGifts(step: number, size = 1): Gift[] {
  const of = (i: number) => leading[i % leading.length](worth[i % leading.length] * size * (1 + (step >> 1)));
  return [
    of(step),
    of(step + 2),
    step % 2 ? heavenlyCoins(20 * size * (step + 1)) : coins(10_000 * size * (step + 1)),
  ];
}
