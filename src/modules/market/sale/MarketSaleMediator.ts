/*
 * Runs the selling page with two paged lists, the player's listings and the goods he could still
 * sell. Opening fills both from the model and asks the server for his listings; after that, news
 * of the listings or of the bag fills them again through onUpDateList. A link to a sale opens the
 * dialog as well.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { PropsViewWithBg } from '../../../ui/cells/PropsViewWithBg';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { NewPageList } from '../../../ui/widgets/NewPageList';
import { AuctionShowType, MARKET_SALE } from '../terms';
import type { MarketSaleItemRender } from './MarketSaleItemRender';
import { SaleUI } from './SaleUI';

/** Empty ones, too: a bag may hold more to sell. */
const GRID_CELLS = 90;

/** The selling page: the player's listings, and what else he could sell. */
export class MarketSaleMediator extends UIBase<InstanceType<typeof SaleUI>> {
  private _listings!: NewPageList<MarketSaleItemRender>;
  private _grid!: NewPageList<PropsViewWithBg>;

  override get mdrName() {
    return 'MarketSaleMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new SaleUI());
    this._listings = new NewPageList(ui.list_0);
    this._grid = new NewPageList(ui.list_1);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MARKET_MY_DATA, this.onUpDateList);
    this.subscribe(EventEnum.BAG_CHANGE, this.onUpDateList);
  }

  protected override opened() {
    const { market, marketProxy } = Global.model;
    // A page that is filled anew leaves the player on the pages he had turned to; any other
    // opening starts both lists at the first.
    if (!isFilledAnew()) this._listings.page = this._grid.page = 0;
    this.onUpDateList();
    marketProxy.sendAuctionShow(AuctionShowType.MINE);
    // The first entry tells the kind of link and the third what is to be sold. A link of another
    // kind is left untouched; this kind is cleared once used, or the dialog would come up again at
    // the next opening.
    if (market.linkParam?.[0] !== market.LINK_TYPE_SALE) return;
    market.showSale(market.linkParam[2]);
    market.linkParam = undefined;
  }

  override hide() {
    UIManager.hide(MARKET_SALE);
    super.hide();
  }

  private onUpDateList() {
    const { market } = Global.model;
    const ui = this._view;
    // Refreshed rather than started anew, since a change in the bag can come at any moment while
    // the player is leafing through.
    this._listings.refreshData(market.myData);
    this._grid.refreshData(market.getForSaleArr(GRID_CELLS));
    // Reads like "3/8": listings in use, then the most he may have.
    ui.lb_count.text = `${market.myData.length}/${market.terms.mostListings}`;
    ui.img_empty.showIf(!market.myData.length);
    ui.lb_swipe.visible = this._listings.pageCount > 1;
  }
}
