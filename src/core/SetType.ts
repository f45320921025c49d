/** The numbers of the player's settings (table "Set_1"). One that a single feature asks for stands in its `terms.ts`. */
export const SetType = {
  /** Row ids. The rows of the pickup filter have no names: they count from `FIRST_PICKUP_KEY`. */
  keys: {
    SOUND: 1,
    MUSIC: 2,
    TEAM_ACCEPT: 3,
    FORBID_INVITED_TO_TEAM: 4,
    FORBID_INVITED_TO_SOCIETY: 5,
    AUTO_PICK_UP: 7,
    DYING_TIP: 8,

    USE_MEDICINE: 21,
    USE_BACK_ITEM: 22,
    AUTO_BUY_MEDICINE: 23,
    USE_RANDOM_ITEM: 24,

    BLOCK_TITLE: 41,
    BLOCK_OTHER_PLAYER: 42,
    BLOCK_SAME_FAMILY: 43,
    BLOCK_SAME_TEAM: 44,
    BLOCK_OTHER_WING: 45,
    BLOCK_OTHER_PET: 46,
    BLOCK_OTHER_ELVE: 47,
    BLOCK_SKILL_EFFECT: 48,
    BLOCK_SHAKE: 49,
    SIMPLE_PLAYER: 50,

    /** Whether everybody sees what he wears there. */
    FASHION_WEAPON_VISIBLE: 61,
    FASHION_CLOTH_VISIBLE: 62,
    FASHION_WING_VISIBLE: 63,
  },
  FIRST_PICKUP_KEY: 101,

  /** Pages of the settings window; a row with none of them is set elsewhere. */
  mainType: { main: 1, battle: 2, display: 3, pickup: 4, shortcut: 5 },

  /** Groups within the pages. */
  subType: {
    sound: 1,
    interact: 2,
    autoFight: 3,
    fightProtect: 4,
    autoBuy: 5,
    autoUstSkill: 6,
    equip: 7,
    item: 8,
    equipQuality: 9,
    itemQuality: 10,
    itemSubType: 11,
  },

  /** Values of a switch. */
  state: { off: '0', on: '1' },
} as const;
