/*
 * Declares what this feature adds to the program: its models, table, window and the `timedEvents`
 * calls through which other code reaches them. The `declare module` blocks add types only and
 * leave nothing at run time.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { OpenActivityModel } from './OpenActivityModel';
import { OpenActivityProxy } from './OpenActivityProxy';
import { openActivityTables } from './tables';

export const models = { openActivity: OpenActivityModel, openActivityProxy: OpenActivityProxy };
export const tables = openActivityTables;

export const windows = {
  // The import runs when the loader is called, which keeps the window's code out of the start.
  [UIEnum.OPEN_ACTIVITY]: async () => (await import('./OpenActivityModule')).OpenActivityModule,
};

/**
 * Each entry looks up `Global.model` when it is called, so this object can be built before the
 * models exist.
 */
export const timedEvents: Contributions['timedEvents'] = {
  getMainDataByTabAndView: (...tab) => Global.model.openActivity.getMainDataByTabAndView(...tab),
  getActivityPanelInfoByMainId: (id) => Global.model.openActivity.getActivityPanelInfoByMainId(id),
  activityRqst: (id) => Global.model.openActivityProxy.activityRqst(id),
  rewardActivity: (...claim) => Global.model.openActivityProxy.rewardActivity(...claim),
};

/**
 * Attaches the listeners for the server's replies, so the models must stand by then.
 */
export const start = () => Global.model.openActivityProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
