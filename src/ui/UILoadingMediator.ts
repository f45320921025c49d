/*
 * Turns the bar a step further every frame, but only while the view is on the stage: `registerN`
 * starts the loop and `undisplay` ends it.
 */
import { timer } from '../kit/time/Timer';
import { layers } from './layers';
import { LayoutManager } from './LayoutManager';
import { UIBase } from './UIBase';
import { UILoadingUI } from './UILoadingUI';

/** The spinner that shows while something small loads. */
export class UILoadingMediator extends UIBase<InstanceType<typeof UILoadingUI>> {
  constructor() {
    super(layers.layTopContainer);
  }

  protected override initMdr() {
    this._view = new UILoadingUI();
    // `unSubscribeAll` drops only event listeners, so the frame loop must be cleared here.
    this._view.on('undisplay', this, () => timer.clear(this, this.turn));
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    timer.frameLoop(1, this, this.turn);
  }

  private turn() {
    this._view.mcRotation.rotation += 5;
  }
}
