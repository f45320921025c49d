// What the world's events carry.
import type { BuffVo } from './combat/buff/BuffVo';
import type { GameEntity } from './entity/GameEntity';

declare module '../core/EventEnum' {
  interface EventData {
    MAIN_CHAR_STOP: [entityKey: string];
    MAIN_CHAR_ARRIVE: [entityKey: string];
    LEVELS_GAINED: [count: number];
    /** By how much, by the properties' numbers. */
    PROPERTIES_RAISED: [rises: Record<number, number>];
    BUFF_EVENT_UPDATE: [change: { cm: GameEntity; buff: BuffVo }];
    SKILL_CD_UPDATE: [skillId: string];
    MY_KILL_OTHER: [name: string];
    RANDOM_BTN_EFFECT: [glows: boolean];
    ACTIVITY_PRE_ICON_HIDE: [activityIds: string[]];
    CHANGE_GOLD: [change: number];
    UPDATE_BINDMONEY: [change: number];
  }
}
