/**
 * Numbers of the data tables that several features name: links, systems, kinds of maps and the like. One that a feature
 * names alone stands in its `terms.ts`, where the realm finds it, too.
 */
export const GameEnum = {
  /** Who casts: the jobs of characters (as in the schema) and the pet. */
  JOB_TYPE_FUWEN: 1,
  JOB_TYPE_SHOUHU: 2,
  JOB_TYPE_QUMO: 3,
  /** The same jobs as combat calls them: warrior, mage, Taoist. */
  JOB_TYPE_ZHANSHI: 1,
  JOB_TYPE_FASHI: 2,
  JOB_TYPE_DAOSHI: 3,
  JOB_TYPE_PET: 100,

  /** Map types from here on are dungeons. */
  MAP_TYPE_COPY: 1,

  /** Kinds of maps (`copyType` of the map table): a field, and the dungeons. */
  MAP_COPY_TYPE_NORMAL: 0,
  MAP_COPY_TYPE_PRIVATE: 1,
  MAP_COPY_TYPE_ARENA: 2,
  MAP_COPY_TYPE_GOLD_GOD: 3,
  MAP_COPY_TYPE_SHOBAK: 4,
  MAP_COPY_TYPE_DEMON_TOWER: 5,
  MAP_COPY_TYPE_WORLD_FIRST: 6,
  MAP_COPY_TYPE_WORLD_BOSS: 7,
  MAP_COPY_TYPE_RUNE_TOWER: 8,
  MAP_COPY_TYPE_MATERIAL: 9,
  MAP_COPY_TYPE_EXP: 10,
  MAP_COPY_TYPE_TRIAL: 11,
  MAP_COPY_TYPE_LUCKY: 12,
  MAP_COPY_TYPE_EXP_TRAIL: 13,
  MAP_COPY_TYPE_TREASURE: 14,
  MAP_COPY_TYPE_PERSONAL_BOSS: 15,
  MAP_COPY_TYPE_FIELD_BOSS: 16,
  MAP_COPY_TYPE_RARE_BOSS2: 17,
  MAP_COPY_TYPE_FAMILY_FENGMO: 18,
  MAP_COPY_TYPE_FAMILY_BOSS: 19,
  MAP_COPY_TYPE_RARE_BOSS1: 21,
  MAP_COPY_TYPE_RARE_BOSS3: 22,
  MAP_COPY_TYPE_RARE_BOSS4: 23,
  /** Maps of the siege: the castle and its palace. */
  MAP_ID_SHOBAK: '3001',
  MAP_ID_SHOBAK_PALACE: '3002',

  /** Who moves the player: the player's own hand, or a kind of automatic play. */
  HAND_CONTROL: 0,
  AUTO_FIGHT: 1,
  AUTO_MOVE: 2,
  AUTO_YABIAO: 3,
  AUTO_STAY: 4,
  /** What an automatic walk leads to: a place, a person, something to gather, a monster. */
  AUTO_MOVE_POS: 0,
  AUTO_MOVE_USE: 1,
  AUTO_MOVE_CAIJI: 2,
  AUTO_MOVE_KILL: 3,
  /** An automatic walk ended at its goal. */
  MOVE_STOP_TYPE_FINISH: 1,

  /** Kinds of tasks. That of a branch task is its branch, a `TaskConditionType`. */
  TASK_TYPE_MAIN: 1001,
  TASK_TYPE_ZS_GUIDE: 1002,
  TASK_TYPE_BOUNTY: 1003,
  TASK_TYPE_FAMILY: 1004,

  /**
   * Types of shared bosses; less 1, their places in the lists of their settings. A server's tables may have bosses of the
   * types 3 and 4, too: their maps are played like the others, but no page lists them.
   */
  BATTLE_RARE_BOSS1: 1,
  BATTLE_RARE_BOSS2: 2,
  BATTLE_RARE_BOSS3: 3,
  BATTLE_RARE_BOSS4: 4,
  BATTLE_SHENYUAN_BOSS: 5,
  BATTLE_VIP_BOSS: 6,

  /** Grades of a trial. */
  TRIAL_CONDITION_A: 1,
  TRIAL_CONDITION_S: 2,
  /** Keys among the offers after a failure that go once they are taken. */
  TRIAL_KEY_FIRST_TOP_UP: 'firstTopUp',
  TRIAL_KEY_WEEK_CARD: 'weekCard',

  /** The `panelType` of the timed events that the carnival's window shows. */
  OPEN_CARNIVAL_TARGET: 8,

  /** Links (table "Link_1"). */
  LINK_ID_TOP_UP: 1,
  LINK_ID_YEWAI_BOSS: 2,
  LINK_ID_NOBLE: 5,
  LINK_ID_OFFICIAL: 26_001,
  LINK_ID_DAILY_PACKS: 777,
  /** The trials that raise the VIP level. */
  LINK_ID_TRIALS: 624,
  /** The page of the rebirth. */
  LINK_ID_REBIRTH: 4209,

  /** Systems that levels and tasks open (table "systemOpen_1"). */
  ID_FASHION: 1,
  ID_BAG: 2,
  ID_ZHUAN_SHENG: 8,
  /** The arrow that folds the top menu. */
  ID_ARROW: 9,
  ID_FRIEND: 39,
  ID_TEAM: 40,
  ID_FUBEN: 200,
  ID_VIP_SHILIAN: 201,
  ID_DENGJISHILIAN: 202,
  ID_CAILIAOFUBEN: 204,
  ID_BOSS: 210,
  ID_RANK: 225,
  ID_ELVES: 235,
  ID_Horse: 240,
  ID_ZHONGMEN: 250,
  ID_ZHONGMEN_HELP: 251,
  ID_VIP: 260,
  ID_VIP_OFFICE: 266,
  ID_FIRST_CHARGE: 290,
  ID_RECHARGE: 291,
  ID_GOLD_RECOVERY: 700,
  ID_ShenbingGiftBag: 15_153,
  /** No system: it stands for glory in the chat's log of gains. */
  ID_GOD_POWER: 'godPower',

  /** Places of the main menu's buttons. Left and right together are the middle. */
  POS_TYPE_TOP: 1,
  POS_TYPE_LEFT: 2,
  POS_TYPE_REIGHT: 3,
  POS_TYPE_BOTTOM: 4,
  POS_TYPE_BOTTOM_CENTER: 5,
  POS_TYPE_MIDDLE: 6,
  /** Kinds of those buttons, beside the plain one: with a count-down, and the blessing bag. */
  MAIN_BTN_TYPE_TIME: 1,
  MAIN_BTN_TYPE_FUDAI: 2,

  /** Kinds of the notice buttons above the chat bar. With the count-down of an elf's trial: */
  NOTICE_BUTTON_9: 9,
  /** The guild's invitations. */
  NOTICE_BUTTON_21: 21,

  /** Platform activities (ids of the platform table). */
  VZ_YELLOW_ENUM: 1,
  VZ_BLUE_ENUM: 2,

  /** Kinds of equipment (`subType` of `EquipVo`): ordinary pieces, zodiac signs, the goddess's and so on. */
  NOMAL_EQUIP: '0',
  SHENGXIAO_EQUIP: '1',
  SHEJI_EQUIP: '2',
  NVSHEN_EQUIP: '3',
  TEJIE_EQUIP: '4',
  DRAGON_EQUIP: '5',
  ZHUXIAN_EQUIP: '7',
  WING_EQUIP: '8',
  SWORD_EQUIP: '9',
  BAIHU_EQUIP: '10',
  FASHION_WUQI: '401',
  FASHION_YIFU: '402',
  FASHION_TITLE: '403',

  /**
   * What can be done with an item, in the order of a menu. A number is also an entry of the item table's
   * `useMenus`, and the name of its caption: "Tipscommon/1.png".
   */
  ITEM_TIP_SHIYONG: 1,
  /** Use several at once. */
  ITEM_TIP_PLSHIYONG: 2,
  ITEM_TIP_HECHENG: 3,
  ITEM_TIP_ZHANSHI: 4,
  /** Into the warehouse, and out of it. */
  ITEM_TIP_CUNRU: 5,
  ITEM_TIP_QUCHU: 6,
  ITEM_TIP_PAGEUP: 7,
  ITEM_TIP_PAGEDW: 8,
  /** On the market. */
  ITEM_TIP_SALE: 9,
  /** To the server, for what is no longer needed. */
  ITEM_TIP_SALES: 10,
  ITEM_TIP_GOUMAI: 11,
  ITEM_TIP_TRADE_IN: 12,
  ITEM_TIP_TRADE_OUT: 13,
  ITEM_TIP_DIUQI: 14,
  ITEM_TIP_XIAOHUI: 15,
  EQUIP_TIP_CHUANDAI: 16,
  EQUIP_TIP_XIEXIA: 17,

  /** Shops that an item can be bought in. The guild's sells like the common one. */
  SHOP_COMMON: 1,
  SHOP_FASTBUY: 2,
  SHOP_FAMILY: 4,
  /** The `type` of a limited good; also the number of the mall, which asks for its counts after each purchase. */
  LIMIT_SHOP: 2,
  /** The quick exchange that brings heavenly coins. */
  EXCHANGE_HEAVENLY_COIN: '1',

  /** The words of links, in lower case; `modules/link` tells what they do. */
  OPEN: 'open',
  OPEN_MDR: 'openmdr',
  CLOSE: 'close',
  OPEN_RECHARGE_EX: 'openrechargeex',
  FAST_BUY: 'fastbuy',
  GUIDE: 'guide',
  USE_ITEM: 'useitem',
  IN_COPY: 'incopy',
  TRANSFER: 'transfer',
  MOVE: 'move',
  MOVE_KILL: 'movekill',
  /** To any prey, where it is best for his level. */
  MOVE_HUNT: 'movehunt',
  MOVE_TRANFER: 'movetranfer',
  MOVE_NPC: 'movenpc',
  MOVE_CAIJI: 'movecaiji',
  /** To what the player is to find himself. */
  MOVE_FIND: 'movefind',
  TASK_LINK: 'tasklink',
  LINK: 'link',
  /** Of people only: opens the window in which they offer something. */
  NPC_ENTER: 'npcenter',
  OPEN_SERVER_DAY_LINK: 'openserverdaylink',
  CHECK_ITEM: 'checkitem',
  CHECK_SYS_MAX: 'checksysmax',
} as const;
