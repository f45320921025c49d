import { DateUtils, EQUIP_USERTIMER_TYPE } from '../../core/helpers/DateUtils';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import type { PaidOfferView } from '../../ui/activity/paidOffer';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';

/** The page of such an offer that is an event, and counts down to its end. */
export abstract class LeasePage extends ActivityPage<PaidOfferView> {
  protected override readonly hearsOnlyOwn = true;
  private _countDown: CountDownTimer | undefined;

  protected override showHeading() {
    super.showHeading();
    const { _view: ui } = this;
    this._countDown ??= new CountDownTimer(ui, () => {
      const { endTime } = this;
      // Without an end in sight it says nothing.
      const left = endTime && DateUtils.gettimer(endTime, EQUIP_USERTIMER_TYPE);
      ui.lb_countdown.text = left ? `活动时间：剩余${left}` : '';
    });
    this._countDown.until(this.endTime ?? 0);
  }
}
