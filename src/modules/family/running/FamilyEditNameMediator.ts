/*
 * Runs the dialog for renaming the guild. `confirm` checks the name and the price, asks the player
 * and sends the request on a yes; the dialog closes when a change of the guild's data brings the
 * entered name.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { ConditionUtils } from '../../../core/helpers/ConditionUtils';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyTip, readDemand } from '../terms';
import { FamilyEditNameUI } from './FamilyEditNameUI';

/**
 * Read from the configuration at each call, for the price shown as well as for the check.
 */
const cost = () => readDemand(Global.model.family.familyConfig.familyModifyName);

export class FamilyEditNameMediator extends FamilyPopup<InstanceType<typeof FamilyEditNameUI>> {
  override get mdrName() {
    return 'FamilyEditNameMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilyEditNameUI(), (view) => [view.btn_editNameCancel]);
    ui.price.show(cost().kind, cost().amount);
    ui.btn_editNameSure.on('click', this, this.confirm);
  }

  /** It stays open until the guild has the name, so he can try another. */
  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_INFO_CHANGE, () => {
      // Trimmed as in `confirm`, or spaces around the name would keep the dialog open. Other
      // changes to the guild leave the name different and so don't close it.
      if (Global.model.family.myFamily?.familyname === this._view.input_fmName.text.trim()) this.hide();
    });
  }

  protected override opened() {
    this._view.input_fmName.text = '';
  }

  private confirm() {
    const { familyProxy, tips } = Global.model;
    const name = this._view.input_fmName.text.trim();
    const { kind, amount } = cost();
    if (!name) return tips.showTip(FamilyTip.NO_NAME);
    // Comes before the question, so a player who falls short of the price isn't asked to confirm.
    if (!ConditionUtils.checkCondition(kind, amount)) return;
    // Sends the name that was checked and shown in the question, even if the field has changed
    // meanwhile.
    const answered = (yes: boolean) => yes && familyProxy.send925_familyModifyName(name);
    tips.showTip(FamilyTip.ASK_RENAME, answered, amount, name);
  }
}
