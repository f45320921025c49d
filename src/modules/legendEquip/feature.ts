/*
 * Joins the legend module to the program: its model, tables, page, windows, item tooltip and
 * start-up steps. `start` sets up the listeners and `enter` then asks for the pieces, so `start`
 * has to come first. The type declarations at the end add the same entries to the shared
 * interfaces.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { LegendEquipModel } from './LegendEquipModel';
import { LegendProxy } from './LegendProxy';
import type { LegendSuitVo } from './LegendSuitVo';
import { legendEquipTables } from './tables';
import { LEGEND_TIP, LEGEND_SUIT_TIP, LegendSuitActiveTip } from './terms';

export const models = { legendEquip: LegendEquipModel };
export const tables = legendEquipTables;

/**
 * Imported when the loader is called, so the page's code isn't loaded along with this module. The
 * key equals the page's `mdrName`.
 */
export const pages = {
  LegendEquipMediator: async () => (await import('./LegendEquipMediator')).LegendEquipMediator,
};

export const windows = {
  [LEGEND_TIP]: async () => (await import('./tips/LegendEquipTipMediator')).LegendEquipTipMediator,
  [LEGEND_SUIT_TIP]: async () =>
    (await import('./tips/LegendEquipSuitTipMediator')).LegendEquipSuitTipMediator,
  [LegendSuitActiveTip]: async () => (await import('./tips/LegendSuitActiveTip')).LegendSuitActiveTip,
};

export const pieceTips: Contributions['pieceTips'] = {
  2({ rct, poss }) {
    const { legendEquip } = Global.model;
    // `rct` serves as rebirth level and the first of `poss` as slot: 0 and [201] look up "0_201".
    // Without such a piece no tooltip opens.
    const piece = legendEquip.legendEquipList[`${rct}_${poss[0]}`];
    if (piece) legendEquip.showLegendEquipTip(piece);
  },
};

export const start = () => {
  LegendProxy.ins.init();
  // The model announces a tier by event alone; this listener turns it into a window. `windows`
  // merely serves as the subscription's owner.
  MessageManager.on(EventEnum.LEGEND_EQUIP_SUIT_ACTIVE, windows, (suit) =>
    UIManager.show(LegendSuitActiveTip, suit),
  );
};

/** Tooltips show the pieces without asking. */
export const enter = () => LegendProxy.ins.send1950();

/**
 * Derived from `models`, so an entry added there is typed on the facade without further work.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    LEGEND_EQUIP: [];
    LEGEND_EQUIP_SUIT_ACTIVE: [suit: LegendSuitVo];
  }
}
