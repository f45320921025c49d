import { type FriendInfo, type SC610_FriendList } from '#proto/friend';
import { EventEnum } from '../../core/EventEnum';
import { FriendsEnum, type PlayerOption } from '../../core/FriendsEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { type Check, refuse, runChecks } from '../../core/helpers/checks';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import type { PlayerAtHand } from '../../ui/playerActions';
import { FriendTip, friendDots, UNREAD } from './terms';

const TEXT_HIS_CHAT_LEVEL = 3722;
/** After an application's time, until the list is asked for again. */
const ASK_AFTER = 1000;
/** Talks of which the server keeps that they are unread. */
const MOST_UNREAD = 50;

const ofTeam =
  (name: Parameters<typeof Global.model.team.checkEnough>[0][number]): Check =>
  (value) =>
    Global.model.team.checkEnough([name], [value]);

const checks = {
  checkMyFriendOpen: () =>
    Global.model.systemPrem.isSatisfyTerm(GameEnum.ID_FRIEND) || refuse(FriendTip.MINE_CLOSED),
  checkHisFriendOpen(lv) {
    const { level } = Global.model.tabBase.tbSysOpenData[GameEnum.ID_FRIEND];
    return Number(lv) >= level || refuse(FriendTip.HIS_CLOSED);
  },
  checkMyTeamLevel: ofTeam('checkMyTeamLevel'),
  checkHisTeamLevel: ofTeam('checkHisTeamLevel'),
  checkHimNotHasTeam: ofTeam('checkHimNotHasTeam'),
  checkINotHasTeam: ofTeam('checkINotHasTeam'),
  checkIIsCaptain: ofTeam('checkCaptain'),
  checkHimHasTeam: (teamId) => !!teamId || refuse(FriendTip.HE_HAS_NO_TEAM),
  checkHimIsCaptain: (isLeader) => isLeader === 'true' || refuse(FriendTip.HE_IS_NO_CAPTAIN),
  checkMyTeamHasSeat: () => Global.model.team.freeSeats > 0 || refuse(FriendTip.TEAM_FULL),
  checkINotHasFamily: () => !Global.model.user.data.commonData.familyId || refuse(FriendTip.IN_FAMILY),
  /** Takes "level;VIP level", of which only the first counts. */
  checkSecretChatLv(levels) {
    const { tips, user } = Global.model;
    const needed = Number.parseInt(user.getGameSetVo('SecretChatLv')?.value ?? '') || 0;
    if (Number.parseInt(levels) >= needed) return true;
    tips.showCommonTip(Lang.get(TEXT_HIS_CHAT_LEVEL, needed));
    return false;
  },
} satisfies Record<string, Check>;

const onlineFirst = (list: readonly FriendInfo[]) =>
  list.toSorted((a, b) => Number(b.online) - Number(a.online));

/** Asked for everybody in sight, again and again: a function for each would take memory. */
function find(list: readonly FriendInfo[], id: string, name?: string): FriendInfo | undefined {
  for (let i = 0; i < list.length; i++) if (list[i].id === id || list[i].name === name) return list[i];
  return undefined;
}

export type PlayerTie = 'friend' | 'blacklist' | 'team' | 'family';

/** The player's friends, his blacklist, who asks to be a friend, and whose lines are unread. */
export class FriendsModel extends Single {
  static get instance(): FriendsModel {
    return single(FriendsModel);
  }

  friendList: readonly FriendInfo[] = [];
  blackList: readonly FriendInfo[] = [];
  /** The oldest first. */
  friendApply: readonly FriendInfo[] = [];
  /** The friends page's tab, a `SELECT_TYPE`. */
  curType: number = FriendsEnum.SELECT_TYPE.RECENT;
  /** Whose private chat stands open; his lines count as read. */
  _checkId = '';
  /** How many lines of whom he has not read. */
  readonly hasNewMsgById: Record<string, number | undefined> = {};

  setLists({ friendList, blackList }: SC610_FriendList) {
    this.friendList = onlineFirst(friendList);
    this.blackList = onlineFirst(blackList);
    this.updateMessageDot();
  }

