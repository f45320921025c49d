import { GameEnum } from '../../core/GameEnum';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.DIAMOND_COPY]: async () => (await import('./DiamondCopyModule')).DiamondCopyModule,
  [UIEnum.VIP_COPY_RESULT]: async () => (await import('./VipCopyResultMediator')).VipCopyResultMediator,
  [UIEnum.VipCopyTip]: async () => (await import('./notices')).VipCopyTipMediator,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_TRIAL,
    load: async () => (await import('./TrialCopyTrackMediator')).TrialCopyTrackMediator,
  },
];

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
