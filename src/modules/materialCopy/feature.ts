/*
 * Declares what the material dungeons contribute to the game: models, tables, windows, pages, the
 * dungeon kind, its tracker and the purchase allowances. Windows, pages and the tracker sit behind
 * dynamic imports and load when asked for, while models, tables and the dungeon kind come with
 * this module. The declarations at the end teach the shared types about these additions, so that
 * `Global.model` and the event names are checked by the compiler.
 */
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { MaterialCopy } from './MaterialCopy';
import { MaterialCopyModel } from './MaterialCopyModel';
import { MaterialCopyProxy } from './MaterialCopyProxy';
import { materialCopyTables } from './tables';
import { copyWithNoble, COPY_SETTLE_SWEEP } from './terms';

export const models = { materialCopy: MaterialCopyModel, materialCopyProxy: MaterialCopyProxy };
export const tables = materialCopyTables;

/**
 * The key must be the name that `sweep` passes to `UIManager.show`.
 */
export const windows = {
  [COPY_SETTLE_SWEEP]: async () => (await import('./CopySettleSweepModule')).CopySettleSweepModule,
};

export const pages = {
  MaterialCopyMediator: async () => (await import('./MaterialCopyMediator')).MaterialCopyMediator,
};

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_MATERIAL]: MaterialCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_MATERIAL,
    load: async () => (await import('./MaterialCopyTrackMediator')).MaterialCopyTrackMediator,
  },
];

/**
 * Turns `copyWithNoble` round: from 'F400' to 'treasure1Copy' there, to an entry under
 * 'treasure1Copy' here. Two dungeons with the same allowance would leave only the later one. Name
 * and opening are functions, because map settings and the player's state are read when someone
 * asks.
 */
export const dungeonsWithAllowance: Contributions['dungeonsWithAllowance'] = Object.fromEntries(
  Object.entries(copyWithNoble).map(([id, allowance]) => [
    allowance,
    {
      // That of its first level: "灵石矿洞·一阶".
      name: () => Global.model.scene.mapCfgClient[id]?.name.split('·')[0] ?? '',
      // Bound to the dungeon's id, not to the allowance that is the key.
      isOpen: () => Global.model.materialCopy.isOpen(id),
    },
  ]),
);

/**
 * Both wait to be called, so importing this module sends no request.
 */
export const start = () => MaterialCopyProxy.instance.init();
export const load = () => MaterialCopyProxy.instance.sendMaterialCopyInfo();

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
 * The event carries no data; listeners read the model again.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    MATERIAL_COPY_UPDATE: [];
  }
}
