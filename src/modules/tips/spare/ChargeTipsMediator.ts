import { EventEnum } from '../../../core/EventEnum';
import { view } from '../../../kit/display/layout';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { UIBase } from '../../../ui/UIBase';
import { SceneProxy } from '../../../world/scene/SceneProxy';
import { bubble } from './bubble';

const ChargeTipUI = view('ui.tips.ChargeTipUI', bubble('首充即送豪礼', '点击上方按钮'));

/** Points out the first top-up, below the line of the menu that has the offers. */
export class ChargeTipsMediator extends UIBase<InstanceType<typeof ChargeTipUI>, void> {
  constructor() {
    super(layers.layHudContainer);
  }

  protected override initMdr() {
    const { right, top, height } = mainPlaces.menu;
    this._view = new ChargeTipUI();
    LayoutManager.add(this._view, 2, 0, -right, top + height);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FIRSTCHAR_TIPS, this.seen);
  }

  /** The player has opened the offer. */
  private seen() {
    SceneProxy.instance.changeChargeState();
    this.hide();
  }
}

declare module '../../../core/EventEnum' {
  interface EventData {
    /** The player has opened the first top-up. */
    FIRSTCHAR_TIPS: [];
  }
}
