/*
 * Shows one applicant and sends the player's answer to him. The row isn't removed here: it goes
 * when the proxy has fetched the applications again.
 */
import type { FriendInfo } from '#proto/friend';
import { FriendsEnum } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import { RequestItemUI } from '../../../ui/cells/RequestItemUI';

const { AGREE, REFUSE } = FriendsEnum.AGREE_TYPE;

export class FriendApplicationItem extends RequestItemUI {
  private _applicant: FriendInfo | undefined;

  constructor() {
    super();
    this.btn_agree.on('click', this, () => this.answer(AGREE));
    this.btn_refuse.on('click', this, () => this.answer(REFUSE));
  }

  get dataSource(): FriendInfo | undefined {
    return this._applicant;
  }
  set dataSource(applicant: FriendInfo | undefined) {
    // An empty value keeps the former applicant, to whom the buttons would still answer.
    if (!applicant) return;
    this._applicant = applicant;
    this.player.show(applicant, !!Global.model.friends.hasNewMsgById[applicant.id]);
  }

  private answer(type: number) {
    if (this._applicant) Global.model.friendsProxy.send608_FriendRequest(type, [this._applicant.id]);
  }
}
