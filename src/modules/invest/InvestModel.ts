/*
 * Holds the state of one plan and answers what can be claimed from it. InvestProxy overwrites the
 * three fields with each accepted answer; the methods combine them with the table rows and store
 * nothing themselves.
 */
import type { InvestData } from '#proto/activity';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { Single } from '../../core/single';
import type { TbInvest } from './tables';
import { InvestType, isDue, PAID_PLAN } from './terms';

const { DAILY_AWARD, VIP_AWARD, POWER_AWARD } = InvestType.MAIN_TYPE;

/** A day's return, and the reward that is listed beside it. */
export interface InvestBaseVo {
  readonly investType: number;
  readonly investData1: TbInvest;
  readonly investData2: TbInvest | undefined;
}

/** The state of the plan that was asked for last. */
export class InvestModel extends Single {
  investInfo: InvestData | undefined;
  isInvest = true;
  nowDay = 0;

  getVoByType(planType: number, kind: number): TbInvest[] {
    // The order by id matters, as getAward pairs two such lists by position.
    return Object.values(Global.model.tabBase.tbInvestData)
      .filter(({ module, type }) => module === planType && type === kind)
      .sort((a, b) => a.id - b.id);
  }

  getAward(investType: number): InvestBaseVo[] {
    // The nth daily return stands beside the nth reward of the second kind. When that list is
    // shorter, the remaining days have undefined there.
    const second = this.getVoByType(investType, investType === PAID_PLAN ? POWER_AWARD : VIP_AWARD);
    return this.getVoByType(investType, DAILY_AWARD).map((investData1, i) => ({
      investType,
      investData1,
      investData2: second.at(i),
    }));
  }

  isReceived(id: number): boolean {
    return !!this.investInfo?.ids.includes(id);
  }

  /**
   * Takes undefined so that a line without a second reward can be passed as it is. Purchase and
   * receipt are settled here because isDue looks at neither.
   */
  canGetAward(row: TbInvest | undefined): boolean {
    if (!row || !this.isInvest || this.isReceived(row.id)) return false;
    return isDue(row, this.nowDay, (code, value) => checkIsEnough([code], [value]));
  }

  /** The first line with something to claim; -1 for none. */
  getDayVipAwardIndex(planType: number): number {
    return this.getAward(planType).findIndex(
      (line) => this.canGetAward(line.investData1) || this.canGetAward(line.investData2),
    );
  }
}
