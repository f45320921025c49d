import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder, readLater } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TipBaseVo, TipVo } from './TipVo';

/** A line of the reward prompt. */
export class RewardPromptVo extends record({
  /** It is listed while the red dot of this key is lit. */
  id: str,
  /** Rich text. */
  des: str,
  /** A system's icon. */
  icon: str,
  linkID: names('link', i32),
}) {}

/** Ids of the server's notices. */
export const Notice = { OPERATOR: 2018, BOSS_REVIVED: 2022, BOSS_SLAIN: 2101 } as const;

/** The `type` of a notice that interrupts the one that scrolls. */
export const URGENT_NOTICE = 1;

export const tipTableUses = {
  tips: byKey('tip_1', TipVo),
  notices: byKey('tip_2', TipBaseVo),
  rewardPrompts: inOrder('noticeOperate_5', RewardPromptVo),
};

export const tipTables = new (readLater(tipTableUses))();
