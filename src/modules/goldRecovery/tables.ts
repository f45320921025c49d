import { i32, i8, list, names, numeric, str } from '../../core/tables/fieldTypes';
import { byKey, inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** What a collection task counts: pieces that are worn, or their stars. */
export const Collect = { PIECES: 54, STARS: 79 } as const;
/** Of a boss's two rewards. */
export const BossReward = { NONE: 0, CLAIMABLE: 1, CLAIMED: 2 } as const;
export const BossClaim = { JOIN: 0, KILL: 1 } as const;
/** Which hints show beside the window. */
export const Guide = { RED_PACKETS: 1, GOLD: 2 } as const;

/** Kinds of log entries. The last two carry two values that are shown as they are. */
export const LogKind = { TASK: 1, RED_PACKET: 2, BOSS: 3, OTHER: 4 } as const;

/** The system whose close is the end of the activity. */
export const ID_RECOVERY_END = 702;

export class EquipCollectionTaskVo extends record(
  {
    id: i32,
    zsLevel: i8,
    accepttask: str,
    /** Of a group, the claimed tasks and the next one are shown. */
    group: i8,
    conditions: i8,
    extraParam: str,
    rewards: str,
    rewardParams: str,
    linkId: names('link', i32),
    sort: i32,
  },
  { taskParams: (row) => row.extraParam.split(',') },
) {
  /** The count that completes it. */
  get target(): number {
    return parseInt(this.taskParams.at(-1) ?? '', 10) || 0;
  }
}

/** A boss, and the rewards for his first kill on the server (1), for taking part (2) and for a kill (3). */
export class BossFirstKillVo extends record({
  id: i32,
  type: i8,
  monsterID: names('monster', str),
  awardMagic1: str,
  awardMagicPar1: str,
  awardMagic2: str,
  awardMagicPar2: str,
  awardMagic3: str,
  awardMagicPar3: str,
  linkId: names('link', i32),
  /** The picture of his name; empty for none. */
  bossName: str,
  scale: numeric,
}) {}

/** `awardMagicPar` is the gold for one. */
export class RedpackRecoveryVo extends record({ itemId: names('item', str), awardMagicPar: str }) {
  get gold(): number {
    return parseInt(this.awardMagicPar, 10) || 0;
  }
}

/** A row of a guide (`type`), in its first or second list. */
export class RecoveryGonglueVo extends record({
  type: i8,
  subType: i8,
  icon: str,
  linkIds: names('link', list(',')),
}) {}

/** `type` is the first and the last rank: "4,10". */
export class RecoveryRankVo extends record({ type: str, awardMagic: str, awardMagicPar: str }) {}

export class RecoveryRecordVo extends record({ type: i8, languageId: names('text', i32) }) {}

/** "bossType": the names of the types, by ",". "rankingDays": after so many days of the server the ranking is paid and begins anew. */
class RecoverySetting extends record({ key: str, value: str }) {}

export const goldRecoveryTables = {
  equipCollectionTask: byKey('activities_GoldRecovery_1', EquipCollectionTaskVo),
  fistKillAward: byKey('activities_GoldRecovery_3', BossFirstKillVo),
  redpackRecovery: inOrder('activities_GoldRecovery_4', RedpackRecoveryVo),
  guideRows: inOrder('activities_GoldRecovery_5', RecoveryGonglueVo),
  recoveryRank: byKey('activities_GoldRecovery_6', RecoveryRankVo, 'type'),
  recordRows: inOrder('activities_GoldRecovery_7', RecoveryRecordVo),
  settings: inOrder('activities_GoldRecovery_8', RecoverySetting),
};
