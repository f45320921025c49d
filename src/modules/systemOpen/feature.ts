import type { Instances } from '../../core/ModelFacade';
import { watchActivityIcons } from './activityIcons';
import { watchSystems } from './openSystems';
import { SystemPremModel } from './SystemPremModel';

export const models = { systemPrem: SystemPremModel };

export function start() {
  watchSystems();
  watchActivityIcons();
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** With `shown`, only the button was switched. */
    SYS_OPEN_NO_PLAY: [systemId: number, shown?: boolean];
  }
}
