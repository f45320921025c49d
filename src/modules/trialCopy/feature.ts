import { GameEnum } from '../../core/GameEnum';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { TrialCopy } from './TrialCopy';

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_TRIAL]: TrialCopy };

export const windows = {
  [UIEnum.TRIAL_COPY_FAIL]: async () => (await import('./TrialCopyFailMediator')).TrialCopyFailMediator,
  [UIEnum.TRIAL_COPY_PASS]: async () => (await import('./TrialCopySPassMediator')).TrialCopySPassMediator,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
