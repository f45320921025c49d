import { Global } from '../../core/Global';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import { type WindowsOf } from '../../ui/UIEnum';
import { trialCopyTables } from './tables';
import { TRIAL_COPY_FAIL, TRIAL_COPY_PASS } from './terms';
import { TrialCopy } from './TrialCopy';
import { TrialCopyModel } from './TrialCopyModel';
import { TrialCopyProxy } from './TrialCopyProxy';

export const models = { trialCopy: TrialCopyModel, trialCopyProxy: TrialCopyProxy };
export const tables = trialCopyTables;

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_TRIAL]: TrialCopy };

export const windows = {
  [TRIAL_COPY_FAIL]: async () => (await import('./TrialCopyFailMediator')).TrialCopyFailMediator,
  [TRIAL_COPY_PASS]: async () => (await import('./TrialCopySPassMediator')).TrialCopySPassMediator,
};

export const start = () => TrialCopyProxy.instance.init();

export const guideGoals: Contributions['guideGoals'] = {
  trial: (id) => Global.model.trialCopy.getTrialCopyFirstId() >= id,
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
