/*
 * Shows the amount of a red packet, or the day's total, together with the extra reward and its
 * button. The opener passes the kind and the amount; the extra and the top-up state come from the
 * family model.
 */
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { UIManager } from '../../../ui/UIManager';
import { FamilyPopup } from '../FamilyPopup';
import { HongbaoDetail, MdrEnum } from '../terms';
import { FamilyHongbaoDetailUI } from './FamilyHongbaoDetailUI';

/** `kind` is a `HongbaoDetail`. */
type Params = readonly [kind: number, amount: number];

/** What was taken, and the extra for those who top up. A tap beside it closes it. */
export class FamilyHongbaoDetailMediator extends FamilyPopup<
  InstanceType<typeof FamilyHongbaoDetailUI>,
  Params
> {
  override get mdrName() {
    return 'FamilyHongbaoDetailMediator';
  }

  protected override initMdr() {
    this.use(new FamilyHongbaoDetailUI(), () => []).btn_exReward.on('click', this, this.takeExtra);
  }

  protected override opened([kind, amount]: Params) {
    const { _view: ui } = this;
    // The extra reads 0 until the model has a value for it.
    const { exRewardHongbao = 0, hasToppedUpForExtra, hongbaoMoneyName } = Global.model.family;
    ui.img_title.skin =
      kind === HongbaoDetail.JUST_TAKEN ? 'Family/redPacketTitle05.png' : 'Family/redPacketTitle04.png';
    ui.lb_money.text = amount + hongbaoMoneyName;
    ui.lb_exMoney.text = exRewardHongbao + hongbaoMoneyName;
    // The same flag decides in takeExtra what the button does, so picture and action agree.
    ui.img_tip.skin = hasToppedUpForExtra ? 'Family/redPacketTitle07.png' : 'Family/redPacketTitle06.png';
  }

  /**
   * A player who has topped up requests the extra at once. Otherwise the packets window is closed
   * as well, and he is taken to the top-up link.
   */
  private takeExtra() {
    const { assist, family, familyProxy } = Global.model;
    this.hide();
    if (family.hasToppedUpForExtra) return familyProxy.send896_familyRedPacketReceiveExtra();
    UIManager.hide(MdrEnum.FamilyHongbaoMediator);
    assist.toLink(GameEnum.LINK_ID_TOP_UP);
  }
}
