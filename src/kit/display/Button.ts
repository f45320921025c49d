import { Browser } from '../host/Browser';
import { line } from '../host/line';
import { stage } from '../stage/Stage';
import { Image, type ImageProps } from './Image';
import { Label } from './Label';
import type { PointerInput } from './Node';

export interface ButtonProps extends ImageProps {
  label?: string;
  labelSize?: number;
  /** Colours of the label: normal, over, pressed or selected, disabled; later ones may be left out. */
  labelColors?: string;
  labelBold?: boolean;
  labelStroke?: number;
  labelStrokeColor?: string;
  /** Moves the label: "x,y". */
  labelOffset?: string;
  selected?: boolean;
  /** Each click selects or deselects it. */
  toggle?: boolean;
  /**
   * A double click presses it once, and so does another press before the answer: for what spends without a question, and
   * for what is refused the next time.
   */
  singleClick?: boolean;
  /** Read by the content builder, which paints the picture with so many states. The button counts them itself. */
  stateNum?: number;
}

const pressedTint = 0xc8c8c8;
/** What a finger still hits, in the button's pixels, however small the picture is. */
const fingerSize = Browser.isTouched ? 48 : 0;

/** A picture to press. The picture brings up to three states: normal, over, pressed. */
export class Button extends Image {
  toggle = false;
  singleClick = false;
  /** It takes no press until the answer to the last one is there. */
  isAwaiting = false;
  private _label: Label | undefined;
  private _colors = ['#f2ceaa'];
  private _selected = false;
  /** It is one of several to choose from, or a switch. */
  private _isChoice = false;
  private _over = false;
  private _pressed = false;
  /** What it said when it was clicked last. */
  private _clickedAs = '';

  constructor() {
    super();
    this.mouseEnabled = true;
    this.on('over', this, () => this.change(true, this._pressed));
    this.on('out', this, () => this.change(false, false));
    this.on('down', this, () => this.change(this._over, true));
    this.on('up', this, () => this.change(this._over, false));
    this.on('undisplay', this, () => this.change(false, false));
    this.on('click', this, () => {
      if (this.toggle) this.selected = !this._selected;
    });
    this.on('loaded', this, this.showState);
  }

  get label(): string {
    return this._label?.text ?? '';
  }
  set label(value: string) {
    if (value || this._label) this.text.text = value;
  }

  /** The label as a node, for looks that no property covers. */
  get text(): Label {
    if (!this._label) {
      const label = new Label();
      label.align = 'center';
      label.valign = 'middle';
      label.fontSize = 18;
      label.size(this.width, this.height);
      this._label = this.addChild(label);
      this.showState();
    }
    return this._label;
  }

  get labelSize() {
    return this.text.fontSize;
  }
  set labelSize(value: number) {
    this.text.fontSize = value;
  }
  get labelColors() {
    return this._colors.join(',');
  }
  set labelColors(value: string) {
    this._colors = value.split(',');
    this.showState();
  }
  get labelBold() {
    return this.text.bold;
  }
  set labelBold(value: boolean) {
    this.text.bold = value;
  }
  get labelStroke() {
    return this.text.stroke;
  }
  set labelStroke(value: number) {
    this.text.stroke = value;
  }
  get labelStrokeColor() {
    return this.text.strokeColor;
  }
  set labelStrokeColor(value: string) {
    this.text.strokeColor = value;
  }
  set labelOffset(value: string) {
    const [x = 0, y = 0] = value.split(',').map(Number);
    this.text.pos(x, y);
  }

  get selected() {
    return this._selected;
  }
  set selected(value: boolean) {
    this._isChoice = true;
    if (value === this._selected) return;
    this._selected = value;
    this.showState();
    this.event('change');
  }

  override event(type: string, data?: unknown): boolean {
    const click = type === 'click' ? (data as PointerInput | undefined) : undefined;
    if (!click) return super.event(type, data);
    if (this.isAwaiting || (stage.pointer.isRepeated(click) && !this.mayRepeat)) {
      // Nor does the list whose cell it is in hear of it.
      click.stopPropagation();
      return false;
    }
    this._clickedAs = this.caption;
    const isHeard = super.event(type, data);
    if (!this.singleClick) return isHeard;
    this.isAwaiting = true;
    line.whenAnswered(() => (this.isAwaiting = false));
    return isHeard;
  }

  /** The first half of a double click may have made another button of it: the second was not meant for that. */
  private get mayRepeat(): boolean {
    return !this.singleClick && this.caption === this._clickedAs;
  }

  /** Its words, written or painted. A number may count on. */
  private get caption(): string {
    const pictures = this.children.map((child) => (child instanceof Image ? child.skin : ''));
    return [this.label.replace(/\d+/g, ''), ...pictures].join();
  }

  override hitTest(x: number, y: number): boolean {
    if (this.hitArea) return super.hitTest(x, y);
    const { width, height } = this;
    const beside = Math.max(0, fingerSize - width) / 2;
    const above = Math.max(0, fingerSize - height) / 2;
    return x >= -beside && y >= -above && x < width + beside && y < height + above;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this._label?.size(this.width, this.height);
  }

  protected override grayChanged() {
    super.grayChanged();
    this.showState();
  }

  private change(over: boolean, pressed: boolean) {
    this._over = over;
    this._pressed = pressed;
    this.showState();
  }

  private showState() {
    const down = this._pressed || this._selected;
    const states = this.picture?.states.length ?? 1;
    const state = down ? 2 : this._over ? 1 : 0;
    // With two pictures, the second is that of the chosen one: pointing at another must not look like it.
    const isOnlyOver = this._isChoice && states === 2 && !down;
    this.state = isOnlyOver ? 0 : Math.min(state, states - 1);
    this.tint = this._pressed && states === 1 ? pressedTint : 0xffffff;
    const { _label: label, _colors: colors } = this;
    if (label) label.color = colors[this.disabled ? 3 : state] ?? colors[state] ?? colors[0];
  }
}
