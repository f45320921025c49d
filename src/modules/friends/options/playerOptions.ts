/*
 * Holds for each option its caption, its conditions and its deed, and carries out the one chosen.
 * `chooseOption` is the way in: it looks at `ifOffline`, then at `ask`, and only then calls `run`,
 * which may make further checks of its own. `tie` plays no part in that; the menu reads it to
 * leave options out. Deeds go to the friends proxy, out as an event, or through `act` to another
 * feature.
 */
import { RelationshipEnum } from '#proto/friend';
import { contributions } from '../../../core/contributions';
import { EventEnum } from '../../../core/EventEnum';
import type { OptPlayerData, PlayerOption } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import type { PlayerTie } from '../FriendsModel';
import { FriendTip as Tip } from '../terms';

const { FRIEND, BLACKLIST } = RelationshipEnum;

interface Option {
  readonly caption: string;
  /** It would bring about what may be so already. */
  readonly tie?: PlayerTie;
  /** The tip for a player who is away, where he must be there. */
  readonly ifOffline?: number;
  /** The question to ask first, with his name. */
  readonly ask?: number;
  /**
   * Called once the player is known to be there, where that matters, and the question was answered
   * with yes. It may still end in a tip or do nothing.
   */
  run(player: OptPlayerData): void;
}

/** What another feature's door offers. */
const act = (type: string) => (player: OptPlayerData) => contributions.playerActions?.[type]?.(player);

/**
 * The `Record` type demands an entry for each `PlayerOption`. `act` looks up its action at the
 * click and not when this table is built, so a feature may register later; without one the click
 * does nothing.
 */
export const playerOptions: Record<PlayerOption, Option> = {
  VIEW_EQUIP: {
    caption: '查看装备',
    run: act('info'),
  },
  ADD_FRIEND: {
    caption: '添加好友',
    tie: 'friend',
    // Checks and values are paired by index, so the first gets '' and the second his level. The
    // request goes out by name, unlike the deletions, which go by id, and a player without a name
    // is passed over.
    run({ name, lv }) {
      const { friends, friendsProxy } = Global.model;
      if (name && friends.checkEnough(['checkMyFriendOpen', 'checkHisFriendOpen'], ['', String(lv)]))
        friendsProxy.addFriend(name, FRIEND);
    },
  },
  DELETE_FRIEND: {
    caption: '删除好友',
    ask: Tip.ASK_DELETE,
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(FRIEND, id),
  },
  DELETE_ENEMY: {
    caption: '删除仇人',
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(RelationshipEnum.ENEMY, id),
  },
  ADD_BLACKLIST: {
    caption: '拉 黑',
    tie: 'blacklist',
    run: act('blacklist'),
  },
  REMOVE_BLACKLIST: {
    caption: '移 除',
    run: ({ id }) => Global.model.friendsProxy.deleteRelation(BLACKLIST, id),
  },
  SEND_MSG: {
    caption: '私 聊',
    ifOffline: Tip.OFFLINE,
    // Both levels travel in one value, joined by a semicolon: level 40 and VIP level 2 give
    // '40;2'.
    run(player) {
      if (Global.model.friends.checkEnough(['checkSecretChatLv'], [`${player.lv};${player.vipLv}`]))
        MessageManager.event(EventEnum.SHOW_FRIEND_CHAT, player);
    },
  },
  INVITE_TEAM: {
    caption: '邀请组队',
    tie: 'team',
    ifOffline: Tip.OFFLINE_FOR_TEAM,
    run: act('team'),
  },
  APPLY_TEAM: {
    caption: '申请入队',
    tie: 'team',
    ifOffline: Tip.CAPTAIN_OFFLINE,
    run(player) {
      const { friends } = Global.model;
      // In the order of the checks below: his team's id, then 'true' or 'false' for whether he
      // leads it.
      const terms = [player.teamId, String(player.isLeader)];
      if (friends.checkEnough(['checkHimHasTeam', 'checkHimIsCaptain'], terms)) act('joinTeam')(player);
    },
  },
  INVITE_FAMILY: {
    caption: '邀请入宗',
    tie: 'family',
    ifOffline: Tip.OFFLINE_FOR_FAMILY,
    // The player's own family is looked at first, then the other's. Each obstacle has its own tip,
    // and only without either does the invitation go out.
    run(player) {
      const { tips, user } = Global.model;
      if (!user.data.commonData.familyId) tips.showTip(Tip.NO_FAMILY);
      else if (player.familyname) tips.showTip(Tip.HE_IS_IN_FAMILY);
      else act('family')(player);
    },
  },
  APPLY_FAMILY: {
    caption: '申请入宗',
    tie: 'family',
    ifOffline: Tip.OFFLINE_FOR_FAMILY,
    run(player) {
      if (Global.model.friends.checkEnough(['checkINotHasFamily'])) act('joinFamily')(player);
    },
  },
  TRADE: {
    caption: '请求交易',
    ifOffline: Tip.OFFLINE,
    run: act('trade'),
  },
  EXPEL_FAMILY: {
    caption: '逐出宗门',
    ask: Tip.ASK_EXPEL,
    run: act('expelFromFamily'),
  },
};

/**
 * Somebody who is away gets the tip alone, without question or deed. With `ask`, `run` waits in
 * the callback, so a no leaves everything as it was. DELETE_FRIEND asks first, while DELETE_ENEMY
 * runs at once.
 */
export function chooseOption(option: PlayerOption, player: OptPlayerData) {
  const { ifOffline, ask, run } = playerOptions[option];
  const { tips } = Global.model;
  if (ifOffline && !player.online) tips.showTip(ifOffline);
  else if (ask) tips.showTip(ask, (yes) => yes && run(player), player.name);
  else run(player);
}
