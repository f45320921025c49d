/** The game's name, as its logo writes it. */
export const gameName = '千嶂问月';
/** The line below the logo. */
export const gameMotto = '万壑云生处，一剑问青天';
