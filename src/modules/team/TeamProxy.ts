/*
 * Turns the server's team messages into changes of Global.model.team, tips and events, and sends
 * the player's team requests. A request method only sends; its outcome comes back later through
 * one of the handlers that init registers, so init has to run before anything is asked. Membership
 * and applications are kept in the team model, while invitations that wait for the player are kept
 * here in a queue. Both automatic answers and those given by the player to an invitation leave
 * through rspdInviteTeam.
 */
import { ResultTypeEnum } from '#proto/base';
import * as msg from '#proto/team';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { InvitationQueue } from '../../core/helpers/InvitationQueue';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { TeamEnum, TeamTip as Tip, NOTICE_BUTTON_6 } from './TeamEnum';

const { SUCCESS } = ResultTypeEnum;
const { REFUSE, AUTO } = TeamEnum.MODE;

/**
 * The null takes the place of the answer callback that a question would carry, so these tips only
 * inform.
 */
const tell = (tip: number, ...values: string[]) => Global.model.tips.showTip(tip, null, ...values);
/**
 * Read anew on each call, so a changed setting counts from the next message on.
 */
const mode = () => Global.model.settings.getData(SetType.keys.TEAM_ACCEPT);

export class TeamProxy extends Single {
  static get instance(): TeamProxy {
    return single(TeamProxy);
  }

  private readonly receiveInviteInfo = new InvitationQueue<msg.SC557_InviteTeam>({
    notice: NOTICE_BUTTON_6,
    // One entry for each inviter: if 'a', 'b', 'a' invite, 'a' is asked about once.
    keyOf: ({ chrId }) => chrId,
    question: ({ name }) => [Tip.ASK_JOIN, name],
    answer: ({ chrId, name }, yes) => {
      // Looked up when the answer is given, not when the invitation came: the player may have got
      // a team in between. His yes then goes out as a refusal, after the tip that tells him why.
      const hasTeam = !!Global.model.team.myTeamId;
      if (yes && hasTeam) tell(Tip.IN_TEAM);
      this.rspdInviteTeam(yes && !hasTeam, chrId, name);
    },
  });

  init() {
    ClientSocket.listen(msg.SC551_ApplyForTeamSchema, this, this.onApplication);
    ClientSocket.listen(msg.SC552_CreateTeamSchema, this, this.onCreated);
    ClientSocket.listen(msg.SC553_DissolveTeamSchema, this, this.onDissolved);
    ClientSocket.listen(msg.SC554_EntrustTeamLeaderSchema, this, this.onNewCaptain);
    ClientSocket.listen(msg.SC556_UpdateTeamMemberMsgSchema, this, this.onMembers);
    ClientSocket.listen(msg.SC557_InviteTeamSchema, this, this.onInvitation);
    ClientSocket.listen(msg.SC558_KickTeamMemberSchema, this, this.onKicked);
    ClientSocket.listen(msg.SC559_LeaveTeamSchema, this, this.onLeft);
    ClientSocket.listen(msg.SC560_ResApplyForTeamSchema, this, this.onApplicationAnswered);
    ClientSocket.listen(msg.SC561_ResInviteTeamSchema, this, this.onInvitationAnswered);
    ClientSocket.listen(msg.SC562_TeamPanelRefSchema, this, this.onNearbyTeams);
    ClientSocket.listen(msg.SC566_RecruitTeamSchema, this, this.onRecruited);
    // The blacklist may differ once the friend list has come, so the waiting invitations are held
    // against it again.
    MessageManager.on(EventEnum.FRIEND_LSIT_INIT, this, this.dropShunned);
  }

  // ---------------------------------------------------------------- requests

  getTeamMember() {
    ClientSocket.send(msg.CS555_GetTeamMemberMsgSchema);
  }

  getNearbyTeams() {
    ClientSocket.send(msg.CS562_TeamPanelRefSchema);
  }

  createTeam() {
    // Nothing is sent unless the three named conditions pass. On success onCreated sets only the
    // team's id; the member list is filled by onMembers.
    if (Global.model.team.checkEnough(['checkCreateLv', 'checkINotHasTeam', 'checkCanCreateMap']))
      ClientSocket.send(msg.CS552_CreateTeamSchema);
  }

