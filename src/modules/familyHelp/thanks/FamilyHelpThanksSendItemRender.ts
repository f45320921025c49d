/*
 * Fills one cell with a helper: portrait, level, name and a button that asks him to be a friend.
 * `befriend` sends the request and marks the helper object itself, so whoever else draws the same
 * object sees the mark too.
 */
import { RelationshipEnum } from '#proto/friend';
import { Global } from '../../../core/Global';
import { fontSize } from '../../../ui/theme';
import { fitText } from '../../../ui/widgets/fitText';
import type { HelpPerson } from '../terms';
import { FamilyHelpThanksSendItemUI } from './FamilyHelpThanksSendItemUI';

export interface HelpPlayer extends HelpPerson {
  /** He has been asked to be a friend. */
  isSend: boolean;
}

export function befriend(helper: HelpPlayer) {
  Global.model.friendsProxy.addFriend(helper.name, RelationshipEnum.FRIEND);
  helper.isSend = true;
}

export class FamilyHelpThanksSendItemRender extends FamilyHelpThanksSendItemUI {
  private _helper: HelpPlayer | undefined;

  constructor() {
    super();
    this.btn_award1.on('click', this, () => {
      if (this._helper) befriend(this._helper);
      // Assigned once more so that the setter runs and draws the label from the changed `isSend`.
      this.dataSource = this._helper;
    });
  }

  set dataSource(helper: HelpPlayer | undefined) {
    this._helper = helper;
    // Without a helper the cell keeps its last look, but the button has nobody to ask.
    if (!helper) return;
    const { friends, user } = Global.model;
    this.img_head.skin = user.getroleicon(helper.sex, helper.job);
    this.lbl_lv.text = user.getRoleLvStrByLv(helper.lv);
    fitText(this.lbl_name, helper.name, fontSize.small);
    this.btn_award1.visible = !friends.isMyFriend(helper.id);
    this.btn_award1.label = helper.isSend ? '已添加' : '添加好友';
  }
}
