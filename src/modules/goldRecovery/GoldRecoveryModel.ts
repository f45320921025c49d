import { TaskStatusEnum } from '#proto/task';
import type {
  ZsRecycleBossKillData,
  ZsRecycleLogData,
  ZsRecycleRankData,
  ZsRecycleTaskData,
} from '#proto/zsrecycle';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import {
  type BossFirstKillVo,
  BossReward,
  type EquipCollectionTaskVo,
  goldRecoveryTables,
  ID_RECOVERY_END,
  type RecoveryGonglueVo,
} from './tables';

type Lists<T> = Record<number, T[] | undefined>;

function listsBy<T>(rows: readonly T[], keyOf: (row: T) => number): Lists<T> {
  const lists: Lists<T> = {};
  for (const row of rows) (lists[keyOf(row)] ??= []).push(row);
  return lists;
}

/** The gold recovery: its tables, and what the server has told of tasks, bosses, red packets and the ranking. */
export class GoldRecoveryModel extends readLater(goldRecoveryTables) {
  /** By task, and by monster; nothing until the server has told. */
  equipCollectionInfos: Record<number, ZsRecycleTaskData | undefined> | undefined;
  bossServerInfo: Record<string, ZsRecycleBossKillData | undefined> | undefined;
  totalServerCumulative = 0;
  curDayValue = 0;
  rankInfo: readonly ZsRecycleRankData[] = [];
  /** The newest first. */
  recordInfo: readonly ZsRecycleLogData[] = [];
  /** 0 for who is not ranked. */
  myRank = 0;
  myCount = 0;

  private _tasks: Lists<EquipCollectionTaskVo> | undefined;
  private _bosses: Lists<BossFirstKillVo> | undefined;

  /** Language texts by the kind of log entry. */
  get recordConfig(): Record<number, number | undefined> {
    return Object.fromEntries(this.recordRows.map(({ type, languageId }) => [type, languageId]));
  }

  get goldRecoveryConfig(): Record<string, string | undefined> {
    return Object.fromEntries(this.settings.map(({ key, value }) => [key, value]));
  }

  /** By guide, and by its list. */
  get gonglueInfo(): Record<number, Lists<RecoveryGonglueVo> | undefined> {
    const guides = Object.entries(listsBy(this.guideRows, (row) => row.type));
    return Object.fromEntries(guides.map(([type, rows = []]) => [type, listsBy(rows, (row) => row.subType)]));
  }

  /** The server time at which the activity ends; 0 for never. */
  get closeTime(): number {
    return Global.model.tabBase.tbSysOpenData[ID_RECOVERY_END]?.closeTime ?? 0;
  }

  /** Of each group the claimed tasks, and the first that is not. */
  getEquipCollectionTasksByZsLv(zsLv: number): EquipCollectionTaskVo[] {
    this._tasks ??= listsBy(
      Object.values(this.equipCollectionTask).sort((a, b) => a.group - b.group || a.sort - b.sort),
      (task) => task.zsLevel,
    );
    const closed = new Set<number>();
    return (this._tasks[zsLv] ?? []).filter(({ id, group }) => {
      const state = this.equipCollectionInfos?.[id];
      if (!state || closed.has(group)) return false;
      if (state.status < TaskStatusEnum.SUBMIT) closed.add(group);
      return true;
    });
  }

  getAllBossType(): number[] {
    return [...new Set(Object.values(this.fistKillAward).map(({ type }) => type))];
  }

  getBossListByType(type: number): BossFirstKillVo[] | undefined {
    return (this._bosses ??= listsBy(Object.values(this.fistKillAward), (boss) => boss.type))[type];
  }

  hasBossReward({ monsterID }: BossFirstKillVo): boolean {
    const state = this.bossServerInfo?.[monsterID];
    return [state?.personBossKillStatus, state?.isReceiveJoinReward].includes(BossReward.CLAIMABLE);
  }
}
