/*
 * Registers the wing with the rest of the program: its models, windows, pages, entry condition,
 * item facts and grades. Windows and pages are imported when they are asked for, while the model
 * and proxy load with this module. The declarations at the end add the wing's names to shared
 * interfaces, so that Global.model.wing is typed.
 */
import { TEXT_USED } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { atLeast } from '../../core/helpers/entryConditions';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import type { WindowsOf } from '../../ui/UIEnum';
import { WING, OTHERWING } from './terms';
import { WingModel } from './WingModel';
import { WingProxy } from './WingProxy';

export const models = { wing: WingModel, wingProxy: WingProxy };

export const windows = {
  [WING]: async () => (await import('./WingModule')).WingModule,
  [OTHERWING]: async () => (await import('./OtherWingModule')).OtherWingModule,
};

export const pages = {
  OtherWingMediator: async () => (await import('./OtherWingMediator')).OtherWingMediator,
};

export const entryConditions: Contributions['entryConditions'] = {
  checkWingLv: {
    ...atLeast(() => Global.model.wing.role1Winginfo.ID),
    // The condition compares level ids, but the player is told the grade that the level belongs
    // to; an unknown id gives an empty text.
    viewArgs: (rowId) => [String(Global.model.wing.wingBaseData[rowId]?.grade ?? '')],
  },
};

export const itemFacts: Contributions['itemFacts'] = {
  // Attributes are those of a single pill, whatever number has been eaten.
  [PropTypeEnum.WING_DRUGS]: ({ id }) => {
    const { wing } = Global.model;
    return {
      attributes: wing.getDanYaoAtt(id, 1),
      uses: { text: TEXT_USED, count: wing.getDanYaoValue(id), most: wing.getMaxNum(id) },
    };
  },
};

/**
 * Comes before `enter`: the handlers must be listening when the wing's data is asked for.
 */
export const start = () => WingProxy.instance.init();
export const enter = () => WingProxy.instance.sendWingInfo();

export const grades: Contributions['grades'] = {
  wing: (id) => Global.model.wing.wingBaseData[id]?.grade,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Empty tuples: these events carry no data, and listeners read the model.
  interface EventData {
    WING_UPDATE: [];
    WING_PUT: [];
    WING_UNLOAD: [];
    WING_EATDAN: [];
  }
}
