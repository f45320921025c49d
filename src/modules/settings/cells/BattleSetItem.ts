/*
 * Shows one row of automatic item use and stores what the player changes in it. Setting the row
 * fills the sentence, the switch and the slider from the stored fields. A drag then runs through
 * dragTo and showValue, which keep the rounded value in the cell until the release saves it.
 * Value, switch and item are stored together as one string, such as 0.35;1;A, so a flip writes the
 * value again as well.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { gap } from '../../../ui/theme';
import { HorizontalDrag } from '../../../ui/widgets/HorizontalDrag';
import type { SetVo } from '../SetVo';
import { BattleSetItemUI } from './BattleSetItemUI';
import { fieldsOf, itemLook, setFields } from './values';

/** Pixels beyond its travel within which the knob still follows. */
const SLACK = 10;
const PERCENT = 100;

/** An item that is used by itself: its switch, and a slider for when. */
export class BattleSetItem extends BattleSetItemUI {
  /**
   * The knob is anchored at its middle, so its travel ends half its width inside either end of the
   * bar.
   */
  private readonly _minX = this.img_bar.x + this.img_process.width / 2;
  private readonly _maxX = this.img_bar.x + this.img_bar.width - this.img_process.width / 2;
  private _row: SetVo | undefined;
  private _min = 0;
  private _max = 1;
  private _format = '';
  private _value = 0;

  constructor() {
    super();
    this.img_item.hasName = false;
    this.btn_set.on('click', this, this.flip);
    new HorizontalDrag(
      this.img_process,
      (x) => this.dragTo(x),
      () => this.save(),
    );
  }

  set dataSource(row: SetVo | undefined) {
    if (!row) return;
    this._row = row;
    this._min = Number(row.minValue);
    this._max = Number(row.maxValue);
    // Must run before showValue, which fills in the format that is set here.
    this.showSentence(row);
    const [value, state] = fieldsOf(row.id);
    this.btn_set.selected = state > 0;
    this.img_bar.gray = !this.btn_set.selected;
    this.showValue(value);
  }

  private showSentence({ funDescribe, itemId }: SetVo) {
    const { lb_des0, lb_des1, lb_num, lb_des2, lb_item } = this;
    // In 甲;;{num}%;;药 the texts before and after the number are empty; without a fifth part the
    // item's own name stands in.
    const [title, before = '', format = '', after = '', name] = funDescribe.split(';');
    const item = itemLook(itemId);
    this._format = format;
    this.img_item.dataSource = Global.model.props.getPropVoByID(itemId);
    lb_des0.text = title;
    lb_des1.text = before;
    lb_des2.text = after;
    lb_item.text = name || item.text;
    lb_item.color = item.color;
    lb_num.x = lb_des1.x + lb_des1.textWidth;
    lb_des2.x = lb_num.x + lb_num.width;
    lb_item.x = lb_des2.x + lb_des2.textWidth + gap.tight;
  }

  /** Whole numbers show as they are, others as percent. */
  private showValue(value: number) {
    const { img_process: knob, img_bar: bar } = this;
    const unit = this._row?.isInteger === 1 ? 1 : PERCENT;
    // As percent, 0.352 shows as 35 and is kept as 0.35, so the player gets the value he read.
    const shown = Math.round(value * unit);
    this._value = shown / unit;
    this.lb_num.text = Lang.formatContent(this._format, [shown]);
    // Equal limits with a value on them give 0 / 0, and the NaN becomes 0.
    const share = (this._value - this._min) / (this._max - this._min) || 0;
    knob.x = this._minX + (this._maxX - this._minX) * clamp(share);
    bar.clipArea = { x: 0, y: 0, width: knob.x - bar.x, height: bar.height };
  }

  private dragTo(x: number) {
    if (x < this._minX - SLACK || x > this._maxX + SLACK) return;
    const share = clamp((x - this._minX) / (this._maxX - this._minX));
    this.showValue(this._min + share * (this._max - this._min));
  }

  private flip() {
    this.img_bar.gray = this.btn_set.selected;
    this.btn_set.selected = !this.btn_set.selected;
    this.save();
  }

  private save() {
    if (this._row) setFields(this._row.id, this._value, this.btn_set.selected, this._row.itemId);
  }
}

const clamp = (share: number) => Math.min(Math.max(share, 0), 1);
