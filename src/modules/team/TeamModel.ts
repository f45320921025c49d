import type { PlayerData } from '#proto/common';
import type { NearbyTeamData, SC551_ApplyForTeam, TeamMemberData } from '#proto/team';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { type Check, refuse, runChecks } from '../../core/helpers/checks';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { type Seat, TEAM_DOT, type TeamAuthorityData, TeamEnum, TeamTip as Tip } from './TeamEnum';
import { TeamSetting } from './terms';

const SEATS_IN_A_ROW = 3;

const reaches = (lv: number, tip: number) => {
  const needed = gameSetNumber(TeamSetting.teamlv);
  return lv >= needed || refuse(tip, needed);
};

const checks = {
  checkMyTeamLevel: () => reaches(Global.model.user.lv, Tip.TOO_LOW),
  checkCreateLv: () => reaches(Global.model.user.lv, Tip.TOO_LOW_TO_CREATE),
  checkHisTeamLevel: (lv) => reaches(Number(lv), Tip.HE_IS_TOO_LOW),
  checkHimNotHasTeam: (teamId) => !teamId || refuse(Tip.HE_IS_IN_TEAM),
  checkNearby: (id): boolean => Global.model.entityMgr.hasEntity(id) || refuse(Tip.NOT_NEARBY),
  checkCaptain: (): boolean => TeamModel.instance.isCaptain(Global.model.user.id) || refuse(Tip.NOT_CAPTAIN),
  notInBlacklist: (id): boolean => !Global.model.friends.isInMyBlacklist(id) || refuse(Tip.BLACKLISTED),
  checkMyTeamHasSeat: (): boolean => TeamModel.instance.freeSeats > 0 || refuse(Tip.FULL),
  checkHasApply: (): boolean => TeamModel.instance.applyInfoArr.length > 0 || refuse(Tip.NO_APPLICATIONS),
  checkINotHasTeam: (): boolean => !TeamModel.instance.myTeamId || refuse(Tip.IN_TEAM),
  checkCanCreateMap: (): boolean => !Global.model.scene.isInShobak || refuse(Tip.NOT_HERE),
} satisfies Record<string, Check>;

const actions = (...types: TeamAuthorityData['_type'][]): TeamAuthorityData[] =>
  types.map((_type) => ({ _type }));

/** The player's team, who asks to join it, and the teams around. */
export class TeamModel extends Single {
  static get instance(): TeamModel {
    return single(TeamModel);
  }

  /** Empty without a team. */
  myTeamId = '';
  /** The captain first. */
  myTeamList: readonly TeamMemberData[] = [];
  nearbyTeams: readonly NearbyTeamData[] = [];
  /** In the order of their arrival. */
  applyInfoArr: readonly SC551_ApplyForTeam[] = [];
  /** The server's times of the last call for members: the team's, and the player's own. */
  recruitCD = 0;
  myRecruitCD = 0;

  get maxMembers(): number {
    return gameSetNumber(TeamSetting.teamPM);
  }

  get freeSeats(): number {
    return Math.max(0, this.maxMembers - this.myTeamList.length);
  }

  /** Milliseconds until he may call for members again. */
  get recruitWait(): number {
    const last = Math.max(this.recruitCD, this.myRecruitCD);
    return Math.max(0, last + gameSetNumber(TeamSetting.teamRecruitCD) - Global.serverTime);
  }

  isCaptain(id: string): boolean {
    return this.myTeamList[0]?.id === id;
  }

  isMember(id: string): boolean {
    return this.myTeamList.some((member) => member.id === id);
  }

  /** Those in sight carry the team's id, which decides whom the player may attack and the colour of names. */
  setTeam(teamId: string, members: readonly TeamMemberData[]) {
    const { entityMgr, user } = Global.model;
    const mark = (list: readonly TeamMemberData[], id: string) => {
      for (const member of list) {
        const player = entityMgr.getEntity(member.id)?.dataInfo?.player;
        if (player) player.teamId = id;
      }
    };
    // Who leaves a team leaves the others in it.
    if (teamId) mark(this.myTeamList, '');
    mark(members, teamId);
    this.myTeamList = members;
    this.myTeamId = user.data.teamId = teamId;
    if (!this.isCaptain(user.id)) this.setApplications([]);
    MessageManager.event(EventEnum.SPRITE_CHANGE_BLOCK);
  }

  reset() {
    this.setTeam('', []);
    MessageManager.event(EventEnum.TEAM_RESET);
  }

  // ---------------------------------------------------------------- applications

  /** False when he is listed already. */
  addApplyInfo(application: SC551_ApplyForTeam): boolean {
    const isNew = !this.applyInfoArr.some(({ chrId }) => chrId === application.chrId);
    if (isNew) this.setApplications([...this.applyInfoArr, application]);
    return isNew;
  }

