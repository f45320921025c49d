import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import type { Dialog } from '../../kit/display/Dialog';
import type { Label } from '../../kit/display/Label';
import { UIBase } from '../UIBase';
import { CountDownTimer } from '../widgets/CountDownTimer';

/** A dialog that begins with `resultFrame`, or shows its seconds in another way. */
export type ResultView = Dialog & { readonly lb_CountDown?: Label };

const SECONDS = 10;

declare module '../../core/contributions' {
  interface Contributions {
    defeat: {
      /** What would have helped against who has felled the player; empty when nobody has. */
      advice(): string;
    };
  }
}

/**
 * Base of the windows that end a dungeon. A click beside it does nothing. It counts down and closes; however it
 * closes, it settles once, and leaves the dungeon in which it opened. An order to another map comes before that.
 */
export abstract class CopyResultWindow<V extends ResultView, P = unknown> extends UIBase<V, P> {
  protected readonly isShielded: boolean = true;
  private _countDown!: CountDownTimer;
  private _isDue = false;
  private _isInside = false;

  /** Once: make the view and connect its buttons. One that leaves only has to `hide`. */
  protected abstract makeView(): V;

  protected abstract fill(params: P): void;

  /** False for one that only looks like it, and tells of what was won without a fight. */
  get endsDungeon(): boolean {
    return true;
  }

  /** How long it stays. */
  protected get seconds(): number {
    return SECONDS;
  }

  protected showSeconds(seconds: number) {
    if (this._view.lb_CountDown) this._view.lb_CountDown.text = `${seconds}秒`;
  }

  protected timeUp() {
    this.hide();
  }

  /** Once for each showing, wherever the player is by then: the time to claim. */
  protected settle() {}

  /** After that, and only out of a dungeon. */
  protected leave() {
    contributions.copies?.sendOutCopyMap();
  }

  /** Closes without leaving: the player goes on to the next stage. */
  protected stay() {
    this._isInside = false;
    this.hide();
  }

  /** Closes first: the link's window would open beneath this one. */
  protected followLink(...link: Parameters<typeof Global.model.assist.toLink>) {
    this.hide();
    Global.model.assist.toLink(...link);
  }

  override get canBack() {
    return false;
  }

  protected override initMdr() {
    this._view = this.makeView();
    this._countDown = new CountDownTimer(this._view, (seconds) => this.showSeconds(seconds));
  }

  protected override registerN() {
    this.mobileScaleShow(this._view);
    ViewTools.setShieldDialogOnSide(this._view, this.isShielded);
    // Who has lost his line and comes back to the same map still has to be led out.
    this.subscribe(EventEnum.SWITCH_MAP, () => Global.isReconnect || this.stay());
    this.subscribe(EventEnum.MAP_LEFT, this.stay);
  }

  protected override opened(params: P) {
    const { currentMapID, mapCfgClient } = Global.model.scene;
    this._isDue = true;
    // The result may come while the map of the next layer still loads: for the server he is there.
    this._isInside = (mapCfgClient[currentMapID]?.copyType ?? 0) > GameEnum.MAP_COPY_TYPE_NORMAL;
    this.fill(params);
    if (this.isShow) this._countDown.start(this.seconds, () => this.timeUp());
  }

  override hide() {
    super.hide();
    if (!this._isDue) return;
    this._isDue = false;
    ViewTools.setShieldDialogOnSide(this._view, false);
    this.settle();
    if (this._isInside) this.leave();
    this._isInside = false;
  }
}
