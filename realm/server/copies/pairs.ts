/*
 * Parses text such as "a,2;b" into pairs, a missing count being 1, and multiplies them into goods
 * for trade.
 */
import { items } from '../rules/trade';

type Pair = readonly [itemId: string, count: number];

/** From a column "item,count;…". */
export const pairsOf = (text: string): Pair[] =>
  text.split(';').map((pair) => [pair.split(',')[0], Number(pair.split(',')[1] ?? 1)]);

export const goodsOfPairs = (pairs: readonly Pair[], times = 1) =>
  pairs.map(([id, count]) => items(id, count * times));
