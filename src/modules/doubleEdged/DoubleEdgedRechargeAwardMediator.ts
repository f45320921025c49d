/*
 * Shows the shared recharge-award page for the double-edged activity, in a view made from a layout
 * name and a picture of its own.
 */
import { RechargeAwardPage, rechargeAwardView } from '../../ui/activity/RechargeAwardPage';

const DoubleEdgedChargeUI = rechargeAwardView(
  'ui.modules.DoubleEdgedActivity.DoubleEdgedChargeUI',
  'bigImage/DoubleEdgedActivity/charge.jpg',
);

export class DoubleEdgedRechargeAwardMediator extends RechargeAwardPage {
  override get mdrName() {
    return 'DoubleEdgedRechargeAwardMediator';
  }

  protected override initMdr() {
    this._view = new DoubleEdgedChargeUI();
  }
}
