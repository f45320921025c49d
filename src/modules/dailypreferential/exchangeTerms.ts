/*
 * Turns an exchange's id into the terms by which the goods' tooltip sells it, or undefined for an
 * unknown id. Totals and gains are worked out for whatever count is asked.
 */
import { Global } from '../../core/Global';
import { mergeGoods, readRewards } from '../../core/helpers/goods';
import type { Terms } from '../../ui/widgets/Offer';

/**
 * Also bounds exchanges without limit: Infinity becomes 99, while 2 left stays 2.
 */
const MOST_AT_ONCE = 99;

/** An exchange of the daily offers, paid in items. */
export function exchangeTerms(id: string): Terms | undefined {
  const { tabBase, dailyPreferentialProxy } = Global.model;
  const exchange = tabBase.tbDailyPreExchangeData[id];
  if (!exchange) return undefined;
  return {
    paidIn: exchange.costParInfo[0],
    maxBuyCount: Math.min(exchange.maxBuyCount, MOST_AT_ONCE),
    left: Infinity,
    total: (count) => exchange.price * count,
    gains: (count) => mergeGoods(readRewards(exchange.award, exchange.awardPar), count),
    send: (count) => dailyPreferentialProxy.sendDailyPreExchange(exchange.id, count),
  };
}
