/*
 * Shows the current course: its tasks, its progress and the attributes that it brings. The page
 * keeps no course data of its own: each event leads to `opened`, which draws everything again from
 * `Global.model.course`. Clicks only send requests through `CourseTaskProxy`, and the page changes
 * when the answer has raised an event.
 */
import { TaskStatusEnum } from '#proto/task';
import { AttributeModel } from '../../core/attributes/AttributeModel';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { playCommonEffect } from '../../ui/effects/commonEffects';
import { UIBase } from '../../ui/UIBase';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { claimTogether } from '../../ui/widgets/claimTogether';
import { setInviting } from '../../ui/widgets/setInviting';
import { goFrom, type TaskEntry } from '../../ui/widgets/TaskRow';
import type { CourseTask } from './CourseTaskModel';
import { CourseTaskProxy } from './CourseTaskProxy';
import { CourseTaskUI } from './CourseTaskUI';
import { courseGoal } from './terms';
import { COURSE } from './terms';

/** On the emblem of the painted side. */
const FLASH = { x: 132, y: 300 };

/** The tasks of the current course, and the step to the next. */
export class CoursePage extends UIBase<InstanceType<typeof CourseTaskUI>> {
  private _bar!: UIProgressBar;

  override get mdrName() {
    return 'CourseTaskMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new CourseTaskUI());
    this._bar = new UIProgressBar(ui.box_progress);
    ui.img_banner.skin = 'CourseTask/side.png';
    ui.btn_complete.on('click', this, this.complete);
  }

  protected override registerN() {
    this.subscribe(EventEnum.COURSE_INFO, this.opened);
    this.subscribe(EventEnum.COURSE_REWARD, this.opened);
    this.subscribe(EventEnum.COURSE_TOPO, this.celebrate);
    // A server may tell of progress only when it is asked.
    this.inquire(() => CourseTaskProxy.instance.send_770());
  }

  protected override opened() {
    const ui = this._view;
    const { course, tabBase } = Global.model;
    // Undefined in two cases: before the server has told the course, and after the last one.
    // `shown` tells them apart below.
    const row = course.curCourseVo;
    // A course's row has the sum of all up to it.
    const before = tabBase.tbCourseData[(course.serCourseId ?? 0) - 1];
    // After the last course the one before stands in. With ten courses the number is then 11, and
    // row 10 is shown. Before the server has told, the lookup goes to -1, finds nothing, and the
    // heading stays empty.
    const shown = row ?? before;
    ui.lb_head.text = shown ? `第${shown.id}程 · ${shown.name}` : '';
    ui.lb_gives.text = row ? '突破后永久获得' : '已获得';
    // On a course, the row before serves as the base, which leaves what this course adds. After
    // the last one the base is empty, so the whole sum appears.
    ui.attributes.showOnly(
      AttributeModel.instance.gains((row && before?.propertys) ?? [], shown?.propertys ?? []),
    );
    ui.box_progress.visible = ui.btn_complete.visible = !!row;
    if (row) this._bar.changeValue(course.curProgress, row.progress);
    setInviting(ui.btn_complete, course.canComplete);
    ui.tasks.show(claimTogether(course.curAllCourseTaskList.map(entryOf)));
    // Only when all courses are done, not while the data is still awaited.
    ui.note.showIf(!row && !!shown);
  }

  private complete() {
    CourseTaskProxy.instance.send_772();
  }

  private celebrate() {
    playCommonEffect(this._view, 'shengjie', FLASH.x, FLASH.y, { loop: false });
    // The proxy has already moved on to the next course and emptied the task states. The new tasks
    // therefore appear as locked until the answer to its next request draws the page again.
    this.opened();
  }
}

function entryOf({ id, status, completedCount, baseData: row }: CourseTask): TaskEntry {
  const isLocked = status === TaskStatusEnum.NONE;
  // Conditions and parameters share their index: if `checkLevel` is second, the second parameter
  // is the level. Without it `indexOf` gives -1, `level` is undefined, and the note falls back to
  // the points.
  const level = row.parameter1[row.conditions1.indexOf('checkLevel')];
  const { type, target } = courseGoal(row);
  // The realm counts only what is open; his level the player has reached all the same.
  const isHeld = isLocked && type === TaskConditionType.LEVEL;
  return {
    title: row.accept,
    note:
      isLocked && level
        ? `${Global.model.user.getRoleLvStrByLv(Number(level))}开启`
        : `历程 +${row.progressValue}`,
    status,
    type,
    count: isHeld ? Global.model.user.lv : completedCount,
    target,
    rewards: [row.rewardIF, row.rewardPars],
    // A locked task gets neither a way to go nor a label for it.
    claim: () => CourseTaskProxy.instance.send_771(id),
    go: isLocked ? undefined : goFrom(COURSE, row.linkID, type),
    goLabel: isLocked ? undefined : row.linkName || undefined,
  };
}
