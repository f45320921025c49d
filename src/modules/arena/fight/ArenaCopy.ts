/*
 * Runs a stay in the arena from entry to exit. On entry the hero is turned to the opponent and a
 * count-down is shown; when it hides, the walk to the middle begins, and separately a timer brings
 * up the skip button. Leaving cancels the timers and takes both views away.
 */
import { Global } from '../../../core/Global';
import { Trace } from '../../../core/Trace';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { CopyBase } from '../../../ui/copy/CopyBase';
import { ComponentConst } from '../../../world/entity/ComponentConst';
import { ARENA_LINK } from '../terms';
import { ArenaCountDownTime } from './ArenaCountDownTime';
import { ArenaSkipMediator } from './ArenaSkipMediator';

/** Degrees: towards the opponent. */
const FACING = 270;
// Milliseconds.
const SKIP_AFTER = 3000;
const WALK_RETRY = 500;

/**
 * The running buff is preferred, then the configured duration, then 0. Both are in milliseconds:
 * 5000 gives 5.
 */
function secondsHeld(): number {
  const { arena, buffConfig, entityMgr } = Global.model;
  const id = arena.setting('delayMove');
  const buff = entityMgr.getMainChar()?.getComponent(ComponentConst.BUFF)?.getBuffByResId(id);
  if (!buff) Trace.warn(`jjc no buff,id is ${id}`);
  return Number(buff?.lastTime ?? buffConfig.getBufferPropertyProxy(id)?.lasttime ?? 0) / 1000;
}

/** The stay in the arena: the count-down, the walk to the middle, and the button that skips the fight. */
export class ArenaCopy extends CopyBase {
  private _isOver = false;

  override onEnter() {
    const app = AppModule.getInstance();
    const hero = Global.model.entityMgr.getMainChar();
    if (hero) hero.renderComponent.char.pRotationY = FACING;
    app.showView(ArenaCountDownTime, { seconds: secondsHeld(), onEnd: () => this.walk() });
    super.onEnter();
    timer.once(SKIP_AFTER, this, () => app.showView(ArenaSkipMediator));
  }

  override onExit() {
    const app = AppModule.getInstance();
    // Set before the count-down is hidden, because its hide calls onEnd and thereby walk, which
    // could otherwise start a new retry after the timers were cleared.
    this._isOver = true;
    super.onExit();
    timer.clearAll(this);
    app.hideView(ArenaCountDownTime);
    app.hideView(ArenaSkipMediator);
    const { assist, branchTask, scene } = Global.model;
    // After a lost connection the same fight goes on.
    if (!scene.isInJJC && !branchTask.isErrandDone) assist.toLink(ARENA_LINK);
  }

  private walk() {
    const { arena, scene, systems, user } = Global.model;
    if (this._isOver || !scene.isInJJC) return;
    // Tries again every half second until he can move; the checks above end the retries once he
    // has left.
    if (!user.isCanMove) return timer.once(WALK_RETRY, this, this.walk);
    const [x, y] = arena.setting('coordinates').split(',').map(Number);
    systems.findPathSystem.currMapFindPath(null, { x, y });
  }
}
