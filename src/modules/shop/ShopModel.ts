import { PropertyType } from '#proto/property';
import { TIP_OPENS_AT_LEVEL, TIP_SOLD_OUT } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Dictionary } from '../../core/Dictionary';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { DateUtils } from '../../core/helpers/DateUtils';
import { requirement } from '../../core/helpers/requirements';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { UIManager } from '../../ui/UIManager';
import { Offer } from '../../ui/widgets/Offer';
import { type Customer, isOfferedTo } from './conditions';
import { goodOffer } from './goodOffer';
import { type FastShopVo, type MeiritehuiVo, shopTables, type ShopVo } from './tables';
import { gainsOf, type Good, isSoldAt, leftOf, limitOf, mallId, SHOP_BUY } from './terms';

/** All that can be bought for money, and how much of it the player has bought. */
export class ShopModel extends readLater(shopTables) {
  static get instance(): ShopModel {
    return single(ShopModel);
  }

  /** Purchases within each good's period, by `shopId`. */
  limitShopCount = new Dictionary<string, number>();
  /** Purchases of the daily specials; not what is left of them. */
  readonly meiritehuiLeftCount = new Dictionary<string, number>();
  /** The quick exchange that the server told of last, and how many are left of it. */
  fastExchangeId: string | undefined;
  fastExchangeCount = 0;

  readonly gainsOf = gainsOf;

  /** Purchases that he can still put to use, by `shopId`, where there is an end to it. */
  readonly useful = new Map<string, number>();

  private readonly _shown = new Map<number, ShopVo[]>();
  private _shopVos: Record<string, ShopVo> | undefined;
  private _fastShopVosByPropId: Record<string, FastShopVo> | undefined;

  /** The goods of all three shops, by `shopId`: "SHOP_" and an item's id for the mall's plain offer of it. */
  get shopVos(): Record<string, ShopVo | undefined> {
    return (this._shopVos ??= { ...this.mallVos, ...this.familyVos, ...this.pointsVos });
  }

  get fastShopVosByPropId(): Record<string, FastShopVo | undefined> {
    return (this._fastShopVosByPropId ??= Object.fromEntries(
      Object.values(this.fastShopVos).map((good) => [good.itemId, good]),
    ));
  }

  // ---------------------------------------------------------------- what is on sale

  initShowShopIdList(shopType: number, ids: readonly string[]) {
    this._shown.set(
      shopType,
      ids.flatMap((id) => this.shopVos[id] ?? []),
    );
  }

  /** What the server shows in a shop, without what is sold out or not for this player. */
  getShopArrByType(shopType: number): ShopVo[] {
    return (this._shown.get(shopType) ?? []).filter(
      (good) => !this.isSoldOut(good) && this.checkCondition(good.conditions, good.conditionPars),
    );
  }

  private isSoldOut(good: ShopVo): boolean {
    return this.getBought(good) > 0 && this.getLeft(good) === 0;
  }

  /** Also what is sold out; not what is of no use to him any more. */
  isOnShelf(shopType: number, good: ShopVo): boolean {
    return !!this._shown.get(shopType)?.includes(good);
  }

  checkCondition(conditions: readonly string[], conditionPars: readonly (readonly string[])[]): boolean {
    return isOfferedTo(customer(), conditions, conditionPars);
  }

  /**
   * Whether a page of the shop has an item for him by now; with `showTip` he hears what that waits for. What it never sells, or not
   * again, waits for nothing.
   */
  checkOnSale(page: number, itemId: string, showTip = false): boolean {
    const { props, tips, user } = Global.model;
    const shelf = [this.mallVos, this.familyVos, this.pointsVos][page - 1] ?? {};
    const goods = Object.values(shelf).filter((good) => good.itemId === itemId);
    const level = props.getItemVoById(itemId)?.lv ?? 0;
    if (goods.length && !isSoldAt(user.lv, { lv: level })) {
      if (showTip) tips.showTip(TIP_OPENS_AT_LEVEL, null, level);
      return false;
    }
    const offered = goods.filter((good) => this.checkCondition(good.conditions, good.conditionPars));
    if (offered.length) {
      const isLeft = !offered.every((good) => this.isSoldOut(good));
      if (!isLeft && showTip) tips.showTip(TIP_SOLD_OUT);
      return isLeft;
    }
    return goods.every(({ conditions, conditionPars }) => {
      const missing = conditions.findIndex((name, i) => !this.checkCondition([name], [conditionPars[i]]));
      return ConfigModel.checkCondition([conditions[missing]], conditionPars[missing], '', showTip);
    });
  }

