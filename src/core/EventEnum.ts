import { names } from './names';

/** The names of the app-wide events (`MessageManager`), by area. */
export const EventEnum = names([
  // Start-up and login
  'REGISTER_ACCOUNT_COMPLETE',
  'IMPORT_SERVER_COMPLETE',
  'LOGIN_SERVER_LIST',
  /** The account has no character on the chosen server: the player makes one. */
  'CREATE_CHARACTER',
  'START_LOAD_RES',
  'LOGIN_CHECK_SUCCESS',
  /** The running game has its connection back: log the player in again. */
  'RECONNECT_CHECK_SUCCESS',
  'LOAD_PROGRESS',
  'LOADING_TIP',
  /** The loading screen gives way, so that alerts show above it. */
  'LOADING_ZORDER',
  'USER_DATA_COMPLETED',
  /** After `USER_DATA_COMPLETED` of a reconnect: drop what is not the player's own, and ask for the rest again. */
  'RECONNECTED',
  /** All that was asked for with `RECONNECTED` is there: until then the bag, for one, is empty. */
  'RESUMED',
  /** The server's clock, or the device's own, was set: what waits on the page's timers has to look again. */
  'SERVER_TIME_LEAPT',
  /** The server has sent a tip, which is how it refuses a request. */
  'SERVER_TIP',
  /** The stage stands: load the player's map. With the login reply. */
  'ENTER_MAP',
  'ENTER_GAME',
  // The scene
  /** The server sends the player to a map: it begins to load. */
  'SWITCH_MAP',
  /** The map is there, with the player on it. */
  'MAP_COMPLETED',
  /** The map that was just left was a dungeon. */
  'Exit_COPY',
  'MAP_TRAIL_EXIT',
  /** The layer of `layUiLimitContainer` looks whether it is to be seen. */
  'CheckIsHideUILimitContainer',
  'CHANGE_SELECT',
  /** The list of those who hit the player changed. */
  'CHANGE_HURT_ME_ID',
  /** The player's own character sets out, goes a step, is stopped, or arrives; the last two with its key. */
  'MAIN_CHAR_START',
  'MAIN_CHAR_MOVE',
  'MAIN_CHAR_STOP',
  'MAIN_CHAR_ARRIVE',
  'MY_POS_CHANGE',
  /** The player's character has come into another trigger area. */
  'MAIN_CHAR_CHANGE_AREA',
  /** It stands: the way that was drawn for it goes. */
  'CLEAR_MOVE_PATH',
  'UPDATE_MOVE_PATH',
  'UPDATE_TEAM_MEMBER',
  'GET_VIP_XY',
  /** The player has changed whom he wants to see, or his team or guild has changed. */
  'SPRITE_CHANGE_BLOCK',
  /** The life of a boss changed. */
  'BOSS_BLOOD',
  /** The life of a player changed. */
  'PLAYER_BLOOD',
  /** A target's bar has come, or gone. */
  'UPDATE_MAIN_MENU_STATE',
  'UPDATE_MAIN_MENU_STATE_DELAY',
  /** The top menu was folded or unfolded. */
  'MAIN_MENU_TURNED',
  /** Somebody has come, gone, died or risen. */
  'CHANGE_SPRITE',
  /** The cool-down of a skill changed; with its id. */
  'SKILL_CD_UPDATE',
  /** A result has hurt somebody; the second when the player dealt or took that. */
  'SCENE_OBJ_HURT',
  'HURT_OTHER_OR_ME',
  /** Somebody has gone out of sight; with his id. */
  'NOTICE_TO_LEAVE',
  /** The player has killed another; with that one's name. */
  'MY_KILL_OTHER',
  'NEW_DAY',
  /** The joystick opens under a held press, and closes with it. */
  'ROCK_MOUSE_DOWN',
  'ROCK_MOUSE_UP',
  'STOP_AUTO_MOVE',
  'STOP_AUTO_FIGHT',
  'START_AUTO_FIGHT',
  'START_AUTO_YABIAO',
  'STOP_AUTO_YABIAO',
  /** The scroll of random travel was used: its button stops glowing. */
  'RANDOM_BTN_EFFECT',
  /** Icons of activities that the server closed; with the list of their ids. */
  'ACTIVITY_PRE_ICON_HIDE',
  // What the player holds
  /** The server told all that lies in a container. */
  'BAG_INIT',
  /** Held items changed; with the server's message. */
  'BAG_CHANGE',
  /** Worn equipment changed; with the number of its container. */
  'EQUIP_CHANGE',
  'WING_UPDATE',
  'WING_ADD',
  'WING_PUT',
  'WING_UNLOAD',
  'WING_EATDAN',
  /** The player put on a piece; with its template. */
  'EQUIP_PUTON',
  /** The same for the window that celebrates new pieces; with the template's id. */
  'ONEQIUP_SHOWNEW',
  /** A piece completed a suit. */
  'SHOW_EQUIP_SUIT_TIP',
  /** Recycling has ended. */
  'RECYCLE_RESULT',
  'EQUIP_RECYCLE',
  'EQUIP_RECYCLE_CLOSE',
  'AUTO_RECYCLE',
  'AUTO_RECYCLE_SWITCHED',
  'DICE_PROPERTY_INFO',
  'HANDBOOK_UP',
  'BUY_GOODS',
  /** The shop's counts of purchases, the goods of one shop, the counts of the daily specials. */
  'LIMIT_SHOP_COUNT',
  'SHOW_SHOP_ID_LIST',
  'MEIRITEHUI_SHOP_COUNT',
  /** How many quick exchanges are left: when asked, and after one. */
  'FAST_EXCHANGE_INFO',
  'FAST_EXCHANGE',
  /** A treasure map was bought; with its id. */
  'GET_TREASURE_MAP',
  'GOLD_EQUIPMENT_UPDATE',
  'GOLD_EQUIPMENT_UPLEVEL',
  'SWORD_UPDATE',
  'SWORD_UNLOCK',
  'SWORD_UP',
  /** The warehouse page asks to be closed. */
  'Warehouse_Hide',
  /** The character beside the bag comes back (true), or gives way to the warehouse. */
  'EQUIPMEDIATOR_SHOW_HIDE_CHAR',
  /** The items of the quick slots changed. */
  'SKILL_PROPS_UPDATE',
  // The player, as the server tells it
  /** The amount is to be shown: after the coins of a gain have flown to it. */
  'UPDATE_GOLD',
  /** With the change of the amount. */
  'CHANGE_GOLD',
  'UPDATE_BINDMONEY',
  'UPDATE_HEAVENLYCOIN',
  'UPDATE_SAND_SCORE',
  'EMPYREAL_UPDATE_RANK',
  'EMPYREAL_UPDATE_MY_RANK_INFO',
  'SHOBAK_SHOW_INFO',
  'SHOBAK_TRACK_INFO',
  'SHOBAK_REWARD_INFO',
  'ORDER_WAR_INFO',
  'ORDER_WAR_TASK',
  'UPDATE_HP',
  'UPDATE_MP',
  'UPDATE_EXP',
  'UPDATE_NEED_EXP',
  'UPDATE_LV',
  /** The notice of a change of power has ended: the numbers follow now. */
  'UPDATE_POWER',
  /** For the notices of growth. */
  'LEVELS_GAINED',
  'PROPERTIES_RAISED',
  'POWER_CHANGED',
  'UPDATE_SKILL_GIFTBAG_ICON',
  'VIEW_PLAYER_INFO',
  'GET_SHENBING_INFO',
  'ACTIVATE_SHENBING_INFO',
  'SHENBING_GIFT',

  // Offers
  'FIRST_TOPUP_INFO',
  'FIRSTCHAR_TIPS',
  'LIMITGIFT_INFO',
  'LIMITGIFT_RESULT',
  'ZHANLING_INFO',
  'ZHANLING_REWARD',
  'ZHANLING_TASK',
  'ZHANLING_BASE_INFO',
  'INVEST_INFO',
  'DAILY_PRE_BUY_INFO',
  'DAILY_PRE_EXCHANGE_INFO',
  'GetTargetGiftBagInfo',
  'DrawTargetGiftBagReward',
  'TargetGiftBagNotice',

  'GET_DUALBLADES_INFO',
  'DUALBLADES_RESULT',
  'KNIFESOUL_INFO',
  'UP_KNIFESOUL_INFO',
  /** Any of the player's properties changed. */
  'UPDATE_ROLE_ATTRI',
  'LILIAN_VALUE',
  'BAG_EXTENDS_GIRD',
  'UPDATE_MY_AVATAR',
  'RIDE_STATE',
  'LEAD_RELIVE',
  'CHANGE_PK_MODE',
  'CHANGE_ROLE_NAME',
  /** The player's guild changed; he has left it; anybody's guild changed. */
  'FAMILY_ATTRIBUTE',
  'FAMILY_EXIT',
  'FAMILY_Change',
  'FAMILY_GetFamilyHelpInfo',
  'FAMILY_FamilyHelpJoinOrOutHelp',
  'FAMILY_UpdateFamilyHelpInfo',
  // Windows and stage
  /** The player clicked something; with the name of the node. */
  'CLICK_TARGET',
  'UPDATE_STAGE_DISPLAY',
  'HIDE_ALL_WINDOWS',
  /** A window's view came onto the stage, or left it: with the name of the page (`mdrName`). */
  'SHOW_MDR',
  'HIDE_MDR',
  /** A window that covers the main screen opened or closed: its parts look whether they are to be seen. */
  'SHOW_OR_HIDE_MAIN',
  /** Windows begin or end to wait for their pictures and code; with the number of those that wait. */
  'WINDOWS_LOADING',
  /** The back button of a window was pressed; with the window. */
  'BACK',
  /** Closes the question of a tip; with its `tipId`. */
  'HIDE_ALERT',
  'SHOW_TV',
  'GET_GOLD_REWARD_INFO',
  /** A red dot changed. */
  'NOTICE_OPERATE',
  /** The player touched a locked place of the bag. */
  'BUY_BAG_CELLS',
  // Tips and notices
  // Settings, unlocking and the guide
  /** A setting changed, other than sound and music. */
  'GAME_SET',
  /** The defaults of all settings were restored. */
  'GAME_RESET',
  /** The server has answered for a platform's gift; the page has downloaded the desktop client. */
  'PLATFORM_INFO',
  'PLATFORM_UPDATE_LIST',
  /** A system has opened, or its button was switched on or off. */
  'SYS_OPEN_NO_PLAY',
  /** The popup of an opening has ended: its icon is to fly, or the opening is over. */
  'SYS_OPEN_PLAY_FLY_ICON',
  'SYS_OPEN_PLAY_COMPLETE',
  /** Once for each system that opens during the visit, when that has been shown. */
  'SYS_OPENED',
  /** Ends a step of the guide; shows or hides those of the task toolbar; an arrow has gone. */
  'GUIDE_HIDE',
  'GUIDE_TOOLBAR',
  'GUIDE_TO_TASK',
  /** A guide presses the main button of a window for the player. */
  'PET_ONE_KEY_UP',
  'BOUNTY_TASK_OPT',
  'AUTO_INTENSIFY',
  'PERSONAL_AUTO',
  'MATERIAL_COPY_AUTO',
  /** News that a guide may wait for. */
  'RED_PACKET_INIT',
  'RUNE_PUTON',
  'RUNE_LVUP',
  'TREASURE_MAP_CHANGE',
  'TREASURE_MAP_ENTER',
  'NPC_EXCHANGE_INFO',
  'FIRE_BOSS_INFO',
  'PASSION_BUBBLE_POINT',
  'PASSION_BUBBLE_TRACK',
  'TRIAL_COPY_INFO',
  'ENTER_COPY',
  'COPY_INFO_NOTICE',
  'MATERIAL_COPY_UPDATE',
  'EXP_COPY_UPDATE',
  'TRIAL_COPY_EXP_INFO',
  'TRIAL_COPY_EXP_RESULT',
  'TRIAL_COPY_RESULT',
  'TRIAL_COPY_BOSS',
  'VIP_TRIAL_INFO',
  'TIANGUAN_INFO',
  'TIANGUAN_RANK',
  'SWEEP_INFO',
  'TIANGUAN_DRAW_INFO',
  'TIANGUAN_DRAW',
  'TIANGUAN_DAILY_REWARD',
  'REFRESH_MONSTER',
  'CROSS_INFO',
  'BEGING_RUNETOWER',
  'OUT_MAP',
  'DEMON_TOWER_INFO',
  'EXP_LEVEL_PANEL',
  'EXP_LEVEL_UPDATE',
  /** The server has new advice for the player. */
  'GameGuideUpdate',
  /** A ranking has come. */
  'RANK_INFO',
  'RANK_MOBAI',
  /** Darkens the map and the main screen, or ends that. */
  'SCENE_MASK',
  // Fights and skills
  /** A skill was learned, or the levels of the branches have come; a branch was raised; another was selected. */
  'ROLE_SKILL_UPDATE',
  'ROLE_SKILL_UPDATE_LEVEL',
  'ROLE_SKILL_UPDATE_TYPE',
  /** The skill books that are worn, and those collected. */
  'SKILL_SECRET_UPDATE',
  'SKILL_SECRET_TUJIAN_UPDATE',
  /** The slots of the quick bar have changed. */
  'SKILL_SHORTCUT_UPDATE',
  /** Opens the revive window. */
  'SHOW_RELIVE',
  // Buffs
  /** A buff of anybody has come, changed or gone. */
  'BUFF_EVENT_UPDATE',
  /** One was renewed or stacked, or the dice's bonuses have changed. */
  'UPDATE_BUFF_COUNT',
  /** The server has told of one of the player's; for the second, of one that gives more experience. */
  'UPDATE_MY_BUFF',
  'UPDATE_EXPAddRate',
  // Automatic play and drops
  'START_AUTO_MOVE',
  // The main screen
  /** A menu button's icon changed (`dynamicIcon`), or its mark. */
  'SYS_OPEN_CHANGE_ICON',
  'SYS_OPEN_CHANGE_MARK',
  /** A side button is not to be seen for a while, or again; it keeps its place. */
  'CHANGE_SYS_BTN_STATE',
  /** Activities that are to have a button. */
  'ACTIVITY_PRE_ICON_SHOW',
  /** An escort begins, or is over. */
  'YABIAO_START',
  'YABIAO_END',
  'YABIAO_INFO',
  'GET_BIAOCHE_POS',
  /** A window would open by itself; some wait for a normal map. */
  'TRY_AUTOSHOWPANEL',
  'SOUL_CHANGE',
  'LEGEND_EQUIP_SUIT_ACTIVE',
  /** A notice button is asked for, or taken away. */
  'NOTICE_BUTTON_CHANGE',
  /** The brief chat is to fill itself. */
  'GET_CHAT_MSG',
  /** Grades of the frame rate, from the best. */
  'FPS_GREAT',
  'FPS_GOOD',
  'FPS_BAD',
  'FPS_POOR',
  /** News of the world boss. */
  'QMTL_ZHANWEI_INFO',
  'QMTL_RANK_INFO',
  // Tasks
  /** The server told of the main task; and that it is another, or has another status. */
  'UPDATE_TASK',
  'CHANGE_TASK',
  'UPDATE_ZHI_XIAN_TASK',
  /** A branch task was handed in; with its id. */
  'ZHI_XIAN_TASK_SUBMIT',
  /** The drops that held the main task up are gone. */
  'CONTINUE_TASK',
  /** The player has reached somebody who has something to say. */
  'SELECTED_NPC',
  'BOUNTY_TASK',
  'RECYCLE_TASK',
  'LILIAN_TASK_INFO',
  'TARGET_SYSTEM_INFO',
  /** A course was finished; with its id. */
  'COURSE_TOPO',
  'COURSE_INFO',
  'COURSE_REWARD',
  // Rebirth and other players
  'ZHUAN_SHENG_INFO',
  'ZHUAN_SHENG',
  'ZHUAN_SHENG_STEP',
  // Equipment and wings
  'FENGHAO_INFO',
  'FENGHAO_UP',
  'LEGEND_EQUIP',
  'GEM_INFO',
  'EquipmentCollectInfo',
  'EquipmentCollectActive',
  // Forging, runes and weapon spirits
  'EQUIP_STRENG',
  'STRENG_RESULT',
  'CastingSoul_INFO',
  'CastingSoul_RESULT',
  'UPSTAR_INFO',
  'UPSTAR_RESULT',
  'UPSTAR_SUPER_RESULT',
  'ADDSTART_INFO',
  'LUCK_INIT',
  'LUCK_RESULT',
  'RUNE_UPDATE',
  'RUNE_RESOLVE_SELECT',
  'YAOSHUI_INFO',
  'USE_YAOSHUI',
  'PROP_MIX',
  'FUMO_INFO',
  'FUMO_RESULT',
  'GODCAST_RESULT',
  'LINGMAI_RESULT',
  'GODJEWELRY_INFO',
  'UPGODJEWELRY_RESULT',
  // Pets, mounts and fashion
  'PET_UPDATE',
  'PET_ELVES_UPDATE_STATE',
  'PET_CHANGE_ATTACK_MODE',
  'PET_CHANGE_ATTACK_STATE',
  'PET_NV_SHEN_UPDATE',
  'PET_NV_SHEN_EQUIP',
  'PET_NV_SHEN_SWITCH_GRADE',
  'GET_NEW_AVATAR',
  'HORSE_INFO',
  'HORSE_UP',
  'HORSE_SKIN_INFO',
  'HORSE_SUIT_INFO',
  'HORSE_SUIT_GAINED',
  'FASHION_INFO',
  'FASHION_CHANGE',
  'FASHION_LOSE',
  'FASHION_ACTIVE',
  'CHANGE_GUISE_HONGDIAN',
  'SHENQI_INFO',
  'SHENQI_ACTIVE',
  'SHENQI_ONLINE_REWARD',
  'SHENGWU_INFO',
  'SHENGWUINFO_AGAIN',
  'SHENGWU_ADD',
  'SHENGWU_ACTIVATE_SUCCESS',
  // Shops, market and trade
  'MARKET_ALL_DATA',
  'MARKET_MY_DATA',
  'MARKET_RECORD',
  'I_TRADE_ADD_ITEM',
  'OTHER_TRADE_ADD_ITEM',
  'LOCK_MY_TRADE',
  'LOCK_OTHER_TRADE',
  'ENTER_BEFORE_TRADE',
  'I_CONFIRM_TRADE',
  'TRADE_SUCCESS',
  'TRADE_FAILED',
  'MAGICBOX_UPDATE_LIST',
  'MAGICBOX_UPDATE_START',
  // VIP, nobility and welfare
  'VIP_LEVEL_UPDATE',
  /** The blessing bag has changed, or what the VIP level grants of it. */
  'GetGoldBlessingBagInfo',
  'NOBLE_INFO',
  'PRIVILEGE_INFO',
  'WEEK_MONTH_CARD_INFO',
  'HANDBOOK_INFO',
  'OFFICIAL_RED_PACKET_INFO',
  'GET_OFFICIAL_RED_PACKET',
  'OFFICIAL_RED_PACKET_STATE',
  'CLOSE_RED_PACKET',
  'OFFICIAL_REDPACKET_RECORD',

  // Welfare and gold recovery
  'FULI_PACK_INFO',
  'BLESS_INFO',
  'MONEY_BLESSED',
  'OFFLINE_REVENUE_INFO',
  'ZSRECYCLE_EQUIP_COLLECT_INFO',
  'ZSRECYCLE_EQUIP_COLLECT_RECEIVE',
  'ZSRECYCLE_BOSS_KILL_INFO',
  'ZSRECYCLE_HONGBAO_INFO',
  'ZSRECYCLE_GOLD_RANK_INFO',
  /** The guide beside the gold recovery has opened, or closed. */
  'RED_PACK',
  // Dungeons and bosses
  'RareBossPushPanel',

  // Bosses
  'WORLDBOSS_INFO',
  'WORLDBOSS_TYPE_INDEX',
  'BOSS_DROP_RECORD',
  'PERSONAL_BOSS_INFO',
  'RARE_BOSS_INFO',
  'FIELD_BOSS_INFO',
  'FIELD_BOSS_REMIND_INFO',
  'FIELD_BOSS_ShowInfo',
  'FIELD_BOSS_CHANGE_WUDI',
  'FIELD_BOSS_CHANGE_OWN',
  'OptBossFollowList',
  'BossFollowTipsInfo',
  'BossTipRefresh',

  // Chat, friends, team and mail
  'CHAT_PUSH_MSG',
  'CHAT_RESULT',
  'CHAT_REFUSED',
  'CHAT_ADD_MESSAGE_MSG',
  'CHAT_CLICK_HEAD',
  'CHAT_CLICK_LINK',
  'FRIEND_LSIT_INIT',
  'GET_FRIEND_APPLY',
  'SHOW_FRIEND_CHAT',
  'SHOW_FRIEND_OPEION',
  'UPDATE_FRIEND_CHAT_HONGDIAN',
  'DELETE_FRIEND',
  'CREATE_TEAM',
  'LEAVE_TEAM',
  'TEAM_RESET',
  'UPDATE_APPLY_TEAM',
  'NEARBY_TEAMS',
  'EMAIL_INIT',
  // The guild
  'FAMILY_CREATE',
  'FAMILY_APPLY',
  'FAMILY_INFO',
  'FAMILY_NOTICE',
  'FAMILY_MEMBER_LIST',
  'FAMILY_MEMBER_CHANGE',
  'FAMILY_INFO_CHANGE',
  'FAMILY_APPLY_LIST',
  'FAMILY_LIST',
  'FAMILY_EVENT_RSPD',
  'FAMILY_SALARY_INFO',
  'FAMILY_TASK_INFO',
  'FAMILY_BOSS_INFO',
  'FAMILY_BOSS_GUWU',
  'FAMILY_FENGMO_INFO',
  'FAMILY_REDPACKET_INFO',
  'FAMILY_SHARE_REWARD',
  'FAMILY_SHARE_RANK',
  'FAMILY_XINFA_INFO',
  'FAMILY_FamilyHelpGetReward',
  'GetPostStationInfo',
  'UpdatePostStation',
  // Daily activities, arena and rankings
  'HUOYUEDU_INFO',
  /** A timed activity has no button; with a list of its id. */
  'NEW_ACTIVITY_OPEN',
  'NEW_ACTIVITY_CLOSE',
  'GOD_POWER_INIT',
  'RANK_SWITCH_PAGE',
  'ARENA_INIT',
  'ARENA_MATCH',
  'ARENA_QUICK_CHALLENGE',
  'ARENA_CHALLENGE_REWARD',
  'RESOURCE_RECOVERY',
  'REFRESH_RESOURCE_RECOVERY',
  // Server events, offers and draws
  'ACTIVITY_INFO',
  'ACTIVITY_REWARDSTATE',
  'ACTIVITY_HONGDIAN',
  'SECRET_SHOP_INFO',
  'TREASURE_UPDATE_ID',
  'TREASURE_UPDATE_DATA',
  'TREASURE_ITEM_NUM',
  'TREASURE_RECORD',
  'TREASURE_UPDATE_WISH',
  'TURNPLATE_INFO',
  'TURNPLATE_OPEN',
  'LUCKBOX_ICON',
  'LUCKBOX_INFO',
  'LUCKYBOOM_ICON',
  'LUCKYBOOM_INFO',
  'LUCKYBOOM_NOTICE',
  'TURNPLATE_ACTIVITY_UPDATE',
  'TURNPLATE_ACTIVITY_OPT',
  'PUSH_ACT_AWARD_RESULT',
  // Siege and cross server
]);

/**
 * What events carry, as the arguments of their listeners; one that has no line carries nothing. Who fires an event
 * adds its line, a feature in its `feature.ts`:
 *
 *     declare module '../../core/EventEnum' {
 *       interface EventData { BAG_CHANGE: [change: SC308_ItemChange] }
 *     }
 */
export interface EventData {
  LOAD_PROGRESS: [fraction: number];
  LOADING_TIP: [tip: number];
  CLICK_TARGET: [nodeName: string];
}

export type EventName = keyof typeof EventEnum | keyof EventData;

export type DataOf<K extends EventName> = K extends keyof EventData ? EventData[K] : [];

/** The events that carry nothing. */
export type PlainEvent = { [K in EventName]: DataOf<K> extends [] ? K : never }[EventName];
