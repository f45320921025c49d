/*
 * Fills a bar for as long as the popup lasts and then reports the opening. `delay` gives the base
 * class the same `SUMMONING` that the bar is measured by, so both finish together. `fill` starts a
 * redraw on each frame, and the base's `hide` stops it by clearing this object's timers before
 * `ended` runs.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { timer } from '../../../kit/time/Timer';
import { SysOpen3UI } from './SysOpen3UI';
import { SysOpenPopup } from './SysOpenPopup';

const SUMMONING = 1000;

/** A bar fills for a second; then the system is open, and the first pet comes out as its due. */
export class SysOpenPetMediator extends SysOpenPopup<InstanceType<typeof SysOpen3UI>> {
  private _start = 0;

  override get mdrName() {
    return 'SysOpenPetMediator';
  }

  protected override get delay() {
    return SUMMONING;
  }

  protected override initMdr() {
    this._view = new SysOpen3UI();
  }

  protected fill() {
    this._start = Global.serverTime;
    // Drawn at once, or the full bar of an earlier showing could be seen until the next frame.
    this.drawBar();
    timer.frameLoop(1, this, this.drawBar);
  }

  private drawBar() {
    const { img_bar: bar } = this._view;
    // After 500 ms the share is 0.5, which shows 123.5 of 247; the cap holds for a frame that
    // comes late.
    const share = Math.min((Global.serverTime - this._start) / SUMMONING, 1);
    bar.clipArea = { x: 0, y: 0, width: share * bar.width, height: bar.height };
  }

  protected ended(systemId: number) {
    MessageManager.event(EventEnum.SYS_OPEN_PLAY_COMPLETE, systemId);
  }
}
