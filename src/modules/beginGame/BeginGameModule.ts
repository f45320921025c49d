/*
 * Shows a window that ends at a click on its button or once a deadline on the server's clock has
 * passed. Both ways lead through start, which sends the player on his task and hides the window.
 * While it is open the scene is masked; opened puts the mask on and hide takes it off.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../kit/time/Timer';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { BegingameUI } from './BegingameUI';
import { GUIDE_ID_BEGIN_GAME } from './terms';

const TICK = 50;

/** Greets a new character, and sends him on his first task: at a click, or when he has waited long enough. */
export class BeginGameModule extends UIBase<InstanceType<typeof BegingameUI>> {
  override readonly isEarly = true;
  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'BeginGameModule';
  }

  protected override initMdr() {
    this._view = new BegingameUI();
    this._view.btn_start.on('click', this, this.start);
    LayoutManager.center(this._view);
    // Counted from the building of the view, in the unit of the server's time.
    const deadline = Global.serverTime + gameSetNumber('outotask');
    // A look every 50 ms, so the start may come one tick after the deadline.
    timer.loop(TICK, this, () => Global.serverTime > deadline && this.start());
  }

  protected override opened() {
    const { autoPlay, guideManager } = Global.model;
    autoPlay.autoTask = false;
    MessageManager.event(EventEnum.SCENE_MASK, true);
    Global.dot_post('TYPE_SHOW_BEGIN_GAME');
    guideManager.onShowGuide(GUIDE_ID_BEGIN_GAME);
  }

  private start() {
    Global.dot_post('TYPE_START_GAME');
    Global.model.user.goOnTask(true);
    this.hide();
  }

  override hide() {
    // Without this the loop would call start again at each tick after the deadline.
    timer.clearAll(this);
    // Asked before super.hide() ends the showing, so that only a window that stands lifts the
    // mask.
    if (this.isShow) MessageManager.event(EventEnum.SCENE_MASK, false);
    super.hide();
  }
}
