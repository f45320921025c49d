import { Browser } from '../kit/host/Browser';

/**
 * The names of windows that several features open. One that its feature alone opens has its name there: the key under
 * which the feature's door registers it.
 *
 * The part before "_" is the window's atlas; a name with "_" is a pop-up that shares it, and stays off the back stack.
 */
const windows = {
  LOADING: 'Start_loading',
  ALERT: 'Start_alert',
  CREATE_ROLE: 'prevLoad_createRole',

  AUTO_TRANSFER: 'AutomaticChange_popup',
  AUTO_USE_PROP: 'Common_autoUseProp',
  SUIT_ACTIVATE_TIP: 'SuitActivateTip_popup',
  BAG: 'Bag',
  EQUIPMENT: 'Equipment',
  EQUIPRECOVERY: 'EquipRecovery',
  FORTIFIERS: 'Fortifiers',
  CHANGEGUISE: 'ChangeGuise',
  ATTRIBUTE: 'Attribute',
  DRAGONEQUIP: 'DragonEquip',
  FORGING: 'Forging',
  ZhuanSheng: 'ZhuanSheng',
  VIEW_PLAYER_INFO: 'ViewPlayerInfo',
  BOSS_BLOOD: 'PlayerBlood_boss',
  INVINCIBLE_BOSS_BLOOD: 'PlayerBlood_invincibleBoss',
  BUFF: 'Buff_list',
  RELIVE: 'Relive_normal',
  FIELD_BOSS_REVIVE: 'Relive_fieldBoss',

  CHANGE_NAME: 'Common_changeName',
  WING_SUIT_TIPS: 'Tipscommon_wingSuits',

  SET: 'Set',
  GM_COMMAND: 'Common_gmCommand',

  LITTLE_MAP: 'LittleMap',
  MAP_ENTER_LGF: 'MapEnter_lgf',

  FRIEND: 'Friend',
  FRIEND_CHAT: 'Chat_friend',
  PLAYER_OPTIONS: 'Friend_options',
  Talk: 'Talk',
  NPC_ENTER: 'NpcEnter',
  CHECK_PLAYER: 'Chat_player',

  FAMILY: 'Family',
  FAMILYNOIN: 'FamilyNoin',
  FamilyHelp: 'FamilyHelp',

  COPY_HALL: 'CopyHall',

  BATTLE_BOSS: 'BattleBoss',

  BOUNTY_TASK: 'BountyTask',
  TARGET: 'Target',
  LI_LIAN: 'VipLiLian',

  DAILY: 'Daily',
  PEAKRANK: 'PeakRank',

  PET_SKILL_TIP: 'Pet_skillTip',
  GET_AVATAR: 'GetAvatar_popup',
  HORSE_MODULE: 'Horse',

  KNIFE_SOUL: 'KnifeSoul',
  GOD_POWER: 'GodPower',
  OTHER_GOD_POWER: 'GodPower_other',

  SHOP: 'Shop',
  FAST_BUY: 'Tipscommon_fastBuy',
  BUY_COUNT: 'Tipscommon_buyCount',
  FAST_EXCHANGE: 'Tipscommon_fastExchange',
  GOLD_RECOVERY: 'GoldRecovery',

  VIP: 'VIP',
  NOBLE: 'Noble',
  PRIVILEGE: 'Privilege',

  OPERATION_ACTIVITY: 'OperationActivity',
  OPEN_ACTIVITY: 'OpenActivity',
  ACTIVITY_PUSH: 'ActivityPush_popup',

  FIRST_CHARGE: 'FirstCharge',

  TREASURE: 'Treasure',

  SHOBAK_SHOW: 'ShobakShow',
  /** A publishing platform's own window; this client has none. */
  SDKMAIN: 'SDKMain',
} as const;

export const UIEnum = {
  ...windows,

  // Atlases that several windows share.
  START: 'Start',

  /** Scale of small windows and dialogs, as far as the stage has room: fingers need larger buttons than a mouse. */
  uiScale: Browser.onDesktop ? 1.15 : 1.3,
};

/** Names of atlases. */
export const CommonResEnum = {
  /** What all tooltips show. */
  TIP_COMMON: 'Tipscommon',
} as const;

/** The class behind each window's name. A feature adds its `windows` in its `feature.ts`, with `WindowsOf`. */
export interface Windows {}

export type WindowsOf<T extends Record<string, () => Promise<new () => unknown>>> = {
  [K in keyof T]: InstanceType<Awaited<ReturnType<T[K]>>>;
};
