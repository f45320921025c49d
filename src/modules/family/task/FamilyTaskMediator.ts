/*
 * Shows the family tasks on offer and sends the player's choice to accept, submit, give up or
 * refresh. Opening requests the task info; when FAMILY_TASK_INFO comes, fill sets the cards, the
 * day's count and the refresh price, picks a card and has showSelected draw its details. Apart
 * from the selection and _offers, the state is read from Global.model.family, so the click
 * handlers work out their terms again instead of relying on what is drawn.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { refuse } from '../../../core/helpers/checks';
import { Lang } from '../../../core/Lang';
import { TaskVo } from '../../../core/tasks/TaskVo';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { currencyOf } from '../../../ui/widgets/currency';
import { setInviting } from '../../../ui/widgets/setInviting';
import type { FamilyTaskVo } from '../tables';
import { FamilyTip, NO_TASK, refreshCost } from '../terms';
import { ACTION_X, FamilyTaskUI } from './FamilyTaskUI';

const TEXT_FREE_REFRESH = 3783;

/**
 * Gives -1 when the model holds no index, so "in hand" must be tested with `> NO_TASK`: index 0 is
 * a real task.
 */
const takenIndex = () => Global.model.family.curTaskIndex ?? NO_TASK;
/**
 * Without a current task the status is undefined, which does not count as done.
 */
const isDone = () => Global.model.family.curTaskData?.status === TaskStatusEnum.COMPLETED;

/** The tasks on offer, of which a member takes one at a time. */
export class FamilyTaskMediator extends UIBase<InstanceType<typeof FamilyTaskUI>> {
  /** Those of the last answer, and which of them was taken. */
  private _offers = '';

  override get mdrName() {
    return 'FamilyTaskMediator';
  }

  /**
   * Goes from the selected index to an id and from there to a row. With no selection or an unknown
   * id there is no row, so each user checks for undefined first.
   */
  private get selected(): FamilyTaskVo | undefined {
    const { familyTask, taskIds } = Global.model.family;
    return familyTask[taskIds?.[this._view.list_task.selectedIndex] ?? ''];
  }

