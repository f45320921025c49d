/*
 * Groups the activity rows by title for the ranking window and tells which titles deserve a red
 * dot. The names and the id map are replaced together from the same groups, so each listed title
 * has its ids.
 */
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { Lang } from '../../core/Lang';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { TEXT_TITLES, TitleIndex } from './terms';

/** The events of the ranking window, by title. A contest has two: its targets, then its places. */
export class NewAtRankModel {
  activityNams: string[] = [];
  activityIDS = new Map<string, string[]>();

  get titleArr(): string[] {
    return Lang.get(TEXT_TITLES).split(',');
  }

  get firstHongDianTitle(): number {
    // When no title is lit, findIndex gives −1 and the first title is taken instead.
    return Math.max(
      this.activityNams.findIndex((title) => this.getHongDianByTitle(title)),
      0,
    );
  }

  initActivityData(rows: readonly TbMainActivity[]) {
    const groups = [...groupBy(rows, (row) => row.titleName)];
    this.activityNams = groups.map(([title]) => title);
    // The order of the ids within a title matters: the contest page reads the first as its targets
    // and the second as its places.
    this.activityIDS = new Map(groups.map(([title, own]) => [title, own.map(({ id }) => id)]));
  }

  checkIsMeiritehuiByTitle(title: string): boolean {
    return title === this.titleArr[TitleIndex.DAILY_SPECIAL];
  }

  getHongDianByID(id: string): boolean {
    return !!Global.model.openActivity.canRewardMainids?.has(id);
  }

  getHongDianByTitle(title: string): boolean {
    const { shop } = Global.model;
    const ids = this.activityIDS.get(title);
    if (!ids) return false;
    if (!this.checkIsMeiritehuiByTitle(title)) return ids.some((id) => this.getHongDianByID(id));
    // The daily special is lit by its shop rather than by its event ids: one offer without a price
    // whose first count is above zero is enough.
    return shop.getTodayMeiritehuiShopVos().some((one) => !one.price && shop.getMeiritehuiCounts(one)[0] > 0);
  }
}
