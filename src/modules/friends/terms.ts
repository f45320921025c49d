// What client, rows and realm agree on.

/** A window that no other feature opens. */
export const FRIEND_APPLICATION = 'Friend_application';

/** The notice button of somebody who wants to be a friend. */
export const NOTICE_BUTTON_4 = 4;

export const friendDots = { messages: 'Friend_Message', applications: 'Friend_Application' } as const;

/** Whose lines are unread: ids among the player's settings on the server, apart from the rows of "Set_1". */
export const UNREAD = 10_008;

export const FriendTip = {
  EMPTY: 44,
  OFFLINE: 85,
  DELETED: 237,
  BLACKLISTED: 238,
  DELETED_BY: 239,
  ASKED: 240,
  NOT_ASKED: 241,
  OFFLINE_FOR_TEAM: 242,
  LOGGED_IN: 243,
  LOGGED_OUT: 244,
  OFFLINE_FOR_FAMILY: 250,
  ASK_DELETE: 252,
  ASK_BLACKLIST: 255,
  AGREED: 259,
  REFUSED: 260,
  PARDONED: 270,
  HIS_CLOSED: 272,
  TEAM_FULL: 277,
  HE_HAS_NO_TEAM: 278,
  HE_IS_NO_CAPTAIN: 279,
  CAPTAIN_OFFLINE: 280,
  IN_FAMILY: 286,
  HE_IS_IN_FAMILY: 287,
  NO_FAMILY: 288,
  ASK_FAMILY: 289,
  SELF_AS_FRIEND: 319,
  FRIEND_ALREADY: 320,
  SELF_AS_FOE: 321,
  MINE_CLOSED: 322,
  BLACKLISTED_ALREADY: 323,
  ASK_EXPEL: 785,
  NOBODY: 18_200,
  MY_LIST_FULL: 18_201,
  HIS_LIST_FULL: 18_202,
} as const;

/** The notice button of an invitation to a guild. */
export const NOTICE_BUTTON_7 = 7;
