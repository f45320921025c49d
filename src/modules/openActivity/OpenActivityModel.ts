import type { ActivityCanRewardInfo } from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { MessageManager } from '../../core/MessageManager';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { ActivityPanelVo } from '../../ui/activity/ActivityPanelVo';
import type { TbSubActivity } from '../../ui/activity/TbSubActivity';
import { SKILLS_GIFT_BAG_BUY } from '../../ui/activity/terms';
import { SIEGE_LIST_TYPE } from './terms';
import { DAILY_SPECIAL } from './terms';

const bySort = (a: { sort: number }, b: { sort: number }) => a.sort - b.sort;

/** All that the server says of its timed events, and which of the table's events run. */
export class OpenActivityModel {
  readonly e_SkillsGiftBagBuy = SKILLS_GIFT_BAG_BUY;

  readonly ActivityInfoDic = new Map<string, ActivityPanelVo>();
  /** What can be claimed in the events of the window that has asked last. */
  canRewardMainids: Map<string, string[]> | undefined;

  private _byTab: Map<string, TbMainActivity[]> | undefined;
  private _byMain: Map<string, TbSubActivity[]> | undefined;

  // ---------------------------------------------------------------- rows

  getSubDataByMainid(mainId: string): readonly TbSubActivity[] | undefined {
    this._byMain ??= groupBy(
      Object.values(Global.model.tabBase.tbSubActivityData).sort(bySort),
      (row) => row.mainId,
    );
    return this._byMain.get(mainId);
  }

  checkMainCondition(row: TbMainActivity): boolean {
    return row.isRunning;
  }

  checkMainConditionCloseDate(row: TbMainActivity): boolean {
    return row.startDate <= Global.serverTime && Global.serverTime < row.closeDate;
  }

  /** The events of a window's tab that run. Those with a kind of page are listed whatever their dates. */
  getMainDataByTabAndView(tabType: number, panelType: number): TbMainActivity[] {
    return this.rowsOf(tabType, panelType, (row) => this.checkMainCondition(row));
  }

  /** For rankings, which stay until they close: the daily special, what runs, the siege, what has ended. */
  getMainDataByTabAndViewForCloseTime(tabType: number, panelType: number): TbMainActivity[] {
    const rows = this.rowsOf(tabType, panelType, (row) => this.checkMainConditionCloseDate(row));
    const [specials, running, sieges, ended]: TbMainActivity[][] = [[], [], [], []];
    for (let i = 0; i < rows.length; i++) {
      const row = rows[i];
      if (row.completeCondition === DAILY_SPECIAL) specials.push(row);
      else if (row.listType === SIEGE_LIST_TYPE) sieges.push(row);
      else {
        const contest = [row];
        // Its targets and its places are two events under one title, and stay together.
        if (rows[i + 1]?.titleName === row.titleName) contest.push(rows[++i]);
        const isRunning = contest.every((one) => this.checkMainCondition(one));
        (isRunning ? running : ended).push(...contest);
      }
    }
    return [...specials, ...running, ...sieges, ...ended];
  }

  private rowsOf(tabType: number, panelType: number, isDue: (row: TbMainActivity) => boolean) {
    const { tabBase, shop } = Global.model;
    this._byTab ??= groupBy(
      Object.values(tabBase.tbMainActivityData).sort(bySort),
      (row) => `${row.panelType}_${row.tabType}`,
    );
    return (this._byTab.get(`${panelType}_${tabType}`) ?? [])
      .filter((row) => row.viewType > 0 || isDue(row))
      .filter((row) => row.completeCondition !== DAILY_SPECIAL || shop.getTodayMeiritehuiShopVos().length);
  }

  // ---------------------------------------------------------------- states

  /** An id that the tables lack has a state without rewards. */
  getActivityPanelInfoByMainId(mainId: string): ActivityPanelVo {
    let panel = this.ActivityInfoDic.get(mainId);
    if (!panel) {
      panel = new ActivityPanelVo(mainId, this.getSubDataByMainid(mainId) ?? []);
      this.ActivityInfoDic.set(mainId, panel);
    }
    return panel;
  }

  initOpenActivityHongdian(list: readonly Pick<ActivityCanRewardInfo, 'id' | 'index'>[]) {
    this.canRewardMainids = new Map(list.map(({ id, index }) => [id, [...index]]));
    MessageManager.event(EventEnum.ACTIVITY_HONGDIAN);
  }

  removeOpenActivityHongdian(mainId: string, subId: string) {
    const left = this.canRewardMainids?.get(mainId)?.filter((id) => id !== subId);
    if (!left) return;
    if (left.length) return void this.canRewardMainids?.set(mainId, left);
    this.canRewardMainids?.delete(mainId);
    MessageManager.event(EventEnum.ACTIVITY_HONGDIAN);
  }
}
