/*
 * Shows one player in the friends list and decides what a tap on him does. The list hands over the
 * player through `dataSource`, which fills the row; a tap then fires an event for the menu or the
 * chat, or tells why there is no chat.
 */
import type { FriendInfo } from '#proto/friend';
import { TIP_BLACKLISTED } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import type { PointerInput } from '../../kit/display/Node';
import { PeopleItemUI } from './PeopleItemUI';
import { FriendTip } from './terms';

/** The names of the jobs follow it, by their numbers. */
const TEXT_JOBS = 4;

/** A row of the friends page. */
export class PeopleItem extends PeopleItemUI {
  private _friend: FriendInfo | undefined;

  constructor() {
    super();
    this.on('click', this, this.clicked);
  }

  get dataSource(): FriendInfo | undefined {
    return this._friend;
  }
  set dataSource(friend: FriendInfo | undefined) {
    // An empty value leaves the row as it was.
    if (!friend) return;
    const { hasNewMsgById, _checkId } = Global.model.friends;
    this._friend = friend;
    this.player.show(friend, !!hasNewMsgById[friend.id] && friend.id !== _checkId);
    // A `vocation` of 2 takes text 6.
    this.lb_profession.text = `【${Lang.get(TEXT_JOBS + friend.vocation)}】`;
    this.img_row.skin = friend.id === _checkId ? 'Common/rowLight.png' : 'Common/row.png';
  }

  private clicked({ target }: PointerInput) {
    const { chat, friends, tips } = Global.model;
    const friend = this._friend;
    if (!friend) return;
    // The button comes first, so the menu opens for blacklisted and offline players too.
    if (target === this.btn_chat) MessageManager.event(EventEnum.SHOW_FRIEND_OPEION, this, friend);
    else if (friends.isInMyBlacklist(friend.id)) tips.showTip(TIP_BLACKLISTED);
    // What he has written can be read all the same.
    else if (!friend.online && !chat.secretMsg.has(friend.id)) tips.showTip(FriendTip.OFFLINE);
    else if (friends.checkEnough(['checkSecretChatLv'], [`${friend.lv};${friend.vipLv}`]))
      MessageManager.event(EventEnum.SHOW_FRIEND_CHAT, friend);
    // A tap on the row whose chat is already open also marks his lines as read.
    if (friend.id === friends._checkId) friends.setHasNewMsg(friend.id, false);
  }
}
