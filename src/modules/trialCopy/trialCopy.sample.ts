/*
 * Supplies the gallery with the trials' windows in the state after a fight. `fought` makes the
 * first trial current and lets it end in a minute.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { MINUTE } from '../../core/timeUnits';
import { TRIAL_COPY_PASS, TRIAL_COPY_FAIL } from './terms';
import { TrialCopySuccessMediator } from './TrialCopySuccessMediator';

/** The first trial has just ended. */
function fought() {
  const { tabBase, trialCopy } = Global.model;
  const [trial] = Object.values(tabBase.tbTrialCopyData);
  Object.assign(trialCopy, { curTrialCopyId: trial.id, trialCopyOverTime: Global.serverTime + MINUTE });
  return trial;
}

/**
 * The reward window takes the trial as its parameter; the other two get none, hence the `void`.
 */
export const windowSamples: WindowSamples = {
  [TRIAL_COPY_FAIL]: { params: () => void fought() },
  [TRIAL_COPY_PASS]: { withoutRealm: true, params: () => void fought() },
  TrialCopySuccess: { type: TrialCopySuccessMediator, params: fought },
};
