/** The window of a selected player's health bar. */
export const PLAYER_BLOOD = 'PlayerBlood_player';
