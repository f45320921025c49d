/** Its windows. */
export const FIELD_BOSS_TRACK = 'ActivityTrack_fieldBoss';
export const FIELD_BOSS_END = 'Common_fieldBossEnd';
export const FIELD_BOSS_HELP_SUCCESS = 'Common_bossHelpSuccess';
