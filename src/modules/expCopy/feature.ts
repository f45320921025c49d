/*
 * Gathers what the experience dungeon and the experience trial add to the game: models, tables,
 * windows, a hall page, copy kinds, trackers and dungeon buttons, with a start and a load step.
 * Windows, pages and trackers are given as functions that import their class when called, while
 * models, tables and copy kinds are imported at once. The declarations at the end take their types
 * from the objects exported here, so a new entry in models, tables or windows is typed without a
 * second list.
 */
import type { SC1320_GetLevelCopyPanel, SC1321_SendLevelCopyInfo } from '#proto/copymap';
import type { SC2895_JingyanCopyInfo, SC2896_JingyanCopyFinish } from '#proto/jingyancopy';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { expButtons } from './buttons';
import { ExpCopyModel } from './ExpCopyModel';
import { ExpCopyProxy } from './ExpCopyProxy';
import { ExpCopy, ExpTrailCopy } from './kinds';
import { expCopyTables } from './tables';
import {
  EXP_COPY_COUNT_DOWN,
  EXP_COPY_VICTORY,
  EXP_TRAIL,
  EXP_TRAIL_SETTLE,
  ExpTrailTip,
  ExpBuffActive,
} from './terms';

export const models = { expCopy: ExpCopyModel, expCopyProxy: ExpCopyProxy };
export const tables = expCopyTables;

/**
 * The keys are the constants of terms.ts, which callers also hand to UIManager.show and hide, so a
 * name is changed in one place only.
 */
export const windows = {
  [EXP_COPY_COUNT_DOWN]: async () => (await import('./ExpCopyTrackCountDownTime')).ExpCopyTrackCountDownTime,
  [EXP_COPY_VICTORY]: async () => (await import('./ExpCopyVictoryModule')).ExpCopyVictoryModule,
  [ExpBuffActive]: async () => (await import('./ExpBuffActiveMediator')).ExpBuffActiveMediator,
  [ExpTrailTip]: async () => (await import('./ExpTrailTipMediator')).ExpTrailTipMediator,
  [EXP_TRAIL]: async () => (await import('./trail/ExpTrailModule')).ExpTrailModule,
  [EXP_TRAIL_SETTLE]: async () => (await import('./trail/ExpSettleMediator')).ExpSettleMediator,
};

export const pages = {
  NewExpCopyMediator: async () => (await import('./page/NewExpCopyMediator')).NewExpCopyMediator,
};

export const copyKinds: CopyKinds = {
  [GameEnum.MAP_COPY_TYPE_EXP]: ExpCopy,
  [GameEnum.MAP_COPY_TYPE_EXP_TRAIL]: ExpTrailCopy,
};

/**
 * Keyed by the same two map types as copyKinds: that one sets the rules of a stay, this one what
 * is shown during it.
 */
export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_EXP,
    load: async () => (await import('./ExpCopyTrackSorceMediator')).ExpCopyTrackSorceMediator,
  },
  {
    copyType: GameEnum.MAP_COPY_TYPE_EXP_TRAIL,
    load: async () => (await import('./trail/ExpTrailTrackMediator')).ExpTrailTrackMediator,
  },
];

export const dungeonButtons: Contributions['dungeonButtons'] = expButtons;

/**
 * The instance is read inside the function, so importing this module does not touch the proxy yet.
 */
export const start = () => ExpCopyProxy.instance.init();
/**
 * The hall's page sends the same request again each time it opens.
 */
export const load = () => ExpCopyProxy.instance.ExpCopyInfoRequst();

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
  // The tuples are the arguments of the listeners. EXP_COPY_UPDATE brings none, so its listeners
  // read the model; the others hand over the server's message itself.
  interface EventData {
    EXP_COPY_UPDATE: [];
    EXP_LEVEL_PANEL: [panel: SC1320_GetLevelCopyPanel];
    EXP_LEVEL_UPDATE: [progress: SC1321_SendLevelCopyInfo];
    TRIAL_COPY_EXP_INFO: [progress: SC2895_JingyanCopyInfo];
    TRIAL_COPY_EXP_RESULT: [result: SC2896_JingyanCopyFinish];
  }
}
