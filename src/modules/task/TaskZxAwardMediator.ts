import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { placeByButton } from '../../ui/frame/placeByButton';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer, withSeconds } from '../../ui/widgets/CountDownTimer';
import { TaskZxAwardUI } from './TaskZxAwardUI';

const SECONDS = 5;
/** Milliseconds: who has had his reward for longer needs no news of it. */
const NEWS = 10 * SECOND;

/**
 * What branch tasks have just given. It is shown with a list that holds the task's id, and closes by itself. While others wait
 * for their reward, its button hands them in, and their rewards join those that stand there.
 */
export class TaskZxAwardMediator extends UIBase<InstanceType<typeof TaskZxAwardUI>, readonly string[]> {
  private _closing!: CountDownTimer;
  /** The tasks of which it tells, or will once its turn comes. */
  private _told: readonly string[] = [];
  /** Until then its turn may come; 0 while it doesn't wait for one. */
  private _waitsUntil = 0;

  override get mdrName() {
    return 'TaskZxAwardMediator';
  }

  override show(taskIds: readonly string[]) {
    const goesOn = this.isShow || timer.now() < this._waitsUntil;
    this._told = [...(goesOn ? this._told : []), ...taskIds];
    this._waitsUntil = timer.now() + NEWS;
    const tell = () => {
      this._waitsUntil = 0;
      super.show(this._told);
    };
    Turns.news(this, tell, NEWS);
  }

  protected override initMdr() {
    const ui = (this._view = new TaskZxAwardUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_sure.on('click', this, this.goOn);
    this._closing = new CountDownTimer(ui, (seconds) => {
      ui.btn_sure.label = withSeconds(this.finished.length ? '全部领取' : '确定', seconds);
    });
    this.mobileScaleShow(ui);
    // In the place of the talk's, which may have come just before.
    ui.isPopupCenter = false;
    ui.scale = ui.clientScale;
    placeByButton(ui, ui.btn_sure);
  }

  protected override opened(taskIds: readonly string[]) {
    const rows = taskIds.flatMap((id) => Global.model.tabBase.tbZhiXianTaskData[id] ?? []);
    if (!rows.length) return this.hide();
    this._view.lb_title.text = rows.length > 1 ? `完成${rows.length}个任务` : rows[0].accept;
    this._view.list_award.show(
      rows.flatMap(({ rewards }) => rewards),
      rows.flatMap(({ rewardParams }) => rewardParams),
    );
    this._closing.start(SECONDS, () => this.hide());
  }

  /** What it tells of is no longer to be had. */
  private get finished() {
    const tasks = Global.model.branchTask.curZxTaskData ?? [];
    return tasks.filter(({ isDone, data }) => isDone && !this._told.includes(data.id));
  }

  private goOn() {
    const { finished } = this;
    if (!finished.length) return this.hide();
    for (const { data } of finished) Global.model.taskProxy.send726(data.id);
  }
}
