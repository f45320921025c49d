/*
 * Carries the player's requests about friends, blacklist, applications and guild invitations to
 * the server, and turns the server's messages into model changes, tips, notices and events.
 * Requests leave the lists as they are: once an answer or a notice tells of a change, the list is
 * asked for anew, and its arrival replaces what `Global.model.friends` holds. Events go out after
 * the model has been filled, so that listeners read the new state. Invitations to a guild wait in
 * a queue of their own until he answers them, joins a guild or blacklists the inviter. `init` must
 * have run before an answer can be heard.
 */
import { ResultTypeEnum } from '#proto/base';
import * as friend from '#proto/friend';
import { EventEnum } from '../../core/EventEnum';
import { FriendsEnum } from '../../core/FriendsEnum';
import { Global } from '../../core/Global';
import { refuse } from '../../core/helpers/checks';
import { InvitationQueue } from '../../core/helpers/InvitationQueue';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { SetType } from '../../core/SetType';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { FriendTip as Tip, NOTICE_BUTTON_4, NOTICE_BUTTON_7 } from './terms';

const { SUCCESS } = ResultTypeEnum;
const { FRIEND, BLACKLIST } = friend.RelationshipEnum;
const { AGREE, REFUSE } = FriendsEnum.AGREE_TYPE;

/**
 * The null takes the place where `blacklist` hands over its callback: these tips ask nothing.
 */
const tell = (tip: number, ...values: string[]) => Global.model.tips.showTip(tip, null, ...values);

/** Else he is told why not. */
function mayAdd(name: string, type: friend.RelationshipEnum): boolean {
  const { friends, user } = Global.model;
  const isFriendly = type === FRIEND;
  if (name === user.data.commonData.name) return refuse(isFriendly ? Tip.SELF_AS_FRIEND : Tip.SELF_AS_FOE);
  // Only the name is known here, so the lists are searched by name. They are as fresh as the last
  // answer; the server still has its own say through `result`.
  if (isFriendly) return !friends.isMyFriend('', name) || refuse(Tip.FRIEND_ALREADY);
  return type !== BLACKLIST || !friends.isInMyBlacklist('', name) || refuse(Tip.BLACKLISTED_ALREADY);
}

export class FriendsProxy extends Single {
  static get instance(): FriendsProxy {
    return single(FriendsProxy);
  }

  /**
   * One entry for each inviter's id, the same id that `onFriendList` looks up in the blacklist.
   */
  private readonly _familyInvites = new InvitationQueue<friend.SC621_NoticeInviteFamily>({
    notice: NOTICE_BUTTON_7,
    keyOf: ({ id }) => id,
    question: ({ name, familyName }) => [Tip.ASK_FAMILY, name, familyName],
    answer: (invitation, yes) => this.rspdInviteFamilyTipHandler(invitation, yes),
  });

  init() {
    ClientSocket.listen(friend.SC601_AddRelationSchema, this, this.onAdded);
    ClientSocket.listen(friend.SC602_NoticeFriendRequestSchema, this, this.onApplication);
    ClientSocket.listen(friend.SC603_DeleteRelationSchema, this, this.onDeleted);
    ClientSocket.listen(friend.SC604_NoticeDeleteFriendSchema, this, this.onDeletedBy);
    ClientSocket.listen(friend.SC608_FriendRequestSchema, this, this.onAnswered);
    ClientSocket.listen(friend.SC610_FriendListSchema, this, this.onFriendList);
    ClientSocket.listen(friend.SC616_NoticeFriendOnlineSchema, this, this.onOnline);
    ClientSocket.listen(friend.SC619_NoticeFriendResultSchema, this, this.onResult);
    ClientSocket.listen(friend.SC621_NoticeInviteFamilySchema, this, this.onFamilyInvite);
    ClientSocket.listen(friend.SC624_FriendApplyListSchema, this, this.onApplyList);
    // No other guild can take him now.
    MessageManager.on(EventEnum.FAMILY_Change, this, () => {
      // The event alone isn't enough: while he has no guild, the invitations stay open.
      if (Global.model.user.data.commonData.familyId) this._familyInvites.clear();
    });
  }

  // ---------------------------------------------------------------- requests

  getFriendList() {
    ClientSocket.send(friend.CS610_FriendListSchema);
  }

  getFriendApplyList() {
    ClientSocket.send(friend.CS624_FriendApplyListSchema);
  }

  /** Asks for a friendship, or blacklists. Each ends the other relation, once it has been granted. */
  addFriend(name: string, type: friend.RelationshipEnum) {
    if (mayAdd(name, type)) ClientSocket.send(friend.CS601_AddRelationSchema, { name, type });
  }

  /** Asks first: a friend would have to grant his friendship anew. */
  blacklist(name: string) {
    // `addFriend` checks the name once more, as the lists may have changed while the question
    // stood open. A missing `yes` counts as no.
    const add = (yes?: boolean) => yes && this.addFriend(name, BLACKLIST);
    // Checked before the question too, so that he isn't asked about a name that would be refused
    // anyway.
    if (mayAdd(name, BLACKLIST)) Global.model.tips.showTip(Tip.ASK_BLACKLIST, add, name);
  }

  deleteRelation(type: friend.RelationshipEnum, id: string) {
    ClientSocket.send(friend.CS603_DeleteRelationSchema, { id, type });
  }

  /** Answers applications; `type` is an `AGREE_TYPE`. */
  send608_FriendRequest(type: number, ids: string[]) {
    // The field `id` takes a list: a row sends one applicant, the "all" buttons send everybody at
    // once.
    ClientSocket.send(friend.CS608_FriendRequestSchema, { type, id: ids });
  }

