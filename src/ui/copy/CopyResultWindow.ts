import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import type { Dialog } from '../../kit/display/Dialog';
import type { Label } from '../../kit/display/Label';
import { UIBase } from '../UIBase';
import { CountDownTimer } from '../widgets/CountDownTimer';
import type { CopyBase } from './CopyBase';

/** A dialog that begins with `resultFrame`, or shows its seconds in another way. */
export type ResultView = Dialog & { readonly lb_CountDown?: Label };

const SECONDS = 10;

/**
 * Base of the windows that end a dungeon. A click beside it does nothing. It counts down and closes; however it
 * closes, it settles once, and leaves if the player is still where it opened.
 */
export abstract class CopyResultWindow<V extends ResultView, P = unknown> extends UIBase<V, P> {
  protected readonly isShielded: boolean = true;
  private _countDown!: CountDownTimer;
  private _copy: CopyBase | undefined;
  private _isDue = false;

  /** Once: make the view and connect its buttons. One that leaves only has to `hide`. */
  protected abstract makeView(): V;

  protected abstract fill(params: P): void;

  /** How long it stays. */
  protected get seconds(): number {
    return SECONDS;
  }

  protected showSeconds(seconds: number) {
    if (this._view.lb_CountDown) this._view.lb_CountDown.text = `${seconds}s`;
  }

  protected timeUp() {
    this.hide();
  }

  /** Once for each showing, wherever the player is by then: the time to claim. */
  protected settle() {}

  /** After that, and only on the map where it opened. */
  protected leave() {
    contributions.copies?.sendOutCopyMap();
  }

  /** Closes without leaving: the player goes on to the next stage. */
  protected stay() {
    this._copy = undefined;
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
    this.subscribe(EventEnum.SWITCH_MAP, this.stay);
  }

  protected override opened(params: P) {
    this._isDue = true;
    this._copy = Global.model.scene.curCopy;
    this.fill(params);
    if (this.isShow) this._countDown.start(this.seconds, () => this.timeUp());
  }

  override hide() {
    super.hide();
    if (!this._isDue) return;
    this._isDue = false;
    ViewTools.setShieldDialogOnSide(this._view, false);
    this.settle();
    if (this._copy?.isCurrent) this.leave();
    this._copy = undefined;
  }
}
