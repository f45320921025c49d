/*
 * Joins the lucky boom to the rest of the game: its models, windows, menu button, the use of its
 * charms and the start of its proxy. The declarations at the end add the same names to the shared
 * types, so that `Global.model`, the windows and the events are checked by the compiler.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { MenuButtonKind } from '../../ui/main/MenuButtonKind';
import type { WindowsOf } from '../../ui/UIEnum';
import { LuckyBoomModel } from './LuckyBoomModel';
import { LuckyBoomProxy } from './LuckyBoomProxy';
import { LUCKYBOOMDROP, LUCKYBOOM } from './terms';

const TIP_ENERGY_WASTED = 568;

export const models = { luckyBoom: LuckyBoomModel, luckyBoomProxy: LuckyBoomProxy };

/**
 * The imports run only when a window is asked for, so its code isn't loaded at the start.
 */
export const windows = {
  [LUCKYBOOM]: async () => (await import('./LuckyBoomMediator')).LuckyBoomMediator,
  [LUCKYBOOMDROP]: async () => (await import('./LuckyBoomDropModule')).LuckyBoomDropModule,
};

export const menuButtons: Record<string, MenuButtonKind> = {
  [LUCKYBOOM]: {
    count: { read: () => Global.model.luckyBoom.iconcount, changesWith: EventEnum.LUCKYBOOM_ICON },
  },
};

export const itemUses: Contributions['itemUses'] = {
  M_AddLuckyBoomEnergy: {
    // Charms of 100 of which three are used at once bring 300. If the day can't take it all, he is
    // asked first, and a no leaves the charms unused.
    use(charms, template) {
      const { luckyBoom, props, propsProxy, tips } = Global.model;
      const use = (yes: boolean) => yes && propsProxy.useProp(charms);
      if (luckyBoom.wastesEnergy(Number(template.useMagicPropar) * props.usedAtOnce(template, charms.count)))
        tips.showTip(TIP_ENERGY_WASTED, use);
      else use(true);
    },
  },
};

export const start = () => LuckyBoomProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    LUCKYBOOM_ICON: [];
    LUCKYBOOM_INFO: [];
    LUCKYBOOM_NOTICE: [];
  }
}
