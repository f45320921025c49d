/*
 * Drives the page of collection tasks: levels on the left, the tasks of the chosen level on the
 * right. Opening draws what the model already holds and then asks the server; each reply reaches
 * the model first and comes back here as an event that runs refresh. That method is the one way to
 * redraw: it reads the model for the chosen level, orders the tasks and hands them to the list.
 * Pressing a task's button either claims its reward or follows its link.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { followLinkFrom } from '../../ui/followLinkFrom';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { KeptPlaces } from '../../ui/widgets/KeptPlaces';
import type { CollectionTaskUI } from './EquipCollectionUI';
import { EquipCollectionUI } from './EquipCollectionUI';
import { Collect, type EquipCollectionTaskVo } from './tables';

const CHOSEN = '#7a3a1a';
const NOT_CHOSEN = '#d2b283';
const { COMPLETED, SUBMIT } = TaskStatusEnum;

/**
 * Undefined until the server has told of the task.
 */
const statusOf = ({ id }: EquipCollectionTaskVo) =>
  Global.model.goldRecovery.equipCollectionInfos?.[id]?.status;
/**
 * Counts as 0 while there is no user data, so that level 0 is open even then.
 */
const ownLevel = () => Global.model.user.userData?.zhuanshengLv ?? 0;

/** Claimable, in progress, claimed; and within each by `sort`. */
function placeOf(task: EquipCollectionTaskVo): number {
  const status = statusOf(task);
  // With sort 7 a claimable task gets 7, one in progress 10,007 and a claimed one 20,007. The
  // groups stay apart only while sort is below 10,000. A task without a status ranks as in
  // progress.
  return task.sort + (status === COMPLETED ? 0 : status === SUBMIT ? 20_000 : 10_000);
}

function captionOf(task: EquipCollectionTaskVo): string {
  if (statusOf(task) === COMPLETED) return '领取奖励';
  return task.conditions === Collect.STARS ? '前往升星' : '前往获取';
}

/** The collection tasks, by level of rebirth. */
export class EquipCollectionMediator extends UIBase<InstanceType<typeof EquipCollectionUI>> {
  /**
   * Both the index in the level list and the level itself, as the list starts at level 0; -1 until
   * the first opening.
   */
  private zsSelectIndex = -1;
  private _tasks: EquipCollectionTaskVo[] = [];
  /**
   * Holds tasks by id to the places they had, so that a change of status does not reshuffle the
   * list under the player's hand.
   */
  private readonly _places = new KeptPlaces<EquipCollectionTaskVo>(({ id }) => id);

  override get mdrName() {
    return 'EquipCollectionMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new EquipCollectionUI());
    ui.list_zs.selectHandler = (level) => this.select(level);
    ui.list_zs.renderHandler = (cell, level) => {
      const tasks = Global.model.goldRecovery.getEquipCollectionTasksByZsLv(level);
      cell.lb_zs.text = Global.model.user.rebirthText(level);
      cell.sp_select.visible = level === this.zsSelectIndex;
      cell.lb_zs.color = cell.sp_select.visible ? CHOSEN : NOT_CHOSEN;
      cell.sp_lock.visible = level > ownLevel();
      // Looks only at tasks the model would show: a completed task behind an unfinished one of its
      // group raises no dot.
      const isRed = level <= ownLevel() && tasks.some((task) => statusOf(task) === COMPLETED);
      UIHelper.showBtnRedPoint(cell, isRed, 80, 3);
    };
    ui.list_task.renderHandler = (row, index) => this.drawTask(row, this._tasks[index]);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZSRECYCLE_EQUIP_COLLECT_INFO, this.refresh);
    this.subscribe(EventEnum.ZSRECYCLE_EQUIP_COLLECT_RECEIVE, this.refresh);
  }

  protected override opened() {
    const { user, goldRecoveryProxy } = Global.model;
    const { list_zs: levels } = this._view;
    // One more than the highest level, as 0 counts too: a maximum of 3 gives rows 0 to 3.
    levels.array = Array.from({ length: user.maxZsLv + 1 }, (_, level) => level);
    // The field is assigned before the list's index, so a select(0) called by the list finds
    // nothing changed and returns.
    levels.selectedIndex = this.zsSelectIndex = 0;
    levels.scrollTo(0);
    this._places.forget();
    this.refresh();
    goldRecoveryProxy.send2100_ZsRecycleEquipCollectInfo();
  }

  private select(level: number) {
    // The list has its own selection, which must be put back when the level is out of reach. That
    // waits a frame, to stay out of the list's own callback.
    if (level > ownLevel()) return timer.frameOnce(1, this, this.springBack);
    if (level === this.zsSelectIndex) return;
    this.zsSelectIndex = level;
    // The kept places belong to the level just left; the new one is sorted afresh.
    this._places.forget();
    this.refresh();
  }

  private springBack() {
    this._view.list_zs.selectedIndex = Math.max(this.zsSelectIndex, 0);
  }

  private refresh() {
    const { goldRecovery } = Global.model;
    const tasks = goldRecovery.getEquipCollectionTasksByZsLv(this.zsSelectIndex);
    // Redraws the selection mark, locks and red dots, which depend on the same data as the tasks.
    this._view.list_zs.refresh();
    const sorted = tasks.toSorted((a, b) => placeOf(a) - placeOf(b));
    // Until it is told how they stand, they have no places to keep.
    this._tasks = goldRecovery.equipCollectionInfos ? this._places.keep(sorted) : sorted;
    this._view.list_task.array = this._tasks;
    // Before the server's word the model returns no tasks at all, so an empty list then does not
    // mean that the level has none.
    this._view.note.showIf(!!goldRecovery.equipCollectionInfos && !tasks.length);
  }

  private drawTask(row: InstanceType<typeof CollectionTaskUI>, task: EquipCollectionTaskVo) {
    // Without an entry a task is drawn as claimed, with no button to press.
    const { status = SUBMIT, completedCount = 0 } =
      Global.model.goldRecovery.equipCollectionInfos?.[task.id] ?? {};
    // From COMPLETED on the count is shown as full: with a target of 5 it reads (5/5), whatever
    // completedCount says.
    row.html_desc.html = `${task.accepttask}(${status >= COMPLETED ? task.target : completedCount}/${task.target})`;
    row.lb_count.text = task.rewardParams;
    row.btn_reward.label = captionOf(task);
    row.img_receive.visible = status === SUBMIT;
    row.btn_reward.visible = status !== SUBMIT;
    row.btn_reward.skin = status === COMPLETED ? 'Common/btn_red.png' : 'Common/btn_blue.png';
    // Rows are drawn again and again; without this, old listeners would pile up and one press
    // would act several times, also for earlier tasks.
    row.btn_reward.offAllCaller(this);
    row.btn_reward.on('click', this, () => this.press(task));
    UIHelper.showBtnRedPoint(row.btn_reward, status === COMPLETED);
  }

  private press(task: EquipCollectionTaskVo) {
    // Reads the status at the moment of the press, not as it was when the row was drawn.
    if (statusOf(task) === COMPLETED)
      Global.model.goldRecoveryProxy.send2101_ZsRecycleEquipCollectReceive(task.id);
    else followLinkFrom(UIEnum.GOLD_RECOVERY, task.linkId);
  }
}
