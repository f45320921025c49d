import { Global } from '../Global';

/** A number of the game's settings table. Without its row it is `absent`; no comparison holds with NaN. */
export const gameSetNumber = (key: string, absent = NaN) =>
  Number(Global.model.user.getGameSetVo(key)?.value ?? absent);
