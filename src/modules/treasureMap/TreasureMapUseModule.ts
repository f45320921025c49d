/*
 * Shows a treasure map that unrolls from its middle, with its possible finds, and starts the hunt
 * from it. Opening looks up the row of the item, fills in pictures and rewards and tweens one
 * number from 0 to 1; unroll turns that number into the places of the rods and the visible strip
 * of paper. The button checks whether he may dig before it asks the server to open the map and
 * closes the window.
 */
import { TIP_ESCORTING } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { box, dialog, image, label } from '../../kit/display/layout';
import { Tween } from '../../kit/time/Tween';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { color, fontSize } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { TbTreasureMapEnter } from './tables';

const UNROLLING = 500;
const WIDTH = 440;
const rod = { width: WIDTH, height: 40 } as const;
/** Where the rods rest. */
const TOP = 16;
const DOWN = 498;
/**
 * The paper runs from the middle of one resting rod to the middle of the other: from 16 + 20 = 36
 * over 498 - 16 = 482 to 518, which is 498 + 20. The rods thus cover its edges.
 */
const paper = { x: 30, y: TOP + rod.height / 2, width: 380, height: DOWN - TOP } as const;

export const ToEnterUI = dialog(
  'ui.modules.TreasureMap.ToEnterUI',
  box({ width: WIDTH, height: DOWN + rod.height + TOP }, [
    box({ name: 'box_content', ...paper }, [
      image({ name: 'img_bg', width: paper.width, height: paper.height }),
      label({
        name: 'lb_award',
        text: '可能挖得',
        fontSize: fontSize.heading,
        bold: true,
        color: color.inkRed,
        y: 222,
        width: paper.width,
        align: 'center',
      }),
      rewardRow({ name: 'list_award', columns: 4, y: 256, width: paper.width, height: 132 }),
      mainButton({ name: 'btn_go', label: '立即前往', centerX: 0, y: 400 }),
    ]),
    image({ name: 'img_top', y: TOP, ...rod }),
    image({ name: 'img_down', y: DOWN, ...rod }),
  ]),
);

/** A treasure map that unrolls, by its item. */
export class TreasureMapUseModule extends UIBase<InstanceType<typeof ToEnterUI>, string> {
  private _row: TbTreasureMapEnter | undefined;
  /**
   * An object, because the tween changes a property of its target; hide also stops the tween by
   * it.
   */
  private readonly _scroll = { open: 0 };

  override get mdrName() {
    return 'TreasureMapUse';
  }

  protected override initMdr() {
    const ui = (this._view = new ToEnterUI());
    ui.isShowEffect = false;
    ui.btn_go.on('click', this, this.go);
  }

  protected override opened(itemId: string) {
    const ui = this._view;
    const row = (this._row = Global.model.tabBase.tbTreasureMapEnterData[itemId]);
    // An item without a row closes the window again, and go does nothing while _row is undefined.
    if (!row) return this.hide();
    this.mobileScaleShow(ui);
    ui.img_bg.skin = `TreasureMapUse/${row.nameBg}.png`;
    ui.img_top.skin = `TreasureMapUse/${row.img_top}.png`;
    ui.img_down.skin = `TreasureMapUse/${row.img_down}.png`;
    ui.list_award.showItems(row.awards);
    UIHelper.showBtnEffectWithoutRedDot(ui.btn_go, true, 'CommBtnEffect03');
    // Set back and drawn once before the tween, or a window opened again would start from its
    // last, unrolled state.
    this._scroll.open = 0;
    this.unroll();
    Tween.to(this._scroll, { open: 1 }, UNROLLING, { replace: true, onUpdate: () => this.unroll() });
  }

  private unroll() {
    const { box_content, btn_go, img_top, img_down } = this._view;
    // What is still hidden at each end. At open 0 it is 241, so both rods meet at 16 + 241 = 498 -
    // 241 = 257 and the strip has no height; at open 1 it is 0.
    const rolled = (paper.height / 2) * (1 - this._scroll.open);
    // Until then it would lie cut off, where a press misses it.
    btn_go.visible = rolled < paper.height - btn_go.y - btn_go.height;
    img_top.y = TOP + rolled;
    img_down.y = DOWN - rolled;
    box_content.clipArea = { x: 0, y: rolled, width: paper.width, height: paper.height - 2 * rolled };
  }

  private go() {
    const { scene, tips, treasureMap, treasureMapProxy } = Global.model;
    const row = this._row;
    if (!row) return;
    if (scene.isInYaBiao) return tips.showTip(TIP_ESCORTING);
    // Each refusal shows its own tip and leaves the window open. A hunt under way blocks a new
    // one, as the answer to the request would replace its target.
    if (!treasureMap.checkDayCount(row.id, true)) return;
    if (!treasureMap.checkNotInSpecial(true) || treasureMap.isInActive(true)) return;
    treasureMapProxy.openTreasureMap(row.type);
    this.hide();
    // The bag, where he has found the map, would cover the hunt.
    MediatorDisPlayManager.removeModuleByParent([layers.layUiContainer]);
  }

  override hide() {
    // Otherwise the tween would go on calling unroll after the window is closed.
    Tween.stopAll(this._scroll);
    super.hide();
  }
}
