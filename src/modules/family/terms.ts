// What client and realm agree on.
import { names } from '../../core/names';

/** Windows that no other feature opens. */
export const FAMILY_WELCOME = 'Family_welcome';
export const FAMILY_NOTICE = 'Family_notice';
export const FAMILY_HONGBAO_DETAIL = 'Family_hongbaoDetail';

/** The notice button of a welcome. */
export const NOTICE_BUTTON_20 = 20;

/** The notice button of a new notice. */
export const NOTICE_BUTTON_22 = 22;

/** A smaller number is a higher position. */
export const FamilyPosition = {
  LEADER: 1,
  VICE_LEADER: 2,
  ELDER: 3,
  HALL_MASTER: 4,
  ELITE: 5,
  NORMAL: 6,
} as const;

/** The rights that positions have. */
export const FamilyQuanxian = {
  UPGRADE: 1,
  SAW_APPLY: 2,
  KICK_MEMBER: 3,
  EDIT_NOTICE: 4,
  EDIT_NAME: 5,
  EDIT_POSITION: 6,
  TRANSFER_POSITION: 7,
} as const;

export const FamilyApplyStatus = names(['NONE', 'IS_APPLY', 'CAN_NOT', 'FULL', 'PUNISH']);
export type FamilyApplyStatus = keyof typeof FamilyApplyStatus;

/** Their parameters: a name; a name; who appoints, whom, and the position; the level. */
export const FamilyEventType = { JOIN: 1, EXIT: 2, CHANGE_POSITION: 3, UPGRADE: 4 } as const;

export const MemberChange = { JOINED: 0, LEFT: 1, CHANGED: 2 } as const;
export const ApplicationAnswer = { AGREE: 0, REFUSE: 1 } as const;
export const InvitationAnswer = { ACCEPT: 1, REFUSE: 2 } as const;
export const HongbaoRecordType = { TAKEN: 1, GIVEN: 2 } as const;
/** What the amount in a red packet's detail popup is. */
export const HongbaoDetail = { JUST_TAKEN: 1, TODAY: 2 } as const;

/** The share value that a world boss or a guild task brings to the whole guild. */
export const ShareValue = { BOSS: 10, TASK: 2 } as const;

/** Minutes for which who has left a guild can join none. */
export const PENALTY_MINUTES = 30;

/** The `type` of an application; any other takes it back. */
export const APPLY = 1;
/** The `msg` with which a full guild refuses an application. */
export const REFUSED_AS_FULL = '217';
export const NO_TASK = -1;
/** In characters. */
export const LONGEST_NOTICE = 120;

export const LINK_FAMILY_SHOP = 597;
/** The step of the guide that points at the one-key application. */
export const GUIDE_ONE_KEY = 100_036;

export const FamilyTip = {
  NO_NAME: 74,
  ASK_LEAVE: 82,
  APPLIED: 114,
  IN_FAMILY: 286,
  HE_IS_IN_FAMILY: 287,
  ASK_JOIN: 289,
  INVITED: 290,
  NO_FAMILY: 452,
  ASK_DISSOLVE: 757,
  SHORT_OF_FUNDS: 758,
  MAY_NOT_UPGRADE: 759,
  MAY_NOT_APPOINT: 762,
  ABOVE_APPOINTING: 763,
  MAY_NOT_TRANSFER: 764,
  ABOVE_TRANSFER: 765,
  ASK_TRANSFER: 766,
  MAY_NOT_RENAME: 767,
  MAY_NOT_EDIT_NOTICE: 768,
  MAY_NOT_REVIEW: 769,
  UPGRADED: 775,
  ASK_CREATE: 777,
  ASK_RENAME: 778,
  PACKET_WAITS: 789,
  PACKET_LIMIT: 790,
  PACKET_EMPTY: 791,
  SHORT_OF_ACTIVITY: 793,
  HAS_TASK: 803,
  NO_TASKS_LEFT: 804,
  ASK_GIVE_UP: 805,
  TASK_RULES: 807,
  SHARE_RULES: 877,
  // Only the realm says these.
  PENALTY: 19_100,
  FULL: 19_101,
  BELOW_CONDITIONS: 19_102,
  GONE: 19_103,
  MAY_NOT_EXPEL: 19_104,
  NO_SEAT: 19_105,
  EXPELLED: 19_106,
  OFFLINE: 19_107,
  INVITATION_SENT: 19_108,
  INVITATION_REFUSED: 19_109,
  APPLICATION_REFUSED: 19_110,
  NONE_TO_APPLY: 19_111,
  TOP_LEVEL: 19_112,
  TAKEN_ALREADY: 19_113,
  SHORT_OF_TOP_UP: 19_114,
  TASK_DONE: 19_115,
  HE_IS_LOCKED: 19_116,
  HE_MAY_NOT_JOIN: 19_117,
  NOT_REACHED: 19_118,
  NO_EXTRA: 19_119,
  ASK_REFRESH: 19_120,
  APPOINTED: 19_121,
} as const;

/** Keys of the red dots that the realm lights. */
export const FamilyDot = {
  APPLICATIONS: 'FamilyApplications',
  UPGRADE: 'FamilyUpgrade',
  SALARY: 'FamilySalary',
  PACKETS: 'FamilyPackets',
  SHARE: 'FamilyShare',
  XINFA: 'FamilyXinfa',
  TASK: 'FamilyTask',
} as const;

export interface Demand {
  /** A kind of `ConditionUtils`. */
  readonly kind: string;
  readonly amount: number;
}

/** "consumGold#200" */
export function readDemand(text = ''): Demand {
  const [kind, amount] = text.split('#');
  return { kind, amount: Number(amount) || 0 };
}

/** The two ways to found a guild, from the setting "create". The first always makes one of level 1. */
export function readCreateOptions(text = '') {
  return text.split(';').map((option, index) => {
    const [lv, cost, condition] = option.split(',');
    return { lv: index ? Number(lv) : 1, cost: readDemand(cost), condition: readDemand(condition) };
  });
}

/** Of the n-th paid refresh of the tasks, from the setting "familyTaskRefreshCost": "consumGold;1,5;4,10". */
export function refreshCost(text: string, n: number): Demand {
  const [kind, ...tiers] = text.split(';');
  let amount = 0;
  for (const [threshold, price] of tiers.map((tier) => tier.split(',').map(Number))) {
    if (threshold > n) break;
    amount = price;
  }
  return { kind, amount };
}

/** What a guild asks of those who apply: "40级以上". */
export const conditionText = (least: number, words: (value: number) => string) =>
  least ? `${words(least)}以上` : '不限';

/** A task's id is the level from which it is offered, and two digits more. */
export const TASKS_PER_LEVEL = 100;
/** Names of windows. */
export const MdrEnum = {
  FamilyHongbaoMediator: 'Family_hongbao',
} as const;

/** The server asks the leader whether he leaves, and names who follows him. */
export const GAMEENUM_TIP_ID783 = 783;
