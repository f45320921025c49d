/** Its window. */
export const FightBackAlert = 'GameMain_fightBackAlert';
