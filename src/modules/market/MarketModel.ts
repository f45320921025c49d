import type { AuctionData, AuctionRecord } from '#proto/auction';
import { ItemContainerTypeEnum, type ItemInfo } from '#proto/item';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { type Items, moneyTypes, readItemPair, standIns } from '../../core/helpers/goods';
import { copyFor, tradableItems } from '../../core/helpers/tradable';
import { Single, single } from '../../core/single';
import type { PropGridVo } from '../../ui/cells/PropGridVo';
import { UIManager } from '../../ui/UIManager';
import { UIComboBoxVo } from '../../ui/widgets/UIComboBox';
import { EVERYTHING, ID_MARKET, MarketTerms, MARKET_SALE } from './terms';

/** Its quality is the grade of a piece, or the level of an item; most items have no level, but a colour. */
export type Listing = AuctionData & { quality: number };

const orders: Record<number, ((a: Listing, b: Listing) => number) | undefined> = {
  1: (a, b) => a.singleprice - b.singleprice,
  2: (a, b) => b.singleprice - a.singleprice,
  3: (a, b) => a.quality - b.quality,
  4: (a, b) => b.quality - a.quality,
};

const LINK_MARKET = 39;
const SELLING_TAB = 2;

declare module '../../core/contributions' {
  interface Contributions {
    /** What a thing of the feature is made of, or exchanged for: its worth, where no shop sells it. */
    equivalents: Record<string, (id: string) => readonly Pick<Items, 'id' | 'count'>[] | undefined>;
  }
}

/** What the server has told of the market, and the ways to look through it. */
export class MarketModel extends Single {
  static readonly LINK_TYPE_SALE = 1;

  static get instance(): MarketModel {
    return single(MarketModel);
  }

  readonly LINK_TYPE_SALE = MarketModel.LINK_TYPE_SALE;
  readonly terms = new MarketTerms((key) => Global.model.user.getGameSetVo(key)?.value);
  /** By category: its main type and sub-type, joined by ",". */
  readonly allData: Record<string, Listing[] | undefined> = {};
  /** The category that the player looks at. */
  browsed = EVERYTHING;
  myData: AuctionData[] = [];
  recordInfo: AuctionRecord[] = [];
  saleIsMax = false;
  /** Where the window opens next; tabs count from 1. */
  linkParam: readonly [kind: number, tab: number, subject: ItemInfo] | undefined;

  private _types: { main: UIComboBoxVo[]; sub: Record<string, UIComboBoxVo[]> } | undefined;
  private _sortInfo: UIComboBoxVo[] | undefined;

  get isOpen(): boolean {
    return Global.model.systemPrem.checkSysOpen(ID_MARKET);
  }

  /** What a thing costs elsewhere, in the market's money: in the shops, made, or exchanged; 0 when nobody knows. */
  worthOf(id: string): number {
    const { props, shop } = Global.model;
    const good = shop.fastShopVosByPropId[id] ?? shop.shopVos[`SHOP_${id}`];
    const money = good && moneyTypes[good.moneyType];
    if (id === standIns.gold) return this.terms.worthOf(1);
    if (money === 'gold') return Math.round(this.terms.worthOf(good!.price / good!.count));
    if (money === 'money' || money === 'bindMoney') return Math.round(good!.price / good!.count);
    const recipe = props.mixtureitem[id]?.consumeitemParArr.map(readItemPair);
    const others = Object.values(contributions.equivalents ?? {});
    const parts = recipe ?? others.flatMap((equivalentOf) => equivalentOf(id) ?? []);
    const worths = parts.map((part) => (part.id === id ? 0 : this.worthOf(part.id) * part.count));
    return worths.every((worth) => worth > 0) ? Math.round(worths.reduce((sum, worth) => sum + worth, 0)) : 0;
  }

  /** Opens the window with that item to be offered, and tells whether it could. */
  openSale(item: ItemInfo | undefined): boolean {
    if (item) this.linkParam = [this.LINK_TYPE_SALE, SELLING_TAB, item];
    if (Global.model.assist.toLink(LINK_MARKET)) return true;
    // Refused in the middle of a jump, for example.
    this.linkParam = undefined;
    return false;
  }

  // ---------------------------------------------------------------- the drop-downs

  get mainTypes(): readonly UIComboBoxVo[] {
    return (this._types ??= this.onInitType()).main;
  }

  /** By main type. */
  get subTypes(): Readonly<Record<string, readonly UIComboBoxVo[] | undefined>> {
    return (this._types ??= this.onInitType()).sub;
  }

  get sortInfo(): readonly UIComboBoxVo[] {
    return (this._sortInfo ??= Global.model.tabBase.tbMarketSortList.map(
      ({ type, info, skin }, index) => new UIComboBoxVo(index, type, info, `Market/${skin}.png`),
    ));
  }

  private onInitType() {
    const main: UIComboBoxVo[] = [];
    const sub: Record<string, UIComboBoxVo[]> = {};
    for (const { mainType, mainName, subType, subName } of Global.model.tabBase.tbMarketTypeList) {
      if (!sub[mainType]) main.push(new UIComboBoxVo(main.length, mainType, mainName));
      const entries = (sub[mainType] ??= []);
      entries.push(new UIComboBoxVo(entries.length, subType, subName));
    }
    return { main, sub };
  }

  /** The first entry stands in for a type that none has. */
  getIndexBytype(entries: readonly UIComboBoxVo[], type: number): number {
    return Math.max(
      0,
      entries.findIndex((entry) => entry.type === type),
    );
  }

  getTypesByIndex(
    mainEntries: readonly UIComboBoxVo[],
    subEntries: readonly UIComboBoxVo[],
    mainIndex: number,
    subIndex: number,
  ): string {
    return `${mainEntries[mainIndex]?.type ?? 0},${subEntries[subIndex]?.type ?? 0}`;
  }

  // ---------------------------------------------------------------- listings

  /** In place; an unknown code leaves the server's order. */
  sortOnProps(list: Listing[], type: number): Listing[] {
    const order = orders[type];
    return order ? list.sort(order) : list;
  }

  searchOn(list: readonly Listing[], text: string): Listing[] {
    return list.filter(({ itemid }) => Global.model.props.getPropVoByID(itemid)?.name.includes(text));
  }

  getIsOverdue({ auctiontime }: AuctionData): boolean {
    return !this.terms.timeLeft(auctiontime, Global.serverTime);
  }

  /** In whole seconds. */
  getRemainingTime(auctiontime: number): number {
    return Math.floor(this.terms.timeLeft(auctiontime, Global.serverTime) / 1000);
  }

  // ---------------------------------------------------------------- selling

  /** All that the bag holds that can be sold, and then empty cells: so many at least. */
  getForSaleArr(least: number): PropGridVo[] {
    const copies = tradableItems().map((item) => copyFor(ItemContainerTypeEnum.ForSale, item));
    const length = Math.max(least, copies.length);
    return Array.from({ length }, (_, index) => ({ data: copies[index], lock: false }));
  }

  /** Opens the sell dialog, on an item of the bag or on an own listing. */
  showSale(subject: ItemInfo | AuctionData) {
    UIManager.show(MARKET_SALE, subject);
  }
}
