/*
 * Shows the progress of a dig and completes it. Opening notes the server's time and starts a
 * repeating update, which fills the bar and, once it is full, reports the end to the server and
 * sets the hunt to NONE. If the player changes the map first, the hunt goes back to seeking and
 * nothing is reported.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, image, label, view } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { fontSize, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { UIProgressBar } from '../../../ui/UIProgressBar';
import { DIG_TIME, DigStatus } from '../terms';

const TICK = 50;
const BAR = { width: 294, height: 16 } as const;

export const DigBarUI = view(
  'ui.modules.TreasureMap.DigBarUI',
  box({ width: 360, height: 60, mouseEnabled: false }, [
    label({
      ...text.overlay,
      fontSize: fontSize.body,
      text: '正在挖宝',
      x: 60,
      y: 6,
      width: BAR.width,
      align: 'center',
    }),
    box({ name: 'box_bar', x: 60, y: 32 }, [
      image({ skin: 'Common/barBg.png', width: BAR.width + 6, height: BAR.height + 6 }),
      image({ name: 'progress', skin: 'Common/barGold.png', x: 3, y: 3, ...BAR }),
    ]),
    box({ name: 'box_effect', x: 30, y: 30 }),
  ]),
);

export class DigTreasureBarMediator extends UIBase<InstanceType<typeof DigBarUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}TreasureMapPoint.atlas`];
  private _bar!: UIProgressBar;
  private _start = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'DigTreasureBarMediator';
  }

  protected override initMdr() {
    this._view = new DigBarUI();
    this._bar = new UIProgressBar(this._view.box_bar);
    LayoutManager.add(this._view, 1, 2, 0, -230);
  }

  protected override registerN() {
    // The target is kept and only the status and autoFind change, so the hunt can be taken up
    // again.
    this.subscribe(EventEnum.SWITCH_MAP, () => Global.model.treasureMap.seekAgain());
  }

  protected override opened() {
    this._start = Global.serverTime;
    this.playEffect(this._view.box_effect, 'TreasureMap/DigTreasure', 0, 0, { loop: true });
    // Ticks only redraw; progress is measured from the server's time, so late ticks do not
    // lengthen the dig.
    timer.loop(TICK, this, this.update);
    this.update();
  }

  private update() {
    const { treasureMap, treasureMapProxy } = Global.model;
    // Rounded to whole hundredths and held at 1. With a DIG_TIME of 4000, 1000 passed gives 0.25,
    // and 3985 gives 99.625, rounded to 100, so the bar already counts as full.
    const progress = Math.min(Math.round(((Global.serverTime - this._start) / DIG_TIME) * 100) / 100, 1);
    this._bar.changeValue(progress);
    // The loop may still run after the dig was broken off, so a full bar alone is not enough.
    if (progress < 1 || treasureMap.digStatus !== DigStatus.DIGGING) return;
    treasureMapProxy.treasureMapBarEnd();
    // Clears the target and also keeps the next tick from reporting the same dig twice.
    treasureMap.setDigStatus(DigStatus.NONE);
  }

  override hide() {
    // The loop repeats until it is cleared, and would go on updating a closed view.
    timer.clear(this, this.update);
    super.hide();
  }
}
