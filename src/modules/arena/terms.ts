import { mondayOf, momentOn } from '../../core/helpers/days';

/** Windows that no other feature opens. */
export const ARENA_END = 'Arena_End';
export const ARENA_RANK = 'ArenaRank';

/** The transfer to the main city. */
export const TOWN = 'ZC_born';

/** Leads to the arena's tab of the daily window. */
export const ARENA_LINK = 88;

/** The rows of the arena's table of settings. */
export type ArenaSetting =
  | 'replyCountTime'
  | 'challengeNumber'
  | 'buyNumber'
  | 'buyExpend'
  | 'limitTime'
  | 'actionTime'
  | 'playersNum'
  | 'limitMap'
  | 'mapId'
  | 'fastChallenge'
  | 'rankingNumber'
  | 'delayMove'
  | 'coordinates'
  | 'quitCopyCD';

/** Refusals that the client and the server both tell. */
export const ArenaTip = {
  CLOSED: 564,
  CLOSED_FOR_BUYING: 721,
  BOUGHT_ALL: 858,
  NONE_LEFT: 865,
  SHORT: 860,
  NOT_NOBLE: 920,
  IN_PK: 428,
} as const;

/** Of the day's n-th purchase, from 1, by "buyExpend". The last price holds for all further ones. */
export function priceOf(prices: string, n: number): number {
  const list = prices.split(',');
  return Number(list[Math.min(n, list.length) - 1]);
}

/** By "limitTime": two points of the week, "7,23,30,0;7,23,59,59", both included. */
export function isClosedAt(limitTime: string, now: number): boolean {
  if (!limitTime) return false;
  const [from, to] = limitTime.split(';').map((point) => {
    const [weekday, hour, minute, second] = point.split(',').map(Number);
    return momentOn(mondayOf(now), weekday - 1, hour, minute, second);
  });
  return from <= now && now <= to;
}

/** The costs of "fastChallenge", each a code and its value. One of them is paid for each fight. */
export const quickCosts = (fastChallenge: string) => fastChallenge.split('|').map((cost) => cost.split(';'));
