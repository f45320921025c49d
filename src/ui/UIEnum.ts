import { Browser } from '../kit/host/Browser';

/**
 * The names of the windows. The part before "_" is the window's atlas; a name with "_" is a pop-up that shares
 * it, and stays off the back stack.
 */
const windows = {
  LOADING: 'Start_loading',
  ALERT: 'Start_alert',
  CREATE_ROLE: 'prevLoad_createRole',

  BEGIN_GAME: 'BeginGame',
  GOLD_EQUIPMENT: 'GoldEquipment',
  EQUIPMENT_COLLECTION: 'EquipmentCollection',
  GET_EQUIPMENTCOLLECTION_RESULT: 'EquipmentCollection_result',
  GoldEquipmentActivation: 'GoldEquipment_activation',
  LegendSuitActiveTip: 'SuitActivateTip_legend',
  OTHER_GOLD_EQUIPMENT: 'GoldEquipment_other',
  AUTO_TRANSFER: 'AutomaticChange_popup',
  AUTO_USE_PROP: 'Common_autoUseProp',
  SUIT_ACTIVATE_TIP: 'SuitActivateTip_popup',
  ShowNewEquipedItem: 'Common_newEquipedItem',
  BAG: 'Bag',
  EQUIPMENT: 'Equipment',
  EQUIPRECOVERY: 'EquipRecovery',
  FORTIFIERS: 'Fortifiers',
  CHANGEGUISE: 'ChangeGuise',
  ATTRIBUTE: 'Attribute',
  WING: 'Wing',
  OTHERWING: 'Wing_other',
  WEAPONCUT: 'WeaponCut',
  DRAGONEQUIP: 'DragonEquip',
  DUAL_BLADES: 'DualBlades',
  FORGING: 'Forging',
  FORGING_TIPS: 'Forging_tips',
  FORGING_SUPER_STAR: 'Forging_superStar',
  RUNE: 'Rune',
  ROLE_SKILL: 'RoleSkill',
  SKILL_ACTIVATION: 'RoleSkill_activation',
  ZhuanSheng: 'ZhuanSheng',
  ZHUAN_SHENG_RESULT: 'ZhuanSheng_result',
  FenghaoEnter: 'Common_fenghaoEnter',
  VIEW_PLAYER_INFO: 'ViewPlayerInfo',
  PLAYER_BLOOD: 'PlayerBlood_player',
  BOSS_BLOOD: 'PlayerBlood_boss',
  INVINCIBLE_BOSS_BLOOD: 'PlayerBlood_invincibleBoss',
  BUFF: 'Buff_list',
  RELIVE: 'Relive_normal',
  FIELD_BOSS_REVIVE: 'Relive_fieldBoss',

  TREASURE_BOX_SELECT_ITEM: 'Common_treasureBoxSelect',
  ITEM_USE_AWARD: 'Common_itemUseAward',
  CHANGE_NAME: 'Common_changeName',
  USE_DICE: 'UseDice_roll',
  REWARD_PROMPT: 'rewardPrompt_popup',
  MAP_ENTER_TIP: 'MapEnter_advice',
  LOW_HEALTH: 'Tipscommon_lowHealth',
  GOLD_REWARD_TIP: 'Tipscommon_bounty',
  SUIT_TIPS: 'Tipscommon_suits',
  WING_SUIT_TIPS: 'Tipscommon_wingSuits',
  LEGEND_TIP: 'Tipscommon_legend',
  LEGEND_SUIT_TIP: 'Tipscommon_legendSuits',
  SKILL_TIP: 'Tipscommon_skill',
  USE_ITEM_TIP: 'Tipscommon_useItem',
  SWORD_RATE_UP: 'Tipscommon_swordRateUp',
  SWORD_TIP: 'Tipscommon_sword',
  HAND_BOOK_TIP: 'Tipscommon_handBook',
  TEXT_TIP: 'Tipscommon_text',
  CHARGE_TIP: 'Tipscommon_charge',
  TASK_TIP: 'Tipscommon_task',

  SET: 'Set',
  SYS_OPEN: 'SysOpen_popup',
  STRATEGY: 'Strategy',
  GM_COMMAND: 'Common_gmCommand',
  MICRO_CLIENT: 'MicroClient',
  ZEMLO_QUN: 'ZemloQun',

  LITTLE_MAP: 'LittleMap',
  MAP_ENTER_LGF: 'MapEnter_lgf',
  FightBackAlert: 'GameMain_fightBackAlert',
  GAMEREST: 'GameMain_rest',

  FRIEND: 'Friend',
  FRIEND_APPLICATION: 'Friend_application',
  FRIEND_CHAT: 'Chat_friend',
  PLAYER_OPTIONS: 'Friend_options',
  CHAT: 'Chat',
  EMAIL: 'Email',
  Talk: 'Talk',
  NPC_ENTER: 'NpcEnter',
  TRADE: 'Trade',
  CHECK_PLAYER: 'Chat_player',

  FAMILY: 'Family',
  FAMILYNOIN: 'FamilyNoin',
  FAMILY_WELCOME: 'Family_welcome',
  FAMILY_NOTICE: 'Family_notice',
  FAMILY_HONGBAO_DETAIL: 'Family_hongbaoDetail',
  FAMILY_FENGMO_RESULT: 'Family_fengmoResult',
  FamilyHelp: 'FamilyHelp',
  FamilyHelpSend: 'FamilyHelp_send',
  FamilyHelpThanksReceive: 'FamilyHelp_thanks',

  COPY_HALL: 'CopyHall',
  DIAMOND_COPY: 'DiamondCopy',
  EXP_TRAIL: 'ExpTrail',
  ExpTrailTip: 'ExpTrail_tip',
  ExpBuffActive: 'ExpTrail_buffs',
  VipCopyTip: 'CopyHall_vipTip',
  CopyReady: 'GameMain_copyReady',
  EXP_COPY_TRACK: 'ExpCopyTrack',
  EXP_COPY_COUNT_DOWN: 'ExpCopyTrack_countDown',
  EXP_TRAIL_SETTLE: 'ExpTrailSettle_trail',
  VIP_COPY_RESULT: 'OfficialCopyTrack_result',
  TRIAL_COPY_FAIL: 'OfficialCopyTrack_fail',
  TRIAL_COPY_PASS: 'OfficialCopyTrack_pass',
  EXP_COPY_VICTORY: 'ExpTrailSettle_victory',
  COPY_SETTLE_ACCOUNTS: 'CopySettle_accounts',
  COPY_SETTLE_SWEEP: 'CopySettle_sweep',
  DEMON_TOWER: 'DemonTower_talk',

  BATTLE_BOSS: 'BattleBoss',
  BOSSBATTLETIP: 'BossBattleTip_popup',
  BOSS_DIAMOND: 'DiamondResoure_popup',
  FIELD_BOSS_TRACK: 'ActivityTrack_fieldBoss',
  FIELD_BOSS_END: 'Common_fieldBossEnd',
  FIELD_BOSS_HELP_SUCCESS: 'Common_bossHelpSuccess',
  PERSONAL_BOSS_REWARD: 'Common_personalBossReward',
  PERSONAL_BOSS_FAIL: 'Common_personalBossFail',
  FIRE_BOSS: 'FireBoss',
  TREASURE_MAP_ENTER: 'TreasureMapUse_enter',
  TREASURE_MAP_USE: 'TreasureMapUse_use',
  TREASURE_MAP_END: 'Common_treasureMapEnd',

  CAIJI_LOAD: 'Caiji_progress',
  TASK_ZX_AWARD: 'Task_award',
  BOUNTY_TASK: 'BountyTask',
  BountyTaskTrackTip: 'BountyTask_track',
  TARGET: 'Target',
  TARGET_SYSTEM: 'TargetSystem_popup',
  LI_LIAN: 'VipLiLian',
  LilianTip: 'VipLiLian_tip',
  COURSE: 'CourseTask',

  DAILY: 'Daily',
  YABIAO: 'Yabiao',
  ACTIVITY_REWARD: 'Yabiao_reward',
  ARENA_END: 'Arena_End',
  ARENA_RANK: 'ArenaRank',
  PEAKRANK: 'PeakRank',
  MAIN_POSITION_REDPACKET: 'PositionRedpacket_hud',
  OFFICIAL_ACTIVED: 'PositionRedpacket_actived',
  OFFICIAL_RECORD: 'PositionRedpacket_record',
  NEW_ACTIVITY: 'NewActivity_open',

  PET: 'Pet',
  PET_SKILL_TIP: 'Pet_skillTip',
  PET_INVALID: 'PetInvalid_popup',
  /** The red-dot keys of the timed pet offers begin with this name. */
  PET_LIMIT: 'PetLimit',
  PETLEASE: 'PetLease',
  GET_AVATAR: 'GetAvatar_popup',
  HORSE_MODULE: 'Horse',
  HORSE_SUIT: 'HorseSuit',
  FASHION: 'Fashion',
  SHENQI: 'Shenqi',
  Shengwu: 'Shengwu',
  BLESS_MODULE: 'Bless',

  SWORD_ITEM: 'Sword_item',
  SWORD_RESOLVE: 'Sword_resolve',
  KNIFE_SOUL: 'KnifeSoul',
  GOD_POWER: 'GodPower',
  OTHER_GOD_POWER: 'GodPower_other',

  SHOP: 'Shop',
  SHOP_BUY: 'Shop_buy',
  FAST_BUY: 'Tipscommon_fastBuy',
  BUY_COUNT: 'Tipscommon_buyCount',
  FAST_EXCHANGE: 'Tipscommon_fastExchange',
  MARKET: 'Market',
  MARKET_BUY: 'Market_buy',
  MARKET_SALE: 'Market_sale',
  TO_SALE_BUY: 'ToSaleBuy_tip',
  GOLD_RECOVERY: 'GoldRecovery',
  MAGIC_BOX: 'MagicBox',

  VIP: 'VIP',
  GET_VIP: 'VIP_get',
  NOBLE: 'Noble',
  HANDBOOK: 'HandBook',
  PRIVILEGE: 'Privilege',
  PREVILEGEEXPIRE: 'Privilege_expire',
  REWARDCARD: 'RewardCard',
  WEEK_MONTH_CARD: 'WeekMonthCard',
  WEEK_MONTH_CARD_EXPIRE: 'WeekMonthCard_expire',

  FULI: 'Fuli',
  FULI_AWARDVIEW: 'Fuli_levelReward',
  GOLD_REWARD: 'GoldReward',
  PREMIUM_GIFT_BAG: 'PremiumGiftBag',

  OPERATION_ACTIVITY: 'OperationActivity',
  OPERATION_EXCHANGE: 'OperationActivity_exchange',
  OPEN_ACTIVITY: 'OpenActivity',
  GAME_ACTIVITY: 'GameActivity',
  HefuActivity: 'HefuActivity',
  HefuSports: 'HefuSports',
  DOUBLE_EDGED_ACTIVITY: 'DoubleEdgedActivity',
  CARNIVAL_TARGET: 'CarnivalTarget',
  Long_Zhuang_Activity: 'LongZhuangActivity',
  PUSH_ACTIVITY: 'PushActivity',
  PUSH_ACTIVITY_AWARD: 'PushActivity_award',
  ACTIVITY_PUSH: 'ActivityPush_popup',
  BLOOD_RETURN: 'BloodReturn',

  FIRST_CHARGE: 'FirstCharge',
  INVEST: 'Invest',
  DAILY_PREFERENTIAL: 'DailyPreferential',
  EARN_DIAMOND: 'EarnDiamond',
  LIMITGIFT: 'LimitGift',
  TargetGiftBag: 'TargetGiftBag',
  NewTehui: 'NewTehui',

  TREASURE: 'Treasure',
  TURNPLATE: 'Turnplate',
  LUCK_BOX_SHOW: 'LuckBox_show',
  LUCKYBOOM: 'LuckyBoom_hud',
  LUCKYBOOMDROP: 'LuckyBoom_drop',
  LUCKY_BOOM_NOTICE: 'LuckyBoom_notice',
  RED_PACKET_DROP: 'RedPacketDrop_popup',

  CROSS_HALL: 'CrossHall',
  EMPYREAL_TRACK: 'Empyreal_track',
  EMPYREAL_SETTLE_ACCOUNTS: 'Empyreal_settle',
  SHOBAK_SHOW: 'ShobakShow',
  ORDER_WAR: 'OrderWar',
  NEW_AT_RANK: 'NewAtRank',
  /** A publishing platform's own window; this client has none. */
  SDKMAIN: 'SDKMain',
} as const;

export const UIEnum = {
  ...windows,

  // Atlases that several windows share.
  START: 'Start',
  QOBRIN_COMMON: 'QobrinCommon',

  /** Scale of small windows and dialogs, as far as the stage has room: fingers need larger buttons than a mouse. */
  uiScale: Browser.onDesktop ? 1.15 : 1.3,

  /** Windows without an atlas of their own: nothing is loaded for them but their code. */
  ignoreLoad: new Set<string>([windows.VIEW_PLAYER_INFO]),

  /** Windows whose opening by themselves waits for a normal map. */
  preventCopyAutoShowPanel: [windows.TargetGiftBag] as readonly string[],
};

/** Names of windows that are opened by name and shown by class as well. */
export const MdrEnum = {
  FamilyHongbaoMediator: 'Family_hongbao',
} as const;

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
