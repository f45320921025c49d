import type { StringIntKeyValue } from '#proto/base';
import type { ItemInfo, SC308_ItemChange } from '#proto/item';
import type { SC2_PlayerLogin } from '#proto/login';
import type { PlayerInfo } from '#proto/player';
import type { Load } from './helpers/room';
import type { Place } from './helpers/tiles';
import type { EquipVo } from './tables/EquipVo';

/**
 * The app-wide events (`MessageManager`), with what each carries as the arguments of its listeners.
 *
 * Here stand those that several features share, so that none of them needs the others. Who has one for himself declares
 * it at home: a feature in its `feature.ts`, the layers in `world/events.ts`, `ui/events.ts` and the like.
 *
 *     declare module '../../core/EventEnum' {
 *       interface EventData { SHOW_SHOP_ID_LIST: [reply: SC1142_ShowShopIdList] }
 *     }
 */
export interface EventData {
  // Start-up and login
  LOAD_PROGRESS: [fraction: number];
  LOADING_TIP: [tip: number];
  /** The loading screen gives way, so that alerts show above it. */
  LOADING_ZORDER: [];
  USER_DATA_COMPLETED: [];
  /** After `USER_DATA_COMPLETED` of a reconnect: drop what is not the player's own, and ask for the rest again. */
  RECONNECTED: [];
  /** All that was asked for with `RECONNECTED` is there: until then the bag, for one, is empty. */
  RESUMED: [];
  /** The stage stands: load the player's map. */
  ENTER_MAP: [login: SC2_PlayerLogin];
  ENTER_GAME: [];

  // The page and the server
  /** The server's clock, or the device's own, was set: what waits on the page's timers has to look again. */
  SERVER_TIME_LEAPT: [];
  /** The server has sent a tip, which is how it refuses a request. */
  SERVER_TIP: [id?: number];
  CLICK_TARGET: [nodeName: string];
  UPDATE_STAGE_DISPLAY: [];
  /** A setting changed, other than sound and music. */
  GAME_SET: [key: number];
  /** The defaults of all settings were restored. */
  GAME_RESET: [];

  // The main screen
  /** A menu button's icon changed (`dynamicIcon`). */
  SYS_OPEN_CHANGE_ICON: [menuId: number];
  /** A side button is not to be seen for a while, or again; it keeps its place. */
  CHANGE_SYS_BTN_STATE: [menuId: number, isShow: boolean];
  /** Whoever shows the VIP badge answers where it stands on the stage. */
  GET_VIP_XY: [answer: (badge: Place) => void];
  /** Activities that are to have a button. */
  ACTIVITY_PRE_ICON_SHOW: [activityIds: string[]];
  /** Darkens the map and the main screen, or ends that. */
  SCENE_MASK: [isOn: boolean, alpha?: number];
  /** A line that runs across the screen. */
  SHOW_TV: [text: string, noticeId: number, values: string[]];
  /** The brief chat is to fill itself. */
  GET_CHAT_MSG: [];
  /** The slots of the quick bar have changed. */
  SKILL_SHORTCUT_UPDATE: [];

  // What opens, and the guide
  /** A system has opened; with `shown`, only its button was switched. */
  SYS_OPEN_NO_PLAY: [systemId: number, shown?: boolean];
  /** Once for each system that opens during the visit, when that has been shown. */
  SYS_OPENED: [systemId: number];

  // It presses a window's main button for the player.
  AUTO_INTENSIFY: [];
  AUTO_RECYCLE: [];
  BOUNTY_TASK_OPT: [value: number];
  MATERIAL_COPY_AUTO: [copyId: string];
  PERSONAL_AUTO: [];
  /** A kind of pet and the row to raise it to, joined by ",". */
  PET_ONE_KEY_UP: [target: string];

