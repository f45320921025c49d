import type { BuffVo } from './combat/buff/BuffVo';
import type { GameEntity } from './entity/GameEntity';

declare module '../core/EventEnum' {
  interface EventData {
    // The map
    /** The server sends the player to a map: it begins to load. */
    SWITCH_MAP: [];
    /** He leaves the ground that he sees: from now on nothing is to be seen of the map. */
    MAP_LEFT: [];
    /** The map is there, with the player on it. */
    MAP_COMPLETED: [];
    /** Its ground is sharp, or was waited for long enough: it may be seen. */
    MAP_SHARP: [];
    /** Nothing covers it any more. What can wait for this leaves the line to what one waits for. */
    MAP_SEEN: [];
    /** A new character stands on his first map. */
    NEWCOMER_ARRIVED: [];
    /** The map that was just left was a dungeon. */
    Exit_COPY: [];
    /** The layer of `layUiLimitContainer` looks whether it is to be seen. */
    CheckIsHideUILimitContainer: [];
    NEW_DAY: [];
    /** Icons of activities that the server closed. */
    ACTIVITY_PRE_ICON_HIDE: [activityIds: string[]];

    // Ways
    /** The player's own character is where it was going. */
    MAIN_CHAR_ARRIVE: [entityKey: string];
    /** Before the server is told of the next leg of its walk. */
    MAIN_CHAR_LEG: [];
    /** It comes to stand. */
    MAIN_CHAR_STANDS: [];
    /** It stands on a map that was built. The server hears of its companions before it is asked for all around. */
    MAIN_CHAR_PLACED: [];
    MY_POS_CHANGE: [];
    UPDATE_MOVE_PATH: [];
    /** The character stands: the way that was drawn for it goes. */
    CLEAR_MOVE_PATH: [];
    /** The joystick opens under a held press, and closes with it. */
    ROCK_MOUSE_DOWN: [];
    ROCK_MOUSE_UP: [];

    // Automatic play
    START_AUTO_MOVE: [];
    STOP_AUTO_MOVE: [];
    START_AUTO_FIGHT: [];
    STOP_AUTO_FIGHT: [];
    START_AUTO_YABIAO: [];
    STOP_AUTO_YABIAO: [];
    /** The drops that held the main task up are gone. */
    CONTINUE_TASK: [];

    // Who is there
    /** Somebody has come, gone, died or risen. */
    CHANGE_SPRITE: [];
    MONSTER_CAME: [entityKey: string];
    /** Somebody has gone out of sight. */
    NOTICE_TO_LEAVE: [id: string];
    /** The player has changed whom he wants to see, or his team or guild has changed. */
    SPRITE_CHANGE_BLOCK: [];
    CHANGE_SELECT: [];
    /** The player has selected somebody; his selection has gone; its life has changed. */
    TARGET_TAKEN: [target: GameEntity];
    TARGET_LEFT: [target: GameEntity];
    TARGET_LIFE: [target: GameEntity];
    /** Anybody's guild changed. */
    FAMILY_Change: [];

    // Fights
    /** The player casts a skill, is hit, or is about to attack: nobody fights on a mount. */
    MAIN_CHAR_FIGHTS: [];
    /** The player lies dead, or is told so once more. */
    MAIN_CHAR_DIED: [];
    /** A monster has struck at the player. */
    MAIN_CHAR_ATTACKED: [monsterId: string];
    /** A monster gathers for a blow on ground that it has marked. */
    GROUND_MARKED: [];
    /** The life of a boss changed. */
    BOSS_BLOOD: [];
    /** The life of a player changed. */
    PLAYER_BLOOD: [];
    /** A result has hurt somebody. */
    SCENE_OBJ_HURT: [];
    /** The player has hurt somebody, or was hurt. */
    HURT_OTHER_OR_ME: [];
    /** The list of those who hit the player changed. */
    CHANGE_HURT_ME_ID: [];
    /** The player has killed another. */
    MY_KILL_OTHER: [name: string];
    LEAD_RELIVE: [];
    CHANGE_PK_MODE: [];
    /** The cool-down of a skill changed. */
    SKILL_CD_UPDATE: [skillId: string];

    // Buffs
    /** A buff of anybody has come, changed or gone. */
    BUFF_EVENT_UPDATE: [change: { cm: GameEntity; buff: BuffVo }];
    /** Each buff that is renewed, on anybody; true when a lasting bonus of the player changed. */
    UPDATE_BUFF_COUNT: [isLasting?: boolean];
    /** The server has told of one of the player's. */
    UPDATE_MY_BUFF: [];
    /** The same of one that gives more experience. */
    UPDATE_EXPAddRate: [];

    // The player's own record
    /** Any of the player's properties changed. */
    UPDATE_ROLE_ATTRI: [];
    UPDATE_LV: [];
    UPDATE_HP: [];
    UPDATE_MP: [];
    UPDATE_EXP: [];
    UPDATE_NEED_EXP: [];
    CHANGE_GOLD: [change: number];
    UPDATE_BINDMONEY: [change: number];
    UPDATE_HEAVENLYCOIN: [];
    UPDATE_SAND_SCORE: [];
    LILIAN_VALUE: [];
    BAG_EXTENDS_GIRD: [];
    UPDATE_MY_AVATAR: [];
    CHANGE_ROLE_NAME: [];
    PET_CHANGE_ATTACK_STATE: [];
    /** The player's guild changed. */
    FAMILY_ATTRIBUTE: [];
    /** The player has no guild any more. */
    FAMILY_EXIT: [];

    // For the notices of growth
    LEVELS_GAINED: [count: number];
    /** By how much, by the properties' numbers. */
    PROPERTIES_RAISED: [rises: Record<number, number>];
    POWER_CHANGED: [];
  }
}
