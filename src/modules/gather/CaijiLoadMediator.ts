/*
 * Shows a title over a bar that fills in a given number of milliseconds, and then hides itself.
 * `opened` notes the server time and starts a loop on every frame, `update` works out the bar from
 * the time gone by, and `hide` stops the loop. It is display only: `CollectProxy` asks for the end
 * of the gather by a timer of its own.
 */
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { BAR, CaijiProgressUI } from './CaijiProgressUI';

type Params = readonly [title: string, milliseconds: number];

/** Stage pixels from the bottom: between the feet of the player and the notice buttons. */
const RAISED = 204;
const DEGREES_PER_FRAME = 10;

/** The bar that fills while the player gathers. */
export class CaijiLoadMediator extends UIBase<InstanceType<typeof CaijiProgressUI>, Params> {
  private _start = 0;
  private _duration = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'CaijiLoadMediator';
  }

  protected override initMdr() {
    this._view = new CaijiProgressUI();
    this.mobileScaleShow(this._view);
    LayoutManager.add(this._view, 1, 2, 0, -RAISED);
  }

  protected override opened([title, duration]: Params) {
    this._view.lb_text.text = title;
    this._start = Global.serverTime;
    this._duration = duration;
    timer.frameLoop(1, this, this.update);
    // The layout gives the bar its full width, so it is set now and not first on the next frame.
    this.update();
  }

  private update() {
    const { img_bar, img_bg } = this._view;
    // A duration of 0 counts as finished, which also avoids dividing by it.
    const share = this._duration > 0 ? (Global.serverTime - this._start) / this._duration : 1;
    // Rounded to hundredths: 500 of 2000 ms give 0.25, and from a share of about 0.995 on the bar
    // counts as full and closes.
    const progress = Math.min(Math.round(share * 100) / 100, 1);
    img_bar.width = Math.max(BAR.width * progress, 1);
    img_bg.rotation = (img_bg.rotation + DEGREES_PER_FRAME) % 360;
    if (progress === 1) this.hide();
  }

  override hide() {
    timer.clear(this, this.update);
    super.hide();
  }
}
