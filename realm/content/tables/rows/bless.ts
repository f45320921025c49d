/*
 * Fills the money and experience blessing tables; ids follow the order of the costs.
 */
import { blessTables, TIP_BLESS } from '../../../../src/modules/bless/tables';
import { rows, spendings } from '../rows';

/** The day's first blessing is free. */
const blessings = (costs: number[], first: number) =>
  costs.map((cost, i) => ({ id: i + 1, cost, amount: first + (first / 5) * i }));

/**
 * Money amounts climb from 5000 to 12000, experience from 200 to 360.
 */
export default [
  rows(blessTables.moneyRows, blessings([0, 10, 10, 20, 20, 30, 40, 50], 5000)),
  rows(blessTables.expRows, blessings([0, 20, 30, 40, 60], 200)),
  spendings({ [TIP_BLESS]: '祈福' }),
];
