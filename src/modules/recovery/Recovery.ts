import type { RecoveryData } from '#proto/welfare';
import type { ResourceVo } from './tables';

type Counts = Omit<RecoveryData, '$typeName' | 'recoveryid'>;

/** The rows of one resource as one, with a list for each column that differs by level. */
function mergeBands(bands: readonly ResourceVo[]) {
  const each = <K extends keyof ResourceVo>(column: K) => bands.map((band) => band[column]);
  const [{ id, name, level, taskType, par }] = bands;
  return {
    id,
    name,
    level,
    taskType,
    par,
    levels: each('level'),
    basisTypesA: each('basisTypes'),
    basisParamA: each('basisParam'),
    basisBackA: each('basisBack'),
    basisBackParamA: each('basisBackParam'),
    vipTypesA: each('vipTypes'),
    vipParamA: each('vipParam'),
    vipBackA: each('vipBack'),
    vipBackParamA: each('vipBackParam'),
  };
}

export type Resource = ReturnType<typeof mergeBands>;

/** Resource k stands at k - 1. */
export function resourcesIn(rows: readonly ResourceVo[]): Resource[] {
  const merged: Resource[] = [];
  for (const { id } of rows) merged[id - 1] ??= mergeBands(rows.filter((row) => row.id === id));
  return merged;
}

/** What can be bought back of one activity now, at the player's level. The realm sells by it too. */
export class Recovery {
  /** The extra recoveries are on sale once the normal ones are used up. */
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
    const extra = (this.isExtra = counts.vipRecoveryTotalNum > 0 && counts.recoveryNum === 0);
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