  // ---------------------------------------------------------------- friends and blacklist

  private onFriendList(lists: friend.SC610_FriendList) {
    // A failed answer keeps the old lists and fires no event.
    if (lists.result !== SUCCESS) return;
    const { friends } = Global.model;
    friends.setLists(lists);
    // Must follow `setLists`, as it looks into the new blacklist.
    this._familyInvites.drop(({ id }) => !!friends.isInMyBlacklist(id));
    MessageManager.event(EventEnum.FRIEND_LSIT_INIT);
  }

  /**
   * For a friend, success means only that he has been asked, so no new list is fetched yet.
   * Blacklisting a friend "pal" goes this way: the event, a CS603 that ends the friendship, the
   * tip, a new list; the answer to the CS603 then brings its own tip and one more list. A
   * blacklisting that failed ends without a tip.
   */
  private onAdded({ result, type, name }: friend.SC601_AddRelation) {
    if (result === SUCCESS) {
      MessageManager.event(EventEnum.RELATION_ADDED);
      this.endOther(type, name);
    }
    if (type === FRIEND) return tell(result === SUCCESS ? Tip.ASKED : Tip.NOT_ASKED);
    if (result !== SUCCESS) return;
    tell(Tip.BLACKLISTED, name);
    this.getFriendList();
  }

  /**
   * The answer gives a name, but a deletion needs an id: it is taken from the row found in the
   * opposite list. Nothing is sent if there is no such row.
   */
  private endOther(type: friend.RelationshipEnum, name: string) {
    const { friends } = Global.model;
    const other = type === FRIEND ? friends.isInMyBlacklist('', name) : friends.isMyFriend('', name);
    if (other) this.deleteRelation(type === FRIEND ? BLACKLIST : FRIEND, other.id);
  }

  private onDeleted({ result, type, id, name }: friend.SC603_DeleteRelation) {
    if (result !== SUCCESS) return;
    if (type === FRIEND) {
      tell(Tip.DELETED, name);
      // His row is gone, and with it the way to put out its dot.
      Global.model.friends.setHasNewMsg(id, false);
    } else if (type === BLACKLIST) tell(Tip.PARDONED, name);
    this.getFriendList();
  }

  private onDeletedBy({ id, name }: friend.SC604_NoticeDeleteFriend) {
    tell(Tip.DELETED_BY, name);
    Global.model.friends.setHasNewMsg(id, false);
    this.getFriendList();
  }

  /**
   * No row is changed here: the new list brings the online flag, and `setLists` sorts by it.
   */
  private onOnline({ name, online }: friend.SC616_NoticeFriendOnline) {
    tell(online ? Tip.LOGGED_IN : Tip.LOGGED_OUT, name);
    this.getFriendList();
  }

  // ---------------------------------------------------------------- applications

  private onApplication({ info }: friend.SC602_NoticeFriendRequest) {
    // Somebody who is listed already causes no second request. Without `info` no id matches, and
    // the list is fetched to be sure.
    if (!Global.model.friends.friendApply.some(({ id }) => id === info?.id)) this.getFriendApplyList();
  }

  private onApplyList({ list }: friend.SC624_FriendApplyList) {
    Global.model.friends.setApplications(list);
    // Has to come after `setApplications`, since the notice depends on how many are left.
    this.onUpdateFriendInviteBtn();
    MessageManager.event(EventEnum.GET_FRIEND_APPLY);
  }

  private onAnswered({ result, type, name, tipId }: friend.SC608_FriendRequest) {
    // `name` is a list, of which only the first is told: agreeing to three applicants shows one
    // tip.
    if (result === SUCCESS && type === AGREE && name.length) {
      tell(Tip.AGREED, name[0]);
      this.getFriendList();
    }
    // Asked for after a failure as well, so that the rows show what the server still holds.
    this.getFriendApplyList();
    if (tipId) tell(tipId);
  }

  private onResult({ type, name }: friend.SC619_NoticeFriendResult) {
    // The other player's answer to a request of ours; whatever isn't `AGREE` counts as a refusal.
    if (type !== AGREE) return tell(Tip.REFUSED, name);
    tell(Tip.AGREED, name);
    this.getFriendList();
  }

  onUpdateFriendInviteBtn() {
    const { friends } = Global.model;
    if (friends.friendApply.length) showNotice(NOTICE_BUTTON_4);
    else hideNotice(NOTICE_BUTTON_4);
  }

  // ---------------------------------------------------------------- invitations to a friend's guild

  private onFamilyInvite(invitation: friend.SC621_NoticeInviteFamily) {
    // With the setting on, the inviter gets his refusal at once and the player sees no question.
    if (Global.model.settings.isOn(SetType.keys.FORBID_INVITED_TO_SOCIETY))
      this.rspdInviteFamilyTipHandler(invitation, false);
    else this._familyInvites.add(invitation);
  }

  familyInviteClickHandler() {
    this._familyInvites.ask();
  }

  private rspdInviteFamilyTipHandler({ id, familyId }: friend.SC621_NoticeInviteFamily, yes: boolean) {
    const { familyProxy, user } = Global.model;
    // If he says yes but has a guild by now, he is told so and the inviter gets `REFUSE`. A plain
    // no skips the check, and so shows no tip.
    const accepts = yes && (!user.data.commonData.familyId || refuse(Tip.IN_FAMILY));
    // To accept takes two messages: an application to the guild, then the answer to the inviter.
    if (accepts) familyProxy.send852_familyApplyOrCancel(familyId);
    ClientSocket.send(friend.CS622_ResInviteFamilySchema, { id, type: accepts ? AGREE : REFUSE });
  }
}
