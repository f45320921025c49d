/*
 * Offers an item that the player lacks for quick purchase and lists the ways to earn it. `show`
 * may turn the request into a tip or a link instead; otherwise `opened` looks up the good, sets
 * the bound and the number, and then fills in the price and the ways. `_good` is undefined for an
 * item that isn't sold here, and the buying half is then hidden. Counts that arrive later run
 * through `countsArrived`, which refreshes the bound, the price and the layout but leaves the ways
 * alone. `stack` comes last each time, because it measures what the other steps have shown or
 * hidden.
 */
import { ShopTypeEnum } from '#proto/shop';
import { TIP_LEVEL } from '../../../core/commonWords';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { PropTypeEnum } from '../../../core/PropTypeEnum';
import type { LinkVo } from '../../../core/tables/LinkVo';
import { dialogs } from '../../../kit/display/DialogManager';
import { CloseHandle } from '../../../ui/CloseHandle';
import { MediatorDisPlayManager } from '../../../ui/effects/MediatorDisPlayManager';
import { dialogInset } from '../../../ui/frame/dialogFrame';
import { layers } from '../../../ui/layers';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UINumBar } from '../../../ui/widgets/UINumBar';
import type { FastShopVo } from '../tables';
import {
  fastBuyId,
  gainsOf,
  isNoble,
  isSoldAt,
  mallId,
  totalOf,
  LINK_ID_MORE_PURCHASES,
  TEXT_NOBLE_NEXT,
} from '../terms';
import { checkPayment } from './payment';
import { ShenBingTipsUI } from './ShenBingTipsUI';

const TIP_NO_REFINING = 745;
const TEXT_WORTH_BOUND = 3607;
const TEXT_WORTH = 3636;
const TEXT_NOBLE_LEFT = 3809;
/** As an item's first way: it is only given away. */
const LINK_GIFT = '46';
/** The worth of money items is told in ten thousands. */
const WORTH_UNIT = 10_000;
/**
 * Bounds the columns only: the list is still given all the ways.
 */
const MOST_ROUTES = 5;
/**
 * The item's place beside the buying half, the same `x` as in `ShenBingTipsUI`. Without a good the
 * item is centred, so this has to be set again on each opening.
 */
const ITEM_X = 44;

/** A `type` other than 0 offers refining in place of the ways. */
type Params = readonly [itemId: string, type: number, missing?: number];

/** Opens wherever something is missing: sells it on the spot, and shows where it can be earned. */
export class BuyItemTipMediator extends UIBase<InstanceType<typeof ShenBingTipsUI>, Params> {
  private _stepper!: UINumBar;
  private _itemid = '';
  private _good: FastShopVo | undefined;
  /**
   * In the order of the list's cells: drawing and clicking both look a way up by its index.
   */
  private _routes: LinkVo[] = [];

  override get mdrName() {
    return 'BuyItemTipMediator';
  }

  /** Nobody is sold what only waits in his bag to be used. */
  override show(params: Params) {
    // The checks go from the bag to the player's level to the shops. `tellsOfShops` stands last
    // because it may follow a link by itself, which must not happen for an item that has a good.
    const { props, shop, tips, user } = Global.model;
    const [itemId] = params;
    const held = props.getPropCount(itemId);
    const item = props.itemVos[itemId];
    const good: FastShopVo | undefined = shop.fastShopVos[fastBuyId(itemId)];
    if (held && good?.isUse && item.useMagicProId)
      tips.showUserItemTip(itemId, `背包中还有${held}个，不必另行购买。是否使用？`);
    else if (good && !isSoldAt(user.lv, item)) tips.showTip(TIP_LEVEL, null, item.lv);
    else if (good || !tellsOfShops(itemId)) super.show(params);
  }

  protected override initMdr() {
    const ui = (this._view = new ShenBingTipsUI());
    this._stepper = new UINumBar(ui.numBar, () => this.showBuyItem());
    ui.list_1.renderHandler = (cell, index) => {
      const { iconStr, name } = this._routes[index];
      cell.img_icon.skin = iconStr && `${Global.sysIcon}${iconStr}.png`;
      cell.lb_way.text = iconStr ? '' : name;
      cell.img_recommend.visible = index === 0;
    };
    ui.list_1.clickHandler = (_cell, index) => this.follow(this._routes[index]);
    ui.btn_buy.on('click', this, this.buy);
    ui.btn_go.on('click', this, this.goToNobility);
    ui.btn_lianzhi.on('click', this, () => Global.model.tips.showTip(TIP_NO_REFINING));
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    // The second event also brings the answer to the mall request that `opened` sends.
    this.subscribe(EventEnum.LIMIT_SHOP_COUNT, this.countsArrived);
    this.subscribe(EventEnum.SHOW_SHOP_ID_LIST, this.countsArrived);
  }

