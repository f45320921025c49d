// By what the gifts and offers of events are measured.
import { type Money, standIns, standsFor } from '../../../src/core/helpers/goods';
import { GREAT_POTION, IRON, LUCK_STONE, PET_FOOD, STAR_STONE, STONE } from '../items';

/** What one gold buys of the others, by and large. */
export const perGold: Record<Money, number> = {
  gold: 1,
  bindMoney: 600,
  money: 600,
  heavenlyCoin: 5,
  familyMoney: 10,
  points: 1.5,
};

/** The game's setting "chargeRatio": what one yuan tops up. */
export const GOLD_PER_VOUCHER = 10;

/** What the mall asks for one, in gold. */
export const mallPrices = {
  stone: 5,
  iron: 2,
  luckStone: 25,
  starStone: 60,
  petFood: 4,
  fiveGreatPotions: 8,
  tenThousandCoins: 10,
} as const;

const materials: Record<string, number | undefined> = {
  [GREAT_POTION]: mallPrices.fiveGreatPotions / 5,
  [STONE]: mallPrices.stone,
  [IRON]: mallPrices.iron,
  [LUCK_STONE]: mallPrices.luckStone,
  [STAR_STONE]: mallPrices.starStone,
  [PET_FOOD]: mallPrices.petFood,
  [standIns.bindMoney]: mallPrices.tenThousandCoins / 10_000,
};

/** In gold, as the mall sells it. Only money and those materials have a worth. */
export function worthOf(gifts: readonly (readonly [id: string, count: number])[]): number {
  const each = (id: string) => materials[id] ?? 1 / (perGold[standsFor(id) as Money] ?? Infinity);
  return Math.round(gifts.reduce((sum, [id, count]) => sum + each(id) * count, 0));
}
