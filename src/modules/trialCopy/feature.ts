/*
 * Ties the trials into the program: their models, tables, kind of dungeon, windows and guide goal
 * are exported for the core to pick up, and `start` sets the running parts going. The declarations
 * at the end add the same names to the shared types, so that `Global.model` and the window names
 * are typed from the exports here.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { WindowsOf } from '../../ui/UIEnum';
import { SoulFlight } from './SoulFlight';
import { trialCopyTables } from './tables';
import { ALREADY_CLICK_BOSS_ID, ALREADY_CLICK_VIP, TRIAL_COPY_FAIL, TRIAL_COPY_PASS } from './terms';
import { TrialCopy } from './TrialCopy';
import { TrialCopyModel } from './TrialCopyModel';
import { TrialCopyProxy } from './TrialCopyProxy';

export const models = { trialCopy: TrialCopyModel, trialCopyProxy: TrialCopyProxy };
export const tables = trialCopyTables;

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_TRIAL]: TrialCopy };

/**
 * Each window's code is imported when it is first asked for, which keeps it out of the initial
 * load.
 */
export const windows = {
  [TRIAL_COPY_FAIL]: async () => (await import('./TrialCopyFailMediator')).TrialCopyFailMediator,
  [TRIAL_COPY_PASS]: async () => (await import('./TrialCopySPassMediator')).TrialCopySPassMediator,
};

export function start() {
  TrialCopyProxy.instance.init();
  new SoulFlight();
  const { gameSetting } = Global.model;
  MessageManager.on(EventEnum.NEW_DAY, null, () => {
    gameSetting.setData(ALREADY_CLICK_BOSS_ID, '');
    gameSetting.setData(ALREADY_CLICK_VIP, '');
  });
}

export const guideGoals: Contributions['guideGoals'] = {
  trial(id) {
    // A goal of trial 3 is open while the first id is 2 and met once it is 3. No first id counts
    // as met, too.
    const first = Global.model.trialCopy.getTrialCopyFirstId();
    return !first || first >= id;
  },
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