  setApplications(list: readonly FriendInfo[]) {
    this.friendApply = list.toSorted((a, b) => a.offlineTime - b.offlineTime);
    this.updataTimeLoopFriend();
    HongdianManager.instance.changeHongDianValue(friendDots.applications, list.length);
    this.updateMessageDot();
  }

  /** Only for a moment still to come: one that has passed would have the list asked for without end. */
  private updataTimeLoopFriend() {
    const wait = (this.friendApply.at(-1)?.offlineTime ?? 0) - Global.serverTime;
    timer.clear(this, this.askAgain);
    if (wait > 0) timer.once(wait + ASK_AFTER, this, this.askAgain);
  }

  private askAgain() {
    Global.model.friendsProxy.getFriendApplyList();
  }

  // ---------------------------------------------------------------- relations

  isMyFriend(id: string, name?: string): FriendInfo | undefined {
    return find(this.friendList, id, name);
  }

  isInMyBlacklist(id: string, name?: string): FriendInfo | undefined {
    return find(this.blackList, id, name);
  }

  /** What the player has with him already: no menu offers it again. */
  tiesTo({ id, familyId }: PlayerAtHand): Readonly<Record<PlayerTie, boolean>> {
    const { entityMgr, team, user } = Global.model;
    const guild = familyId ?? entityMgr.getEntity(id)?.dataInfo?.commonData?.familyId;
    return {
      friend: !!this.isMyFriend(id),
      blacklist: !!this.isInMyBlacklist(id),
      team: team.isMember(id),
      family: !!guild && guild === user.data.commonData.familyId,
    };
  }

  getFriendOptions({ id, familyname, teamId }: FriendInfo): PlayerOption[] {
    if (this.isInMyBlacklist(id)) return ['VIEW_EQUIP', 'REMOVE_BLACKLIST'];
    const options: PlayerOption[] = ['VIEW_EQUIP', 'DELETE_FRIEND', 'ADD_BLACKLIST'];
    options.push(familyname ? 'APPLY_FAMILY' : 'INVITE_FAMILY');
    if (Global.model.systemPrem.checkSysOpen(GameEnum.ID_TEAM))
      options.push(teamId ? 'APPLY_TEAM' : 'INVITE_TEAM');
    return options;
  }

  checkEnough(
    names: readonly (keyof typeof checks)[],
    values: readonly string[] = [],
    isAnd = true,
  ): boolean {
    return runChecks(checks, names, values, isAnd);
  }

  // ---------------------------------------------------------------- private lines

  getFriendChatRecent(): FriendInfo[] {
    return this.friendList.filter(({ id }) => Global.model.chat.secretMsg.has(id));
  }

  /** What he had not read when the page was closed. */
  recallUnread() {
    for (const id of Global.model.gameSetting.getData(UNREAD)?.split(',') ?? []) this.hasNewMsgById[id] = 1;
  }

  setHasNewMsg(id: string, value: boolean) {
    const before = this.hasNewMsgById[id] ?? 0;
    if (value ? id === this._checkId : !before) return;
    if (value) this.hasNewMsgById[id] = before + 1;
    else delete this.hasNewMsgById[id];
    if (!value || !before)
      Global.model.gameSetting.setData(UNREAD, Object.keys(this.hasNewMsgById).slice(-MOST_UNREAD).join());
    this.updateMessageDot();
    MessageManager.event(EventEnum.UPDATE_FRIEND_CHAT_HONGDIAN);
  }

  /** Somebody who is no friend has written: the chat tells, as he has no row here whose tap would put a dot out. */
  get hasStrangersLine(): boolean {
    return Object.keys(this.hasNewMsgById).some(
      (id) => Global.model.chat.secretMsg.has(id) && !this.isMyFriend(id) && !this.isInMyBlacklist(id),
    );
  }

  /** A stranger's lines don't count. It grows with each line, so that one that he has left doesn't keep the next from him. */
  private updateMessageDot() {
    if (!Global.model.systemPrem.checkSysOpen(GameEnum.ID_FRIEND)) return;
    const unread = this.friendList.reduce((sum, { id }) => sum + (this.hasNewMsgById[id] ?? 0), 0);
    HongdianManager.instance.changeHongDianValue(friendDots.messages, this.friendApply.length + unread);
  }
}
