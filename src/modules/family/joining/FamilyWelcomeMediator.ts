/*
 * Fills the welcome letter each time it opens, with the player's name, the guild, its leader and
 * the date from `familyWelcomeInfo`. `initMdr` creates the view and hands `btn_sure` to the base
 * class.
 */
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyWelcomeUI } from './FamilyWelcomeUI';

export class FamilyWelcomeMediator extends FamilyPopup<InstanceType<typeof FamilyWelcomeUI>> {
  override get mdrName() {
    return 'FamilyWelcomeMediator';
  }

  protected override initMdr() {
    this.use(new FamilyWelcomeUI(), (ui) => [ui.btn_sure]);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { family, user } = Global.model;
    // Without welcome info the two names become empty and the date is the server's present time,
    // so the letter can still open.
    const {
      familyName = '',
      familyLeaderName = '',
      time = Global.serverTime,
    } = family.familyWelcomeInfo ?? {};
    ui.lb_name.text = user.playerName;
    ui.lb_familyName.text = familyName;
    ui.lb_ownerName.text = familyLeaderName;
    ui.lb_time.text = DateUtils.dateFormat('Y-M-D', time);
  }
}
