import { RankingTypeEnum as Kind } from '#proto/base';

/** The rankings whose first can be worshipped. */
export const worshipped: readonly Kind[] = [
  Kind.PLAYERLV,
  Kind.PLAYERPOWER,
  Kind.PLAYERWING,
  Kind.SHENWEI,
  Kind.FENGHAO,
  Kind.ARENARANK,
  Kind.VIPTRIAL,
];

/** The setting with what worshipping the first gives: kind, item and count. */
export const WORSHIP_GIFTS = 'MoBai';
