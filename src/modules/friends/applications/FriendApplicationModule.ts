/*
 * Lists the applicants and answers them all at once. The rows come from the friends model; answers
 * go through the proxy, whose `GET_FRIEND_APPLY` event has the window filled again.
 */
import { EventEnum } from '../../../core/EventEnum';
import { FriendsEnum } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { FriendApplicationUI } from './FriendApplicationUI';

const { AGREE, REFUSE } = FriendsEnum.AGREE_TYPE;

/** Who asks to be the player's friend. */
export class FriendApplicationModule extends UIBase<InstanceType<typeof FriendApplicationUI>> {
  protected override initMdr() {
    const ui = (this._view = new FriendApplicationUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_allagree.on('click', this, () => this.answerAll(AGREE));
    ui.btn_allrefuse.on('click', this, () => this.answerAll(REFUSE));
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_FRIEND_APPLY, this.fill);
  }

  protected override opened() {
    // Shows what is known already, without waiting; the answer to the request then refreshes it.
    this.fill();
    Global.model.friendsProxy.getFriendApplyList();
  }

  private fill() {
    const { friendApply } = Global.model.friends;
    this._view.list_block.array = friendApply;
    this._view.noApply.showIf(!friendApply.length);
  }

  private answerAll(type: number) {
    const { friends, friendsProxy } = Global.model;
    // Taken at the moment of the tap, so it covers whoever is in the model by then. An empty list
    // sends nothing.
    const ids = friends.friendApply.map(({ id }) => id);
    if (ids.length) friendsProxy.send608_FriendRequest(type, ids);
  }
}