  getBought({ shopId }: Good): number {
    return this.limitShopCount.get(shopId) ?? 0;
  }

  /** Endless without a limit or an allowance. */
  getLeft(good: Good): number {
    const bought = this.getBought(good);
    const granted = 'isGuiZhu' in good ? Global.model.noble.granted(good.isGuiZhu, bought) : Infinity;
    return Math.min(leftOf(good, bought), granted);
  }

  /** Of a good that his nobility grants him no more of today: how many more a higher one would, and its level. */
  nobleStep(good: FastShopVo): [more: number, lv: number] {
    const { noble } = Global.model;
    const column = noble.copyWithNoble[good.isGuiZhu];
    return column && !this.getLeft(good) ? noble.getGuiziAddInfoByType(column) : [0, 0];
  }

  // ---------------------------------------------------------------- daily specials

  /** `now` is a day's midnight in seconds; -1 stands for today. */
  checkMeiritehuiOnTime(special: MeiritehuiVo, now = -1, openDay = -1): boolean {
    return special.isOnSale(
      now === -1 ? DateUtils.curDayStartTime() / 1000 : now,
      openDay === -1 ? DateUtils.getOpenServerDay() : openDay,
    );
  }

  getTodayMeiritehuiShopVos(): MeiritehuiVo[] {
    return this.meiritehuiShopVos.filter((special) => this.checkMeiritehuiOnTime(special));
  }

  getMeiritehuiCounts(special: MeiritehuiVo): [left: number, limit: number] {
    const limit = limitOf(special)?.most ?? 0;
    return [limit - (this.meiritehuiLeftCount.get(special.shopId) ?? 0), limit];
  }

  // ---------------------------------------------------------------- buying

  /** A good as the count panel sells it. `shopType` is a `SHOP_…` or `DP_EXCHANGE` of `GameEnum`. */
  getOffer(shopId: string, shopType: number): Offer | undefined {
    const termsOf = contributions.offers?.[shopType];
    if (termsOf) {
      const terms = termsOf(shopId);
      return terms && new Offer(terms);
    }
    const goods: Record<string, Good | undefined> =
      shopType === GameEnum.SHOP_FASTBUY ? this.fastShopVos : this.shopVos;
    const good = goods[shopId];
    const shelf = shopType === GameEnum.SHOP_FASTBUY && good ? mallId(good.itemId) : shopId;
    return good && goodOffer(good, this.getBought(good), this.useful.get(shelf));
  }

  /** Opens the buy dialog for a good of `shopVos`, unless it is open. */
  showFastBuy(shopId: string, shopType: number = GameEnum.SHOP_COMMON, count = 1) {
    if (shopId && !UIManager.isShow(SHOP_BUY)) UIManager.show(SHOP_BUY, [shopId, shopType, count]);
  }
}

function customer(): Customer {
  const { user, props, systemPrem } = Global.model;
  return {
    openDay: DateUtils.getOpenServerDay(),
    level: user.lv,
    rebirth: user.userData?.zhuanshengLv ?? 0,
    isSystemOpen: (systemId) => systemPrem.checkSysOpen(systemId),
    // What the client doesn't know is for the server to judge.
    meets: (code, param) => requirement(code)?.(param) ?? true,
    hasGuard(id) {
      const held = props.getPropCount(id) + props.getPropCountInWh(id) + props.getPropCountInTreasure(id);
      if (held || props.isInwear(id)) return true;
      const look = user.data.base[PropertyType.avatorProtect];
      return !!look && !!props.equipVos[id]?.avatars.map(Number).includes(look);
    },
  };
}
