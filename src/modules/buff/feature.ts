/*
 * Offers the buff feature's model, tables and window to the core, and answers `SHOW_BUFFS` once
 * `start` has run. The module declarations at the end add the types of these exports to the shared
 * interfaces.
 */
import { BuffType } from '../../core/BuffType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { BuffDisplayModel } from './BuffDisplayModel';
import { buffTables } from './tables';

export const models = { buffDisplay: BuffDisplayModel };
export const tables = buffTables;

export const windows = {
  // The dynamic import puts off loading the window's code until this function is called.
  [UIEnum.BUFF]: async () => (await import('./BuffModule')).BuffModule,
};

const TEXT_NO_BUFFS = 3833;

export function start() {
  MessageManager.on(EventEnum.SHOW_BUFFS, null, () => {
    const { buffDisplay, tips } = Global.model;
    // With no buffs the window stays shut and a tip tells why.
    if (buffDisplay.getAllPlayerBuff().length) UIManager.show(UIEnum.BUFF, BuffType.MAIN_TYPE.PLAYER);
    else tips.showCommonTip(Lang.get(TEXT_NO_BUFFS));
  });
}

declare module '../../core/ModelFacade' {
  // Derived from `models`, so an entry added there is typed without a change here.
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
