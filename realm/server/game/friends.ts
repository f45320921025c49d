// Friends and blacklists. A friendship is mutual and begins with an application; the realm's own people always agree.
import { ResultTypeEnum } from '#proto/base';
import * as msg from '#proto/friend';
import { FriendsEnum } from '../../../src/core/FriendsEnum';
import { GameEnum } from '../../../src/core/GameEnum';
import { removeFrom } from '../../../src/core/helpers/lists';
import { FriendTip as Tip } from '../../../src/modules/friends/terms';
import { refuse } from '../amounts';
import { on, onQuestion } from '../feature';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { isAbout, relationsOf, shuns } from '../rules/friends';
import { isResident } from '../rules/residents';
import { demandOpen, isOpen } from '../rules/systems';
import { teamOf } from '../rules/teams';

/**
 * Adds the kind to the shared Deeds interface, so that did() accepts it with its id.
 */
declare module '../rules/deeds' {
  interface Deeds {
    /** He has put somebody on his blacklist. */
    shun: { id: string };
  }
}

const { SUCCESS, FAILURE } = ResultTypeEnum;
const { FRIEND, BLACKLIST } = msg.RelationshipEnum;
const { AGREE, REFUSE } = FriendsEnum.AGREE_TYPE;
/** Of each list. */
const MOST = 50;

/**
 * Without a team both lookups give undefined, so teamId stays empty and isLeader is false. The
 * leader is the first member of the team.
 */
function describe(player: Player) {
  const { id, common, data, state } = player;
  return {
    id,
    name: common.name,
    lv: common.lv,
    vocation: data.vocation,
    sex: data.sex,
    online: isAbout(player),
    offlineTime: relationsOf(player).leftAt,
    vipLv: data.vipLv,
    power: state.power,
    familyname: common.familyName,
    familyId: common.familyId,
    teamId: teamOf(player)?.id,
    isLeader: teamOf(player)?.members[0] === id,
  };
}

/**
 * Works on both sides alike, which keeps friendship mutual. It also clears applications and
 * blacklist entries in either direction, so agreeing lifts an earlier blacklisting. The includes
 * check prevents a double entry.
 */
function befriend(a: Player, b: Player) {
  for (const [one, other] of [
    [a, b],
    [b, a],
  ]) {
    const { friends, applicants, blacklist } = relationsOf(one);
    removeFrom(applicants, other.id);
    removeFrom(blacklist, other.id);
    if (!friends.includes(other.id)) friends.push(other.id);
  }
}

/**
 * False, with nothing changed, if the other is not on the player's list. Otherwise both lists lose
 * their entry and the other one is notified; the player hears of it from the caller, if at all.
 */
function unfriend(player: Player, other: Player): boolean {
  if (!removeFrom(relationsOf(player).friends, other.id)) return false;
  removeFrom(relationsOf(other).friends, player.id);
  other.send(msg.SC604_NoticeDeleteFriendSchema, { id: player.id, name: player.common.name });
  return true;
}

/** The tip that says whose list is full, or 0. */
const fullList = (player: Player, other: Player) =>
  relationsOf(player).friends.length >= MOST
    ? Tip.MY_LIST_FULL
    : relationsOf(other).friends.length >= MOST
      ? Tip.HIS_LIST_FULL
      : 0;

function apply(player: Player, other: Player): boolean {
  if (!demandOpen(player, GameEnum.ID_FRIEND)) return false;
  if (!isOpen(other, GameEnum.ID_FRIEND)) return refuse(player, Tip.HIS_CLOSED);
  if (relationsOf(player).friends.includes(other.id)) return refuse(player, Tip.FRIEND_ALREADY);
  // Either list being full stops the application already here, but answer checks again, since both
  // lists may grow in the meantime.
  if (fullList(player, other)) return refuse(player, fullList(player, other));
  // Somebody on the other's blacklist gets the same success as anybody else, while no application
  // is stored and the other hears nothing.
  if (shuns(other, player)) return true;
  const { applicants } = relationsOf(other);
  // Removing first means that a repeated application counts once and moves to the newest place.
  removeFrom(applicants, player.id);
  // push returns the new length, so the 51st application drops the oldest one and the list stays
  // at 50.
  if (applicants.push(player.id) > MOST) applicants.shift();
  other.send(msg.SC602_NoticeFriendRequestSchema, { info: describe(player) });
  return true;
}

/**
 * Both refusals come before any change, so a full blacklist leaves a friendship as it was. After
 * that the friendship and the applications in both directions go, and whoever loses an application
 * gets a fresh list.
 */
