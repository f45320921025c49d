/*
 * Gathers what the two activities contribute to the program: model, tables, result window, copy
 * kind, trackers, a rule and a buff figure. The mediators are imported only when their loader is
 * called, while model, proxy and copy come along with this module. The declarations at the end
 * derive their types from the same objects, so a new entry there is typed without further work.
 */
import { ActivityIds } from '../../core/ActivityIds';
import { BuffType } from '../../core/BuffType';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { worldBossActTables } from './tables';
import { WORLD_BOSS_END } from './terms';
import { WorldBossActModel } from './WorldBossActModel';
import { WorldBossActProxy } from './WorldBossActProxy';
import { WorldBossCopy } from './WorldBossCopy';

export const models = { worldBossAct: WorldBossActModel };
export const tables = worldBossActTables;

/**
 * The key is the same constant that `WorldBossCopy` names as its result window, which keeps the
 * two in step.
 */
export const windows = {
  [WORLD_BOSS_END]: async () => (await import('./WorldBossEndMediator')).WorldBossEndMediator,
};

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_WORLD_BOSS]: WorldBossCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_WORLD_BOSS,
    // A function, so the model is asked anew at each call. The ranking's tracker has no such
    // check, as it also shows how the fight ended.
    isOver: () => Global.model.worldBossAct.bossDied,
    load: async () => (await import('./WorldBossOptMediator')).WorldBossOptMediator,
  },
  {
    copyType: GameEnum.MAP_COPY_TYPE_WORLD_BOSS,
    tab: 1,
    load: async () => (await import('./WorldBossTrackMediator')).WorldBossTrackMediator,
  },
  {
    copyType: GameEnum.MAP_COPY_TYPE_WORLD_FIRST,
    load: async () => (await import('./WorldFirstTrackMediator')).WorldFirstTrackMediator,
  },
];

export const activityRules: Contributions['activityRules'] = {
  [ActivityIds.WORLD_FIRST]: { lateMinutes: 5 },
};

/**
 * Registers the proxy's listeners; without this call the model keeps its starting values.
 */
export const start = () => WorldBossActProxy.instance.init();

export const buffFigures: Contributions['buffFigures'] = {
  // An effect of 20 reads "20%", and after the boss's end it reads "0%".
  [BuffType.PLAYER_BUFF.INSPIRE_EFFECT]: () => `${Global.model.worldBossAct.inspireEffect}%`,
};

/**
 * Merges the model's name and type into the interface; it adds nothing at run time.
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
    /** The ranking of those who fight it. */
    QMTL_RANK_INFO: [];
  }
}
