import { TIP_NONE_LEFT_TODAY, TIP_OPENS_AT_LEVEL } from '../../core/commonWords';

/** Its window. */
export const BountyTaskTrackTip = 'BountyTask_track';

/** `taskType` of the daily task whose count is that of the day's bounties. */
export const BOUNTY_TASK_TYPE = 3;

/** Asks before a bounty is exchanged for another, and its count is lost. */
export const TIP_OTHER_BOUNTY = 50_900;

/** Why he may take none now, as a tip and what it tells; nothing when he may. The setting says first how many a day has, fourth the level. */
export function refusalOf(
  [limit, , , level]: readonly number[],
  lv: number,
  done: number,
): readonly [tip: number, ...told: number[]] | undefined {
  if (lv < level) return [TIP_OPENS_AT_LEVEL, level];
  return done < limit ? undefined : [TIP_NONE_LEFT_TODAY];
}
