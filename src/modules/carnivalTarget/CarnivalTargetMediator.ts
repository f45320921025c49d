/*
 * Runs the carnival's targets page: a list of days, tabs for the targets of the chosen day, the
 * tasks of the chosen target and a bar of milestones. `opened` loads the rows into the model and
 * asks the server; the answers come back as events that end in `onUpDateList`, which redraws from
 * the models. Choosing a day sets `_curDay` and picks a tab, and choosing a tab sets `_curMainID`,
 * which decides the tasks shown.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, image, list, tab, view } from '../../kit/display/layout';
import { timer } from '../../kit/time/Timer';
import { rowList } from '../../ui/activity/activityLayout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import {
  CarnivalTargetDayRender,
  CarnivalTargetItemRender,
  CarnivalTargetProgressRender,
  DAY_TAB,
  MILESTONE,
  TARGETS_WIDTH,
} from './carnivalCells';
import { CarnivalTab } from './terms';

const BANNER = 140;
const x = DAY_TAB.width + gap.item;
/**
 * Spans the five milestone cells less 40: 5 * 170 - 40 = 810 wide.
 */
const BAR = { x: x + 18, y: BANNER + 38, width: 5 * MILESTONE.width - 40, height: 14 } as const;

const CarnivalTargetUI = view(
  'ui.modules.CarnivalTarget.CarnivalTargetUI',
  box(pageSize, [
    image({ skin: 'bigImage/CarnivalTarget/targets.jpg', width: pageSize.width, height: BANNER }),
    list({
      name: 'list_day',
      cell: CarnivalTargetDayRender,
      y: BANNER + 8,
      width: DAY_TAB.width,
      height: 432,
      repeatX: 1,
      spaceY: gap.tight,
    }),
    image({ skin: 'Common/panel.png', x, y: BANNER + 6, width: TARGETS_WIDTH, height: 106 }),
    image({
      skin: 'Common/barBg.png',
      x: BAR.x - 3,
      y: BAR.y - 3,
      width: BAR.width + 6,
      height: BAR.height + 6,
    }),
    image({ name: 'img_bar', skin: 'Common/barGold.png', ...BAR }),
    list({
      name: 'list_bar',
      cell: CarnivalTargetProgressRender,
      x: x + 14,
      y: BANNER + 10,
      repeatX: 5,
      repeatY: 1,
      selectEnable: false,
    }),
    tab({ name: 'tab_text', skin: 'Common/tab.png', x, y: 260, space: gap.tight }),
    list({
      name: 'list_task',
      cell: CarnivalTargetItemRender,
      ...rowList,
      x,
      y: 306,
      width: TARGETS_WIDTH,
      height: 274,
    }),
  ]),
);

const rowsOfTab = (tabType: number) =>
  Global.model.openActivity.getMainDataByTabAndView(tabType, GameEnum.OPEN_CARNIVAL_TARGET);

/** The targets of each day, and the bar of milestones that counts those reached. */
export class CarnivalTargetMediator extends UIBase<InstanceType<typeof CarnivalTargetUI>> {
  /**
   * The opening day itself, not its place in the list; it is the key into the model's maps.
   */
  private _curDay = 0;
  private _curMainID = '';
  private _progressID = '';

