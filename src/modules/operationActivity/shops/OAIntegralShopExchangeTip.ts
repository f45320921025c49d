/*
 * Asks for a yes before one good is exchanged, and shows its cost in points and tokens beside what
 * is left of its two limits. `initMdr` wires the buttons once, and `opened` fills in the good that
 * was passed. The costs come from `integralTerms`, while the counts and the state of the button
 * come from the sub-activity itself.
 */
import { TEXT_NO_LIMIT } from '../../../core/commonWords';
import { Lang } from '../../../core/Lang';
import type { Label } from '../../../kit/display/Label';
import { box, dialog, embed, image, label } from '../../../kit/display/layout';
import { claimSub, isClaimable, type SubState } from '../../../ui/activity/claims';
import { reachedColor } from '../../../ui/activity/SubRow';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { price } from '../../../ui/widgets/Price';
import { integralTerms } from './integralTerms';

const x = 230;
const caption = (words: string, y: number) => label({ ...text.caption, text: words, x, y });
const value = { ...text.value, x: x + 100 } as const;

const ChangeTipsUI = dialog(
  'ui.tips.ChangeTipsUI',
  box({ width: 500, height: 350 }, [
    dialogFrame('bigImage/OperationActivity/exchangeTitle.png'),
    image({ skin: 'Common/panel.png', x: dialogInset.side, y: dialogInset.top, width: 440, height: 196 }),
    embed(Showpiece, { name: 'box_icon', x: 54, y: 80 }),
    caption('需要积分：', 84),
    label({ name: 'lb_integral', ...value, y: 84 }),
    price({ name: 'lb_money', caption: '需要感恩币：', x, y: 116 }),
    caption('剩余总数：', 162),
    label({ name: 'lb_limit', ...value, y: 162 }),
    caption('本次可兑：', 200),
    label({ name: 'lb_person', ...value, y: 200 }),
    sideButton({ name: 'btn_cancel', label: '取 消', x: 70, bottom: dialogInset.bottom }),
    mainButton({ name: 'btn_sure', label: '兑 换', right: 70, bottom: dialogInset.bottom }),
  ]),
);

/**
 * A limit of 0 means none, and then `left` is ignored. With a limit of 5, 2 left reads "2/5" and
 * counts as reached, while "0/5" does not.
 */
function showLeft(node: Label, left: number, limit: number) {
  node.text = limit > 0 ? `${left}/${limit}` : Lang.get(TEXT_NO_LIMIT);
  node.color = limit > 0 ? reachedColor(left > 0) : color.white;
}

/** Asks before a good of the points shop is exchanged. */
export class OAIntegralShopExchangeTip extends UIBase<InstanceType<typeof ChangeTipsUI>, SubState> {
  protected override initMdr() {
    const ui = (this._view = new ChangeTipsUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btn_cancel);
    // `_params` is read at the press and not kept from `initMdr`, so the claim is for the good the
    // window was opened with. The window then hides without looking at the outcome.
    ui.btn_sure.on('click', this, () => {
      claimSub(this._params);
      this.hide();
    });
  }

  protected override opened(sub: SubState) {
    const { _view: ui } = this;
    const { points, currency, amount, secondLimit } = integralTerms(sub);
    const [good] = sub.subData.awardItems;
    ui.box_icon.show(good?.id ?? '', good?.count);
    ui.lb_integral.text = String(points.price);
    ui.lb_integral.color = reachedColor(points.held >= points.price);
    ui.lb_money.visible = amount > 0;
    // Without a token in the cost, `currency` is undefined and the amount 0, so the price is
    // hidden and must not be filled.
    if (amount > 0) ui.lb_money.show(currency, amount);
    // `rewardCount` is what remains of the overall stock, and `receiveCount` is its full size.
    showLeft(ui.lb_limit, sub.rewardCount, sub.subData.receiveCount);
    // `conditionValue` is set against the second limit, which comes out of `otherparam`.
    showLeft(ui.lb_person, sub.conditionValue, secondLimit);
    // A good that cannot be claimed can still be looked at here.
    ui.btn_sure.disabled = !isClaimable(sub);
  }
}
