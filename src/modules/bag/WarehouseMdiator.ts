import { ItemContainerTypeEnum } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { HostedView } from '../../ui/HostedView';
import { gap } from '../../ui/theme';
import { chest } from './BagUI';
import { PropsProxy } from './PropsProxy';
import { WarehouseUI } from './WarehouseUI';

/** The warehouse, beside the bag. Items move between the two by the buttons of their tooltips. */
export class WarehouseMdiator extends HostedView<InstanceType<typeof WarehouseUI>> {
  /** With the gap to the bag. */
  static readonly WIDTH = chest.width + gap.item;

  /** The tooltips ask by this name whether it is open. */
  override get mdrName() {
    return 'WarehouseMdiator';
  }

  protected override initMdr() {
    const ui = (this._view = new WarehouseUI());
    ui.btn_arrange.on('click', this, () =>
      PropsProxy.instance.sendClearUp(ItemContainerTypeEnum.WAREHOUSE, Global.model.props.wareHouseCount),
    );
    // The bag closes it, and takes its place again.
    ui.btn_close.on('click', this, () => MessageManager.event(EventEnum.Warehouse_Hide, false));
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_INIT, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.BAG_EXTENDS_GIRD, this.refresh);
  }

  protected override opened() {
    this.refresh();
  }

  private refresh() {
    const { allWarehouse: cells, warehousePosDic, wareHouseCount } = Global.model.props;
    const { list_0, lb_num, lb_text } = this._view;
    list_0.array = cells;
    lb_num.text = `${warehousePosDic.keys.length}/${wareHouseCount}`;
    lb_text.visible = wareHouseCount < cells.length;
  }
}