function shun(player: Player, other: Player): boolean {
  const { blacklist, applicants } = relationsOf(player);
  if (shuns(player, other)) return refuse(player, Tip.BLACKLISTED_ALREADY);
  if (blacklist.length >= MOST) return refuse(player, Tip.MY_LIST_FULL);
  unfriend(player, other);
  if (removeFrom(relationsOf(other).applicants, player.id)) showApplications(other);
  if (removeFrom(applicants, other.id)) showApplications(player);
  blacklist.push(other.id);
  did(player, { kind: 'shun', id: other.id });
  return true;
}

/**
 * Handles several applicants at once and skips ids that have not applied. A full list matters just
 * for agreeing; such an application stays in place for later.
 */
function answer(player: Player, type: number, ids: readonly string[]) {
  const names: string[] = [];
  let tipId = 0;
  for (const other of player.game.findCharacters(ids)) {
    if (!relationsOf(player).applicants.includes(other.id)) continue;
    // Checked anew for each applicant, because befriend has lengthened the lists. A player with 49
    // friends who accepts two gets the first, and the second meets MY_LIST_FULL.
    const full = type === AGREE ? fullList(player, other) : 0;
    // Keeps the first tip and ignores later ones.
    tipId ||= full;
    if (full) continue;
    removeFrom(relationsOf(player).applicants, other.id);
    if (type === AGREE) {
      befriend(player, other);
      names.push(other.common.name);
    }
    other.send(msg.SC619_NoticeFriendResultSchema, { type, name: player.common.name });
    // befriend may have removed an application that the player had sent to the other, so the
    // other's list is sent again.
    showApplications(other);
  }
  // One accepted applicant is enough for SUCCESS, even if a tip about a full list goes along.
  // Refusing collects neither names nor a tip and therefore succeeds too.
  player.send(msg.SC608_FriendRequestSchema, {
    result: names.length || !tipId ? SUCCESS : FAILURE,
    type,
    name: names,
    tipId,
  });
}

function showApplications(player: Player) {
  const list = player.game.findCharacters(relationsOf(player).applicants).map(describe);
  player.send(msg.SC624_FriendApplyListSchema, { list });
}

export const messages = [
  onQuestion(msg.CS610_FriendListSchema, (player) => {
    const { friends, blacklist } = relationsOf(player);
    player.send(msg.SC610_FriendListSchema, {
      result: SUCCESS,
      friendList: player.game.findCharacters(friends).map(describe),
      blackList: player.game.findCharacters(blacklist).map(describe),
    });
  }),

  on(msg.CS624_FriendApplyListSchema, showApplications),

  on(msg.CS601_AddRelationSchema, (player, { name, type }) => {
    const { game } = player;
    // The search leaves the player himself out, so his own name ends in the NOBODY tip.
    const other = game.look(() => game.characters.find((one) => one !== player && one.common.name === name));
    // A type that is neither FRIEND nor BLACKLIST makes both branches false and is answered with
    // FAILURE.
    const isDone = other
      ? (type === FRIEND && apply(player, other)) || (type === BLACKLIST && shun(player, other))
      : refuse(player, Tip.NOBODY);
    player.send(msg.SC601_AddRelationSchema, {
      result: isDone ? SUCCESS : FAILURE,
      type,
      name: other?.common.name,
    });
    // The resident answers through the same path as a player, so this must follow apply, which
    // stores the application. If none was stored, answer skips the player and no friendship
    // arises.
    if (isDone && other && type === FRIEND && isResident(other)) answer(other, AGREE, [player.id]);
  }),

  on(msg.CS603_DeleteRelationSchema, (player, { id, type }) => {
    const other = player.game.character(id);
    // Ending a friendship changes both sides and notifies the other; taking somebody off the
    // blacklist changes just the player's own list.
    const isDone =
      !!other &&
      (type === FRIEND
        ? unfriend(player, other)
        : type === BLACKLIST && removeFrom(relationsOf(player).blacklist, id));
    player.send(msg.SC603_DeleteRelationSchema, {
      result: isDone ? SUCCESS : FAILURE,
      type,
      id: other?.id,
      name: other?.common.name,
    });
  }),

  on(msg.CS608_FriendRequestSchema, (player, { type, id }) =>
    answer(player, type === AGREE ? AGREE : REFUSE, id),
  ),
];

function tellFriends(player: Player, online: boolean) {
  // The player's own list suffices to find everybody concerned, since befriend and unfriend keep
  // both sides equal.
  for (const friend of player.game.findCharacters(relationsOf(player).friends))
    friend.send(msg.SC616_NoticeFriendOnlineSchema, { id: player.id, name: player.common.name, online });
}

export const appeared = (player: Player) => tellFriends(player, true);
export const away = (player: Player) => tellFriends(player, false);
