import type { TbInvest } from './tables';

/** Its window. */
export const INVEST = 'Invest';

export const InvestType = {
  MAIN_TYPE: { DAILY_AWARD: 0, VIP_AWARD: 1, POWER_AWARD: 2, LV_AWARD: 3 },
} as const;

/** The plan that is bought with a top-up, and its row of the top-up table. The others cost gold. */
export const PAID_PLAN = 1;
export const PAID_PLAN_ROW = 19;

const { DAILY_AWARD, VIP_AWARD, POWER_AWARD, LV_AWARD } = InvestType.MAIN_TYPE;

/** Whether a reward of a bought plan is due on the plan's `day`. `meets` tests a condition of the player. */
export function isDue(row: TbInvest, day: number, meets: (code: string, value: string) => boolean): boolean {
  const value = String(row.conditionParam);
  switch (row.type) {
    case DAILY_AWARD:
      return day === row.conditionParam;
    case VIP_AWARD:
      return day >= row.vipDay && meets('checkVipLevel', value);
    case POWER_AWARD:
      return meets('checkPower', value);
    case LV_AWARD:
      return meets('checkLevel', value);
    default:
      return false;
  }
}
