import { ItemContainerTypeEnum } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { StringUtils } from '../../core/helpers/StringUtils';
import { MessageManager } from '../../core/MessageManager';
import { AppModule } from '../../ui/AppModule';
import { BAG_CELL, type PropGridVo } from '../../ui/cells/PropGridVo';
import { CloseHandle } from '../../ui/CloseHandle';
import { keepChoice } from '../../ui/frame/fillAnew';
import { type Host, HostedView } from '../../ui/HostedView';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { BagExtendTipMediator } from './BagExtendTipMediator';
import { BagUI, cellGrid, chest, TABS_WIDTH } from './BagUI';
import { PropsProxy } from './PropsProxy';
import { REMOTE_WAREHOUSE, WAREHOUSE_KEEPER } from './terms';
import { WarehouseMdiator } from './WarehouseMdiator';

const TIP_NO_PRIVILEGE = 747;

/** The name of the button that opens the warehouse is also what a jump to it leaves. */
const WAREHOUSE_BUTTON = 'btn_cangku';

/**
 * The bag page. It holds no items of its own: it shows those of `PropsModel`, asks `PropsProxy` for what the player
 * wants, and draws itself anew when the server has answered. The warehouse opens beside it.
 */
export class BagMediator extends HostedView<InstanceType<typeof BagUI>> {
  static readonly HEIGHT = chest.height;
  /** With the warehouse closed, and open. */
  static readonly WIDTH = chest.width + TABS_WIDTH;
  static readonly FULL_WIDTH = BagMediator.WIDTH + WarehouseMdiator.WIDTH;

  /** Centres the window around the page, which has become that wide. */
  centerHandler: ((width: number) => void) | undefined;
  /** Closes the window around the page. */
  closeHandler: (() => void) | undefined;

  override get mdrName() {
    return 'BagMediator';
  }

  override get canBack() {
    return false;
  }

  private get lists() {
    return [this._view.list_0, this._view.list_1, this._view.list_2];
  }

