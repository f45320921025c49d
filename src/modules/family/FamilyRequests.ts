/*
 * Turns method calls into guild messages and hands them to `ClientSocket`. Nothing is returned,
 * awaited or remembered here: whatever comes back arrives in the handlers that `FamilyProxy.init`
 * registers, and callers learn of it through the model and its events. As `FamilyProxy` extends
 * this class, one object both asks and receives. Arguments go out as given, except in
 * `send854_familyNotice`, which may send nothing.
 */
import * as family from '#proto/family';
import { Global } from '../../core/Global';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { APPLY } from './terms';

/** The half of `FamilyProxy` that asks. Most commands have no reply of their own: the new state follows them. */
export class FamilyRequests extends Single {
  // ---------------------------------------------------------------- joining and leaving

  /** `type` is the index of the way to found it. */
  send851_familyCreate(name: string, type: number) {
    ClientSocket.send(family.CS851_FamilyCreateSchema, { name, type });
  }

  send852_familyApplyOrCancel(id: string) {
    // The type is fixed, so this call always applies. On success the reply marks the guild with
    // this id in the loaded list.
    ClientSocket.send(family.CS852_FamilyApplyOrCancelSchema, { id, type: APPLY });
  }

  send865_familyLeave() {
    // Sends without asking the player; `askToLeaveTo` calls it only after his yes.
    ClientSocket.send(family.CS865_FamilyLeaveSchema);
  }

  send870_familyOnekeyApply() {
    ClientSocket.send(family.CS870_FamilyOneKeyApplySchema);
  }

  send871_familyList(page = 0) {
    // The reply replaces the whole list in the model whichever page was asked for, so pages do not
    // add up there.
    ClientSocket.send(family.CS871_FamilyListSchema, { page });
  }

  send873_familyInvite(id: string) {
    ClientSocket.send(family.CS873_FamilyInviteSchema, { id });
  }

  /** `type` is an `InvitationAnswer`. */
  send875_familyInviteResult(type: number, familyId: string, inviterId: string) {
    // In the message `id` is the guild and `realId` the inviter. Both are strings, so the type
    // check would not notice them swapped.
    ClientSocket.send(family.CS875_FamilyInviteResultSchema, { type, id: familyId, realId: inviterId });
  }

  /** The server asks back with a tip, which `askToLeaveTo` shows. */
  send886_getFamilySecondLeader() {
    ClientSocket.send(family.CS886_GetFamilySecondLeaderSchema);
  }

  // ---------------------------------------------------------------- running a guild

  send853_familyInfo() {
    // The reply replaces `myFamily` as a whole, and the handlers of smaller changes need it to be
    // there.
    ClientSocket.send(family.CS853_FamilyInfoSchema);
  }

  send854_familyNotice(info: string) {
    const id = Global.model.family.myFamily?.familyId;
    // An empty text, or a guild not yet loaded, sends nothing, so no reply and no `FAMILY_NOTICE`
    // will follow the call.
    if (info && id) ClientSocket.send(family.CS854_FamilyNoticeUpdateSchema, { id, info });
  }

  send857_memberList() {
    ClientSocket.send(family.CS857_FamilyMemberSchema);
  }

  send858_familyAppointPosition(id: string, position: number) {
    // The position travels as `type`. The direct reply is ignored; the new rank shows once the
    // change of the member arrives.
    ClientSocket.send(family.CS858_FamilyAppointPositionSchema, { id, type: position });
  }

  send860_familyExpel(ids: string[]) {
    // One message can expel several members. The list shrinks only as the server reports them
    // gone, not on sending.
    ClientSocket.send(family.CS860_ExpelSchema, { id: ids });
  }

  send862_familyLeaderChange(id: string) {
    ClientSocket.send(family.CS862_FamilyLeaderChangeSchema, { id });
  }

  send866_familyAuto(acceptsAll: boolean) {
    // True becomes 1 and false 0, matching `receive866_familyAuto`, which reads 1 as on.
    ClientSocket.send(family.CS866_FamilyAutoSchema, { type: Number(acceptsAll) });
  }

  send867_familyApplyList() {
    ClientSocket.send(family.CS867_FamilyApplyListSchema);
  }

  /** `type` is an `ApplicationAnswer`. */
  send868_familyAgreeOrRefuse(type: number, ids: string[]) {
    ClientSocket.send(family.CS868_FamilyAgreeOrRefuseSchema, { type, id: ids });
  }

  send880_familyUpgrade() {
    ClientSocket.send(family.CS880_FamilyLevelUpSchema);
  }

  send882_familySetTheApply(level: number, zhandouli: number) {
    // Both limits go in one message, so a caller who changes one has to pass the other as well.
    ClientSocket.send(family.CS882_FamilySetTheApplySchema, { level, zhandouli });
  }

  send888_familyEvent() {
    ClientSocket.send(family.CS888_FamilyEventListSchema);
  }

  send925_familyModifyName(name: string) {
    ClientSocket.send(family.CS925_FamilyModifyNameSchema, { name });
  }

  // ---------------------------------------------------------------- salary, red packets, sharing, xinfa

  send855_familyReceiveSalary() {
    ClientSocket.send(family.CS855_FamilyReceiveSalarySchema);
  }

  send856_familySalaryInfo() {
    ClientSocket.send(family.CS856_FamilySalaryInfoSchema);
  }

  send894_familyRedPacketInfo() {
    ClientSocket.send(family.CS894_FamilyRedPacketInfoSchema);
  }

  send896_familyRedPacketReceiveExtra() {
    ClientSocket.send(family.CS896_FamilyRedPacketReceiveExtraSchema);
  }

  send897_familyRedPacketReceive(id: string) {
    ClientSocket.send(family.CS897_FamilyRedPacketReceiveSchema, { id });
  }

  /** The share value and its rewards. */
  send910() {
    ClientSocket.send(family.CS910_FamilyGongXiangPrizeListSchema);
  }

  /** The ranking of sharing. */
  send911() {
    ClientSocket.send(family.CS911_FamilyGongXiangRankSchema);
  }

  /** Claims a reward of sharing. */
  send912(id: number) {
    ClientSocket.send(family.CS912_FamilyGongXiangPrizeGetSchema, { id });
  }

  send980_familyXinfaInfo() {
    ClientSocket.send(family.CS980_FamilyXinfaInfoSchema);
  }

  send981_familyXinfaUpgrade() {
    ClientSocket.send(family.CS981_FamilyXinfaLevelUpSchema);
  }

  // ---------------------------------------------------------------- tasks

  send872_familyTaskInfo() {
    ClientSocket.send(family.CS872_FamilyTaskInfoSchema);
  }

  send876_FamilyTaskAccept(index: number) {
    ClientSocket.send(family.CS876_FamilyTaskAcceptSchema, { index });
  }

  send878_FamilyTaskGiveUp() {
    // No task is named here, nor on submitting, so the server has to know which one is meant.
    ClientSocket.send(family.CS878_FamilyTaskGiveUpSchema);
  }

  send879_FamilyTaskSubmit() {
    ClientSocket.send(family.CS879_FamilyTaskSubmitSchema);
  }

  send881_FamilyTaskRefresh() {
    ClientSocket.send(family.CS881_FamilyTaskRefreshSchema);
  }
}
