import { moneyTypes, readItemPair } from '../../core/helpers/goods';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { ItemVo } from '../../core/tables/ItemVo';
import type { MarketTerms } from '../market/terms';
import type { FastShopVo, ShopVo } from './tables';

type ById<T> = Readonly<Record<string, T | undefined>>;

interface Priced {
  readonly mallVos: Readonly<Record<string, ShopVo>>;
  readonly fastShopVos: Readonly<Record<string, FastShopVo>>;
  readonly itemVos: ById<ItemVo>;
  readonly equipVos: ById<EquipVo>;
  readonly mixtureitem: ById<{ readonly consumeitemParArr: readonly string[] }>;
  readonly terms: MarketTerms;
}

/** What a box draws from. */
export function drawnFrom(box: ItemVo | undefined): string[] {
  const drawn = box?.useMagicProId === 'M_RandomItem' ? box.useMagicPropar.split(';') : [];
  return drawn.map((pair) => readItemPair(pair).id);
}

/** What the realm pays for things that nothing takes any more. */
export class Worth {
  /** The shelf never changes, and each page of a boss asks for the worth of what he leaves. */
  private _prices: Map<string, number> | undefined;

  constructor(private readonly _priced: () => Priced) {}

  /**
   * In coins; nothing for what neither the mall nor the market has a price for. A piece that is made of another is worth no
   * more than that one, or he could make coins of it.
   */
  of(itemId: string): number | undefined {
    const { equipVos, mixtureitem, terms } = this._priced();
    const parts = mixtureitem[itemId]?.consumeitemParArr ?? [];
    const piece = parts.map((part) => part.split(',')[0]).find((id) => equipVos[id]);
    if (piece) return this.of(piece);
    const gold = this.prices.get(itemId);
    return gold ? Math.round(terms.worthOf(gold)) : equipVos[itemId]?.auctionDefaultPrice || undefined;
  }

  /** In gold: in the mall or where it is missing, or in the cheapest box there that draws it. */
  private get prices(): ReadonlyMap<string, number> {
    if (this._prices) return this._prices;
    const prices = (this._prices = new Map<string, number>());
    const { fastShopVos, itemVos, mallVos } = this._priced();
    const goods = [...Object.values(mallVos), ...Object.values(fastShopVos)];
    for (const { itemId: sold, price, count } of goods.filter((one) => moneyTypes[one.moneyType] === 'gold'))
      for (const id of [sold, ...drawnFrom(itemVos[sold])])
        prices.set(id, Math.min(prices.get(id) ?? Infinity, price / count));
    return prices;
  }
}
