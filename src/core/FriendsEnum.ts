import { names } from './names';

export const FriendsEnum = {
  /** What can be done with another player. */
  OPTION_TYPE: names([
    'VIEW_EQUIP',
    'ADD_FRIEND',
    'DELETE_FRIEND',
    'DELETE_ENEMY',
    'ADD_BLACKLIST',
    'REMOVE_BLACKLIST',
    'SEND_MSG',
    'INVITE_TEAM',
    'APPLY_TEAM',
    'INVITE_FAMILY',
    'APPLY_FAMILY',
    'EXPEL_FAMILY',
    'TRADE',
  ]),
  /** The tabs of the friends page, counted from 1. Enemies have none. */
  SELECT_TYPE: { RECENT: 1, FRIEND: 2, BLACKLIST: 3, ENEMY: 4 },
  /** The answer to a friend application. */
  AGREE_TYPE: { AGREE: 1, REFUSE: 2 },
} as const;

export type PlayerOption = keyof typeof FriendsEnum.OPTION_TYPE;

/** A player, as the option menu knows him. A friend's record is one. */
export interface OptPlayerData {
  readonly id: string;
  readonly name: string;
  readonly lv: number;
  readonly sex: number;
  readonly online: boolean;
  readonly vipLv: number;
  readonly power: number;
  readonly teamId: string;
  /** He leads that team. */
  readonly isLeader?: boolean;
  readonly familyId: string;
  readonly familyname: string;
  readonly familyPosition?: number;
  /** The positions in the guild that the player may give him, in the order of their buttons. */
  readonly canOptPositions?: readonly number[];
}
