import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import type { TbTrialCopy } from './TbTrialCopy';

/** Of the button that closes a result, with its seconds. */
export const TEXT_CONFIRM = 3409;

export const currentTrial = (): TbTrialCopy | undefined => Global.model.trialCopy.getCurTrial();

/** All windows of a result count to the same moment. */
export const secondsLeft = () =>
  Math.max(Math.round((Global.model.trialCopy.trialCopyOverTime - Global.serverTime) / SECOND), 0);
