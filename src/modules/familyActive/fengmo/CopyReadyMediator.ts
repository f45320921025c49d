/*
 * Shows the seconds before a trial as pictures on the top layer. `opened` blocks mouse clicks and
 * may lay a mask, the timer changes the picture, and `hide` undoes both, whether the timer, a
 * change of map or a missing wait calls it.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { SECOND } from '../../../core/timeUnits';
import { dialogs } from '../../../kit/display/DialogManager';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';
import { MouseService } from '../../../world/scene/MouseService';
import { CopyReadyUI } from './CopyReadyUI';

const FROM_TOP = 200;
const ABOVE_MASK = 2000;
const MASK_ALPHA = 0.5;

/** Counts the map's `autoTime` down, and keeps the player still until his hero begins to fight. */
export class CopyReadyMediator extends UIBase<InstanceType<typeof CopyReadyUI>> {
  private _countDown!: CountDownTimer;
  /**
   * Whether this window laid the mask, so that `hide` does not remove another's.
   */
  private _hasMask = false;

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'CopyReadyMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new CopyReadyUI());
    ui.zOrder = ABOVE_MASK;
    LayoutManager.add(ui, 1, 0, 0, FROM_TOP);
    this._countDown = new CountDownTimer(ui, (seconds) => {
      // 3 shows copyReadyCount03.png. Zero is passed over, so the last number stays until the
      // window goes.
      if (seconds) ui.img_countDown.skin = `GameMain/copyReadyCount0${seconds}.png`;
    });
  }

  protected override registerN() {
    // Without this, clicks would stay blocked on the new map until the count ran out.
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
  }

  protected override opened() {
    const seconds = (Global.model.scene.currentMap?.autoTime ?? 0) / SECOND;
    // No map or no wait: leave before anything is blocked or masked.
    if (seconds <= 0) return this.hide();
    MouseService.isClick = false;
    if (!dialogs.topmost) {
      this._hasMask = true;
      MediatorDisPlayManager.showMaskLayer(layers.layTopContainer, MASK_ALPHA);
    }
    this._countDown.start(seconds, () => this.hide());
  }

  override hide() {
    // Also runs when `opened` gave up early, so nothing here may rely on a count having begun.
    MouseService.isClick = true;
    if (this._hasMask) MediatorDisPlayManager.removeMaskLayer();
    this._hasMask = false;
    super.hide();
  }
}
