import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ALREADY_CLICK_BOSS_ID, TRIAL_COPY_FAIL, TRIAL_COPY_PASS } from './terms';

const VIP_PAGE = 1;

export class TrialCopy extends CopyBase {
  /** The stages of the VIP trial are of the same kind, and have a window of their own. */
  override reopenEntrance(_copyType: number, mapId: string) {
    if (!Global.model.vipCopyProxy.reopenFloor(mapId)) UIManager.jumpPage(UIEnum.VIP, VIP_PAGE);
  }

  /** At once, and by the grade that the server has given. */
  override showResult() {
    const { autoPlay, copy, gameSetting, trialCopy } = Global.model;
    const trial = trialCopy.getCurTrial();
    autoPlay.stopAutoFight();
    if (!trial) return;
    trialCopy.trialCopyOverTime = Global.serverTime + copy.overCd * SECOND;
    UIManager.show(
      trialCopy.trialCopyResult?.type === trial.passCondition ? TRIAL_COPY_PASS : TRIAL_COPY_FAIL,
    );

    const clicked = gameSetting.getData(ALREADY_CLICK_BOSS_ID)?.split(',') ?? [];
    const others = clicked.filter((id) => id && id !== String(trial.id));
    gameSetting.setData(ALREADY_CLICK_BOSS_ID, others.map((id) => `,${id}`).join(''));
  }
}
