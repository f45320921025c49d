/*
 * Turns pass data into the forms that labels and reward rows take.
 */
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import type { EarnDiamondRewardStateVo } from './records';

const [TEXT_DAYS, TEXT_HOURS, TEXT_MINUTES] = [1070, 1095, 3333];

/** "2天3小时4分钟" */
export function timeText(ms: number): string {
  const pattern = `d${Lang.get(TEXT_DAYS)}h${Lang.get(TEXT_HOURS)}m${Lang.get(TEXT_MINUTES)}`;
  // Milliseconds become seconds, and a season already over counts as 0: 90000 gives 90, -5000
  // gives 0.
  return DateUtils.secondsDateFormat(pattern, Math.max(ms, 0) / 1000, '');
}

/** As a `rewardRow` takes them. */
export const asItems = (entries: readonly EarnDiamondRewardStateVo[]) =>
  entries.map(({ itemId, itemCount }) => [itemId, itemCount]);
