/*
 * Puts a compass on the HUD whose click sends the player to the treasure. Opening it and each
 * TREASURE_MAP_CHANGE both end in refresh, which drops the timers and effects and then starts what
 * the model's dig status asks for: the swinging needle while seeking, a looping glow while a dig
 * waits. The timers are all bound to this object, so one clearAll stops them together.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, button, image, view } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { DigStatus } from '../terms';

const SIZE = 132;
const MIDDLE = SIZE / 2;
/** Degrees to either side, and for each tick. */
const SWING = 90;
const STEP = 5;
// Milliseconds
const TICK = 100;
const START_DELAY = 1000;

export const DigBtnUI = view(
  'ui.modules.TreasureMap.DigBtnUI',
  box({ width: SIZE, height: SIZE }, [
    box({ name: 'box_effect', x: MIDDLE, y: MIDDLE }),
    image({ name: 'img_bg', skin: 'TreasureMapPoint/compass.png', width: SIZE, height: SIZE }),
    image({
      name: 'img_point',
      skin: 'TreasureMapPoint/pointer.png',
      x: MIDDLE,
      y: MIDDLE,
      width: 20,
      height: 56,
      anchorX: 0.5,
      anchorY: 1,
    }),
    button({
      name: 'lb_status',
      skin: 'TreasureMapPoint/anniu.png',
      centerX: 0,
      centerY: 0,
      width: 48,
      height: 48,
    }),
  ]),
);

/** The compass: its needle swings while the player seeks, and it glows when he may dig. */
export class DigTreasureMediator extends UIBase<InstanceType<typeof DigBtnUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}TreasureMapPoint.atlas`];
  private _direction = 1;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'DigTreasureMediator';
  }

  protected override initMdr() {
    this._view = new DigBtnUI();
    this._view.on('click', this, this.go);
    LayoutManager.add(this._view, 1, 2, 20, -150);
  }

  protected override registerN() {
    this.subscribe(EventEnum.TREASURE_MAP_CHANGE, this.refresh);
  }

  protected override opened() {
    // The needle starts at its left stop, so the direction must be 1, or the first tick would
    // carry it past -90.
    this._view.img_point.rotation = -SWING;
    this._direction = 1;
    // Must come before the delayed start below: refresh clears all timers of this object and would
    // cancel it.
    this.refresh();
    // Who has walked away from the spot is not pulled back to it.
    if (Global.model.treasureMap.autoFind) timer.once(START_DELAY, this, this.go);
  }

  private refresh() {
    const { digStatus } = Global.model.treasureMap;
    timer.clearAll(this);
    this.cleanAllEffect();
    if (digStatus === DigStatus.SEEK_TREASURE) timer.loop(TICK, this, this.swing);
    if (digStatus === DigStatus.WAIT_DIG)
      this.playEffect(this._view.box_effect, 'TreasureMap/Treasure', 0, 0, { loop: true });
  }

  private swing() {
    const needle = this._view.img_point;
    needle.rotation += STEP * this._direction;
    // From -90 it takes 36 ticks of 5 degrees, 3.6 seconds, to reach 90; there the sign flips, and
    // the next tick leads back to 85.
    if (Math.abs(needle.rotation) >= SWING) this._direction *= -1;
  }

  private go() {
    // A click within the first second takes the place of the delayed start, which would else send
    // the player a second time.
    timer.clear(this, this.go);
    Global.model.treasureMap.goToTreasure();
  }

  override hide() {
    timer.clearAll(this);
    super.hide();
  }
}
