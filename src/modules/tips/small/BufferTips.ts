/*
 * Fills the small window of a buff, sizes it to the description and closes it when the buff runs
 * out.
 */
import { Lang } from '../../../core/Lang';
import { layers } from '../../../ui/layers';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import type { BuffVo } from '../../../world/combat/buff/BuffVo';
import { BufferTipsUI } from './BufferTipsUI';

const TEXT_STACKS = 3895;

/** Tells of a buff, until its time is up. */
export class BufferTips extends UIBase<InstanceType<typeof BufferTipsUI>, BuffVo> {
  constructor() {
    super(layers.layTipContainer);
  }

  override get mdrName() {
    return 'BufferTips';
  }

  protected override initMdr() {
    this._view = new BufferTipsUI();
  }

  protected override opened({ id, buffName, des, count, leftTime: end }: BuffVo) {
    const ui = this._view;
    ui.lb_title.text = buffName || id;
    ui.des.html = des;
    ui.cengTxt.text = `${Lang.get(TEXT_STACKS)}${count}`;
    // Comes after the description is set, since the height is taken from it.
    ui.height = ui.des.y + ui.des.height + gap.line;
    // A buff without an end shows no countdown, and stopping it keeps one left from an earlier
    // buff from closing this one.
    ui.sTxt.visible = !!end;
    if (end) ui.sTxt.until(end, () => this.hide());
    else ui.sTxt.stop();
  }
}
