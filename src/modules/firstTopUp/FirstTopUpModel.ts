import type { SC849_FirstRechargeInfo } from '#proto/activity';
import { readLater } from '../../core/tables/readLater';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { firstTopUpTables, type FirstTopUpVo } from './tables';

const untold = () => Array.from({ length: 30 }, (): number => ClaimStatus.RUNNING);

/** The cycle of days on which a top-up earns an extra reward. */
export class FirstTopUpModel extends readLater(firstTopUpTables) {
  curPeriod = 1;
  /** The last day that has come, from 1. */
  curDay = 1;
  /** Of the free and of the extra rewards, by day from 0: each a `ClaimStatus`. */
  status: readonly number[] = untold();
  payStatus: readonly number[] = untold();

  private get cycle(): FirstTopUpVo[] {
    return this.days.filter(({ period }) => period === this.curPeriod);
  }

  /** The days of the cycle without its last. */
  get periodData(): FirstTopUpVo[] {
    return this.cycle.slice(0, -1);
  }

  get lastVo(): FirstTopUpVo | undefined {
    return this.cycle.at(-1);
  }

  update({ cycle, state, exState }: Pick<SC849_FirstRechargeInfo, 'cycle' | 'state' | 'exState'>) {
    this.curPeriod = cycle;
    // The first day has no free reward.
    this.status = [ClaimStatus.CLAIMED, ...state.slice(1)];
    this.payStatus = exState;
    const coming = this.status.indexOf(ClaimStatus.RUNNING);
    this.curDay = coming < 0 ? this.status.length : coming;
  }
}
