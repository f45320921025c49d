/*
 * Joins forging to the rest of the program: its models, tables and windows, the check on links
 * into it, and the pieces that stars need. `start` registers the server handlers and `enter` asks
 * for the data, so `start` has to come first. The declarations at the end take their types from
 * the objects above, so a new entry there is typed without further work.
 */
import { TIP_OPENS_AT_LEVEL } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { EquipStrengThenModel } from './EquipStrengThenModel';
import { EquipStrengThenProxy } from './EquipStrengThenProxy';
import { StarSlot, starSlots } from './stars/StarSlot';
import { SynthesisModel } from './synthesis/SynthesisModel';
import { SynthesisProxy } from './synthesis/SynthesisProxy';
import { forgingTabBase } from './tables';
import { FORGING_TIPS, FORGING_SUPER_STAR, SYNTHESIS_PAGE } from './terms';

/**
 * The keys are the names under which `Global.model` offers them.
 */
export const models = {
  equipStrengThen: EquipStrengThenModel,
  equipStrengThenProxy: EquipStrengThenProxy,
  synthesis: SynthesisModel,
};
export const tables = forgingTabBase;

/**
 * Each window is imported when it is asked for, which keeps its code out of the first load.
 */
export const windows = {
  [UIEnum.FORGING]: async () => (await import('./ForgingModule')).ForgingModule,
  [FORGING_SUPER_STAR]: async () => (await import('./stars/UpstarSuperMediator')).UpstarSuperMediator,
  [FORGING_TIPS]: async () => (await import('./ForgingTipsModule')).ForgingTipsModule,
};

/**
 * Answers the parameters to let the window open, or false to stop it.
 */
export const linkedWindows: Contributions['linkedWindows'] = {
  /** The book would open at something else, and leave him to guess what he came for. */
  [UIEnum.FORGING](params, [target]) {
    const { synthesis, tips } = Global.model;
    // The second parameter is the page, and it may be text, hence `Number`. A level comes out just
    // for a synthesis target that still waits for one; on another page, or without a target, the
    // link passes unchanged.
    const level = Number(params[1]) === SYNTHESIS_PAGE && target && synthesis.waitsFor(String(target));
    if (!level) return params;
    tips.showTip(TIP_OPENS_AT_LEVEL, null, level);
    return false;
  },
};

/**
 * Worked out at each call, so it follows the slots as they are then.
 */
export const neededPieces: Contributions['neededPieces'] = [
  { use: '升星', pieces: (asShown) => StarSlot.materialsOfNext(starSlots(), asShown) },
];

export function start() {
  EquipStrengThenProxy.instance.init();
  SynthesisProxy.instance.init();
}

/** Tooltips and the equipment's panel show the levels without asking. */
export const enter = () => EquipStrengThenProxy.instance.askAll();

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
  // These events carry no data: listeners have to read the model, which the proxy has updated
  // before firing.
  interface EventData {
    EQUIP_STRENG: [];
    STRENG_RESULT: [];
    CastingSoul_RESULT: [];
    UPSTAR_RESULT: [];
    UPSTAR_SUPER_RESULT: [];
    LUCK_INIT: [];
    LUCK_RESULT: [];
    PROP_MIX: [];
  }
}
