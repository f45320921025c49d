/*
 * Sets which rankings the window shows and how each turns a row's counter into text. The order
 * matters: an entry's position is its page index and also the turn in which PeakRankModule
 * requests it.
 */
import { RankingTypeEnum as Kind } from '#proto/base';
import type { RankInfo } from '#proto/rank';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';

export interface RankTab {
  readonly kind: Kind;
  /** The picture that names its first. */
  readonly honour: string;
  /** What is ranked. */
  readonly label: string;
  valueOf(row: RankInfo): string | number;
}

/** The tabs of the ranking window. */
export const rankTabs: readonly RankTab[] = [
  { kind: Kind.PLAYERPOWER, honour: 'R10002', label: '战力', valueOf: ({ counter }) => counter },
  {
    kind: Kind.PLAYERLV,
    honour: 'R10001',
    label: '等级',
    valueOf: ({ counter }) => Global.model.user.getRoleLvStrByLv(counter),
  },
  {
    kind: Kind.ARENARANK,
    honour: 'R10006',
    label: '段位',
    // The names come from what another module contributes; without them the column stays empty.
    valueOf: ({ counter }) => contributions.gradeNames?.arena?.(counter) ?? '',
  },
  { kind: Kind.VIPTRIAL, honour: 'R10007', label: '关卡', valueOf: ({ counter }) => counter },
  {
    kind: Kind.SHENWEI,
    honour: 'R10004',
    label: '等级',
    // A counter of 0 gives an empty text without looking up a name.
    valueOf: ({ counter }) => (counter && contributions.gradeNames?.godPower?.(counter)) || '',
  },
];
