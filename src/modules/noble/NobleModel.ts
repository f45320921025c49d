import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { type Allowance, copyWithNoble, MAX_NOBLE_LV, nobleTables } from './tables';
import { granted, purchasesLeft } from './terms';

/** Nobility rises with top-ups, and lets the player buy more entries a day. */
export class NobleModel extends readLater(nobleTables) {
  readonly MaxLv = MAX_NOBLE_LV;
  readonly copyWithNoble = copyWithNoble;

  get NobleLv(): number {
    return Global.model.user.data.nobleLv;
  }

  /** How many of something may be bought in a day, at the player's level or another. */
  getAllowance(column: Allowance, lv = this.NobleLv): number {
    return this.NobleConfigObj[lv]?.[column] ?? 0;
  }

  /** Purchases that are left on a day with so many, at the player's level or another. */
  purchasesLeft(column: Allowance, bought: number, lv = this.NobleLv): number {
    return purchasesLeft(this.NobleConfigObj[lv], column, bought);
  }

  /** Purchases of a good that are left, by the number that it names its allowance by. */
  granted(allowance: number, bought: number): number {
    return granted(this.NobleConfigObj[this.NobleLv], allowance, bought);
  }

  /** The next level that allows more of something, and how many more; 0 and the next level when none does. */
  getGuiziAddInfoByType(column: Allowance): [more: number, lv: number] {
    const next = this.NobleLv + 1;
    for (let lv = next; lv <= this.MaxLv; lv++) {
      const more = this.NobleConfigObj[lv] ? this.getAllowance(column, lv) - this.getAllowance(column) : 0;
      if (more) return [Math.max(more, 0), lv];
    }
    return [0, next];
  }
}
