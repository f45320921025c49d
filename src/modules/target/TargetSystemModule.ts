/*
 * Shows the targets of each day with their progress and rewards, and lets the player claim them or
 * go where they are done. Opening draws what the model holds and asks the server through the
 * proxy; the answer replaces the model's states and comes back as an event, on which the day is
 * chosen and all is drawn again. `_days` and the tabs share their indexes, so a place in one is a
 * place in the other.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { claimTogether } from '../../ui/widgets/claimTogether';
import { goFrom, type TaskEntry } from '../../ui/widgets/TaskRow';
import type { TbTargetSystemTask } from './tables';
import { TargetSystemProxy } from './TargetSystemProxy';
import { TargetSystemUI } from './TargetSystemUI';
import { DAY_TARGETS } from './terms';
import { TARGET_SYSTEM } from './terms';

const { NONE, ACCEPTED, COMPLETED } = TaskStatusEnum;
const TAB_DOT = { x: 102, y: -4 };

/** The targets of the first days, a tab for each. */
export class TargetSystemModule extends UIBase<InstanceType<typeof TargetSystemUI>> {
  protected override _needHideMain = true;
  private _days: number[] = [];
  /** The place of the day shown: the first with something to claim, or else to do. */
  private readonly _day = this.choice(() => {
    const first = (status: TaskStatusEnum) =>
      this._days.findIndex((day) => Global.model.targetSystem.hasStatus(DAY_TARGETS, day, status));
    // A finished target anywhere goes before an open one: if day 1 has one accepted and day 3 one
    // completed, the places are 2 and 0, and 2 wins. A status found on no day gives -1 and is
    // passed over; with neither found, the first tab is taken.
    return [COMPLETED, ACCEPTED].map(first).find((i) => i >= 0) ?? 0;
  });

  constructor() {
    super(layers.layTopContainer);
  }

  /** Its rows lead to windows, which it would cover. */
  override get canBack() {
    return true;
  }

  protected override initMdr() {
    const ui = (this._view = new TargetSystemUI());
    new CloseHandle(this, ui.btn_close);
    this._days = Global.model.targetSystem.getDays(DAY_TARGETS);
    // `join()` sets commas between the labels, as the tab expects them: days 1 and 2 give 第1天,第2天.
    ui.tab_day.labels = this._days.map((day) => `第${day}天`).join();
    ui.tab_day.selectHandler = (place) => {
      // A place of -1 means that no tab is selected, so it is not kept as a choice.
      if (place >= 0) this._day.pick(place);
      this.redraw();
    };
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.TARGET_SYSTEM_INFO, this.onInfo);
  }

  protected override opened() {
    // Until the server has answered, it is not known which day to begin with.
    if (!isFilledAnew()) this._view.tab_day.selectedIndex = -1;
    // While the index is -1, `_days` gives undefined, no row matches that day, and the task list
    // is empty.
    this.redraw();
    this.inquire(() => TargetSystemProxy.instance.getInfo());
  }

  private onInfo() {
    this._view.tab_day.selectedIndex = this._day.value!;
    // The states may have changed though the index did not, so this drawing does not depend on the
    // tab's handler.
    this.redraw();
  }

  private redraw() {
    const { tab_day: tabs, tasks } = this._view;
    const { targetSystem } = Global.model;
    const dots = HongdianManager.instance;
    const shown = targetSystem.getTasks(DAY_TARGETS, this._days[tabs.selectedIndex]);
    tasks.show(claimTogether(shown.map(entryOf)));
    // Every tab is settled one way or the other, so a dot goes out once nothing is left to claim
    // on its day.
    tabs.items.forEach((tab, i) => {
      if (targetSystem.hasStatus(DAY_TARGETS, this._days[i], COMPLETED))
        dots.showHongdian(tab, '', TAB_DOT.x, TAB_DOT.y);
      else dots.removeHongdian(tab);
    });
  }
}

function entryOf(row: TbTargetSystemTask): TaskEntry {
  const { status, completedCount } = Global.model.targetSystem.stateOf(row);
  return {
    title: row.taskDesc,
    note: status === NONE ? `开服第${row.day}天开启` : '',
    status,
    type: row.taskSubType,
    count: completedCount,
    target: row.needCount,
    rewards: [row.awardMagic, row.awardParam],
    // This sends the request and no more; the status stays as it is until the server tells the
    // states again.
    claim: () => TargetSystemProxy.instance.claim(row.id),
    go: status === NONE ? undefined : goFrom(TARGET_SYSTEM, row.link, row.taskSubType),
  };
}
