/*
 * Fills the rows of a cumulative page, in one kind for spending and one for top-ups. Assigning a
 * row's data shows or hides it, draws its rewards and claim button, and then hands the target as a
 * number to the subclass, which words it.
 */
import { TEXT_GOLD } from '../../core/commonWords';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { Lang } from '../../core/Lang';
import { claimOf, isClaimed, type SubState } from '../../ui/activity/claims';
import { color } from '../../ui/theme';
import { CumulativeConsumeItemUI } from './layouts';

/** A target of a cumulative page, with its rewards. */
abstract class CumulativeRender extends CumulativeConsumeItemUI {
  private _sub: SubState | undefined;

  protected abstract showTarget(target: number, sub: SubState): void;

  get dataSource(): SubState | undefined {
    return this._sub;
  }
  set dataSource(sub: SubState | undefined) {
    this._sub = sub;
    // Without data the row just hides; its old texts stay underneath until data is assigned again.
    this.visible = !!sub;
    if (!sub) return;
    this.list_award.show(sub.subData.awards, sub.subData.awardPars);
    this.btn_get.show(claimOf(sub));
    this.showTarget(Number(sub.subData.otherparam), sub);
  }
}

export class CumulativeConsumeRender extends CumulativeRender {
  protected showTarget(target: number) {
    this.lb_text1.text = '累计消费';
    this.lb_num.text = `${target}${Lang.get(TEXT_GOLD)}`;
  }
}

export class CumulativeChargeRender extends CumulativeRender {
  protected showTarget(target: number, sub: SubState) {
    const money = (gold: number, isMet = true) =>
      `<font color='${isMet ? color.enough : color.short}'>${NumberUtils.getRmbByGold(gold)}</font>`;
    this.lb_text1.text = '累计充值';
    this.lb_num.text = NumberUtils.getRmbByGold(target);
    this.html_value.visible = !isClaimed(sub);
    // The first amount is capped at the target. With a target of 1000, a recharge of 1500 shows
    // the money for 1000 on both sides, in the colour for enough; a recharge of 300 shows the
    // money for 300, in the colour for short.
    this.html_value.html = `${money(Math.min(sub.totalRecharge, target), sub.totalRecharge >= target)}/${money(target)}`;
  }
}
