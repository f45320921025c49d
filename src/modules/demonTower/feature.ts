/*
 * Registers the tower with the rest of the program: its models, tables, windows, dungeon kind and
 * tracker, and the start that initialises its proxy. The module declarations at the end add the
 * matching types to the shared interfaces, so that Global.model.demonTower and the window names
 * are known to the compiler.
 */
import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { DemonTowerCopy } from './DemonTowerCopy';
import { DemonTowerModel } from './DemonTowerModel';
import { DemonTowerProxy } from './DemonTowerProxy';
import { demonTowerTables } from './tables';
import { DEMON_TOWER, DEMON_TOWER_END } from './terms';

export const models = { demonTower: DemonTowerModel, demonTowerProxy: DemonTowerProxy };
export const tables = demonTowerTables;

/**
 * The imports stand inside functions, so a window's module is requested when its loader is called
 * and not when the feature is registered.
 */
export const windows = {
  [DEMON_TOWER]: async () => (await import('./DemonTowerTalkMediator')).DemonTowerTalkMediator,
  [DEMON_TOWER_END]: async () => (await import('./DemonTowerEndMediator')).DemonTowerEndMediator,
};

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_DEMON_TOWER]: DemonTowerCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_DEMON_TOWER,
    load: async () => (await import('./DemonTowerTrackMediator')).DemonTowerTrackMediator,
  },
];

export const start = () => DemonTowerProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * An empty tuple: the event carries no data, and listeners read the model.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    DEMON_TOWER_INFO: [];
  }
}
