import { readLater } from '../../core/tables/readLater';
import { blessTables, type BlessVo } from './tables';

/** Today's blessings for money and for experience. */
export class BlessModel extends readLater(blessTables) {
  /** The row of the next blessing for money; none is left when there is no such row. */
  moneyId = 0;
  /** Blessings for experience so far; nothing until the server has told. */
  expCount: number | undefined;

  get moneyLeft(): BlessVo[] {
    const rows = Object.values(this.moneyRows);
    return this.moneyRows[this.moneyId] ? rows.filter(({ id }) => id >= this.moneyId) : [];
  }

  get expLeft(): BlessVo[] {
    return Object.values(this.expRows).slice(this.expCount ?? Infinity);
  }
}