  override get mdrName() {
    return 'CarnivalTargetMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new CarnivalTargetUI());
    ui.list_day.selectHandler = (place) => this.selectDay(place);
    ui.tab_text.selectHandler = (place) => this.selectTarget(place);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ACTIVITY_INFO, this.onUpDateList);
    this.subscribe(EventEnum.ACTIVITY_REWARDSTATE, this.onUpDateList);
    this.subscribe(EventEnum.ACTIVITY_HONGDIAN, this.onRedDots);
  }

  protected override opened() {
    const { carnivalTarget, openActivityProxy } = Global.model;
    const { list_day: days } = this._view;
    // Forgets the target of an earlier visit, so that it is not asked for again before a day is
    // picked.
    this._curMainID = '';
    // Stays empty without such a row, and then `askForMilestones` asks nothing.
    this._progressID = rowsOfTab(CarnivalTab.PROGRESS).at(0)?.id ?? '';
    // Has to come before the day list is filled, because this call builds `activityDayTab`.
    carnivalTarget.initActivityData(rowsOfTab(CarnivalTab.TARGETS));
    days.array = carnivalTarget.activityDayTab;
    // Marks that no day is picked yet, which `onRedDots` checks before it picks one.
    days.selectedIndex = -1;
    this.onUpDateList();
    this.inquire(() => {
      openActivityProxy.canRewardIdsRqst(GameEnum.OPEN_CARNIVAL_TARGET);
      if (this._curMainID) openActivityProxy.activityRqst(this._curMainID);
    });
  }

  private onRedDots() {
    const { carnivalTarget } = Global.model;
    const { list_day: days, tab_text: targets } = this._view;
    // Whoever has picked a day before they came keeps it.
    if (days.selectedIndex < 0 && days.length) {
      // `selectDay` must have run by the time `_curDay` is read two lines below, or the target
      // would be sought on the wrong day.
      days.selectedIndex = carnivalTarget.firstHongDianDay;
      days.scrollTo(days.selectedIndex);
      // Replaces the first tab, which `selectDay` has chosen, by the first target with a reward.
      targets.selectedIndex = carnivalTarget.getFirstHongDianByDay(this._curDay);
    }
    this.onUpDateList();
  }

  private selectDay(place: number) {
    // A place of -1 only clears the selection; the current day is kept.
    if (place < 0) return;
    const { activityDayTab, activityNams } = Global.model.carnivalTarget;
    const { tab_text: targets } = this._view;
    this._curDay = activityDayTab[place];
    // Going through -1 makes the 0 below a change even if the first tab was already chosen;
    // `selectTarget` ignores the -1.
    targets.selectedIndex = -1;
    // The names stand in the same order as the ids in `activityIDS`, so a tab's place also finds
    // its target.
    targets.labels = activityNams.get(this._curDay)?.join() ?? '';
    targets.selectedIndex = 0;
  }

  private get targetIds(): readonly string[] {
    return Global.model.carnivalTarget.activityIDS.get(this._curDay) ?? [];
  }

  private selectTarget(place: number) {
    if (place < 0) return;
    this._curMainID = this.targetIds[place];
    // The answer comes later as an event; until then the redraw below shows what is already known.
    Global.model.openActivityProxy.activityRqst(this._curMainID);
    this.onUpDateList();
    this._view.list_task.scrollTo(0);
  }

  private askForMilestones() {
    if (this._progressID) Global.model.openActivityProxy.activityRqst(this._progressID);
  }

  /**
   * `mainId` is the activity that the news is about, and is missing on a plain redraw. The id of
   * the milestones is not among the targets, so their own answer does not ask for them again.
   */
  private onUpDateList(mainId?: string) {
    const { openActivity, carnivalTarget } = Global.model;
    const { _view: ui } = this;
    // The milestones count the targets, so news of any of them is news of the milestones. One level may reach several.
    if (mainId && carnivalTarget.isTarget(mainId)) timer.callLater(this, this.askForMilestones);
    // Before a day is picked the id is empty, yet the result is used without a check, so this call
    // has to return an object even then.
    const target = openActivity.getActivityPanelInfoByMainId(this._curMainID);
    target.sortSubActivity();
    ui.list_task.array = target.subActivityInfo;
    ui.list_day.refresh();
    ui.tab_text.items.forEach((item, place) =>
      UIHelper.showBtnRedPoint(item, carnivalTarget.getHongDianByID(this.targetIds[place])),
    );

    const { subActivityInfo: milestones, totalRecharge = 0 } = openActivity.getActivityPanelInfoByMainId(
      this._progressID,
    );
    ui.list_bar.array = milestones;
    // The last milestone stands for the full bar: 12 of 40 gives 0.3, and 60 of 40 is held at 1.
    // Without milestones the division gives NaN, which becomes 0.
    ui.img_bar.scaleX = Math.min(totalRecharge / Number(milestones.at(-1)?.subData.otherparam), 1) || 0;
  }
}
