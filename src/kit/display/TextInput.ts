import { stage } from '../stage/Stage';
import { Label } from './Label';
import { Node } from './Node';
import type { TextProps } from './TextNode';

export interface TextInputProps extends TextProps {
  text?: string;
  /** Shown while it is empty. */
  prompt?: string;
  promptColor?: string;
  maxChars?: number;
  /**
   * Characters that may be typed, as in a regular expression's brackets. With "0-9" the first digit takes the place of
   * the number that stood there.
   */
  restrict?: string;
  multiline?: boolean;
  password?: boolean;
  editable?: boolean;
  /** What the browser may propose and keep. */
  autocomplete?: AutoFill;
}

/**
 * A text field. While it is typed in, an input element of the page lies exactly over it, so that the browser's
 * own editing, keyboards and input methods work. Events: "focus", "blur", "input", "enter".
 */
export class TextInput extends Node {
  maxChars = 0;
  restrict = '';
  multiline = false;
  autocomplete: AutoFill = 'off';
  private readonly _label = new Label();
  private _text = '';
  private _prompt = '';
  private _color = '#ffffff';
  private _promptColor = '#8a8378';
  private _password = false;
  private _editable = true;
  private _field: HTMLInputElement | HTMLTextAreaElement | undefined;
  /** Whatever may scroll it away while it is typed in. */
  private readonly _holders: Node[] = [];

  constructor() {
    super();
    this.clip = true;
    this.addChild(this._label);
    this._label.valign = 'middle';
    this.on('click', this, () => (this.focus = true));
    this.on('undisplay', this, () => (this.focus = false));
  }

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    this._text = value == null ? '' : String(value);
    if (this._field && this._field.value !== this._text) this._field.value = this._text;
    this.show();
  }

  get prompt() {
    return this._prompt;
  }
  set prompt(value: string) {
    this._prompt = value;
    this.show();
  }
  get promptColor() {
    return this._promptColor;
  }
  set promptColor(value: string) {
    this._promptColor = value;
    this.show();
  }
  get color() {
    return this._color;
  }
  set color(value: string) {
    this._color = value;
    this.show();
  }
  get password() {
    return this._password;
  }
  set password(value: boolean) {
    this._password = value;
    this.show();
  }
  get editable() {
    return this._editable;
  }
  set editable(value: boolean) {
    this._editable = value;
    if (!value) this.focus = false;
  }
  get font() {
    return this._label.font;
  }
  set font(value: string) {
    this._label.font = value;
  }
  get fontSize() {
    return this._label.fontSize;
  }
  set fontSize(value: number) {
    this._label.fontSize = value;
  }
  get bold() {
    return this._label.bold;
  }
  set bold(value: boolean) {
    this._label.bold = value;
  }
  get align() {
    return this._label.align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._label.align = value;
  }
  get valign() {
    return this._label.valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this._label.valign = value;
  }
  get wordWrap() {
    return this._label.wordWrap;
  }
  set wordWrap(value: boolean) {
    this._label.wordWrap = value;
  }
  get leading() {
    return this._label.leading;
  }
  set leading(value: number) {
    this._label.leading = value;
  }

  get focus() {
    return !!this._field;
  }
  set focus(value: boolean) {
    if (value === !!this._field) return;
    if (value) this.edit();
    else this.endEdit();
  }

  /** What is typed next replaces all of it. */
  select() {
    this._field?.select();
  }

  protected override measureHeight() {
    return this._label.fontSize + 8;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this._label.size(this.width, this.height);
    this.placeField();
  }

  private show() {
    const { _label: label, _text: text } = this;
    const empty = !text;
    label.color = empty ? this._promptColor : this._color;
    label.text = empty ? this._prompt : this._password ? '●'.repeat(text.length) : text;
    label.visible = !this._field;
  }

  private edit() {
    if (!this._editable || !this.onStage) return;
    const field = document.createElement(this.multiline ? 'textarea' : 'input');
    if (field instanceof HTMLInputElement && this._password) field.type = 'password';
    if (this.maxChars) field.maxLength = this.maxChars;
    const isNumber = this.restrict === '0-9';
    if (isNumber) field.inputMode = 'numeric';
    field.value = this._text;
    field.setAttribute('aria-label', this._prompt || this.name);
    field.autocomplete = this.autocomplete;
    // A phone would begin an account with a capital, and a password only where it is seen.
    if (!this.multiline) field.autocapitalize = 'none';
    // The letters of an input method are no text until a word is chosen.
    field.addEventListener('input', (event) => (event as InputEvent).isComposing || this.typed(field));
    field.addEventListener('compositionend', () => this.typed(field));
    field.addEventListener('keydown', (event) => {
      if (!this.multiline && isAnswer(event as KeyboardEvent)) this.event('enter');
    });
    field.addEventListener('blur', () => this.endEdit());
    this._field = field;
    document.body.append(field);
    this.placeField();
    this.show();
    field.focus({ preventScroll: true });
    if (isNumber) {
      field.select();
      // A tap is followed by a mouse's press on the new field, which would set the cursor into the number.
      field.addEventListener('click', () => field.select(), { once: true });
    }
    stage.on('resize', this, this.placeField);
    // A list fills the cell that leaves it with another row, which isn't what was typed for.
    for (let node = this.parent; node; node = node.parent) this._holders.push(node);
    for (const holder of this._holders) holder.on('scroll', this, this.endEdit);
    stage.keyboard.open(field);
    this.event('focus');
  }

  private endEdit() {
    const field = this._field;
    if (!field) return;
    // A word may still be unfinished.
    if (field.value !== this._text) this.typed(field);
    this._field = undefined;
    stage.off('resize', this, this.placeField);
    for (const holder of this._holders.splice(0)) holder.off('scroll', this, this.endEdit);
    stage.keyboard.close(field);
    field.remove();
    this.show();
    this.event('blur');
  }

  private typed(field: HTMLInputElement | HTMLTextAreaElement) {
    if (this.restrict) {
      const allowed = field.value.replace(new RegExp(`[^${this.restrict}]`, 'g'), '');
      if (allowed !== field.value) field.value = allowed;
    }
    if (field.value === this._text) return;
    this._text = field.value;
    this.event('input');
  }

  /** Lays the element over the node, in the canvas's own turn and scale. */
  private placeField() {
    const field = this._field;
    if (!field) return;
    const { canvas } = stage;
    const corner = this.localToGlobal(0, 0);
    const far = this.localToGlobal(this.width, this.height);
    const page = 1 / stage.pageScale;
    const zoom = ((far.x - corner.x) / (this.width || 1)) * page;
    Object.assign(field.style, {
      position: 'absolute',
      left: '0',
      top: canvas.style.top,
      width: `${this.width}px`,
      height: `${this.height}px`,
      transformOrigin: '0 0',
      transform: `${canvas.style.transform} translate(${corner.x * page}px, ${corner.y * page}px) scale(${zoom})`,
      font: `${this.bold ? 'bold ' : ''}${this.fontSize}px sans-serif`,
      color: this._color,
      textAlign: this.align,
      background: 'transparent',
      border: 'none',
      outline: 'none',
      padding: '0',
      margin: '0',
      resize: 'none',
      boxSizing: 'border-box',
    });
  }
}

/** Enter also ends a choice of the input method: in Safari the key comes after it, and only its old code tells. */
function isAnswer({ key, isComposing, keyCode }: KeyboardEvent): boolean {
  return key === 'Enter' && !isComposing && keyCode !== 229;
}