  removeApplyInfo(id: string) {
    this.setApplications(this.applyInfoArr.filter(({ chrId }) => chrId !== id));
  }

  /** The oldest, as many as there are seats for. */
  getAgreeApplyMax(): SC551_ApplyForTeam[] {
    return this.applyInfoArr.slice(0, this.freeSeats);
  }

  /** Answers them, and forgets them at once. */
  answerApplications(applications: readonly SC551_ApplyForTeam[], yes: boolean) {
    for (const { chrId, name } of applications) {
      Global.model.teamProxy.agreeRefuseApplyTeam(chrId, name, Number(yes));
      this.removeApplyInfo(chrId);
    }
    MessageManager.event(EventEnum.UPDATE_APPLY_TEAM);
  }

  private setApplications(list: readonly SC551_ApplyForTeam[]) {
    this.applyInfoArr = list;
    HongdianManager.instance.changeHongDianValue(TEAM_DOT, list.length);
  }

  // ---------------------------------------------------------------- what the pages list

  /** The members, and empty seats to the end of their row. As long as somebody can join, there is one to invite him by. */
  getMyTeamData(): Seat[] {
    const { length } = this.myTeamList;
    const needed = length && this.freeSeats ? length + 1 : length;
    const count = Math.ceil(needed / SEATS_IN_A_ROW) * SEATS_IN_A_ROW;
    return Array.from(
      { length: count },
      (_, i) => this.myTeamList[i] ?? { _type: TeamEnum.TRACK_TYPE.INVITE_TEAM },
    );
  }

  getNearbyTeams(): NearbyTeamData[] {
    return this.nearbyTeams.filter(({ id }) => id !== this.myTeamId);
  }

  getAuthorityInitData(): TeamAuthorityData[] {
    if (!this.myTeamList.length) return actions('CREATE_TEAM');
    return this.isCaptain(Global.model.user.id)
      ? actions('APPLY_LIST', 'RECRUIT', 'LEAVE_TEAM')
      : actions('RECRUIT', 'LEAVE_TEAM');
  }

  getMyTeamAuthorityData(member: TeamMemberData): TeamAuthorityData[] {
    const { id } = Global.model.user;
    if (!this.isCaptain(id)) return member.id === id ? actions('RECRUIT', 'LEAVE_TEAM') : actions('RECRUIT');
    if (member.id === id) return actions('APPLY_LIST', 'BREAK_TEAM', 'LEAVE_TEAM');
    return [
      { _type: 'APPLY_LIST' },
      { _type: 'KICK_OUT', _data: member },
      { _type: 'TRANSFER_CAPTAIN', _data: member },
    ];
  }

  /** The players in sight who have no team. */
  getNearbyPeople(): PlayerData[] {
    return othersInSight().filter(({ teamId, commonData }) => !teamId && !this.isMember(commonData!.id));
  }

  getNearbyFamilyPeople(): PlayerData[] {
    const { familyId } = Global.model.user.data.commonData;
    return familyId ? othersInSight().filter(({ commonData }) => commonData!.familyId === familyId) : [];
  }

  // ---------------------------------------------------------------- asking

  checkEnough(
    names: readonly (keyof typeof checks)[],
    values: readonly string[] = [],
    isAnd = true,
  ): boolean {
    return runChecks(checks, names, values, isAnd);
  }

  /** Who has no team makes one first. `lv` and `teamId` are what the caller knows; who is in sight carries those of now. */
  inviteToTeam(lv: string, id: string, name: string, teamId: string) {
    const { entityMgr, teamProxy } = Global.model;
    const player = entityMgr.getEntity(id)?.dataInfo?.player;
    const mayInvite = this.checkEnough(
      [
        'checkNearby',
        'checkHisTeamLevel',
        'checkMyTeamLevel',
        'checkHimNotHasTeam',
        'checkCanCreateMap',
        'notInBlacklist',
      ],
      [id, String(player?.commonData?.lv ?? lv), '', player?.teamId ?? teamId, '', id],
    );
    if (!mayInvite) return;
    if (!this.myTeamId) teamProxy.createTeam();
    else if (!this.checkEnough(['checkCaptain', 'checkMyTeamHasSeat'])) return;
    teamProxy.inviteToTeam(id, name);
  }

  applyForTeam(teamId: string) {
    if (this.checkEnough(['checkMyTeamLevel', 'checkINotHasTeam']))
      Global.model.teamProxy.applyForTeam(teamId);
  }
}

function othersInSight(): PlayerData[] {
  const { entityMgr } = Global.model;
  return entityMgr.list.flatMap((entity) =>
    entityMgr.isMainChar(entity) ? [] : (entity.dataInfo?.player ?? []),
  );
}
