import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';

/** The carnival's targets by the day on which they open, and where rewards wait. */
export class CarnivalTargetModel {
  /** The earliest day that it has ever seen; the days are named from it on. */
  firstDay = -1;
  readonly activityIDS = new Map<number, string[]>();
  readonly activityNams = new Map<number, string[]>();
  activityDayTab: readonly number[] = [];

  /** Builds the lists. */
  initActivityData(rows: readonly TbMainActivity[]) {
    this.activityIDS.clear();
    this.activityNams.clear();
    for (const [day, targets] of groupBy(rows, (row) => row.openDay)) {
      this.activityIDS.set(
        day,
        targets.map((row) => row.id),
      );
      this.activityNams.set(
        day,
        targets.map((row) => row.titleName),
      );
      if (this.firstDay < 0 || day < this.firstDay) this.firstDay = day;
    }
    this.activityDayTab = [...this.activityIDS.keys()];
  }

  isTarget(id: string): boolean {
    return [...this.activityIDS.values()].some((ids) => ids.includes(id));
  }

  getHongDianByID(id: string): boolean {
    return !!Global.model.openActivity.canRewardMainids?.has(id);
  }

  getHongDianByDay(day: number): boolean {
    return !!this.activityIDS.get(day)?.some((id) => this.getHongDianByID(id));
  }

  /** A place in `activityDayTab`; 0 without any red dot. */
  get firstHongDianDay(): number {
    return Math.max(
      this.activityDayTab.findIndex((day) => this.getHongDianByDay(day)),
      0,
    );
  }

  getFirstHongDianByDay(day: number): number {
    return Math.max(this.activityIDS.get(day)?.findIndex((id) => this.getHongDianByID(id)) ?? 0, 0);
  }
}
