import type { PlayerInfo } from '#proto/player';

/** Whose god power is looked at. The levels and the player's own standing are the daily model's. */
export class GodPowerModel {
  isOther = false;
  curPlayerId = '';
  curPlayerInfo: PlayerInfo | undefined;
}
