/*
 * Turns the server's guild messages into changes of the one shared `FamilyModel`, and then
 * announces most of them as events. `init` binds the handlers, and `enter` first settles which
 * guild the player is in and then asks for its data. The reply to that fills `myFamily`, which the
 * smaller changes only patch and skip while it is absent. Invitations wait in a list of the model,
 * whose length drives a red dot, until the player answers, joins a guild or blacklists the
 * inviter.
 */
import { ResultTypeEnum } from '#proto/base';
import * as family from '#proto/family';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { refuse } from '../../core/helpers/checks';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { SetType } from '../../core/SetType';
import { single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FamilyActivityReplies } from './FamilyActivityReplies';
import { FamilyModel } from './FamilyModel';
import { FamilyRequests } from './FamilyRequests';
import {
  FAMILY_WELCOME,
  FamilyPosition,
  FamilyTip,
  GAMEENUM_TIP_ID783,
  InvitationAnswer,
  MemberChange,
  NOTICE_BUTTON_20,
  NOTICE_BUTTON_22,
  REFUSED_AS_FULL,
} from './terms';

const { SUCCESS } = ResultTypeEnum;

/** Keeps `FamilyModel` as the server tells it. Here are the replies about membership; the activities have their own. */
export class FamilyProxy extends FamilyRequests {
  static get instance(): FamilyProxy {
    return single(FamilyProxy);
  }

  private readonly _model = FamilyModel.instance;
  /** The guild that the model tells of. */
  private _familyId = '';

  init() {
    ClientSocket.listen(family.SC851_FamilyCreateSchema, this, this.receive851_familyCreate);
    ClientSocket.listen(family.SC852_FamilyApplyOrCancelSchema, this, this.receive852_familyApplyOrCancel);
    ClientSocket.listen(family.SC853_FamilyInfoSchema, this, this.receive853_familyInfo);
    ClientSocket.listen(family.SC854_FamilyNoticeUpdateSchema, this, this.receive854_familyNotice);
    ClientSocket.listen(family.SC857_FamilyMemberSchema, this, this.receive857_memberList);
    // What these three have changed comes as a change of a member.
    ClientSocket.listen(family.SC858_FamilyAppointPositionSchema, this, () => {});
    ClientSocket.listen(family.SC860_ExpelSchema, this, () => {});
    ClientSocket.listen(family.SC862_FamilyLeaderChangeSchema, this, () => {});
    ClientSocket.listen(family.SC866_FamilyAutoSchema, this, this.receive866_familyAuto);
    ClientSocket.listen(family.SC867_FamilyApplyListSchema, this, this.receive867_familyApplyList);
    ClientSocket.listen(family.SC871_FamilyListSchema, this, this.receive871_familyList);
    ClientSocket.listen(family.SC874_NoticebeInviteSchema, this, this.receive874_invitation);
    ClientSocket.listen(family.SC884_FamilyWelcomeSchema, this, this.receive884_familyWelcome);
    ClientSocket.listen(family.SC888_FamilyEventListSchema, this, this.receive888_familyEvent);
    ClientSocket.listen(family.SC904_NoticeMemberInfoChangeSchema, this, this.receive904_memberChange);
    ClientSocket.listen(family.SC905_NoticeFamilyInfoChangeSchema, this, this.receive905_familyInfoChange);
    ClientSocket.listen(family.SC925_FamilyModifyNameSchema, this, this.receive925_familyModifyName);
    // These handlers write into the same model object, so clearing it on a change of guild reaches
    // their data by the same call.
    new FamilyActivityReplies(this._model).listen();
    // Both events may lead to the same check, because repeating it is harmless: with an unchanged
    // id nothing is cleared.
    MessageManager.on(EventEnum.FAMILY_ATTRIBUTE, this, this.followMembership);
    MessageManager.on(EventEnum.FAMILY_Change, this, this.followMembership);
    MessageManager.on(EventEnum.FRIEND_LSIT_INIT, this, this.dropShunned);
  }

  /** Also after a reconnect, when the player may be in another guild. */
  enter() {
    // This goes first, so that the data of a former guild is cleared before the reply to the
    // request fills the model again.
    this.followMembership();
    this.send853_familyInfo();
  }