  inviteToTeam(id: string, name: string) {
    ClientSocket.send(msg.CS557_InviteTeamSchema, { id, name });
    // Shown on sending, before the other player has decided. A refusal is told later by
    // onInvitationAnswered.
    tell(Tip.INVITED);
  }

  applyForTeam(teamId: string) {
    ClientSocket.send(msg.CS551_ApplyForTeamSchema, { teamId });
    tell(Tip.APPLIED);
  }

  /** `type`: 1 agrees, 0 refuses. */
  agreeRefuseApplyTeam(id: string, name: string, type: number) {
    ClientSocket.send(msg.CS560_ResApplyForTeamSchema, { id, name, type });
  }

  rspdInviteTeam(yes: boolean, chrId: string, name: string) {
    // The flag travels as a number, true as 1 and false as 0, the same coding as for applications.
    ClientSocket.send(msg.CS561_ResInviteTeamSchema, { chrId, name, type: Number(yes) });
  }

  leaveTeam() {
    ClientSocket.send(msg.CS559_LeaveTeamSchema);
  }

  breakTeam() {
    ClientSocket.send(msg.CS553_DissolveTeamSchema);
  }

  kickOutMember(id: string, name: string) {
    ClientSocket.send(msg.CS558_KickTeamMemberSchema, { id, name });
  }

  transferCaptain(id: string, name: string) {
    ClientSocket.send(msg.CS554_EntrustTeamLeaderSchema, { id, name });
  }

  recruit() {
    if (Global.model.team.myTeamId) ClientSocket.send(msg.CS566_RecruitTeamSchema);
  }

  // ---------------------------------------------------------------- the members

  private onMembers({ teamId, teamlist, removeList, cdTime, playerCdTime }: msg.SC556_UpdateTeamMemberMsg) {
    // Three kinds of message arrive here: a list of ids to remove, an empty teamId while the
    // player still has a team, and a full member list. The order of the branches tells them apart.
    const { team, user } = Global.model;
    team.recruitCD = cdTime;
    team.myRecruitCD = playerCdTime;
    // Has to be tested before teamId: a removal may come without one. With team 't' and removeList
    // ['near'], the team keeps its id 't' and loses only that member; the next branch would take
    // the same message for the end of the team.
    if (removeList.length) {
      team.setTeam(
        team.myTeamId,
        team.myTeamList.filter(({ id }) => !removeList.includes(id)),
      );
    } else if (team.myTeamId && !teamId) {
      // He was away for too long, and has not heard that he is out of it.
      this.teamLeft(Tip.I_LEFT);
    } else {
      // Compared with the old list, so this must come before setTeam; afterwards nobody would
      // count as new. From ['me'] to ['me', 'near', 'b'] two tips are given. If the old list is
      // empty, the others are not announced, since they were there before the player.
      const joined = teamlist.filter(({ id }) => !team.isMember(id));
      // Whose page was loaded anew has been in it before.
      if (user.data.teamId !== teamId && joined.some(({ id }) => id === user.id)) tell(Tip.I_JOINED);
      else if (team.myTeamList.length) for (const { name } of joined) tell(Tip.HE_JOINED, name);
      team.setTeam(teamId, teamlist);
      // Once in a team he can accept no other, so the questions still waiting are dropped.
      if (teamId) this.receiveInviteInfo.clear();
    }
    MessageManager.event(EventEnum.UPDATE_TEAM_MEMBER);
  }

  private onCreated({ result, teamId, tipId }: msg.SC552_CreateTeam) {
    // A failure without a tipId passes silently.
    if (result !== SUCCESS) return tipId ? tell(tipId) : undefined;
    Global.model.team.myTeamId = teamId;
    tell(Tip.CREATED);
  }

  private onDissolved({ result }: msg.SC553_DissolveTeam) {
    if (result === SUCCESS) this.teamLeft(Tip.DISSOLVED);
  }

  private onLeft({ result, id, name }: msg.SC559_LeaveTeam) {
    if (result !== SUCCESS) return;
    // For another member only the tip is given; the list itself changes when onMembers gets the
    // message for it.
    if (id === Global.model.user.id) this.teamLeft(Tip.I_LEFT);
    else tell(Tip.HE_LEFT, name);
  }

