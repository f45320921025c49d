import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import type { Label } from '../../kit/display/Label';
import type { Node } from '../../kit/display/Node';
import { UIBase } from '../UIBase';
import { activityTime, endInSight } from './activityTexts';
import { timedEvents } from './claims';
import type { PanelState, SubState } from './claims';

/** An event by its id; or a window's tab, which stands for the first event that it lists. A main row is such a tab. */
export type ActivityChoice = string | Pick<TbMainActivity, 'tabType' | 'panelType'> | undefined;

/**
 * A page that shows one timed event: it finds the row, asks the server, writes `lb_time` and `lb_text` where its view
 * has them, and redraws. Windows share pages, so it takes its event anew each time it is shown.
 */
export abstract class ActivityPage<V extends Node = Node> extends UIBase<V, ActivityChoice> {
  /** Has no rewards when there is no such event. */
  protected _panelVo!: PanelState;
  /** All that its tab lists. */
  protected _activityDatas: readonly TbMainActivity[] = [];
  /** It does not redraw for news of other events, nor for the notice that something has become claimable. */
  protected readonly hearsOnlyOwn: boolean = false;

  /** Draws the state: when it is shown, and with each piece of news. */
  protected abstract onUpDateInfo(mainId?: string): void;

  protected get subs(): readonly SubState[] {
    return this._panelVo.subActivityInfo;
  }

  protected get firstSub(): SubState | undefined {
    return this.subs[0];
  }

  protected get isRunning(): boolean {
    return !!this._panelVo.mainData?.isRunning;
  }

  /** When the round that runs ends; nothing for an event that has no end in sight. */
  protected get endTime(): number | undefined {
    const row = this._panelVo.mainData;
    return row ? endInSight(row) : 0;
  }

  /** Runs the link of its first reward. */
  protected followLink(...extras: string[]) {
    if (this.firstSub) Global.model.assist.toLink(this.firstSub.subData.linkID, true, extras);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ACTIVITY_INFO, this.heard);
    this.subscribe(EventEnum.ACTIVITY_REWARDSTATE, this.heard);
  }

  protected override opened(choice: ActivityChoice) {
    this.initData(choice);
    this.showHeading();
    this.onUpDateInfo();
  }

  protected initData(choice: ActivityChoice) {
    const isTab = typeof choice === 'object';
    this._activityDatas = isTab
      ? timedEvents().getMainDataByTabAndView(choice.tabType, choice.panelType)
      : [];
    this.turnTo(isTab ? this._activityDatas[0]?.id : choice);
  }

  /** Makes an event the page's own, and asks how it stands. */
  protected turnTo(mainId = '') {
    this._panelVo = timedEvents().getActivityPanelInfoByMainId(mainId);
    if (mainId) timedEvents().activityRqst(mainId);
  }

  protected showHeading() {
    const { lb_time, lb_text }: V & { lb_time?: Label; lb_text?: Label } = this._view;
    const row = this._panelVo.mainData;
    if (lb_time) lb_time.text = row ? activityTime(row) : '';
    if (lb_text) lb_text.text = row?.activityDesc ?? '';
  }

  private heard(mainId?: string) {
    if (!this.hearsOnlyOwn || mainId === this._panelVo.mainId) this.onUpDateInfo(mainId);
  }
}
