import { readLater } from '../../core/tables/readLater';
import { fuliTables, type PackVo } from './tables';

/** A pack, and how often it was bought in this day or week. */
export class Pack {
  overBuyNum = 0;
  /** The pack holds something that the player can't use. */
  isNeedless = false;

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

/** The packs of the welfare window. */
export class FuliModel extends readLater(fuliTables) {
  private _day: Packs | undefined;
  private _week: Packs | undefined;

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

  resetEveryDayFreeBuyNum() {
    for (const pack of this.everyDayArr) pack.overBuyNum = 0;
  }
}