  /**
   * The model is reset before the event goes out, so listeners that read the team find it already
   * empty.
   */
  private teamLeft(tip: number) {
    tell(tip);
    Global.model.team.reset();
    MessageManager.event(EventEnum.LEAVE_TEAM);
  }

  private onKicked({ result, id, name }: msg.SC558_KickTeamMember) {
    if (result !== SUCCESS) return;
    if (id !== Global.model.user.id) return tell(Tip.HE_WAS_KICKED, name);
    tell(Tip.KICKED_OUT);
    Global.model.team.reset();
  }

  private onNewCaptain({ result, id, name }: msg.SC554_EntrustTeamLeader) {
    if (result !== SUCCESS) return;
    // Nothing is stored here: this handler only tells who leads.
    if (id === Global.model.user.id) tell(Tip.I_LEAD);
    else tell(Tip.HE_LEADS, name);
  }

  private onNearbyTeams({ list }: msg.SC562_TeamPanelRef) {
    Global.model.team.nearbyTeams = list;
    MessageManager.event(EventEnum.NEARBY_TEAMS);
  }

  private onRecruited({ result }: msg.SC566_RecruitTeam) {
    tell(result === SUCCESS ? Tip.RECRUITED : Tip.CANNOT_RECRUIT);
  }

  // ---------------------------------------------------------------- applications and invitations

  private onApplication(application: msg.SC551_ApplyForTeam) {
    const { team, user } = Global.model;
    // Without a chrId there is no applicant to add; such a message has at most a tip to show.
    if (!application.chrId) return application.tipId ? tell(application.tipId) : undefined;
    if (!team.isCaptain(user.id)) return;
    // The tip depends on what addApplyInfo returns, so that someone who applies twice while
    // waiting is not announced twice.
    if (team.addApplyInfo(application)) tell(Tip.HE_APPLIES, application.name);
    // In both automatic modes the application is answered at once, with true only for AUTO.
    // Otherwise it stays in the model, and the event lets open views show it.
    if (mode() === AUTO || mode() === REFUSE) team.answerApplications([application], mode() === AUTO);
    else MessageManager.event(EventEnum.UPDATE_APPLY_TEAM);
  }

  /** The captain and the applicant both hear it. */
  private onApplicationAnswered({ id, name, type }: msg.SC560_ResApplyForTeam) {
    const { team, user } = Global.model;
    // The applicant is told only of a refusal; when he is accepted, onMembers tells him that he
    // joined.
    if (id === user.id && !type) tell(Tip.APPLICATION_REFUSED, name);
    team.removeApplyInfo(id);
    MessageManager.event(EventEnum.UPDATE_APPLY_TEAM);
  }

  private onInvitation(invitation: msg.SC557_InviteTeam) {
    const { autoPlay, friends, settings } = Global.model;
    const { chrId, name } = invitation;
    const isUnwanted = !!friends.isInMyBlacklist(chrId, name);
    if (isUnwanted) tell(Tip.BLACKLISTED);
    else tell(Tip.HE_INVITES, name);
    // The grounds for refusal come before AUTO, so somebody on the blacklist gets type 0 even when
    // invitations are accepted automatically.
    if (isUnwanted || settings.isOn(SetType.keys.FORBID_INVITED_TO_TEAM) || mode() === REFUSE)
      this.rspdInviteTeam(false, chrId, name);
    else if (mode() === AUTO) this.rspdInviteTeam(true, chrId, name);
    else {
      autoPlay.company = chrId;
      this.receiveInviteInfo.add(invitation);
    }
  }

  /** Whoever is on the blacklist invites in vain. */
  private dropShunned() {
    // These invitations leave the queue without an answer being sent to the inviter.
    this.receiveInviteInfo.drop(({ chrId }) => !!Global.model.friends.isInMyBlacklist(chrId));
  }

  private onInvitationAnswered({ result, name, type }: msg.SC561_ResInviteTeam) {
    // An acceptance needs no tip here, since the new member is announced by onMembers.
    if (result !== SUCCESS) tell(Tip.CANNOT_JOIN);
    else if (!type) tell(Tip.INVITATION_REFUSED, name);
  }

  teamInviteClickHandler() {
    this.receiveInviteInfo.ask();
  }
}
