import { Button, type ButtonProps } from './Button';

export type CheckBoxProps = ButtonProps;

/** A box to tick, with its label beside it. Event: "change". */
export class CheckBox extends Button {
  constructor() {
    super();
    this.toggle = true;
    this.on('loaded', this, this.placeLabel);
  }

  override get label() {
    return super.label;
  }
  override set label(value: string) {
    super.label = value;
    this.placeLabel();
  }

  protected override measureWidth() {
    const box = this.picture?.width ?? 0;
    return this.label ? box + gap + this.text.textWidth : box;
  }

  /** Only the box is drawn as the picture; the label stands to its right. */
  protected override get skinWidth() {
    return this.picture?.width ?? 0;
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.placeLabel();
  }

  private placeLabel() {
    if (!this.label || !this.picture) return;
    const { text } = this;
    text.align = 'left';
    text.pos(this.picture.width + gap, 0);
    text.size(text.textWidth, this.height);
  }
}

/** Pixels between the box and its label. */
const gap = 6;