  /**
   * Compares the id in the user's data with the one seen last. From 'a' to 'b', or from 'a' to no
   * guild, the old data goes; from no guild to 'b' it stays.
   */
  private followMembership() {
    const { _model: model } = this;
    const { user } = Global.model;
    const { familyId, familyOffice } = user.data.commonData;
    // Who had no guild has nothing to forget, and the welcome may have come before the membership.
    if (this._familyId && familyId !== this._familyId) {
      // Clearing precedes the event, so its listeners already meet the cleared model.
      model.clear();
      MessageManager.event(EventEnum.FAMILY_LEFT);
      hideNotice(NOTICE_BUTTON_20);
      hideNotice(NOTICE_BUTTON_22);
    }
    // Stored only after the comparison. Any earlier, both ids would be equal and a change of guild
    // would pass unnoticed.
    this._familyId = familyId;
    // No other guild can take him now.
    if (familyId && model.inviteFamilyInfo.length) {
      model.inviteFamilyInfo = [];
      this.onUpdateFamilyInviteBtn();
    }
    // A new position comes as a change of a member too, but that may be later.
    if (model.myFamily) model.myFamily.myOffice = familyOffice;
  }

  // ---------------------------------------------------------------- joining and leaving

  private receive871_familyList({ familyInfo, backFamilyTime }: family.SC871_FamilyList) {
    // `toSorted` returns a new array and leaves the one in the message as it came.
    this._model.familyDatas = familyInfo.toSorted(FamilyModel.sortFamily);
    this._model.backFamilyTime = backFamilyTime;
    MessageManager.event(EventEnum.FAMILY_LIST);
  }

  private receive851_familyCreate({ result }: family.SC851_FamilyCreate) {
    if (result === SUCCESS) MessageManager.event(EventEnum.FAMILY_CREATE);
  }

  private receive852_familyApplyOrCancel({ result, id, msg }: family.SC852_FamilyApplyOrCancel) {
    const { tips } = Global.model;
    if (result === SUCCESS) {
      // `||=` only ever sets the mark, so guilds applied to earlier keep theirs. Without a loaded
      // list the loop has nothing to do, but the event and the tip still follow.
      for (const guild of this._model.familyDatas ?? []) guild.apply ||= guild.familyId === id;
      MessageManager.event(EventEnum.FAMILY_APPLY);
      tips.showTip(FamilyTip.APPLIED);
    } else if (msg === REFUSED_AS_FULL) tips.showCommonTip('该宗门人数已满');
  }

  private receive884_familyWelcome(welcome: family.SC884_FamilyWelcome) {
    // Stored before the choice below, so the data is there whether the window opens now or the
    // player comes to it later through the notice button.
    this._model.familyWelcomeInfo = welcome;
    if (UIManager.isShow(UIEnum.FAMILYNOIN) || UIManager.isShow(UIEnum.FAMILY))
      UIManager.show(FAMILY_WELCOME);
    else showNotice(NOTICE_BUTTON_20);
  }

  /** The server's question to a leader who wants to leave: his successor's position, and the tip's other values. */
  askToLeaveTo([position, ...values]: string[]) {
    // Nothing is sent unless the player confirms.
    const answered = (yes: boolean) => yes && this.send865_familyLeave();
    // Of ['2', 'x'], '2' is turned into the name of a position, while 'x' goes into the tip as it
    // is.
    Global.model.tips.showTip(GAMEENUM_TIP_ID783, answered, this._model.getPositionName(position), ...values);
  }

  // ---------------------------------------------------------------- invitations

  private receive874_invitation(invitation: family.SC874_NoticebeInvite) {
    const { _model: model } = this;
    // With this setting on, the refusal goes out at once: the player sees no tip, and the
    // invitation never enters the list.
    if (Global.model.settings.isOn(SetType.keys.FORBID_INVITED_TO_SOCIETY))
      return this.send875_familyInviteResult(InvitationAnswer.REFUSE, invitation.id, invitation.realId);
    Global.model.tips.showTip(FamilyTip.INVITED, null, invitation.name, invitation.familyname);
    // The tip above appears for a repeated invitation too, but the list and the red dot's count do
    // not grow by it.
    if (!model.isRepeatInviteFamily(invitation.realId, invitation.id))
      model.inviteFamilyInfo.push(invitation);
    this.onUpdateFamilyInviteBtn();
  }

