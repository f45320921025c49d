/*
 * Joins the welfare packs to the rest of the program: their models, their window, and two
 * requirements that ask whether a pack was bought. `start` sets up the listeners, and `enter` asks
 * for the counts that the requirements read.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { FuliModel } from './FuliModel';
import { FuliProxy } from './FuliProxy';
import { FULI } from './terms';

export const models = { fuli: FuliModel, fuliProxy: FuliProxy };

/**
 * Imported on demand, so the window's code isn't loaded along with this module.
 */
export const windows = {
  [FULI]: async () => (await import('./FuliModule')).FuliModule,
};

/**
 * An unknown id counts as not bought, and so does every pack until the first counts arrive.
 */
const boughtOnce = (gift: { readonly overBuyNum: number } | undefined) => (gift?.overBuyNum ?? 0) > 0;

export const requirements: Contributions['requirements'] = {
  checkBuyeveryDayGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyDayRewardArr[id]) },
  checkBuyeveryWeekGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyWeekRewardArr[id]) },
};

export function start() {
  Global.model.fuliProxy.init();
  // Clears the daily counts on the spot, without asking the server; the weekly ones stay.
  MessageManager.on(EventEnum.NEW_DAY, null, () => Global.model.fuli.resetEveryDayFreeBuyNum());
}
/** Conditions anywhere may ask whether a pack was bought. */
export const enter = () => Global.model.fuliProxy.getPackInfo();

/**
 * Derives the types from the objects above, so a model added there is known here too.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    FULI_PACK_INFO: [];
  }
}
