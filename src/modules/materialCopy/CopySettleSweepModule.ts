import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { itemInfo } from '../../core/helpers/itemInfo';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { resultInset, resultLooks, resultSize } from '../../ui/copy/resultFrame';
import { settleRewards } from './challenges';
import { CopySettleSweepUI } from './CopySettleSweepUI';
import type { Reward } from './terms';

const SINGLE = 0;
const CELL = 62;
const WIDEST = resultSize.width - 2 * resultInset.side;

/** Nothing after a victory. */
type Params = { readonly swept: readonly Reward[] } | undefined;

/** What a material dungeon or a sweep pays. However it closes, it claims that once. */
export class CopySettleSweepModule extends CopyResultWindow<InstanceType<typeof CopySettleSweepUI>, Params> {
  override get mdrName() {
    return 'CopySettleSweepModule';
  }

  override get endsDungeon() {
    return !this._params;
  }

  protected override makeView() {
    const ui = new CopySettleSweepUI();
    ui.list1.renderHandler = (cell) => (cell.hasName = true);
    ui.btn_free.on('click', this, this.hide);
    return ui;
  }

  protected override fill(params: Params) {
    const { img_title, list1 } = this._view;
    const rewards = params?.swept ?? settleRewards(false);
    img_title.skin = params ? 'CopySettle/swept.png' : resultLooks.won.title;
    list1.width = Math.min(Math.max(rewards.length * (CELL + list1.spaceX) - list1.spaceX, 0), WIDEST);
    list1.array = rewards.map(([id, count]) => itemInfo(id, count));
    list1.scrollTo(0);
    ConfigModel.playGameSound('setelement_1');
  }

  protected override settle() {
    Global.model.materialCopyProxy.sendCopyDouble(Global.model.materialCopy.settleMapID, SINGLE);
  }

  /** Only after a victory: a sweep is settled under a dungeon's first map, where the player may be fighting. */
  protected override leave() {
    const { materialCopy, scene } = Global.model;
    if (this.endsDungeon && scene.currentMapID === materialCopy.settleMapID) super.leave();
  }
}
