import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { checkIsEnough } from '../../core/helpers/requirements';
import { readLater } from '../../core/tables/readLater';
import { type PushActivityVo, pushTables } from './tables';
import { ID_PUSH_ACTIVITY } from './terms';

/** The ladder of systems to come. Which rewards were taken stands in the player's login data. */
export class PushActivityModel extends readLater(pushTables) {
  static readonly STATUS_NOT_START = 0;
  static readonly STATUS_NOT_COMPLTET = 1;
  static readonly STATUS_NOT_RECEIVED = 2;
  static readonly STATUS_RECEIVED = 3;

  private _openTaskId: string | undefined;

  /** By id. */
  get rows(): PushActivityVo[] {
    return Object.values(this.pushActVo);
  }

  isCompleted(id: number): boolean {
    const row: PushActivityVo | undefined = this.pushActVo[id];
    return !!row && checkIsEnough(row.condition_type, row.condition_param);
  }

  /** At which its system opens. */
  levelOf({ condition_param: [level] }: PushActivityVo): number {
    return Number(level);
  }

  /** The first row that is not reached. */
  getCurTask(): PushActivityVo | undefined {
    return this.rows.find(({ id }) => !this.isCompleted(id));
  }

  /** Reached, with a reward that waits. */
  get notReceived(): PushActivityVo[] {
    return this.rows.filter(({ id }) => !this.isInReceived(id) && this.isCompleted(id));
  }

  getFirstNotReceived(): PushActivityVo | undefined {
    return this.notReceived.at(0);
  }

  getStatusById(id: number): number {
    if (this.isInReceived(id)) return PushActivityModel.STATUS_RECEIVED;
    if (this.isCompleted(id)) return PushActivityModel.STATUS_NOT_RECEIVED;
    return id === this.getCurTask()?.id
      ? PushActivityModel.STATUS_NOT_COMPLTET
      : PushActivityModel.STATUS_NOT_START;
  }

  /** The player's own list, not a copy: a claim is added to it. */
  getHadReceivedIds(): number[] {
    return Global.model.user.userData?.sysPushId.sort((a, b) => a - b) ?? [];
  }

  isInReceived(id: number): boolean {
    return this.getHadReceivedIds().includes(id);
  }

  getPushAwardResult({ id }: { id: number }) {
    if (!this.isInReceived(id)) this.getHadReceivedIds().push(id);
  }

  getAwardArr(id: number): ItemInfo[] {
    const row: PushActivityVo | undefined = this.pushActVo[id];
    return row ? readRewards(row.reward_type, row.reward_param).map(goodsInfo) : [];
  }

  /** From the end of the first main task, until every reward is taken. */
  isShowBtn(): boolean {
    const { systemPrem, user } = Global.model;
    if (!systemPrem.checkSysOpen(ID_PUSH_ACTIVITY)) return false;
    this._openTaskId ??= Object.values(user.taskVos).find(({ sortID }) => sortID === 1)?.id;
    if (this._openTaskId && user.curTaskVo && !user.checkTaskIsComplete(this._openTaskId)) return false;
    return this.getHadReceivedIds().length < this.rows.length;
  }
}