  // What the player holds
  /** The server told all that lies in a container. */
  BAG_INIT: [];
  BAG_CHANGE: [change: SC308_ItemChange];
  /** The player has seen what his new VIP level grants. */
  VIP_LEVEL_TOLD: [vipLv: number];
  /** The player has taken an offer off the market, perhaps because he wants to keep that. */
  MARKET_WITHDRAWN: [templateId: string];
  /** The bag has changed; at most once a second. */
  BAG_SETTLED: [];
  /** What goes on by itself needs so many free cells. */
  ROOM_WANTED: [gains: readonly Load[]];
  /** The player has gained so many of something, or lost if it is below 0. */
  ITEM_GAINED: [templateId: string, count: number];
  /** A piece has come into the bag that is no better than what is worn; `source` is the container that it came from. */
  PIECE_OUTCLASSED: [piece: ItemInfo, source: number];
  /** Worn equipment changed. */
  EQUIP_CHANGE: [container: number];
  /** A piece lies in a slot of the body, or of a gold-body set, where it took the place of another. */
  PIECE_WORN: [piece: { id: string; position: number }, replacedId: string, goldSet?: number];
  /** The player put on a piece. */
  EQUIP_PUTON: [template: EquipVo];
  /** The character beside the bag comes back, or gives way to the warehouse. */
  EQUIPMEDIATOR_SHOW_HIDE_CHAR: [isShown: boolean];
  GOLD_EQUIPMENT_UPDATE: [];
  /** The amount is to be shown: after the coins of a gain have flown to it. */
  UPDATE_GOLD: [];
  SOUL_CHANGE: [];

  // Shops
  BUY_GOODS: [itemId: string];
  /** How many of each limited good the player has bought. */
  LIMIT_SHOP_COUNT: [];
  /** How many of each daily special he has bought. */
  MEIRITEHUI_SHOP_COUNT: [buyCount: StringIntKeyValue[]];

  // Growth and standing
  /** The notice of a change of power has ended: the numbers follow now. */
  UPDATE_POWER: [];
  ZHUAN_SHENG_INFO: [];
  ZHUAN_SHENG: [];
  UPSTAR_INFO: [];
  RUNE_PUTON: [];
  RUNE_LVUP: [];
  WING_ADD: [];
  HANDBOOK_UP: [];
  /** `kind`: one of `UpdateKind`, none for news of a single pet. The elves fire it too, without a pet. */
  PET_UPDATE: [kind?: number, raisedPetId?: number];
  PET_ELVES_UPDATE_STATE: [page: number];
  VIP_LEVEL_UPDATE: [];
  NOBLE_INFO: [];
  PRIVILEGE_INFO: [];

  /** The player wants to see what lies on him. */
  SHOW_BUFFS: [];
  /** The daily window or the welfare window stands: their pages' news is wanted. */
  DAILY_NEWS_WANTED: [];

  // Tasks
  /** The server told of the main task. */
  UPDATE_TASK: [];
  /** The main task is another, or has another status. */
  CHANGE_TASK: [];
  /** The player has reached something that can be gathered. */
  COLLECT_REACHED: [key: string];
  /** The player has reached somebody who has something to say. */
  SELECTED_NPC: [npcId: number];
  BOUNTY_TASK: [];
  COURSE_INFO: [];
  COURSE_REWARD: [items: StringIntKeyValue[]];
  HUOYUEDU_INFO: [];

  // Dungeons, bosses and the field
  COPY_INFO_NOTICE: [];
  TRIAL_COPY_INFO: [];
  TRIAL_COPY_RESULT: [];
  TIANGUAN_INFO: [];
  RareBossPushPanel: [];
  FIELD_BOSS_CHANGE_WUDI: [];
  FIELD_BOSS_CHANGE_OWN: [];
  /** News of the world boss. */
  QMTL_ZHANWEI_INFO: [];
  TREASURE_MAP_CHANGE: [];
  YABIAO_START: [];
  YABIAO_END: [];

  // Other players
  VIEW_PLAYER_INFO: [player: PlayerInfo];
  FRIEND_LSIT_INIT: [];
  UPDATE_TEAM_MEMBER: [];
  TEAM_RESET: [];
  /** The player is no longer in the guild that he was in. He may be in another. */
  FAMILY_LEFT: [];
  FAMILY_GetFamilyHelpInfo: [];
  FAMILY_FamilyHelpJoinOrOutHelp: [];
  FAMILY_UpdateFamilyHelpInfo: [];
  RANK_INFO: [];
  ARENA_INIT: [];
  RED_PACKET_INIT: [];
  OFFICIAL_RED_PACKET_INFO: [];

  // Events and offers
  ACTIVITY_INFO: [mainId: string];
  /** Without an id, when a reward has become claimable. */
  ACTIVITY_REWARDSTATE: [mainId?: string];
  ACTIVITY_HONGDIAN: [];
  UPDATE_SKILL_GIFTBAG_ICON: [];
}

export type EventName = keyof EventData;

/** The events' names: each is its own value, so there is no list to keep. */
export const EventEnum = new Proxy({}, { get: (_, name) => name }) as { readonly [K in keyof EventData]: K };

/** The events that carry nothing. */
export type PlainEvent = { [K in EventName]: EventData[K] extends [] ? K : never }[EventName];
