import { type Goods, type Kinds, mergeGoods, type Params, readCost } from '../../core/helpers/goods';
import { build, control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { gap } from '../theme';
import { mainButton } from './controls';
import { COST_CELL, CostCell } from './CostCell';
import { type Hidable, watchHoldings } from './currency';
import { RepeatingRaise } from './RepeatingRaise';
import { setInviting } from './setInviting';

export interface CostRowProps extends NodeProps {
  /** The button's caption. */
  label: string;
  /** What guides and stories call the button; "btn_pay" unless told. */
  buttonName?: string;
  /** The button stands below the cost, not beside it. */
  stacked?: boolean;
}

/**
 * A page's main button with its cost: held and needed of each part, following bag and money by itself. The button
 * glows while the player can pay; a press while he can't leads to the first thing that is short. It is as large as
 * what it shows: place it with `right` and `bottom`, or with `centerX`.
 */
export class CostRow extends Node {
  /** Runs on a press that the player can pay for. */
  onPay: (() => void) | undefined;
  stacked = false;
  readonly button = this.addChild(build(mainButton({ name: 'btn_pay', singleClick: true })));
  private readonly _cells: CostCell[] = [];
  private _shown: readonly CostCell[] = [];
  private _isAllowed = true;
  /** Until it has been given a cost it is not free, but unknown. */
  private _isKnown = false;

  constructor() {
    super();
    this.button.on('click', this, this.press);
    watchHoldings(this, this.redraw);
  }

  get label(): string {
    return this.button.label;
  }
  set label(value: string) {
    this.button.label = value;
  }

  get buttonName(): string {
    return this.button.name;
  }
  set buttonName(value: string) {
    this.button.name = value;
  }

  /** False while something other than the cost stands in the way: no glow. `onPay` still runs, to tell why. */
  get isAllowed(): boolean {
    return this._isAllowed;
  }
  set isAllowed(value: boolean) {
    this._isAllowed = value;
    this.redraw();
  }

  get isEnough(): boolean {
    return this._isKnown && this._shown.every((cell) => cell.isEnough);
  }

  /** From a table's cost kinds and their parameters. */
  show(kinds: Kinds, params: Params, times = 1) {
    this.showGoods(mergeGoods(readCost(kinds, params), times));
  }

  showGoods(cost: readonly Goods[]) {
    const { _cells: cells } = this;
    while (cells.length < cost.length) cells.push(this.addChild(new CostCell()));
    cells.forEach((cell, i) => (cell.visible = i < cost.length));
    cost.forEach((goods, i) => cells[i].show(goods));
    this._isKnown = true;
    this._shown = cells.slice(0, cost.length);
    this.arrange();
    this.redraw();
  }

  /** Whether the player can pay; if not, he is shown the way to more. */
  check(window?: Hidable): boolean {
    const short = this._shown.find((cell) => !cell.isEnough);
    short?.tellShort(window);
    return this.isEnough;
  }

  /** What a click does; for a button that repeats while it is held. */
  press() {
    if (!this._isAllowed || this.check()) this.onPay?.();
  }

  /** In place of `onPay`: the button repeats while it is held. `send` answers whether it has sent its request. */
  repeating(send: (goesOn: boolean) => boolean, tellShort: () => void = () => this.check()): RepeatingRaise {
    this.button.off('click', this, this.press);
    // It has one request under way at a time anyway.
    this.button.singleClick = false;
    return new RepeatingRaise(this.button, (goesOn) => {
      if (!this._isAllowed || this.isEnough) return send(goesOn);
      if (!goesOn) tellShort();
      return false;
    });
  }

  private redraw() {
    for (const cell of this._shown) cell.drawHeld();
    setInviting(this.button, this.onStage && this._isAllowed && this.isEnough);
  }

  private arrange() {
    const { button, stacked, _shown: cells } = this;
    const wide = cells.length * COST_CELL.width;
    const width = stacked ? Math.max(wide, button.width) : wide + gap.item + button.width;
    const left = (stacked ? (width - wide) / 2 : 0) + (COST_CELL.width - COST_CELL.icon) / 2;
    cells.forEach((cell, i) => cell.pos(left + i * COST_CELL.width, 0));
    if (stacked) button.pos((width - button.width) / 2, COST_CELL.height + gap.item);
    else button.pos(width - button.width, (COST_CELL.icon - button.height) / 2);
    this.size(width, Math.max(COST_CELL.height, button.y + button.height));
  }
}

export const costRow = control<CostRow, CostRowProps>(CostRow);
