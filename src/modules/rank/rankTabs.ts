import { RankingTypeEnum as Kind } from '#proto/base';
import type { RankInfo } from '#proto/rank';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { TEXT_STAGE } from './terms';

export interface RankTab {
  readonly kind: Kind;
  /** The picture that names its first. */
  readonly honour: string;
  /** The text that says what is ranked. */
  readonly label: number;
  valueOf(row: RankInfo): string | number;
}

/** The tabs of the ranking window. */
export const rankTabs: readonly RankTab[] = [
  { kind: Kind.PLAYERPOWER, honour: 'R10002', label: 3157, valueOf: ({ counter }) => counter },
  {
    kind: Kind.PLAYERLV,
    honour: 'R10001',
    label: 3158,
    valueOf: ({ counter }) => Global.model.user.getRoleLvStrByLv(counter),
  },
  {
    kind: Kind.ARENARANK,
    honour: 'R10006',
    label: TEXT_STAGE,
    valueOf: ({ counter }) => contributions.gradeNames?.arena?.(counter) ?? '',
  },
  { kind: Kind.VIPTRIAL, honour: 'R10007', label: 3820, valueOf: ({ counter }) => counter },
  {
    kind: Kind.SHENWEI,
    honour: 'R10004',
    label: 3158,
    valueOf: ({ counter }) => (counter && contributions.gradeNames?.godPower?.(counter)) || '',
  },
];
