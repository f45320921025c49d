/*
 * Defines the two windows of god power, the player's own and another player's, each loading its
 * page on demand.
 */
import type { PlayerInfo } from '#proto/player';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';

export class GodPowerModule extends UIModule {
  protected override readonly pages = [async () => (await import('./GodPowerMediator')).GodPowerMediator];
}

/** Shows the player with whose record it opens. */
export class OtherGodPowerModule extends UIModule<PlayerInfo> {
  protected override readonly pages = [
    async () => (await import('./OtherGodPowerMediator')).OtherGodPowerMediator,
  ];

  constructor() {
    super();
    // Set to the id of the own window.
    this.otherName = UIEnum.GOD_POWER;
  }

  protected override opened(player?: PlayerInfo) {
    const { godPower } = Global.model;
    // Kept in the model; opening without a record leaves the previous player in place.
    if (player) godPower.curPlayerInfo = player;
  }
}
