import { Global } from '../../core/Global';
import { type Kinds, type Params, readRewards } from '../../core/helpers/goods';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { Showpiece } from '../cells/Showpiece';
import { fontSize, gap, text } from '../theme';
import { UIHelper } from '../UIHelper';
import { mainButton } from './controls';
import type { CurrencyKind } from './currency';
import { centreLimit, type Limit, limitOnCard, showLimit } from './limitLine';
import { payButton } from './PayButton';
import { PRICE_LINE, priced } from './Price';
import { rewardRow } from './RewardRow';

/** An offer of any window, as a `GoodsCell` shows it. */
export interface Good {
  /** The first item's, when absent. */
  readonly name?: string;
  /** A table's two columns. One item is shown large; of several, four are seen at once. */
  readonly rewards: readonly [kinds: Kinds, params: Params];
  /** What it costs and how it is bought; `buy` runs only with money and room. Or a row of the top-up table. */
  readonly cost:
    | { readonly currency: CurrencyKind; readonly price: number; readonly oldPrice?: number; buy(): void }
    | { readonly topUp: number };
  /** In tenths of the old price; worked out from the two prices when absent. */
  readonly discount?: number;
  readonly limit?: Limit & { readonly left: number };
  /** He could put none to use now: it is not sold to him. */
  readonly isNeedless?: boolean;
}

export const NOT_NEEDED = '暂不需要';

export const goodsCellSize = { width: 186, height: 284 } as const;

const { width } = goodsCellSize;
/** For "8折", and for "8.5折". */
const RIBBON = { whole: 50, tenths: 62 };
/** Beside the name it covers no goods. A long name leaves no room there. */
const ribbonAt = { besideName: 11, belowName: 38 };
/** By so much at least a name gives way to it. */
const ASIDE = 14;
const foot = { width: 140, height: gap.thumb } as const;
/** Of the price; the button stands below it. */
export const PRICE_Y = 196;

export const GoodsCellUI = view(
  'ui.common.GoodsCellUI',
  box(goodsCellSize, [
    image({ skin: 'bigImage/Offer/card.png', ...goodsCellSize }),
    label({ name: 'lb_name', ...text.value, bold: true, y: 9, width, align: 'center' }),
    embed(Showpiece, { name: 'item', x: 18, y: 36 }),
    rewardRow({ name: 'list_reward', x: 0, centerY: -35, width, columns: 2 }),
    box({ name: 'box_discount', x: 2, y: ribbonAt.belowName }, [
      image({ name: 'img_ribbon', skin: 'Common/DiscountBg.png', width: RIBBON.whole, height: 26 }),
      label({ name: 'lb_discount', ...text.overlay, x: 3, height: 26, valign: 'middle' }),
    ]),
    limitOnCard(173),
    priced(
      { centerX: 0, y: PRICE_Y },
      { name: 'price' },
      mainButton({ name: 'btn_buy', singleClick: true, labelSize: fontSize.body, ...foot }),
    ),
    payButton({ name: 'pay', centerX: 0, y: PRICE_Y + PRICE_LINE, ...foot }),
  ]),
);

export interface Prices {
  readonly currency?: CurrencyKind;
  readonly amount?: number;
  readonly oldPrice?: number;
  /** What stands before "折"; worked out from the two prices when absent. */
  readonly discount?: number;
}

/** The price of a card, with the old one, and the discount in its corner. */
export function showPrices(card: InstanceType<typeof GoodsCellUI>, prices: Prices) {
  const { currency, amount = 0, oldPrice = 0, discount } = prices;
  const isCheaper = amount > 0 && oldPrice > amount;
  const tenths = discount ?? (isCheaper ? Math.round((amount / oldPrice) * 100) / 10 : 0);
  card.box_discount.visible = tenths > 0;
  card.lb_discount.text = `${tenths}折`;
  card.img_ribbon.width = Number.isInteger(tenths) ? RIBBON.whole : RIBBON.tenths;

  card.price.visible = amount > 0;
  if (currency !== undefined) card.price.show(currency, amount, oldPrice);
}

/** A list's cell for an offer: its goods, old and new price, discount, what is left of its limit, and the button. */
export class GoodsCell extends GoodsCellUI {
  private _good: Good | undefined;

  constructor() {
    super();
    this.item.lb_name.visible = false;
    this.pay.isAllowed = () => this.hasRoom();
    this.btn_buy.on('click', this, this.buy);
  }

  get dataSource(): Good | undefined {
    return this._good;
  }
  set dataSource(good: Good | undefined) {
    this._good = good;
    this.visible = !!good;
    if (!good) return;
    const { limit } = good;
    this.showGoods(good);
    this.showCost(good, !!limit && limit.left <= 0);
    this.placeRibbon();
    this.box_limit.visible = !!limit;
    if (limit) showLimit(this, limit, Math.max(limit.left, 0));
    centreLimit(this, width);
  }

  private showGoods({ name, rewards }: Good) {
    const { item, list_reward: row } = this;
    row.show(...rewards);
    const [first] = row.items;
    item.show(first?.id ?? '', first?.count);
    item.visible = row.items.length === 1;
    row.visible = !item.visible;
    row.height = row.items.length > 2 ? 132 : 62;
    this.lb_name.text = name ?? item.lb_name.text;
  }

  private placeRibbon() {
    const { box_discount: ribbon, lb_name: name } = this;
    const free = (width - name.textWidth) / 2;
    const aside = Math.max(ASIDE, this.img_ribbon.width + gap.tight - free);
    const isLong = aside > free;
    ribbon.y = isLong ? ribbonAt.belowName : ribbonAt.besideName;
    name.x = ribbon.visible && !isLong ? aside : 0;
  }

  private showCost({ cost, discount, isNeedless }: Good, isSoldOut: boolean) {
    const { btn_buy: button, pay } = this;
    const plain = 'price' in cost ? cost : undefined;
    const { price: amount = 0, oldPrice = 0 } = plain ?? {};
    showPrices(this, { currency: plain?.currency, amount, oldPrice, discount });

    button.visible = !!plain;
    button.disabled = isSoldOut || !!isNeedless;
    const [open, over] = amount ? ['购 买', '已售罄'] : ['免费领取', '已领取'];
    button.label = isSoldOut ? over : isNeedless ? NOT_NEEDED : open;
    UIHelper.showBtnRedPoint(button, !!plain && !amount && !button.disabled);
    pay.visible = !plain;
    if (isSoldOut) pay.close('已售罄');
    else if ('topUp' in cost) pay.show(cost.topUp);
  }

  private hasRoom(): boolean {
    return !!this._good && Global.model.props.checkBagCellNum(readRewards(...this._good.rewards));
  }

  private buy() {
    const cost = this._good?.cost;
    if (cost && 'price' in cost && this.hasRoom() && this.price.check()) cost.buy();
  }
}
