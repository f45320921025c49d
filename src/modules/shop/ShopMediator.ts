import { type SC1142_ShowShopIdList, ShopTypeEnum } from '#proto/shop';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { currencyOf } from '../../ui/widgets/currency';
import { type ShopTab, shopTabs } from './shopTabs';
import { ShopUI } from './ShopUI';
import type { ShopVo } from './tables';

const TIP_RULES = 25_010;

export interface ShopPageParams {
  readonly tab: ShopTab;
  /** The items that the player came for, the last before all others: it may itself lie in one that is sold. */
  readonly wanted?: readonly string[];
}

/** The page of all three shops. What sells out stays on the shelf, greyed, until a tab is chosen again. */
export class ShopMediator extends UIBase<InstanceType<typeof ShopUI>, ShopPageParams> {
  private _tab = shopTabs[0];
  private _goods: ShopVo[] = [];
  private _marked: ShopVo | undefined;
  private _awaitsList = false;

  override get mdrName() {
    return 'ShopMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ShopUI());
    ui.list_goods.renderHandler = (cell) => (cell.marked = cell.dataSource === this._marked);
    ui.btn_earn.on('click', this, this.earn);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.SHOW_SHOP_ID_LIST, this.listArrived);
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, this.redraw);
    this.subscribe(EventEnum.BUY_GOODS, this.bought);
  }

  protected override opened({ tab }: ShopPageParams) {
    const ui = this._view;
    this._tab = tab;
    ui.img_banner.skin = tab.banner;
    ui.btn_earn.label = tab.earnCaption;
    ui.list_goods.scrollTo(0);
    ui.purse.showHeld(tab.moneyType);
    ui.lb_source.text = Global.model.props.itemVos[currencyOf(tab.moneyType).id]?.des ?? '';
    Global.model.shopProxy.limitShopListRqst();
    this.inquire(() => this.askForList());
    // What is known of this shop stands at once; the server's answer may still change it.
    this.sortArr(true);
  }

  /** The counts come by themselves. */
  private askForList() {
    this._awaitsList = true;
    Global.model.shopProxy.showShopIdRqst(this._tab.shopType);
  }

  private listArrived({ shopType }: SC1142_ShowShopIdList) {
    if (shopType !== this._tab.shopType) return;
    const isFirst = this._awaitsList;
    this._awaitsList = false;
    this._goods = this._goods.filter((good) => Global.model.shop.isOnShelf(shopType, good));
    this.sortArr(isFirst);
  }

  private bought() {
    this._marked = undefined;
    this.redraw();
    // What he has no more use for is not for sale any more.
    Global.model.shopProxy.showShopIdRqst(this._tab.shopType);
  }

  private redraw() {
    this.sortArr(false);
  }

  private sortArr(refilter: boolean) {
    const { list_goods, img_empty } = this._view;
    const refills = refilter || !this._goods.length;
    if (refills) {
      this._goods = Global.model.shop.getShopArrByType(this._tab.shopType).sort((a, b) => a.index - b.index);
      this._marked = this.findWanted();
    }
    list_goods.array = this._goods;
    if (refills && this._marked) list_goods.scrollTo(this._goods.indexOf(this._marked));
    img_empty.showIf(!this._goods.length && !this._awaitsList);
  }

  /** The good that the player came for; for bound money, any that brings some. */
  private findWanted(): ShopVo | undefined {
    const { props } = Global.model;
    const wanted = this._params?.wanted ?? [];
    const isMoney = (itemId: string) => props.itemVos[itemId]?.subType === props.BindMoneyType;
    const sold = wanted.findLast((itemId) => this._goods.some((good) => good.itemId === itemId));
    if (sold) return this._goods.find((good) => good.itemId === sold);
    return wanted.some(isMoney) ? this._goods.find((good) => isMoney(good.itemId)) : undefined;
  }

  private earn() {
    const { assist, shop } = Global.model;
    if (this._tab.shopType === ShopTypeEnum.MALLSHOP) assist.exeLink(GameEnum.OPEN_RECHARGE_EX, []);
    else {
      // The shelf may be empty: the goods are on their way, or sold out.
      const isOurs = (good?: ShopVo) => good?.moneyType === this._tab.moneyType;
      const good = this._goods[0] ?? Object.values(shop.shopVos).find(isOurs);
      if (good) assist.toLink(good.linkId);
    }
  }
}
