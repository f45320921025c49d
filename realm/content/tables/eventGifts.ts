// What the timed events give and sell.
import { standIns, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import { mouse_gold, mouse_silver } from '../../../src/modules/operationActivity/terms';
import { GREAT_POTION, IRON, LUCK_STONE, PET_FOOD, STAR_STONE, STONE } from '../items';
import type { Gift, Reward } from './activities';
import { worthOf } from './worth';

const gift =
  (id: string) =>
  (count: number): Gift => [id, count];

export const coins = gift(standIns.bindMoney);
export const gold = gift(standIns.gold);
export const heavenlyCoins = gift(standIns.heavenlyCoin);
export const vouchers = gift(TOPUP_ITEM);
export const stones = gift(STONE);
export const iron = gift(IRON);
export const luckStones = gift(LUCK_STONE);
export const starStones = gift(STAR_STONE);
export const healing = gift(GREAT_POTION);
export const petFood = gift(PET_FOOD);

export const goldTokens = gift(mouse_gold);
export const silverTokens = gift(mouse_silver);
export const thanksCoins = gift('I2810003');
export const mergeTokens = gift('I2810004');

const leading = [stones, petFood, iron, luckStones, starStones];
/** In gold: each of two things on the first step, and what every further step adds to it. */
const WORTH = { first: 25, more: 12 } as const;

/**
 * Points of the events that count them: for each day of play, and one for so many kills. Each gold spent is one, too. Only who
 * has enough is ranked: almost what three evenings bring, and more than a week of mere logins.
 */
export const EventPoints = { aDay: 20, killsForOne: 10, toBeRanked: 300 } as const;

/** The rewards of a ladder's n-th step, from 0: worth more with each step, and led by another thing. */
export function stepGifts(step: number, size = 1): Gift[] {
  const of = (i: number) => {
    const material = leading[i % leading.length];
    const count = ((WORTH.first + WORTH.more * step) * size) / worthOf([material(1)]);
    return material(count > 20 ? Math.round(count / 5) * 5 : Math.max(Math.round(count), 1));
  };
  return [
    of(step),
    of(step + 2),
    step % 2 ? heavenlyCoins(50 * size * (step + 1)) : coins(6000 * size * (step + 1)),
  ];
}

/** A reward for each of seven days of logging in. `extra` leads it. */
export const loginWeek = (first: number, extra?: (day: number) => Gift): Reward[] =>
  Array.from({ length: 7 }, (_, i) => ({
    needs: { loginDays: i + 1 },
    otherparam: i + 1,
    gives: [...(extra ? [extra(i + 1)] : []), ...stepGifts(first + i)],
  }));

/** A reward for each target of a goal. */
export const tiers = (goal: string, targets: readonly number[], size = 1, more?: Reward): Reward[] =>
  targets.map((target, i) => ({
    needs: { [goal]: target },
    otherparam: target,
    gives: stepGifts(i, size),
    ...more,
  }));

/** A reward for each of so many days with a top-up of so much gold. */
export const rechargeDays = (least: number, days: number, size = 1): Reward[] =>
  Array.from({ length: days }, (_, i) => ({
    needs: { rechargeDays: `${least},${i + 1}` },
    otherparam: i + 1,
    clientParam: least,
    gives: stepGifts(i, size),
  }));
