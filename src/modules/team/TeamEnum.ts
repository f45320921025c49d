import type { TeamMemberData } from '#proto/team';
import { names } from '../../core/names';

/** The notice button of an invitation to a team. */
export const NOTICE_BUTTON_6 = 6;

export const TeamEnum = {
  /** The buttons below the team pages. */
  AUTHORITY_TYPE: names([
    'CREATE_TEAM',
    'APPLY_LIST',
    'BREAK_TEAM',
    'KICK_OUT',
    'LEAVE_TEAM',
    'TRANSFER_CAPTAIN',
    'RECRUIT',
  ]),
  TRACK_TYPE: names(['INVITE_TEAM']),
  /** How invitations and applications are answered: the values of the setting `TEAM_ACCEPT`. */
  MODE: { REFUSE: '1', MANUAL: '2', AUTO: '3' },
} as const;

/** An empty seat. */
export interface TeamTrackData {
  readonly _type: keyof typeof TeamEnum.TRACK_TYPE;
}

export type Seat = TeamMemberData | TeamTrackData;

export interface TeamAuthorityData {
  readonly _type: keyof typeof TeamEnum.AUTHORITY_TYPE;
  /** Whom it would kick, or make captain. */
  readonly _data?: TeamMemberData;
}

/** Lit while applications wait. */
export const TEAM_DOT = 'Team_Apply';

/** The chat's line that calls for members. */
export const RECRUIT_LINE = 18_210;

export const TeamTip = {
  KICKED_OUT: 169,
  HE_JOINED: 170,
  I_JOINED: 171,
  INVITATION_REFUSED: 172,
  ASK_JOIN: 173,
  HE_APPLIES: 174,
  APPLICATION_REFUSED: 175,
  HE_LEFT: 176,
  ASK_KICK: 177,
  ASK_TRANSFER: 178,
  HE_WAS_KICKED: 179,
  NOT_CAPTAIN: 180,
  IN_TEAM: 181,
  CREATED: 182,
  CANNOT_JOIN: 183,
  I_LEFT: 193,
  APPLIED: 194,
  DISSOLVED: 195,
  TOO_LOW_TO_CREATE: 206,
  HE_IS_TOO_LOW: 207,
  NO_APPLICATIONS: 214,
  ASK_DISSOLVE: 217,
  I_LEAD: 221,
  HE_LEADS: 222,
  INVITED: 231,
  BLACKLISTED: 247,
  HE_INVITES: 271,
  HE_IS_IN_TEAM: 276,
  NOT_HERE: 373,
  TOO_LOW: 382,
  NOT_NEARBY: 385,
  RECRUITED: 509,
  CANNOT_RECRUIT: 510,
  RECRUIT_WAIT: 511,
  FULL: 529,
  GONE: 18_210,
} as const;