  protected override opened([itemId, type, missing = 1]: Params) {
    const ui = this._view;
    this._itemid = itemId;
    const good = (this._good = Global.model.shop.fastShopVos[fastBuyId(itemId)]);
    ui.img_title.skin = good ? 'Tipscommon/fastBuyTitle.png' : 'Tipscommon/waysTitle.png';
    ui.box_buy.visible = !!good;
    ui.item.x = good ? ITEM_X : (ui.width - ui.item.width) / 2;
    if (good) {
      const { shop, shopProxy } = Global.model;
      // The mall's list tells how many are of use to him.
      if (shop.shopVos[mallId(itemId)]) shopProxy.showShopIdRqst(ShopTypeEnum.MALLSHOP);
      this.showLimits(good);
      // The bound is set first, so that the stepper has it when the number comes in. Rounding up
      // covers the whole need: with 25,000 missing and 10,000 to a purchase, 2.5 becomes 3.
      this._stepper.value = Math.ceil(missing / this.yieldOf(good));
      ui.purse.showHeld(good.moneyType);
    }
    this.showBuyItem();
    this.showRoutes(type);
    this.stack();
  }

  // ---------------------------------------------------------------- the good

  private showLimits(good: FastShopVo) {
    this._stepper.maxNum = this.boundOf(good);
    this.showNobility(good);
  }

  /** After a purchase, or at midnight, the answer may find the popup open already. */
  private countsArrived() {
    // Without a good there is neither bound nor price to refresh. The chosen number isn't reset,
    // so it changes only where the new bound is lower.
    if (!this._good) return;
    this.showLimits(this._good);
    this.showBuyItem();
    this.stack();
  }

  /** At least 1, so that there is a price to show. A daily limit is offered whole, whatever the money. */
  private boundOf(good: FastShopVo): number {
    // For example, 5 are left, `maxBuyCount` is 99 and the offer's cap is 2: the bound is 5 if the
    // good has a `personNum`, else 2. With a cap of 0 it is 1 either way.
    const { props, shop, user } = Global.model;
    const offer = shop.getOffer(good.shopId, GameEnum.SHOP_FASTBUY)!;
    const { subType, useCountLife } = props.itemVos[good.itemId] ?? {};
    const isCell = subType === PropTypeEnum.WAREHOURSE;
    // Items that add room to the bag can be used a limited number of times: with a `useCountLife`
    // of 10 and 4 used, 6 more make sense. Others have no such bound.
    const usable = isCell ? useCountLife! - user.userData!.bagExpandCard : Infinity;
    const allowed = Math.min(shop.getLeft(good), offer.terms.maxBuyCount, usable);
    const affordable = Math.min(allowed, offer.cap);
    return Math.max(affordable > 0 && good.personNum ? allowed : affordable, 1);
  }

  private showNobility(good: FastShopVo) {
    const { guizuHtml, btn_buy, btn_go } = this._view;
    const { shop, noble } = Global.model;
    // A good that the nobility doesn't govern counts as 0 here, so that the line about remaining
    // purchases is left out for it.
    const left = isNoble(good) ? shop.getLeft(good) : 0;
    const [more, level] = shop.nobleStep(good);
    if (left > 0) guizuHtml.html = Lang.get(TEXT_NOBLE_LEFT, noble.NobleLv, left);
    else guizuHtml.html = more ? Lang.get(TEXT_NOBLE_NEXT, level, more) : '';
    // Both buttons stand in the same place, so one has to go when the other comes.
    btn_go.visible = more > 0;
    btn_buy.visible = !more;
  }

  private showBuyItem() {
    const { _view: ui, _good: good } = this;
    const { props } = Global.model;
    const count = this._stepper.value;
    // Without a good the amount is 0, and the item alone is shown.
    ui.item.show(this._itemid, (good?.count ?? 0) * count);
    if (!good) return;
    ui.price.show(good.moneyType, this.totalOf(good));
    const template = props.itemVos[this._itemid];
    const gain = this.yieldOf(good) * count;
    // Rounded down: a gain of 25,000 tells of 2, and one below 10,000 leaves the line empty.
    const worth = Math.floor(gain / WORTH_UNIT);
    const worthText = this._itemid === props.fast_coin_id ? TEXT_WORTH_BOUND : TEXT_WORTH;
    if (template?.subType === PropTypeEnum.GOLD) ui.lb_money.text = worth ? Lang.get(worthText, worth) : '';
    else {
      // The gain is told only for a good with `isUse` whose item has a caption for its use.
      const caption = contributions.itemUses?.[template?.useMagicProId]?.gain?.();
      ui.lb_money.text = good.isUse && caption ? `${caption}+${gain}` : '';
    }
  }

  /** What one purchase brings: of the item, or of the money or points that it stands for. */
  private yieldOf({ count, itemId }: FastShopVo): number {
    // A `count` of 2 with a `useMagicPropar` of 5000 yields 10,000 if the item is paid out. An
    // unknown item, or a parameter that is 0 or no number, counts in pieces. `isUse` plays no
    // part, so the number offered doesn't depend on it.
    const { subType, useMagicProId, useMagicPropar } = Global.model.props.itemVos[itemId] ?? {};
    const isPaidOut =
      useMagicProId && (subType === PropTypeEnum.GOLD || contributions.itemUses?.[useMagicProId]?.gain);
    return count * ((isPaidOut && Number(useMagicPropar)) || 1);
  }

