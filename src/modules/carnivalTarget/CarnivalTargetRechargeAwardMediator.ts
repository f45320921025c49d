/*
 * Gives the shared recharge page a name and a view with the carnival's own picture; all other
 * behaviour is inherited from `RechargeAwardPage`.
 */
import { RechargeAwardPage, rechargeAwardView } from '../../ui/activity/RechargeAwardPage';

const DoubleEdgedCharge1UI = rechargeAwardView(
  'ui.modules.CarnivalTarget.DoubleEdgedCharge1UI',
  'bigImage/CarnivalTarget/charge.jpg',
);

export class CarnivalTargetRechargeAwardMediator extends RechargeAwardPage {
  override get mdrName() {
    return 'CarnivalTargetRechargeAwardMediator';
  }

  protected override initMdr() {
    this._view = new DoubleEdgedCharge1UI();
  }
}
