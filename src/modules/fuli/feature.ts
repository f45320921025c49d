import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { FuliModel } from './FuliModel';
import { FuliProxy } from './FuliProxy';
import { FULI, LINK_ID_WEEKLY_PACKS } from './terms';

export const models = { fuli: FuliModel, fuliProxy: FuliProxy };

export const windows = {
  [FULI]: async () => (await import('./FuliModule')).FuliModule,
};

const boughtOnce = (gift: { readonly overBuyNum: number } | undefined) => (gift?.overBuyNum ?? 0) > 0;

export const requirements: Contributions['requirements'] = {
  checkBuyeveryDayGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyDayRewardArr[id]) },
  checkBuyeveryWeekGift: { isMet: (id) => boughtOnce(Global.model.fuli.everyWeekRewardArr[id]) },
};

/** Who is too young for the packs is not turned away with a tip. */
const offers = (packs: FuliModel['everyDayArr'], link: number) =>
  packs.some((pack) => !pack.overBuyMax) && Global.model.assist.toLink(link, false);

export const topUpOffers: Contributions['topUpOffers'] = [
  { place: 2, open: () => offers(Global.model.fuli.everyDayArr, GameEnum.LINK_ID_DAILY_PACKS) },
  { place: 3, open: () => offers(Global.model.fuli.everyWeekArr, LINK_ID_WEEKLY_PACKS) },
];

export function start() {
  Global.model.fuliProxy.init();
  MessageManager.on(EventEnum.NEW_DAY, null, () => Global.model.fuli.resetEveryDayFreeBuyNum());
}
/** Conditions anywhere may ask whether a pack was bought. */
export const enter = () => Global.model.fuliProxy.getPackInfo();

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
