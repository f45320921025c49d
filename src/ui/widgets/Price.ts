import { amountText } from '../../core/helpers/amountText';
import { build, control, image, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { type Currency, type CurrencyKind, currencyOf, watchHoldings } from './currency';

const HEIGHT = 30;
const ICON = 28;

export interface PriceProps extends NodeProps {
  /** Stands before the icon: "价格：". */
  caption?: string;
  /** Shows "held/needed". */
  withHeld?: boolean;
}

/**
 * An amount behind the icon of its currency: a price, red while the player has less, or what he holds. It follows bag
 * and money by itself. It is as wide as what it shows, so `centerX` and `right` keep it in place.
 */
export class Price extends Node {
  withHeld = false;
  private readonly _caption = this.addChild(
    build(label({ ...text.caption, height: HEIGHT, valign: 'middle' })),
  );
  private readonly _icon = this.addChild(build(image({ y: (HEIGHT - ICON) / 2, width: ICON, height: ICON })));
  private readonly _text = this.addChild(build(label({ ...text.value, height: HEIGHT, valign: 'middle' })));
  private _currency: Currency | undefined;
  /** None while it shows what is held. */
  private _amount: number | undefined;

  constructor() {
    super();
    this.height = HEIGHT;
    this.caption = '';
    watchHoldings(this, this.redraw);
  }

  get caption(): string {
    return this._caption.text;
  }
  set caption(value: string) {
    this._caption.text = value;
    this._icon.x = this._caption.width;
    this._text.x = this._icon.x + ICON + gap.tight;
    this.sizeChanged();
  }

  get text(): string {
    return this._text.text;
  }

  get isEnough(): boolean {
    return (this._currency?.held ?? 0) >= (this._amount ?? 0);
  }

  show(kind: CurrencyKind, amount: number) {
    this.fill(kind, amount);
  }

  /** Shows the player's purse. */
  showHeld(kind: CurrencyKind) {
    this.fill(kind, undefined);
  }

  /** Whether the player can pay it; if not, he is shown the way to more. */
  check(): boolean {
    return this._currency?.check(this._amount ?? 0) ?? false;
  }

  /** Pays it: see `Currency.spend`. */
  spend(question: number, pay: () => void) {
    this._currency?.spend(this._amount ?? 0, question, pay);
  }

  private fill(kind: CurrencyKind, amount: number | undefined) {
    this._currency = currencyOf(kind);
    this._amount = amount;
    this._icon.skin = this._currency.icon;
    this.redraw();
  }

  private redraw() {
    const { _currency: currency, _amount: amount } = this;
    if (!currency) return;
    const held = amountText(currency.held);
    if (amount === undefined) this._text.text = held;
    else if (this.withHeld) this._text.text = `${held}/${amountText(amount)}`;
    // What is paid is told to the last coin.
    else this._text.text = priceText(amount);
    this._text.color = this.isEnough ? color.bright : color.short;
  }
}

const priceText = (amount: number) => (amount % 10_000 ? String(amount) : amountText(amount));

export const price = control<Price, PriceProps>(Price);
