import type { Node } from '../../kit/display/Node';
import type { TextInput } from '../../kit/display/TextInput';

export interface NumBarOptions {
  maxNum?: number;
  curNum?: number;
  minNum?: number;
}

/**
 * What both steppers share: a box with "btnLeft", "btnRight", "btnMax" and the input "lb_value". What the player
 * types is held between the limits; a field that was emptied stays so until it is left.
 */
abstract class NumBar {
  protected num: number;
  protected readonly input: TextInput;
  private _maxNum: number;
  readonly minNum: number;

  constructor(box: Node, { maxNum = 100, curNum = 1, minNum = 1 }: NumBarOptions = {}) {
    this._maxNum = maxNum;
    this.minNum = minNum;
    this.num = curNum;
    this.input = box.getChildByName('lb_value') as TextInput;
    this.input.restrict = '0-9';
    this.input.text = curNum;
    this.input.on('input', this, () => this.request(this.input.text, false));
    this.input.on('blur', this, this.left);
    const press = (name: string, wanted: () => number, isMax = false) =>
      box.getChildByName(name)?.on('click', this, () => this.request(wanted(), isMax));
    press('btnLeft', () => this.num - 1);
    press('btnRight', () => this.num + 1);
    press('btnMax', () => this.maxNum, true);
  }

  get maxNum(): number {
    return this._maxNum;
  }
  set maxNum(value: number) {
    this._maxNum = value;
    if (this.num > value) this.request(value, false);
  }

  get value(): number {
    return this.num;
  }
  set value(value: number | string) {
    this.request(value, false);
  }

  /** `before` is the number until now, `wanted` what was asked for. */
  protected abstract changed(before: number, wanted: number, isMax: boolean): void;

  protected left() {
    this.input.text = this.num;
  }

  protected request(value: number | string, isMax: boolean) {
    const digits = typeof value === 'string' ? value.replace(/\D/g, '') : value;
    const wanted = Number(digits) || 0;
    const before = this.num;
    // The maximum wins, so that nothing can be chosen where there is nothing.
    this.num = Math.min(Math.max(wanted, this.minNum), this._maxNum);
    this.input.text = digits === '' ? '' : this.num;
    this.changed(before, wanted, isMax);
  }
}

/** Chooses a number. The handler runs when it changed. */
export class UINumBar extends NumBar {
  constructor(
    box: Node,
    private readonly _handler?: (num: number) => void,
    options?: NumBarOptions,
  ) {
    super(box, options);
  }

  protected changed(before: number) {
    if (this.num !== before) this._handler?.(this.num);
  }

  protected override left() {
    if (this.input.text === '') this.request(1, false);
    else super.left();
  }
}

/** Tells its handler of every request: what was asked for before the limits, and whether by the max button. */
export class UINumBarEx extends NumBar {
  constructor(
    box: Node,
    private readonly _handler?: (wanted: number, isMax: boolean) => void,
    options?: NumBarOptions,
  ) {
    super(box, options);
  }

  protected changed(_before: number, wanted: number, isMax: boolean) {
    this._handler?.(wanted, isMax);
  }
}
