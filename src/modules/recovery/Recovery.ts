import type { RecoveryData } from '#proto/welfare';
import { Global } from '../../core/Global';
import type { Resource } from './RecoveryModel';

type Counts = Omit<RecoveryData, '$typeName' | 'recoveryid'>;

/** The extra recoveries are on sale once the normal ones are used up. */
export const isExtra = (counts: Counts) => counts.vipRecoveryTotalNum > 0 && counts.recoveryNum === 0;

/** What can be bought back of one activity now, at the player's level. */
export class Recovery {
  readonly isExtra: boolean;
  readonly left: number;
  readonly total: number;
  /** Of one recovery. */
  readonly rewardKinds: readonly string[];
  readonly rewardParams: readonly (readonly string[])[];
  readonly costKind: string;
  readonly price: number;

  constructor(
    readonly resource: Resource,
    counts: Counts,
    lv: number,
  ) {
    const band = Math.max(
      resource.levels.findLastIndex((level) => level <= lv),
      0,
    );
    const extra = (this.isExtra = isExtra(counts));
    this.left = extra ? counts.vipRecoveryNum : counts.recoveryNum;
    this.total = extra ? counts.vipRecoveryTotalNum : counts.recoveryTotalNum;
    this.rewardKinds = (extra ? resource.vipTypesA : resource.basisTypesA)[band];
    this.rewardParams = (extra ? resource.vipParamA : resource.basisParamA)[band];
    this.costKind = (extra ? resource.vipBackA : resource.basisBackA)[band];
    this.price = Number((extra ? resource.vipBackParamA : resource.basisBackParamA)[band]);
  }

  /** Normal recoveries first, then extra ones, then what is used up. */
  get rank(): number {
    if (!this.left) return 0;
    return this.isExtra ? 1 : 2;
  }
}

/** As the page lists them. */
export function recoveries(): Recovery[] {
  const { user, recovery } = Global.model;
  return recovery.recycleresourceArr
    .flatMap((resource) => {
      const counts = recovery.resourceDic.get(resource.id);
      const hasAny = counts && (counts.recoveryTotalNum > 0 || counts.vipRecoveryTotalNum > 0);
      return hasAny && resource.level <= user.lv ? new Recovery(resource, counts, user.lv) : [];
    })
    .sort((a, b) => b.rank - a.rank);
}
