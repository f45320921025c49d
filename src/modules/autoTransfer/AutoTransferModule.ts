import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { Journey } from '../../core/tables/TaskBaseVo';
import { UIBase } from '../../ui/UIBase';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { openInPeace } from '../../world/auto/openInPeace';
import { FindPathManger } from '../../world/path/FindPathManger';
import { AutomaticChangeUI } from './AutomaticChangeUI';

const SECONDS = 10;
const TEXT_FAR_AWAY = 3935;

/** Milliseconds that a farewell has to itself. */
const PAUSE = 1500;

/**
 * Teleports to a task that lies far away. Any click on it does so at once, on its close button too. Where the story itself carries
 * him, no window tears it apart.
 */
export class AutoTransferModule extends UIBase<InstanceType<typeof AutomaticChangeUI>> {
  private _countDown!: CountDownTimer;

  override get mdrName() {
    return 'AutoTransferModule';
  }

  /**
   * While it waits for its turn, or for the end of a fight, the hero goes on by himself: it is dropped when he has left the
   * map, or has another task. Nor is anybody carried off who has been told to stop, or sent for another task.
   */
  override show() {
    const { autoPlay, scene, user } = Global.model;
    // Nor as soon as he takes a step by hand there.
    if (autoPlay.plan.hasSideTask) return;
    const [task, map] = [user.curTaskVo, scene.currentMapID];
    const mayGo = () => {
      const isStill = user.curTaskVo === task && scene.currentMapID === map;
      return isStill && !autoPlay.isOnHisOwn && !autoPlay.plan.hasSideTask;
    };
    if (task?.autoTransfer !== Journey.CARRIED) return openInPeace(this, () => mayGo() && super.show());
    autoPlay.wishes.drop('task');
    autoPlay.wishes.want('talk', () => mayGo() && this.transfer(), PAUSE);
  }

  protected override initMdr() {
    const ui = (this._view = new AutomaticChangeUI());
    this.mobileScaleShow(ui);
    this._countDown = new CountDownTimer(ui, (seconds) => (ui.fc_time.value = seconds));
    ui.on('click', this, this.transfer);
  }

  /** Who has gone on by himself meanwhile is there. */
  protected override registerN() {
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
  }

  protected override opened() {
    if (this._countDown.isRunning) return;
    // Who walks on meanwhile is almost there when he is carried off.
    const { autoPlay } = Global.model;
    autoPlay.wishes.drop('task');
    if (autoPlay.myState === GameEnum.AUTO_MOVE) FindPathManger.ins.stop();
    this._view.lb_tip.text = Lang.get(TEXT_FAR_AWAY, Global.model.user.roleLvStr);
    this._countDown.start(SECONDS, () => this.transfer());
  }

  private transfer() {
    this.hide();
    Global.model.task.transferTask();
  }
}
