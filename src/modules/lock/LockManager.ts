import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Lock } from './Lock';

/** Locks the screen when nobody has clicked or typed for long. */
export class LockManager {
  /** Seconds without a click until it locks, and how many of them are left. */
  restScreenTime = 0;
  restScreenDownTime = 0;
  /** Made when it first locks: its pictures would come with the town's. */
  private lockPanel: Lock | undefined;

  /** Arms it, once. A game without a time for it never locks. */
  init() {
    if (this.restScreenTime > 0) return;
    this.restScreenTime = gameSetNumber('LockScreen');
    if (!(this.restScreenTime > 0)) return;
    this.countAnew();
    MessageManager.on(EventEnum.CLICK_TARGET, this, this.countAnew);
    stage.on('keydown', this, this.countAnew);
    timer.loop(SECOND, this, this.tick);
  }

  private unlocked() {
    Global.model.autoPlay.touchedAt = timer.currTimer;
    this.countAnew();
  }

  private countAnew() {
    this.restScreenDownTime = this.restScreenTime;
  }

  private tick() {
    if (--this.restScreenDownTime > 0) return;
    this.lockPanel ??= new Lock(() => this.unlocked());
    if (!this.lockPanel.isPopup) this.lockPanel.show();
  }
}
