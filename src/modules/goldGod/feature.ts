/*
 * Connects the gold god's dungeon with the rest of the program. The dungeon's class and its
 * tracker are registered under the same map type, so both belong to the same kind of dungeon.
 * `start` makes the proxy listen, and from then on the server's messages fill the model that the
 * tracker reads.
 */
import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import { GoldGodCopy } from './GoldGodCopy';
import { GoldGodModel } from './GoldGodModel';
import { GoldGodProxy } from './GoldGodProxy';
import { goldGodTables } from './tables';

export const models = { goldGod: GoldGodModel };
export const tables = goldGodTables;

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_GOLD_GOD]: GoldGodCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_GOLD_GOD,
    // The tracker's code is loaded only when this is called.
    load: async () => (await import('./GoldGodTrackMediator')).GoldGodTrackMediator,
  },
];

export const start = () => GoldGodProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
