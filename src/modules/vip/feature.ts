/*
 * Declares what the VIP system adds to the game: its models, window, menu button, lasting bonus
 * and two hooks. `start` registers the proxy's listeners and `enter` sends the requests they
 * answer, so `start` has to run first. The module declarations at the end derive their types from
 * the constants, so a new model or window is typed without a second edit.
 */
import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { MenuButtonKind } from '../../ui/main/MenuButtonKind';
import { UIEnum } from '../../ui/UIEnum';
import { vipBonus } from './lastingBonus';
import { MainBtnYuanbaofudai } from './MainBtnYuanbaofudai';
import { BLESSING_BAG } from './tables';
import { VIPModel } from './VIPModel';
import { VIPProxy } from './VIPProxy';

export const models = { vip: VIPModel, vipProxy: VIPProxy };

export const windows = { [UIEnum.VIP]: async () => (await import('./VIPModule')).VIPModule };

export const menuButtons: Record<string, MenuButtonKind> = {
  [BLESSING_BAG]: { make: (row) => new MainBtnYuanbaofudai(row) },
};

export const start = () => Global.model.vipProxy.init();

export function enter() {
  const { vip, vipProxy } = Global.model;
  vipProxy.getVIPInfo();
  vipProxy.sendGetGoldBlessingBagInfo();
  // Sets the button from what the model holds already; with the initial end time of 0 it is off.
  // Each of the two answers checks it again.
  vip.checkYuanbaofudaiOpen();
}

export const lastingBonuses: Contributions['lastingBonuses'] = {
  [BuffType.PLAYER_BUFF.VIP]: vipBonus,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The blessing bag has changed, or what the VIP level grants of it. */
    GetGoldBlessingBagInfo: [];
  }
}
