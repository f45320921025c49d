import { readLater } from '../../core/tables/readLater';
import { blessTables, type BlessVo } from './tables';

/** Today's blessings for money and for experience. */
export class BlessModel extends readLater(blessTables) {
  /** The rows for money that are left, the next one first. */
  moneyIds: readonly number[] = [];
  /** Blessings for experience so far; nothing until the server has told. */
  expCount: number | undefined;

  get moneyLeft(): BlessVo[] {
    return this.moneyIds.flatMap((id) => this.moneyRows[id] ?? []);
  }

  get expLeft(): BlessVo[] {
    return Object.values(this.expRows).slice(this.expCount ?? Infinity);
  }
}
