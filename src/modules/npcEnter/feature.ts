/*
 * Joins the NPC windows to the rest of the game: models, tables, windows, an entry condition and
 * the start and enter hooks are exported under the names of their roles. The declarations at the
 * end merge the matching types into the shared interfaces, so that Global.model and the events are
 * typed without the core importing this folder.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { atLeast } from '../../core/helpers/entryConditions';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { NpcEnterModel } from './NpcEnterModel';
import { NpcEnterProxy } from './NpcEnterProxy';
import { npcEnterTabBase } from './tables';
import { FIRE_BOSS, BLOOD_RETURN } from './terms';

export const models = { npcEnter: NpcEnterModel, npcEnterProxy: NpcEnterProxy };
export const tables = npcEnterTabBase;

/**
 * Each window's code is imported on demand, when its function is called.
 */
export const windows = {
  [UIEnum.NPC_ENTER]: async () => (await import('./NpcEnterModule')).NpcEnterModule,
  [BLOOD_RETURN]: async () => (await import('./BloodReturnModule')).BloodReturnModule,
  [FIRE_BOSS]: async () => (await import('./FireBossModule')).FireBossModule,
};

/**
 * The count is passed as a function, so it is read at the check and not while modules load.
 */
export const entryConditions: Contributions['entryConditions'] = {
  checkFireBossOpenTime: atLeast(() => Global.model.npcEnter.fireBossFireCount),
};

export const start = () => Global.model.npcEnterProxy.init();

export const enter = () => Global.model.npcEnterProxy.fireBossInfoRqst();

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
    NPC_EXCHANGE_INFO: [];
    /**
     * Listeners get one flag with the news of the fire boss; NPC_EXCHANGE_INFO carries nothing,
     * and its listeners read the model.
     */
    FIRE_BOSS_INFO: [isJustLit: boolean];
  }
}
