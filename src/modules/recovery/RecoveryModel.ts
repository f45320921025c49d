import type { RecoveryData } from '#proto/welfare';
import { readLater } from '../../core/tables/readLater';
import { recoveryTables, type ResourceVo } from './tables';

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

/** What can be bought back of the day that was missed. */
export class RecoveryModel extends readLater(recoveryTables) {
  /** By its id. */
  readonly resourceDic = new Map<number, RecoveryData>();
  private _resources: Resource[] | undefined;

  /** Resource k stands at k - 1. */
  get recycleresourceArr(): Resource[] {
    if (this._resources) return this._resources;
    const merged: Resource[] = [];
    for (const { id } of this.resources)
      merged[id - 1] ??= mergeBands(this.resources.filter((row) => row.id === id));
    return (this._resources = merged);
  }
}