  /**
   * With nothing selected and nothing taken both sides can be -1 and this is true, so look at
   * `selected` before relying on it.
   */
  private get isTakenSelected(): boolean {
    return this._view.list_task.selectedIndex === takenIndex();
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyTaskUI());
    ui.list_task.selectHandler = () => this.showSelected();
    ui.btn_refresh.on('click', this, this.refreshOffers);
    ui.btn_taskInfo1.on('click', this, this.act);
    ui.btn_taskInfo2.on('click', this, this.go);
    new HelpNotesHandle(ui.btn_help, FamilyTip.TASK_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_TASK_INFO, this.fill);
  }

  /**
   * Unless isFilledAnew() holds, old cards and rewards are cleared before the request, so that
   * they do not stand there until the answer comes.
   */
  protected override opened() {
    if (!isFilledAnew()) {
      this._view.list_task.array = [];
      this._view.list_award.showItems([]);
    }
    Global.model.familyProxy.send872_familyTaskInfo();
  }

  private fill() {
    const { list_task, lb_challengeTime } = this._view;
    const { taskIds = [], familyTask, familyConfig, tasksLeft } = Global.model.family;
    list_task.array = taskIds.map((id, index) => ({ index, id }));
    lb_challengeTime.text = `${tasksLeft}/${familyConfig.familyTaskCount}`;
    this.showRefresh();
    // With no offers there is nothing to select, but the count and the refresh price above are
    // already up to date.
    if (!taskIds.length) return;
    // Ids 4001 and 4002 with none taken give "4001,4002;-1"; once the second is taken it is
    // "4001,4002;1". Another set or another taken task changes the key, progress does not.
    const offers = `${taskIds.join()};${takenIndex()}`;
    // Progress alone leaves the player at the task that he looks at.
    if (offers !== this._offers || list_task.selectedIndex < 0) {
      // An offer without a row counts as quality 0, which keeps the places in this array equal to
      // those in the list.
      const qualities = taskIds.map((id) => familyTask[id]?.quality ?? 0);
      // The taken task comes first; otherwise the first of the highest quality. Qualities 2, 4, 4
      // select index 1.
      list_task.selectedIndex =
        takenIndex() > NO_TASK ? takenIndex() : qualities.indexOf(Math.max(...qualities));
    }
    this._offers = offers;
    // Called outright because status or progress may have changed while the selected index stayed
    // the same.
    this.showSelected();
  }

  /** What the next refresh costs, and how many of the free ones are left. */
  private get refreshTerms() {
    const { familyConfig, familyTaskRefreshCount: used = 0 } = Global.model.family;
    const free = Number(familyConfig.familyTaskFreeRefreshCount);
    // Held at 0, since `used` goes on counting after the free refreshes are gone.
    const left = Math.max(free - used, 0);
    // The third part numbers the paid refreshes from 1. With 3 free and "consumGold;1,5;4,10", 3
    // used gives n = 1 and a price of 5, and 6 used gives n = 4 and a price of 10. While free ones
    // are left, the price is replaced by 0 below and just the kind is used.
    const { kind, amount } = refreshCost(familyConfig.familyTaskRefreshCost, used - free + 1);
    return { free, left, kind, amount: left ? 0 : amount };
  }

  private showRefresh() {
    const { _view: ui } = this;
    const { free, left, kind, amount } = this.refreshTerms;
    ui.lb_freeRefresh.text = left ? `${Lang.get(TEXT_FREE_REFRESH)}：${left}/${free}` : '';
    ui.lb_money.visible = !left;
    ui.lb_money.show(kind, amount);
  }

  /** Offers are for who has no task in hand, and may still do one today; else he is told. */
  private mayAccept(): boolean {
    // Comes before the daily count, so a member with a task in hand hears HAS_TASK even when none
    // are left today.
    if (takenIndex() > NO_TASK) return refuse(FamilyTip.HAS_TASK);
    return Global.model.family.tasksLeft > 0 || refuse(FamilyTip.NO_TASKS_LEFT);
  }

  private refreshOffers() {
    const { kind, amount } = this.refreshTerms;
    const send = () => Global.model.familyProxy.send881_FamilyTaskRefresh();
    // The request is handed over as a callback, so it is up to spend when it goes out. The amount
    // is 0 while free refreshes last.
    currencyOf(kind).spend(amount, FamilyTip.ASK_REFRESH, send);
  }

  private showSelected() {
    const { _view: ui, selected, isTakenSelected } = this;
    if (!selected) return;
    // These two flags give three cases. Another card than the taken one offers to accept; the
    // taken one offers to give up and to walk while it runs, and to submit once it is completed.
    const canSubmit = isTakenSelected && isDone();
    const isRunning = isTakenSelected && !canSubmit;
    ui.lb_taskDesc.text = selected.describe;
    // curTaskData belongs to the taken task, so the other cards show no progress.
    ui.lb_progress.text = isTakenSelected
      ? new TaskVo(GameEnum.TASK_TYPE_FAMILY, Global.model.family.curTaskData).stateInfo
      : '';
    ui.list_award.show(selected.rewardPars, selected.rewardValues);
    ui.btn_taskInfo1.x = isRunning ? ACTION_X.beside : ACTION_X.alone;
    ui.btn_taskInfo2.visible = isRunning;
    ui.btn_taskInfo1.label = isRunning ? '放弃任务' : canSubmit ? '提交任务' : '接取任务';
    setInviting(ui.btn_taskInfo1, canSubmit);
  }

  /**
   * Follows the same tests by which showSelected labels the button, so a change to the cases there
   * must be made here too.
   */
  private act() {
    const { familyProxy, tips } = Global.model;
    if (!this.selected) return;
    if (this.isTakenSelected) {
      // Giving up goes out only after the tip calls back with a truthy answer; submitting asks
      // nothing.
      if (isDone()) familyProxy.send879_FamilyTaskSubmit();
      else tips.showTip(FamilyTip.ASK_GIVE_UP, (yes) => yes && familyProxy.send878_FamilyTaskGiveUp());
    } else if (this.mayAccept()) familyProxy.send876_FamilyTaskAccept(this._view.list_task.selectedIndex);
  }

  /**
   * The family window closes only if goForTask returns a truthy value; otherwise the player stays
   * on this page.
   */
  private go() {
    if (!this.selected || !this.isTakenSelected) return;
    if (Global.model.family.goForTask(this.selected)) UIManager.hide(UIEnum.FAMILY);
  }
}
