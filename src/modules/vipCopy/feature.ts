import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

/** The word behind the number of a trial's stage. */
const TEXT_STAGE = 3829;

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

export const requirements: Contributions['requirements'] = {
  checkVipTrialNum: {
    isMet: (count) => Global.model.copy.getVipTotalLv() >= Number(count),
    held: () => Global.model.copy.getVipTotalLv(),
    inWords: (count) => count + Lang.get(TEXT_STAGE),
  },
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