  protected override initMdr() {
    const ui = (this._view = new BagUI());
    const proxy = PropsProxy.instance;
    ui.tab_menu.selectHandler = (index) => this.fillList(index);
    ui.box_zhengli.on('click', this, () =>
      proxy.sendClearUp(ItemContainerTypeEnum.BACKPACK, Global.model.user.userData!.packIndex),
    );
    ui.box_use.on('click', this, () => proxy.sendOneKeyUse());
    ui.box_recovery.on('click', this, () => UIManager.show(UIEnum.EQUIPRECOVERY));
    ui.btn_cangku.on('click', this, () => this.toggleWarehouse(true));
    ui.btn_add.on('click', this, this.buyCells);
    new CloseHandle(this, ui.btn_close, () => this.closeHandler?.());
    keepChoice(ui, () => {
      const wasOpen = this.hasWarehouse;
      return () => {
        if (wasOpen && !this.hasWarehouse && this.mayOpenWarehouse) this.toggleWarehouse(false);
      };
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_INIT, this.refresh);
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
    this.subscribe(EventEnum.BAG_EXTENDS_GIRD, this.refresh);
    // It decides which pieces he can wear.
    this.subscribe(EventEnum.UPDATE_LV, this.refresh);
    this.subscribe(EventEnum.UPDATE_ROLE_ATTRI, this.showMoney);
    this.subscribe(EventEnum.RECONNECTED, this.showMoney);
    this.subscribe(EventEnum.BUY_BAG_CELLS, this.buyCells);
    this.subscribe(EventEnum.Warehouse_Hide, () => this.toggleWarehouse(false));
  }

  override show(host?: Host) {
    super.show(host);
    if (!this.isShow) return;
    // In another window, that one has the close button.
    this._view.btn_close.visible = UIManager.isShow(UIEnum.BAG);
    this.closeWarehouse();
    this._view.tab_menu.selectedIndex = 0;
    for (const list of this.lists) list.scrollTo(0);
    this.showMoney();
    this.refresh();
    const { props } = Global.model;
    if (props._paramtype !== WAREHOUSE_BUTTON) return;
    props._paramtype = '';
    this.toggleWarehouse(false);
  }

  override hide() {
    AppModule.getInstance().hideView(WarehouseMdiator);
    super.hide();
  }

  // ---------------------------------------------------------------- what it shows

  private refresh() {
    const { props, user } = Global.model;
    const { packIndex } = user.userData!;
    const ui = this._view;
    this.fillList(ui.tab_menu.selectedIndex);
    ui.lb_num.text = `${props.allBags.keys.length}/${packIndex}`;
    ui.btn_add.visible = packIndex !== props.MaxCell;
    ui.btn_add.x = ui.lb_num.x + ui.lb_num.textWidth + 4;
  }

  private fillList(index: number) {
    const { props } = Global.model;
    const cells = [() => props.allBag, () => props.allBagEquipment(), () => props.allBagItem][index];
    if (!cells) return;
    this.lists.forEach((list, i) => (list.visible = i === index));
    this.lists[index].array = filled(cells());
  }

  private showMoney() {
    const { money, gold, userData } = Global.model.user;
    this._view.lb_money1.text = moneyText(Number(money));
    this._view.lb_money2.text = amountText(userData!.money);
    this._view.lb_money3.text = moneyText(Number(gold));
  }

  // ---------------------------------------------------------------- what it does

  /** Only the week card can bring more cells at some point: then that is offered. */
  private buyCells() {
    if (!Global.model.weekMonthCard.showBagExtend()) AppModule.getInstance().showView(BagExtendTipMediator);
  }

  private get hasWarehouse(): boolean {
    return AppModule.getInstance().isShow(WarehouseMdiator);
  }

  private get mayOpenWarehouse(): boolean {
    const { rewardCard, scene, task } = Global.model;
    return rewardCard.isPrevilegeValid(REMOTE_WAREHOUSE) || task.isNear(scene.npcVos[WAREHOUSE_KEEPER]);
  }

  private toggleWarehouse(needsPrivilege: boolean) {
    const isOpen = this.hasWarehouse;
    if (needsPrivilege && !isOpen && !this.mayOpenWarehouse) {
      Global.model.tips.showTip(TIP_NO_PRIVILEGE, (yes) =>
        yes ? goToKeeper() : UIManager.show(UIEnum.PRIVILEGE),
      );
      return;
    }
    if (isOpen) this.closeWarehouse();
    else {
      this.spread(true);
      AppModule.getInstance().showView(WarehouseMdiator, [this._view.box_ui]);
    }
    this.centerHandler?.(this._view.width);
    MessageManager.event(EventEnum.EQUIPMEDIATOR_SHOW_HIDE_CHAR, isOpen);
  }

  private closeWarehouse() {
    AppModule.getInstance().hideView(WarehouseMdiator);
    this.spread(false);
  }

  /** The warehouse stands on the left, and the bag moves to the right for it. */
  private spread(isOpen: boolean) {
    this._view.width = isOpen ? BagMediator.FULL_WIDTH : BagMediator.WIDTH;
    this._view.box_bg.x = isOpen ? WarehouseMdiator.WIDTH : 0;
  }
}

/** Empty cells to the end of the grid, so that it has no holes. */
function filled(cells: PropGridVo[]): PropGridVo[] {
  const { repeatX: columns, repeatY: rows } = cellGrid;
  const length = Math.max(rows, Math.ceil(cells.length / columns)) * columns;
  while (cells.length < length) cells.push({ propType: BAG_CELL });
  return cells;
}

/** Whole up to a million. */
const moneyText = (amount: number) =>
  amount < 1_000_000 ? String(amount) : StringUtils.formatLongNum(amount);

function goToKeeper() {
  const { scene, task } = Global.model;
  if (isKeptFromDungeons()) return;
  UIManager.hide(UIEnum.BAG);
  task.moveToNpc(scene.npcVos[WAREHOUSE_KEEPER], 0, true);
}
