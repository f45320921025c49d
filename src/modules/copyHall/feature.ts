import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.COPY_HALL]: async () => (await import('./CopyHallModule')).CopyHallModule,
  [UIEnum.COPY_SETTLE_SWEEP]: async () =>
    (await import('./material/CopySettleSweepModule')).CopySettleSweepModule,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_MATERIAL,
    load: async () => (await import('./material/MaterialCopyTrackMediator')).MaterialCopyTrackMediator,
  },
];

export const after = ['copy'];
export const load = () => Global.model.copyProxy.sendMaterialCopyInfo();

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
