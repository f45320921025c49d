import { amountText } from '../../core/helpers/amountText';
import type { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import { box, build, control, image, type Layout, label } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { color, gap, text } from '../theme';
import { stepper } from './controls';
import { type Currency, type CurrencyKind, currencyOf, watchHoldings } from './currency';

const HEIGHT = 30;
const ICON = 28;
/** From the top of a price to that of its button. */
export const PRICE_LINE = HEIGHT + 2;

/** What something cost before. */
export const struckOut = <const P extends NodeProps>(props: P) =>
  label({ ...text.hint, height: HEIGHT, valign: 'middle', ...props }, [
    image({ skin: 'Common/barRed.png', left: 0, right: 0, y: HEIGHT / 2 - 1, height: 2 }),
  ]);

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
  /** Few have come down. */
  private _old: Label | undefined;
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

  /** An `old` price that was higher stands behind it, struck out. */
  show(kind: CurrencyKind, amount: number, old = 0) {
    const isLower = amount < old;
    if (isLower) this._old ??= this.addChild(build(struckOut({})));
    if (this._old) Object.assign(this._old, { text: priceText(old), visible: isLower });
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
    if (!this._old) return;
    this._old.x = this._text.x + this._text.width + gap.item;
    this.sizeChanged();
  }
}

const priceText = (amount: number) => (amount % 10_000 ? String(amount) : amountText(amount));

export const price = control<Price, PriceProps>(Price);

/** A button with its price directly above it. They are as wide as the button, and `place` is that of both. */
export function priced<const W extends NodeProps, const P extends PriceProps, const B extends Layout<Button>>(
  place: W,
  about: P,
  button: B,
) {
  const { width, height = 0 } = button.props;
  return box({ ...place, width, height: PRICE_LINE + height }, [
    price({ ...about, centerX: 0 }),
    { ...button, props: { ...button.props, bottom: 0 } },
  ]);
}

const line = { ...text.caption, valign: 'middle' } as const;
const COUNT_X = 60;

/** How many (a `UINumBar`), and below that for how much. */
export const pricedCount = <const W extends NodeProps, const N extends string>(place: W, name: N) =>
  box({ width: 276, height: 86, ...place }, [
    label({ ...line, text: '数量：', height: gap.thumb }),
    stepper({ name: 'numBar', x: COUNT_X }),
    label({ ...line, text: '价格：', y: 52, height: HEIGHT }),
    price({ name, x: COUNT_X + 6, y: 52 }),
  ]);
