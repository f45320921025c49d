import { GameEnum } from '../../core/GameEnum';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ExpCopy, ExpTrailCopy } from './kinds';

export const windows = {
  [UIEnum.EXP_COPY_COUNT_DOWN]: async () =>
    (await import('./ExpCopyTrackCountDownTime')).ExpCopyTrackCountDownTime,
  [UIEnum.EXP_COPY_VICTORY]: async () => (await import('./ExpCopyVictoryModule')).ExpCopyVictoryModule,
  [UIEnum.ExpBuffActive]: async () => (await import('./ExpBuffActiveMediator')).ExpBuffActiveMediator,
  [UIEnum.ExpTrailTip]: async () => (await import('./ExpTrailTipMediator')).ExpTrailTipMediator,
  [UIEnum.EXP_TRAIL]: async () => (await import('./trail/ExpTrailModule')).ExpTrailModule,
  [UIEnum.EXP_TRAIL_SETTLE]: async () => (await import('./trail/ExpSettleMediator')).ExpSettleMediator,
};

export const copyKinds: CopyKinds = {
  [GameEnum.MAP_COPY_TYPE_EXP]: ExpCopy,
  [GameEnum.MAP_COPY_TYPE_EXP_TRAIL]: ExpTrailCopy,
};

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

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
