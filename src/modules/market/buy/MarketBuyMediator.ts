/*
 * Runs the buying page, keeping the list in step with the drop-downs and the search field. A
 * chosen category goes through choose and ask to the server; the answer comes back as
 * MARKET_ALL_DATA, and onUpDateList has fill search, sort and page what the model holds for the
 * current category. A new sort order skips the server and goes straight to fill.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { standIns } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { timer } from '../../../kit/time/Timer';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { NewPageList } from '../../../ui/widgets/NewPageList';
import { UIComboBox } from '../../../ui/widgets/UIComboBox';
import { AuctionShowType, EVERYTHING, MARKET_BUY } from '../terms';
import { BuyUI } from './BuyUI';
import { MarketBuyItemSortRender, MarketBuyItemTypeRender } from './choiceRows';
import type { MarketBuyItemRender } from './MarketBuyItemRender';

const TEXT_SEARCH = 3151;

/** The buying page. A category is asked of the server; sorting and searching happen here. */
export class MarketBuyMediator extends UIBase<InstanceType<typeof BuyUI>> {
  private _mainBox!: UIComboBox;
  private _subBox!: UIComboBox;
  private _sortBox!: UIComboBox;
  private _pager!: NewPageList<MarketBuyItemRender>;
  /** The player has chosen a category, and its listings are to come. */
  private _isChosen = false;

  override get mdrName() {
    return 'MarketBuyMediator';
  }

  get curType(): string {
    const { _mainBox: main, _subBox: sub } = this;
    return Global.model.market.getTypesByIndex(main.array, sub.array, main.curSelIndex, sub.curSelIndex);
  }

  protected override initMdr() {
    const ui = (this._view = new BuyUI());
    // A choice in the first box just refills the second; it is the second box's callback that
    // leads to a request.
    this._mainBox = new UIComboBox(ui.comboBox1, MarketBuyItemTypeRender, () => this.showSubTypes());
    this._subBox = new UIComboBox(ui.comboBox2, MarketBuyItemTypeRender, () => this.choose());
    this._sortBox = new UIComboBox(ui.comboBox3, MarketBuyItemSortRender, () => this.onUpDateSearchInfo());
    this._pager = new NewPageList(ui.list_0);
    ui.txt_search.prompt = Lang.get(TEXT_SEARCH);
    ui.txt_search.on('enter', this, this.search);
    ui.btn_search.on('click', this, this.search);
    ui.purse.showHeld(standIns.money);
  }

  protected override registerN() {
    this.subscribe(EventEnum.MARKET_ALL_DATA, this.onUpDateList);
  }

  protected override opened() {
    // A page that is filled anew keeps its search text and choices, and just asks for the listings
    // again.
    if (isFilledAnew()) return this.ask();
    const { market } = Global.model;
    // The setting holds two numbers joined by a comma: "3,1" gives mainType 3 and subType 1.
    const [mainType, subType] = market.terms.defaultCategory.split(',').map(Number);
    this._view.txt_search.text = '';
    this._mainBox.array = market.mainTypes;
    this._sortBox.array = market.sortInfo;
    // This has to come before the sub type: the second box gets its array in showSubTypes, the
    // callback of the first, and the next line looks subType up in that array.
    this._mainBox.curSelIndex = market.getIndexBytype(this._mainBox.array, mainType);
    this._subBox.curSelIndex = market.getIndexBytype(this._subBox.array, subType);
  }

  override hide() {
    // The selling page acts on linkParam when it opens, so a link must not outlive this page. The
    // purchase dialog is closed along with it.
    Global.model.market.linkParam = undefined;
    UIManager.hide(MARKET_BUY);
    super.hide();
  }

  private showSubTypes() {
    // With nothing selected, or for a type without sub types, the second box gets an empty list.
    this._subBox.array = Global.model.market.subTypes[this._mainBox.selectedItem?.type ?? ''] ?? [];
  }

  /** One choice may bring others with it: all are asked for at once. */
  private choose() {
    // Stays set until onUpDateList has filled the list, so the first fill after a choice starts
    // anew and later ones do not.
    this._isChosen = true;
    timer.callLater(this, this.ask);
  }

  private ask() {
    const { market, marketProxy } = Global.model;
    // Remembered in the model because MarketBuyTipMediator asks for the same category again after
    // a purchase.
    market.browsed = this.curType;
    marketProxy.sendAuctionShow(AuctionShowType.CATEGORY, market.browsed);
  }

  /** Another category begins with its first page. What a purchase or midnight has changed leaves the player where he is. */
  private onUpDateList(category: string) {
    // While everything is on show, news of a single category leaves the rows as they are and asks
    // for the whole again; the rows change when that answer comes.
    if (category !== this.curType && this.curType === EVERYTHING) return this.ask();
    this.fill(this._isChosen ? 'initData' : 'refreshData');
    this._isChosen = false;
  }

  /** Among what is known, and then among what has been listed since. */
  private search() {
    this.onUpDateSearchInfo();
    this.ask();
  }

  private onUpDateSearchInfo() {
    this.fill('initData');
  }

  private fill(how: 'initData' | 'refreshData') {
    const { market } = Global.model;
    const ui = this._view;
    // Undefined as long as the model has no listings for this category, which is not the same as
    // an empty array. The note for an empty result depends on the difference: without it, the note
    // would already show while the first answer is under way.
    const known = market.allData[this.curType];
    const found = market.searchOn(known ?? [], ui.txt_search.text);
    this._pager[how](market.sortOnProps(found, Number(this._sortBox.selectedItem?.type)));
    ui.img_empty.showIf(!!known && !found.length);
    ui.lb_swipe.visible = this._pager.pageCount > 1;
  }
}
