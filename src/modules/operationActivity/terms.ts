/** Its window. */
export const OPERATION_EXCHANGE = 'OperationActivity_exchange';

/** The `viewType` of an event: which page shows it. */
export const OperationActivityViewType = {
  DAILY_CHARGE: 1,
  LOGIN_REWARD: 2,
  INTEGRAL_RANK: 3,
  INTEGRAL_SHOP: 4,
  CHARGE_REBATE_ITEM: 5,
  CUMULATIVE_CONSUMPTION: 6,
  DISCOUNT_SHOP: 7,
  COMMON_TREASURE: 8,
  ACTIVITIES_1: 9,
  BLESS: 10,
  SEVEN_DAYS_LOGIN: 11,
  ACTIVITIES_2: 12,
  FUDAI_SHOP: 13,
  RECHARGE_REBATE: 14,
  NEW_YEAR_KOI: 15,
  DIAMOND_BACK: 16,
  EXCHANGE_SHOP: 17,
} as const;

/** Of a good of the points shop, by its column `otherparam`: its price in points, and the most exchanges in a day; 0 for no limit. */
export function pointsTerms(otherparam: string) {
  const [price, inADay = 0] = otherparam.split(',').map(Number);
  return { price, inADay };
}

/** The two tokens of the exchange shop. */
export const mouse_gold = 'I2810001';
export const mouse_silver = 'I2810002';
