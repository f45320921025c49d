import { RelationshipEnum } from '#proto/friend';
import { EventEnum } from '../../../core/EventEnum';
import type { OptPlayerData, PlayerOption } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { FriendTip as Tip } from '../terms';

const { FRIEND, BLACKLIST } = RelationshipEnum;

interface Option {
  readonly caption: string;
  /** The tip for a player who is away, where he must be there. */
  readonly ifOffline?: number;
  /** The question to ask first, with his name. */
  readonly ask?: number;
  run(player: OptPlayerData): void;
}

export const playerOptions: Record<PlayerOption, Option> = {
  VIEW_EQUIP: {
    caption: 'ButtonTitle/btnFont_ckzb.png',
    run: ({ id }) => Global.model.viewPlayerProxy.viewPlayerInfo(id),
  },
  ADD_FRIEND: {
    caption: 'ButtonTitle/btnFont_tjhy.png',
    run({ name, lv }) {
      const { friends, friendsProxy } = Global.model;
      if (name && friends.checkEnough(['checkMyFriendOpen', 'checkHisFriendOpen'], ['', String(lv)]))
        friendsProxy.addFriend(name, FRIEND);
    },
  },
  DELETE_FRIEND: {
    caption: 'ButtonTitle/btnFont_schy.png',
    ask: Tip.ASK_DELETE,
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(FRIEND, id),
  },
  DELETE_ENEMY: {
    caption: 'ButtonTitle/btnFont_sccr.png',
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(RelationshipEnum.ENEMY, id),
  },
  ADD_BLACKLIST: {
    caption: 'ButtonTitle/btnFont_lh.png',
    ask: Tip.ASK_BLACKLIST,
    run: ({ name }) => Global.model.friendsProxy.addFriend(name, BLACKLIST),
  },
  REMOVE_BLACKLIST: {
    caption: 'ButtonTitle/btnFont_sc.png',
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(BLACKLIST, id),
  },
  SEND_MSG: {
    caption: 'ButtonTitle/Btnword01.png',
    ifOffline: Tip.OFFLINE,
    run(player) {
      if (Global.model.friends.checkEnough(['checkSecretChatLv'], [`${player.lv};${player.vipLv}`]))
        MessageManager.event(EventEnum.SHOW_FRIEND_CHAT, player);
    },
  },
  INVITE_TEAM: {
    caption: 'ButtonTitle/btnFont_yqzd.png',
    ifOffline: Tip.OFFLINE_FOR_TEAM,
    run: ({ lv, id, name, teamId }) => Global.model.team.inviteToTeam(String(lv), id, name, teamId),
  },
  APPLY_TEAM: {
    caption: 'ButtonTitle/btnFont_sqrd.png',
    ifOffline: Tip.CAPTAIN_OFFLINE,
    run({ teamId, isLeader }) {
      const { friends, team } = Global.model;
      if (friends.checkEnough(['checkHimHasTeam', 'checkHimIsCaptain'], [teamId, String(isLeader)]))
        team.applyForTeam(teamId);
    },
  },
  INVITE_FAMILY: {
    caption: 'ButtonTitle/btnFont_yqrm.png',
    ifOffline: Tip.OFFLINE_FOR_FAMILY,
    run({ id, familyname }) {
      const { familyProxy, tips, user } = Global.model;
      if (!user.data.commonData.familyId) tips.showTip(Tip.NO_FAMILY);
      else if (familyname) tips.showTip(Tip.HE_IS_IN_FAMILY);
      else familyProxy.send873_familyInvite(id);
    },
  },
  APPLY_FAMILY: {
    caption: 'ButtonTitle/btnFont_sqrm.png',
    ifOffline: Tip.OFFLINE_FOR_FAMILY,
    run({ familyId }) {
      const { familyProxy, friends } = Global.model;
      if (friends.checkEnough(['checkINotHasFamily'])) familyProxy.send852_familyApplyOrCancel(familyId);
    },
  },
  EXPEL_FAMILY: {
    caption: 'ButtonTitle/btnFont_zczm.png',
    ask: Tip.ASK_EXPEL,
    run: ({ id }) => Global.model.familyProxy.send860_familyExpel([id]),
  },
};

export function chooseOption(option: PlayerOption, player: OptPlayerData) {
  const { ifOffline, ask, run } = playerOptions[option];
  const { tips } = Global.model;
  if (ifOffline && !player.online) tips.showTip(ifOffline);
  else if (ask) tips.showTip(ask, (yes) => yes && run(player), player.name);
  else run(player);
}
