/*
 * Shows one of three pages beside the tabs. A tab change, by hand or from `opened`, ends in
 * `onTabSelHandler`, which swaps the page and remembers the index. A link's tab goes before the
 * remembered one.
 */
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { UIBase, type WindowClass } from '../../ui/UIBase';
import { MarketBuyMediator } from './buy/MarketBuyMediator';
import { MarketMainUI } from './MarketMainUI';
import { MarketRecordMediator } from './records/MarketRecordMediator';
import { MarketSaleMediator } from './sale/MarketSaleMediator';
import { AuctionShowType } from './terms';

const pages: readonly WindowClass[] = [MarketBuyMediator, MarketSaleMediator, MarketRecordMediator];

/** Switches between buying, selling and the records. */
export class MarketMainMediato extends UIBase<InstanceType<typeof MarketMainUI>> {
  private readonly _tab = this.choice(() => 0);
  private _page: UIBase | undefined;

  override get mdrName() {
    return 'MarketMainMediator';
  }

  protected override initMdr() {
    this._view = new MarketMainUI();
    this._view.tab_title.selectHandler = (index) => this.onTabSelHandler(index);
  }

  protected override opened() {
    const { market, marketProxy } = Global.model;
    const { tab_title } = this._view;
    // Links count tabs from 1: tab 2, selling, becomes index 1.
    const index = market.linkParam ? market.linkParam[1] - 1 : this._tab.value!;
    // Setting the index it already has would not call the handler, and no page would show; hence
    // the direct call.
    if (tab_title.selectedIndex === index) this.onTabSelHandler(index);
    else tab_title.selectedIndex = index;
    // The buying page asks by itself.
    if (index) marketProxy.sendAuctionShow(AuctionShowType.CATEGORY, market.terms.defaultCategory);
  }

  private onTabSelHandler(index: number) {
    // The old page goes before `_page` is overwritten, since nothing else here could hide it
    // afterwards.
    this._page?.hide();
    this._tab.pick(index);
    const page = (this._page = AppModule.getInstance().viewOf(pages[index]));
    // The parent is set before `show`, so the page opens in the same container as the tabs.
    page.parent = this.parent;
    page.show();
  }

  override hide() {
    this._page?.hide();
    this._page = undefined;
    super.hide();
  }
}