  /** Whoever is on the blacklist invites in vain. */
  private dropShunned() {
    const { _model: model } = this;
    const { friends } = Global.model;
    const left = model.inviteFamilyInfo.filter(({ realId }) => !friends.isInMyBlacklist(realId));
    // Filtering can only shorten the list, so equal lengths mean that nobody was dropped and the
    // red dot needs no update.
    if (left.length === model.inviteFamilyInfo.length) return;
    model.inviteFamilyInfo = left;
    this.onUpdateFamilyInviteBtn();
  }

  /** Asks the player about the oldest invitation. */
  familyInviteClickHandler() {
    // New invitations are pushed to the end, so the first entry is the one that has waited
    // longest.
    const [first] = this._model.inviteFamilyInfo;
    if (!first) return;
    // The callback holds on to this very invitation. If the list changes while the tip is open,
    // the answer still goes to the guild and inviter that the player was asked about.
    const answered = (yes: boolean) => this.rspdInviteFamilyTipHandler(yes, first.id, first.realId);
    Global.model.tips.showTip(FamilyTip.ASK_JOIN, answered, first.name, first.familyname);
  }

  private rspdInviteFamilyTipHandler(yes: boolean, familyId: string, inviterId: string) {
    const { _model: model } = this;
    // Read when the player answers, not when he is asked, since he may have joined a guild in
    // between.
    const hasFamily = !!Global.model.user.data.commonData.familyId;
    // A no is a refusal straight away, and a yes without a guild accepts. Only a yes from someone
    // already in a guild reaches `refuse`, whose result then decides.
    const accepts = yes && (!hasFamily || refuse(FamilyTip.IN_FAMILY));
    this.send875_familyInviteResult(
      accepts ? InvitationAnswer.ACCEPT : InvitationAnswer.REFUSE,
      familyId,
      inviterId,
    );
    // What he has accepted may still be refused, or wait for a review. Once he is in a guild, all others go.
    const others = model.inviteFamilyInfo.filter(({ id, realId }) => id !== familyId || realId !== inviterId);
    // An entry counts as answered only if both guild and inviter match, so an invitation to the
    // same guild by someone else stays in the list.
    model.inviteFamilyInfo = hasFamily ? [] : others;
    this.onUpdateFamilyInviteBtn();
  }

  /** The notice button follows this red dot. */
  private onUpdateFamilyInviteBtn() {
    const { Family_Invite, inviteFamilyInfo } = this._model;
    // The value is the number of waiting invitations, so it falls to 0 with the last one.
    HongdianManager.instance.changeHongDianValue(Family_Invite, inviteFamilyInfo.length);
  }

  // ---------------------------------------------------------------- the guild

  private receive853_familyInfo({ familyInfo }: family.SC853_FamilyInfo) {
    const { user } = Global.model;
    // The player's own office and money are taken from his user data, with 0 for money while
    // `userData` is absent. Being spread last, they win over fields of the same name in the reply.
    const own = { myOffice: user.data.commonData.familyOffice, myMoney: user.userData?.familyMoney ?? 0 };
    // A reply without `familyInfo` leaves `myFamily` empty, and the handlers that patch it then do
    // nothing to it.
    this._model.myFamily = familyInfo && { ...familyInfo, ...own };
    MessageManager.event(EventEnum.FAMILY_INFO);
  }

  private receive905_familyInfoChange(change: family.SC905_NoticeFamilyInfoChange) {
    const { myFamily } = this._model;
    // With no guild loaded there is nothing to patch, so the change is dropped together with its
    // event.
    if (!myFamily) return;
    // A change may carry only some of the fields. Level, count and `applyLevel` are kept when the
    // new value is missing or 0, whereas money and `applyZhandouli` accept 0: money of 0 replaces
    // 5000, but a count of 0 leaves 3 standing.
    const { lv, money, info, count, applyLevel, applyZhandouli } = change;
    // Must run before the level is overwritten. Going from 3 to 4 shows the tip; being told 4
    // again does not.
    if (lv && lv > myFamily.lv) Global.model.tips.showTip(FamilyTip.UPGRADED);
    if (lv) myFamily.lv = lv;
    myFamily.familyMoney = money ?? myFamily.familyMoney;
    // Only a text that differs brings up the notice button. Whoever has already had the same text
    // stored by `receive854_familyNotice` gets no button for it.
    if (info && info !== myFamily.notice) {
      myFamily.notice = info;
      showNotice(NOTICE_BUTTON_22);
    }
    if (count) myFamily.count = count;
    if (applyLevel) myFamily.applyLevel = applyLevel;
    myFamily.applyZhandouli = applyZhandouli ?? myFamily.applyZhandouli;
    MessageManager.event(EventEnum.FAMILY_INFO_CHANGE);
  }

