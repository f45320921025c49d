// What the world's events carry.
export {};

declare module '../core/EventEnum' {
  interface EventData {
    MAIN_CHAR_STOP: [entityKey: string];
    MAIN_CHAR_ARRIVE: [entityKey: string];
    SKILL_CD_UPDATE: [skillId: string];
    MY_KILL_OTHER: [name: string];
    RANDOM_BTN_EFFECT: [glows: boolean];
    ACTIVITY_PRE_ICON_HIDE: [activityIds: string[]];
    CHANGE_GOLD: [change: number];
    UPDATE_BINDMONEY: [change: number];
  }
}
