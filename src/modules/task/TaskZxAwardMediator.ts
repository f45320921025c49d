import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { TaskZxAwardUI } from './TaskZxAwardUI';

const SECONDS = 5;
/** Milliseconds: who has had his reward for longer needs no news of it. */
const NEWS = 10 * SECOND;

/** What a branch task has just given. It is shown with a list that holds the task's id, and closes by itself. */
export class TaskZxAwardMediator extends UIBase<InstanceType<typeof TaskZxAwardUI>, readonly [string]> {
  private _closing!: CountDownTimer;

  override get mdrName() {
    return 'TaskZxAwardMediator';
  }

  override show(params: readonly [string]) {
    const until = timer.now() + NEWS;
    Turns.take(this, () => {
      if (timer.now() < until) super.show(params);
    });
  }

  protected override initMdr() {
    const ui = (this._view = new TaskZxAwardUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_sure.on('click', this, this.hide);
    this._closing = new CountDownTimer(ui, (seconds) => (ui.btn_sure.label = `确定(${seconds})`));
    this.mobileScaleShow(ui);
  }

  protected override opened([taskId]: readonly [string]) {
    const row = Global.model.tabBase.tbZhiXianTaskData[taskId];
    if (!row) return this.hide();
    this._view.lb_title.text = row.accept;
    this._view.list_award.show(row.rewards, row.rewardParams);
    this._closing.start(SECONDS, () => this.hide());
  }
}