  private receive854_familyNotice({ result, info }: family.SC854_FamilyNoticeUpdate) {
    const { myFamily } = this._model;
    if (result !== SUCCESS || !myFamily) return;
    myFamily.notice = info;
    MessageManager.event(EventEnum.FAMILY_NOTICE);
  }

  private receive925_familyModifyName({ name }: family.SC925_FamilyModifyName) {
    if (this._model.myFamily) this._model.myFamily.familyname = name;
    MessageManager.event(EventEnum.FAMILY_INFO_CHANGE);
  }

  private receive866_familyAuto({ type }: family.SC866_FamilyAuto) {
    if (this._model.myFamily) this._model.myFamily.autoJoin = type === 1;
  }

  private receive867_familyApplyList({ familyList }: family.SC867_FamilyApplyList) {
    this._model.applyDatas = familyList;
    MessageManager.event(EventEnum.FAMILY_APPLY_LIST);
  }

  private receive888_familyEvent({ familyItemData }: family.SC888_FamilyEventList) {
    this._model.familyEventList = familyItemData;
    MessageManager.event(EventEnum.FAMILY_EVENT_RSPD);
  }

  // ---------------------------------------------------------------- members

  private receive857_memberList({ familyData }: family.SC857_FamilyMember) {
    // Runs over the unfiltered reply, so the player's own entry counts even if its rank is 0 and
    // the next step leaves it out.
    for (const member of familyData) this.takeOwn(member);
    // `filter` has already made a new array, so sorting in place does not reorder the message.
    this._model.memberDatas = familyData.filter(({ rank }) => rank > 0).sort(FamilyModel.sortMember);
    MessageManager.event(EventEnum.FAMILY_MEMBER_LIST);
  }

  private receive904_memberChange({ type, familyData: member }: family.SC904_NoticeMemberInfoChange) {
    const { _model: model } = this;
    const { myFamily, memberDatas: members } = model;
    if (!member) return;
    if (type === MemberChange.CHANGED) {
      // Rights and leader count also for who has never looked at the list.
      this.takeOwn(member);
      if (myFamily && member.rank === FamilyPosition.LEADER) myFamily.name = member.name;
    }
    // Without a loaded list there is none to patch, and one built from a single member would pass
    // for the whole guild. Listeners are still told.
    if (!members) return MessageManager.event(EventEnum.FAMILY_MEMBER_CHANGE);
    // `withChange` returns a new array in each of its cases, so this sort does not disturb the
    // array held until now.
    model.memberDatas = withChange(members, type, member).sort(FamilyModel.sortMember);
    // The count follows the list: three members and one who joins make 4. A mere change of a
    // member leaves it alone.
    if (myFamily && type !== MemberChange.CHANGED) myFamily.count = model.memberDatas.length;
    MessageManager.event(EventEnum.FAMILY_MEMBER_CHANGE);
    MessageManager.event(EventEnum.SPRITE_CHANGE_BLOCK);
  }

  /**
   * Passes over everyone but the player himself. Before the guild's data is loaded it does
   * nothing; `receive853_familyInfo` then takes the office from the user's data.
   */
  private takeOwn({ id, rank, count }: family.FamilyData) {
    const { myFamily } = this._model;
    if (!myFamily || id !== Global.model.user.id) return;
    myFamily.myOffice = rank;
    myFamily.myMoney = count;
  }
}

function withChange(members: readonly family.FamilyData[], type: number, member: family.FamilyData) {
  // Taking out an entry with the same id first means that a member reported twice as joined is
  // still listed once.
  const others = members.filter(({ id }) => id !== member.id);
  switch (type) {
    case MemberChange.JOINED:
      return [...others, member];
    case MemberChange.LEFT:
      return others;
    case MemberChange.CHANGED:
      // Replaces the member in place; one who is not in the list is not added.
      return members.map((one) => (one.id === member.id ? member : one));
    default:
      // An unknown type changes nobody but still yields a copy, which the caller may sort.
      return [...members];
  }
}
