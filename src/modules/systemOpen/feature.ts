/*
 * Hands the models, tables, window and entry conditions of system openings to the program,
 * together with its hooks `start` and `enter`. The declarations at the end derive their types from
 * these same objects, so a new model or table is typed on `Global.model` or `tabBase` without a
 * second list.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { watchActivityIcons } from './activityIcons';
import { Dues } from './dues';
import { Openings } from './Openings';
import { watchSystems } from './openSystems';
import { tellMissing } from './refusals';
import { SystemPremModel } from './SystemPremModel';
import { systemOpenTables } from './tables';
import { SYS_OPEN } from './terms';

export const models = { systemPrem: SystemPremModel, openings: Openings, dues: Dues };
export const tables = systemOpenTables;

export const windows = {
  // Imported on the first call, which `Openings` makes before it shows the window, so that a
  // failed load can't block the queue.
  [SYS_OPEN]: async () => (await import('./popups/SysOpenModule')).SysOpenModule,
};

export const entryConditions: Contributions['entryConditions'] = {
  checkSystemOpen: {
    // Asks for the terms and not whether the system is open already, since its opening may still
    // be queued. `refuse` counts as a press: it names what is missing, or opens the system if
    // nothing is.
    isMet: (id) => Global.model.systemPrem.isSatisfyTerm(Number(id)),
    refuse: (id) => Global.model.systemPrem.checkSysOpen(Number(id), true),
  },
  checkLevel: { refuse: (level) => tellMissing('checkLevel', level) },
  checkTask: { refuse: (task) => tellMissing('checkTask', task) },
};

export function start() {
  watchSystems();
  watchActivityIcons();
  Global.model.dues.watch();
}

/**
 * Looks for what is due at each entry, because the events that `watch` listens to may have been
 * missed.
 */
export const enter = () => Global.model.dues.enter();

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
    /** The popup of an opening has ended: its icon is to fly. */
    SYS_OPEN_PLAY_FLY_ICON: [systemId: number];
    /** The opening is over. */
    SYS_OPEN_PLAY_COMPLETE: [systemId: number];
  }
}
