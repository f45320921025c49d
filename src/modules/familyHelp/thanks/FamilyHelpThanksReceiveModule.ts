/*
 * Shows a letter of thanks from the post station and claims its reward. `opened` takes the first
 * waiting record and fills the window from it; the buttons then act on that same `_record`, so a
 * record that arrives meanwhile changes nothing until the next opening. Without a record the
 * window stays blank and both buttons do nothing.
 */
import { RelationshipEnum } from '#proto/friend';
import { PostStationEnum, type PostStationInfo } from '#proto/poststation';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { UIBase } from '../../../ui/UIBase';
import { columnOf, readLetter } from '../terms';
import { FamilyHelpThanksReceiveUI } from './FamilyHelpThanksReceiveUI';

const KIND = PostStationEnum.FAMILYHELPBOSSREWARD;

/** The oldest letter of thanks, with its reward. */
export class FamilyHelpThanksReceiveModule extends UIBase<InstanceType<typeof FamilyHelpThanksReceiveUI>> {
  private _record: PostStationInfo | undefined;

  override get mdrName() {
    return 'FamilyHelpThanksReceiveModule';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyHelpThanksReceiveUI());
    this.mobileScaleShow(ui);
    ui.btn_reward.on('click', this, this.claim);
    ui.box_goto.on('click', this, () => {
      // The sender is asked by the name on the label, which `opened` has taken from the letter.
      if (this._record) Global.model.friendsProxy.addFriend(ui.lbl_name.text, RelationshipEnum.FRIEND);
    });
  }

  protected override opened() {
    const ui = this._view;
    const { postStation, user, familyHelp } = Global.model;
    this._record = postStation.getListByType(KIND)?.at(0);
    const letter = this._record && readLetter(this._record.store);
    // Every field has a blank value for the case without a letter, so nothing of an earlier one
    // stays visible.
    ui.img_head.skin = letter ? user.getroleicon(letter.sender.sex, letter.sender.job) : '';
    ui.lbl_lv.text = letter ? user.getRoleLvStrByLv(letter.sender.lv) : '';
    ui.lbl_name.text = letter?.sender.name ?? '';
    ui.lbl_desc.text = letter ? Lang.get(letter.textId) : '';
    ui.list_item1.showItems(letter ? columnOf(familyHelp.getHelpValueByKey('helperemailreward'), 0) : []);
  }

  private claim() {
    const { props, familyHelpProxy } = Global.model;
    // If the bag check fails, the window stays open and nothing is sent, so the letter can still
    // be claimed later.
    if (!this._record || !props.checkBagCellNum(this._view.list_item1.items)) return;
    familyHelpProxy.send943_FamilyHelpGetReward(this._record.id, KIND);
    this.hide();
  }
}
