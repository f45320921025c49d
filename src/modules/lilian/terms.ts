import { goalOf } from '../../core/tasks/Goal';
import type { TbLilianTask } from './tables';

/** Its window. */
export const LilianTip = 'VipLiLian_tip';

/** The system of the trials that raise the VIP level. */
export const ID_LIlian = 174;
export const trialGoal = (row: TbLilianTask) => goalOf(row.type, row.parsArr);
