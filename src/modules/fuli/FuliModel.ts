import { readLater } from '../../core/tables/readLater';
import type { PackVo, ResourceVo } from './tables';
import { fuliTables } from './tables';

/** A pack, and how often it was bought in this day or week. */
export class Pack {
  overBuyNum = 0;

  constructor(readonly row: PackVo) {}

  get overBuyMax(): boolean {
    return this.overBuyNum >= this.row.buyNum;
  }
}

type Packs = Record<string | number, Pack | undefined>;

const packsOf = (rows: Record<string, PackVo>): Packs =>
  Object.fromEntries(Object.values(rows).map((row) => [row.id, new Pack(row)]));

const onShow = (packs: Packs): Pack[] =>
  Object.values(packs)
    .filter((pack) => pack !== undefined)
    .sort((a, b) => Number(a.overBuyMax) - Number(b.overBuyMax));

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

/** The packs of the welfare window, and the resources that can be had back. */
export class FuliModel extends readLater(fuliTables) {
  private _day: Packs | undefined;
  private _week: Packs | undefined;
  private _resources: Resource[] | undefined;

  /** By id. */
  get everyDayRewardArr(): Packs {
    return (this._day ??= packsOf(this.dayPacks));
  }

  get everyWeekRewardArr(): Packs {
    return (this._week ??= packsOf(this.weekPacks));
  }

  /** Those that are sold out come last. */
  get everyDayArr(): Pack[] {
    return onShow(this.everyDayRewardArr);
  }

  get everyWeekArr(): Pack[] {
    return onShow(this.everyWeekRewardArr);
  }

  /** Resource k stands at k - 1. */
  get recycleresourceArr(): Resource[] {
    if (this._resources) return this._resources;
    const merged: Resource[] = [];
    for (const { id } of this.resources)
      merged[id - 1] ??= mergeBands(this.resources.filter((row) => row.id === id));
    return (this._resources = merged);
  }

  resetEveryDayFreeBuyNum() {
    for (const pack of this.everyDayArr) pack.overBuyNum = 0;
  }
}
