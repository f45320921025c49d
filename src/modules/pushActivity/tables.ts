import { i8, list, names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A system that the player is about to reach, and the reward for reaching it. */
export class PushActivityVo extends record({
  id: i8,
  condition_type: list(';'),
  /** The first is the level at which its system opens. */
  condition_param: list(';'),
  btn_icon: str,
  /** Its name as a picture. */
  task_title: str,
  task_trace: list(';'),
  task_trace_param: list(';'),
  /** The second line of its description, and the first. */
  talk: str,
  task_trace_tips: str,
  reward_type: str,
  reward_param: str,
  title: str,
  linkId: names('link', u32),
  /** Not 0: no popup follows its claim. */
  notOpenRewardView: i8,
}) {}

export const pushTables = { pushActVo: byKey('pushActivity_1', PushActivityVo) };
