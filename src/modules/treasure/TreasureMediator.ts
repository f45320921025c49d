/*
 * Runs the page of the treasure hunt. Opening draws what the model already holds and asks the
 * server for both kinds of records; the answers change the model, and the events that follow
 * redraw only the part concerned. A click on a draw button leads to a purchase, a tip or the draw
 * itself, depending on the keys held and the room in the store.
 */
import { LotteryLogEnum } from '#proto/lottery';
import { ColorUtils } from '../../core/ColorUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { PropsView } from '../../ui/cells/PropsView';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { BuyItemsTipMediator, buyKeys } from './BuyItemsTipMediator';
import { NewTreasureCommonUI } from './NewTreasureCommonUI';
import type { TbLotteryCost } from './tables';
import { TIP_STORE_FULL } from './terms';

const TIP_RULES = 30_100;
const CELL = 62;

/** Of the two buttons. */
const costs = (): TbLotteryCost[] => Object.values(Global.model.tabBase.tbLotteryCostData).slice(0, 2);

/** The pool's prizes, the two draws, and who has won what. */
export class TreasureMediator extends UIBase<InstanceType<typeof NewTreasureCommonUI>> {
  /**
   * One cell per slot, in the order of the slots; the index is also the index into the pool's
   * itemList.
   */
  private _cells: PropsView[] = [];

  override get mdrName() {
    return 'TreasureMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NewTreasureCommonUI());
    this._cells = ui.box_di.children.map(({ x, y, width, height }) => {
      const cell = Object.assign(new PropsView(), { hasName: false, showNotSp: false });
      // Centres the smaller cell in its slot: (92 - 62) / 2 = 15, so a slot at 124, 69 gets its
      // cell at 139, 84.
      cell.pos(x + (width - CELL) / 2, y + (height - CELL) / 2);
      return ui.box_items.addChild(cell);
    });
    // The costs are looked up at the click, not when the page is built.
    [ui.btn_1, ui.btn_2].forEach((button, i) => button.on('click', this, () => this.draw(costs()[i])));
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.TREASURE_UPDATE_ID, this.showPrizes);
    this.subscribe(EventEnum.TREASURE_UPDATE_DATA, this.showData);
    this.subscribe(EventEnum.BAG_CHANGE, this.showKeys);
    this.subscribe(EventEnum.TREASURE_RECORD, this.showRecords);
    this.subscribe(EventEnum.TREASURE_UPDATE_WISH, this.showData);
  }

  protected override opened() {
    const { treasureProxy } = Global.model;
    this.showPrizes();
    this.showData();
    this.showRecords();
    // The answers arrive later and reach showRecords through TREASURE_RECORD; until then the
    // records drawn above stay.
    treasureProxy.sendLotteryRecord(LotteryLogEnum.SERVERDRAW);
    treasureProxy.sendLotteryRecord(LotteryLogEnum.PLAYERDRAW);
  }

  private showPrizes() {
    const { props, treasure } = Global.model;
    const ids = treasure.curBaseData?.itemList ?? [];
    // A pool with fewer prizes than slots hides the cells left over and clears their data; ids
    // beyond the last slot are not shown.
    this._cells.forEach((cell, i) => {
      cell.visible = i < ids.length;
      cell.dataSource = ids[i] ? props.getItemInfoById(ids[i]) : undefined;
    });
  }

  private showData() {
    this._view.lbl_zhufuzhi.text = Global.model.treasure.wishValue;
    this.showKeys();
  }

  private showKeys() {
    const { props } = Global.model;
    const ui = this._view;
    const places = [
      [ui.btn_1, ui.lb_key1, ui.img_key1],
      [ui.btn_2, ui.lb_key2, ui.img_key2],
    ] as const;
    // The id of a cost row is both the number of draws and the number of keys they take. With id
    // 10 and 7 keys held the line ends in 7/10, is red, and the button gets no red point.
    costs().forEach(({ id: draws, Itemid }, i) => {
      const [button, line, icon] = places[i];
      const [key, held] = [props.getItemVoById(Itemid), props.getPropCount(Itemid)];
      button.label = `寻宝${draws}次`;
      icon.skin = key ? Global.iconPath + key.icon : '';
      line.text = `${key?.name ?? ''}${held}/${draws}`;
      UIHelper.showBtnRedPoint(button, held >= draws);
      line.color = held >= draws ? ColorUtils.WHITE_TEXT : ColorUtils.RED_TEXT;
    });
  }

  private showRecords() {
    const { recordData } = Global.model.treasure;
    const own = recordData.get(LotteryLogEnum.PLAYERDRAW) ?? [];
    this._view.list_record.array = own;
    this._view.lb_none.visible = !own.length;
    this._view.list_record1.array = recordData.get(LotteryLogEnum.SERVERDRAW) ?? [];
  }

  private draw({ id: draws, Itemid, shopid }: TbLotteryCost) {
    const { props, tips, treasure, treasureProxy } = Global.model;
    // With 7 keys held for 10 draws, 3 are missing; zero or less means there are enough.
    const missing = draws - props.getPropCount(Itemid);
    const room = Number(treasure.getConfig('maxCapacity')) - props.treasureStoreLen;
    // Missing keys are dealt with before room in the store. Neither way of buying goes on to draw,
    // so the player has to press the button again once the keys are there.
    if (missing > 0 && treasure.alertBuy)
      AppModule.getInstance().showView(BuyItemsTipMediator, [shopid, missing]);
    else if (missing > 0) buyKeys(shopid, missing);
    else if (room < draws) tips.showTip(TIP_STORE_FULL);
    else treasureProxy.sendLotteryDraw(draws);
  }
}