  private totalOf(good: FastShopVo): number {
    // This calls the imported function, not the method itself. The count bought is read afresh, so
    // the price follows an answer that has come in meanwhile.
    return totalOf(good, Global.model.shop.getBought(good), this._stepper.value);
  }

  private buy() {
    const { props, shopProxy } = Global.model;
    const good = this._good;
    // If the money is short the popup is not closed here, so a mere tip leaves it open.
    if (!good || !checkPayment(good.moneyType, this.totalOf(good), this)) return;
    this.hide();
    // The popup has closed by now, so a bag without room for the gains ends the attempt without a
    // request.
    if (props.checkBagCellNum(gainsOf(good, this._stepper.value)))
      shopProxy.buyGoodsRqst(good.shopId, this._stepper.value);
  }

  private goToNobility() {
    this.hide();
    Global.model.assist.toLink(LINK_ID_MORE_PURCHASES);
  }

  // ---------------------------------------------------------------- the ways

  private showRoutes(type: number) {
    // Ways that lead to the item now come first, and the sort keeps the table's order among
    // equals. The first cell bears the recommendation even if no way is open yet.
    const { box_route, box_zhuansheng, song, lb_noWay, list_1: list } = this._view;
    // The first is recommended.
    this._routes = waysTo(this._itemid).sort(
      (a, b) => Number(leadsTo(this._itemid, b)) - Number(leadsTo(this._itemid, a)),
    );
    // For a gift, the line about it takes the place of the list.
    song.visible = Global.model.props.getPropVoByID(this._itemid)?.way[0] === LINK_GIFT;
    list.visible = !song.visible;
    list.repeatX = Math.min(this._routes.length, MOST_ROUTES);
    list.array = this._routes;
    // The width depends on the number of columns, so the list is centred after they are set.
    list.x = (box_route.width - list.width) / 2;
    box_zhuansheng.visible = type !== 0;
    const hasWays = song.visible || this._routes.length > 0;
    lb_noWay.visible = !hasWays;
    // An item that is sold but has no ways does without this part; one that is not sold either
    // keeps it, to show the line that says so.
    box_route.visible = type === 0 && (hasWays || !this._good);
  }

  private follow(link: LinkVo) {
    const kind = link.magicFace.toLowerCase();
    const { assist } = Global.model;
    // Checked before anything closes, so that a click on a way that can't be followed leaves the
    // popup as it is.
    if (kind === GameEnum.CLOSE || !assist.mayFollow(link.id)) return;
    this.hide();
    dialogs.closeAll();
    const isFollowed = assist.toLink(link.id, true, [this._itemid]);
    // Any other way leads through the world, which the windows would hide.
    if (isFollowed && kind !== GameEnum.OPEN)
      MediatorDisPlayManager.removeModuleByParent([layers.layUiContainer]);
  }

  private stack() {
    const ui = this._view;
    const nobleLine = ui.guizuHtml.html ? ui.guizuHtml.height + gap.tight : 0;
    // With a good the parts start below the buying half, and below the nobility line if it has
    // text; otherwise below the plain panel.
    let end = ui.bg.y + (this._good ? ui.box_buy.height + nobleLine : ui.bg.height);
    for (const part of [ui.box_route, ui.box_zhuansheng]) {
      // A hidden part is placed too but doesn't move `end`, so the next one takes its room.
      part.y = end + gap.edge;
      if (part.visible) end = part.y + part.height;
    }
    // The height has to be final before the dialog is scaled and centred.
    ui.height = end + dialogInset.bottom;
    this.mobileScaleShow(ui);
    dialogs.center(ui);
  }
}

/**
 * Ids without a link are dropped, and an unknown item has no ways. The array is a new one, so
 * `showRoutes` may sort it without touching the item's own list.
 */
function waysTo(itemId: string): LinkVo[] {
  const { props, user } = Global.model;
  return props.getPropVoByID(itemId)?.way.flatMap((id) => user.linkVos[id] ?? []) ?? [];
}

/** Whether he would find it there by now. */
function leadsTo(itemId: string, link: LinkVo): boolean {
  const { shop, synthesis } = Global.model;
  const [window, page] = link.magicPars;
  // A link may name a chest to look for in the shop; without one, the item itself is looked for.
  const [chest = itemId] = link.otherParams;
  if (!link.checkOpen()) return false;
  if (window === UIEnum.SHOP) return shop.checkOnSale(Number(page), chest);
  return window !== UIEnum.FORGING || !synthesis.waitsFor(itemId);
}

/** Only shops have it, and none of them yet: the first says what it waits for. */
function tellsOfShops(itemId: string): boolean {
  // An item without any way must not pass as only sold, though `every` is true of an empty list;
  // hence the check of the length. The popup then opens and says that there is no way.
  const ways = waysTo(itemId);
  const isOnlySold = ways.length > 0 && ways.every(({ magicPars: [window] }) => window === UIEnum.SHOP);
  if (!isOnlySold || ways.some((link) => leadsTo(itemId, link))) return false;
  Global.model.assist.toLink(ways[0].id, true, [itemId]);
  return true;
}
