/*
 * Joins the relics to the program: their models, their window, the names of their item uses, and
 * what happens at start and on each load. The window's code is imported only when it is opened.
 */
import type { Contributions } from '../../core/contributions';
import { Lang } from '../../core/Lang';
import type { Instances } from '../../core/ModelFacade';
import type { WindowsOf } from '../../ui/UIEnum';
import { ShengwuModel } from './ShengwuModel';
import { ShengwuProxy } from './ShengwuProxy';
import { fragmentGain, fragments } from './tables';
import { Shengwu } from './terms';

export const models = { shengwu: ShengwuModel, shengwuProxy: ShengwuProxy };

export const windows = {
  [Shengwu]: async () => (await import('./ShengwuModule')).ShengwuModule,
};

/**
 * Maps each gain code to its fragments' name, e_AddShengWu1 to text 3074 for example. The text is
 * read on demand, not while this module loads.
 */
export const itemUses: Contributions['itemUses'] = Object.fromEntries(
  fragments.map(({ text }, i) => [fragmentGain(i + 1), { gain: () => Lang.get(text) }]),
);

export const start = () => ShengwuProxy.instance.init();

/** What changed while the connection was down, nobody has told. */
export const load = () => void (ShengwuModel.instance.getinfo = 0);

/**
 * Types only: the models above become known on the facade without being listed there.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    SHENGWU_INFO: [];
    SHENGWUINFO_AGAIN: [];
    SHENGWU_ADD: [raisedType?: number];
  }
}
