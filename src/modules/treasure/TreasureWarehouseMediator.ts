/*
 * Shows the store of won prizes and lets the player take them out. Opening and each BAG_CHANGE
 * redraw the cells, the count and the button from the models; taking only sends a request.
 */
import { TIP_BAG_FULL } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIBase } from '../../ui/UIBase';
import { TIP_NOBLE_NEEDED } from './terms';
import { TreasureWarehouseUI } from './TreasureWarehouseUI';

/** What was won and not yet taken into the bag. */
export class TreasureWarehouseMediator extends UIBase<InstanceType<typeof TreasureWarehouseUI>> {
  override get mdrName() {
    return 'TreasureWarehouseMediator';
  }

  protected override initMdr() {
    this._view = new TreasureWarehouseUI();
    this._view.btn_take.on('click', this, this.takeAll);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
  }

  protected override opened() {
    this.redraw();
  }

  private redraw() {
    const { allTreasureStore: cells } = Global.model.treasure;
    const { treasureStoreLen: used } = Global.model.props;
    this._view.list_items.array = cells;
    this._view.lb_room.text = `${used}/${cells.length}`;
    // Also keeps an empty store away from takeAll, where it would be answered with the tip for a
    // full bag.
    this._view.btn_take.disabled = !used;
  }

  private takeAll() {
    const { props, tips, treasure, treasureProxy, user } = Global.model;
    const noble = treasure.storeNeedNoble ?? 0;
    // Each record is tried alone: one that fits is enough to go on, even if the rest must stay
    // behind.
    if (!props.treasureStoreDic.values.some((record) => props.hasRoom([record]))) tips.showTip(TIP_BAG_FULL);
    else if (user.data.nobleLv < noble) tips.showTip(TIP_NOBLE_NEEDED, null, noble);
    else treasureProxy.sendLotteryTake();
  }
}
