/*
 * Holds the state of the pass as the server last told it and derives the rest from it and the
 * tables. `setInfo` replaces the whole state and `setTracks` updates the two reward tracks. The
 * getters store nothing except `taskVos`: each reading filters and maps anew, so callers see a
 * change at once but should read a list once rather than in a loop.
 */
import type { SC1400_OpenOrderWarPanel } from '#proto/orderwar';
import { TaskStatusEnum } from '#proto/task';
import { readLater } from '../../core/tables/readLater';
import { TaskVo } from '../../core/tasks/TaskVo';
import { type OrderWarAwardShowVo, orderWarTables, type OrderWarVo } from './tables';
import { LevelState, TASK_TYPE_ORDERWAR } from './terms';

const { LOCKED, CLAIMABLE, CLAIMED } = LevelState;
const TASK_ORDER = [TaskStatusEnum.SUBMIT, TaskStatusEnum.ACCEPTED, TaskStatusEnum.COMPLETED];

/** The seasonal pass. Its tracks are counted by position, which is a level less one. */
export class OrderWarModel extends readLater(orderWarTables) {
  season = 1;
  seasonEndTime = 0;
  highWarBuyState = false;
  curLv = 0;
  curExp = 10;
  /**
   * The normal track is kept as the positions already claimed, the high track as one state for
   * each position. Hence `status` is worked out from the level, while `highStatus` is only looked
   * up.
   */
  private _claimed = new Set<number>();
  private _high: readonly number[] = [];
  private _taskVos: Map<string, TaskVo> | undefined;

  /** The levels of this season, by position. */
  get orderWarDatas(): OrderWarVo[] {
    return this.datas.filter(({ season }) => season === this.season);
  }

  get maxLv(): number {
    return this.orderWarDatas.length;
  }

  get status(): number[] {
    return this.orderWarDatas.map((_, pos) => {
      // Claimed goes before the level. At level 3 with position 0 claimed, the track reads
      // claimed, claimable, claimable, and locked from there on.
      if (this._claimed.has(pos)) return CLAIMED;
      return pos < this.curLv ? CLAIMABLE : LOCKED;
    });
  }

  get highStatus(): number[] {
    // Positions the server has not spoken of count as locked.
    return this.orderWarDatas.map((_, pos) => this._high[pos] ?? LOCKED);
  }

  get canClaim(): boolean {
    return [...this.status, ...this.highStatus].includes(CLAIMABLE);
  }

  /** Where the ladder scrolls to; -1 at level 0. */
  get curPos(): number {
    // The normal track goes first: waiting rewards at 2 there and at 0 on the high track give 2.
    // If neither has one, the current level's own position is used.
    const waiting = [this.status, this.highStatus].map((track) => track.indexOf(CLAIMABLE));
    return waiting.find((pos) => pos >= 0) ?? this.curLv - 1;
  }

  /** The next great reward of the high track; none once all are claimed. */
  get awardShow(): OrderWarAwardShowVo | undefined {
    const step = this.showcaseStep;
    // A step is a pair of texts, the level and then the key of the showcase row.
    return step && this.datasAwardShow[step[1]];
  }

  get awardShowLv(): number {
    return Number(this.showcaseStep?.[0] ?? 0);
  }

  get taskVos(): ReadonlyMap<string, TaskVo> {
    // Built on the first reading and then kept. Each task of the table, whatever its season,
    // starts as accepted with a count of 0 until its state arrives.
    return (this._taskVos ??= new Map(
      Object.keys(this.datasTask).map((id) => [
        id,
        new TaskVo(TASK_TYPE_ORDERWAR, { id, completedCount: 0, status: TaskStatusEnum.ACCEPTED }),
      ]),
    ));
  }

  getTaskByType(classification: number): TaskVo[] {
    const tasks = [...this.taskVos.values()].filter(({ data }) => {
      const row = this.datasTask[data.id];
      return row.season === this.season && row.classification === classification;
    });
    // Sorts by status and keeps the table's order within each. A task whose status is not in
    // `TASK_ORDER` is left out.
    return TASK_ORDER.flatMap((status) => tasks.filter(({ data }) => data.status === status));
  }

  /** The whole state: what was claimed in another season is forgotten. */
  setInfo(info: Omit<SC1400_OpenOrderWarPanel, '$typeName'>) {
    const { season, seasonEndTime, highWarBuyState, curLv, curExp } = info;
    Object.assign(this, { season, seasonEndTime, highWarBuyState, curLv, curExp });
    // Has to come before `setTracks`, which only adds positions.
    this._claimed.clear();
    this.setTracks(info.status, info.highStatus);
  }

  setTracks(claimed: readonly number[], highStatus: readonly number[]) {
    // Claimed positions pile up, so a list of the new ones is enough; the high track is replaced
    // and must come complete.
    for (const pos of claimed) this._claimed.add(pos);
    this._high = highStatus;
  }

  private get showcaseStep(): string[] | undefined {
    const isClaimed = (lv: number) => this.highStatus[lv - 1] === CLAIMED;
    return this.datasGeneral[this.season]?.awardShow.find(([lv]) => !isClaimed(Number(lv)));
  }
}
