/*
 * Shows what a passed trial has brought, under a title for the grade. The trial comes in as the
 * window's parameter and decides the title, the rewards and the countdown; without one the view
 * stays as it was built and the seconds of the base class count.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, dialog } from '../../kit/display/layout';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { resultFrame, resultHeading, resultInset, resultSize } from '../../ui/copy/resultFrame';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { TbTrialCopy } from './TbTrialCopy';
import { A_TITLE, S_TITLE } from './terms';

const { top, side, buttons } = resultInset;

export const OfficialVictoryUI = dialog(
  'ui.modules.OfficialCopyTrack.OfficialVictoryUI',
  box(resultSize, [
    resultFrame('won'),
    resultHeading('获得奖励'),
    rewardRow({ name: 'list_award', x: side, y: top + 68, width: resultSize.width - 2 * side, names: true }),
    mainButton({ name: 'btn_confirm', label: '确 定', centerX: 0, bottom: buttons }),
  ]),
);

export class TrialCopySuccessMediator extends CopyResultWindow<
  InstanceType<typeof OfficialVictoryUI>,
  TbTrialCopy | undefined
> {
  override get mdrName() {
    return 'TrialCopySuccessMediator';
  }

  protected override get seconds() {
    return this._params ? Global.model.trialCopy.secondsLeft : super.seconds;
  }

  protected makeView() {
    const ui = new OfficialVictoryUI();
    ui.btn_confirm.on('click', this, this.hide);
    return ui;
  }

  /** An S brings the reward of the A with it, unless the player has had that. */
  protected fill(trial: TbTrialCopy | undefined) {
    if (!trial) return;
    const { vip } = Global.model;
    const isS = trial.passCondition === GameEnum.TRIAL_CONDITION_S;
    // Passing with an S lists the S goods first, then those A goods not yet marked as received.
    // Passing with an A lists the A goods even if they are marked, because the mark is looked at
    // for an S alone; otherwise the window could come up empty.
    const ofA = vip.getTrialCopyAReward(trial).flatMap(({ data, received }) => (isS && received ? [] : data));
    this._view.img_title.skin = isS ? S_TITLE : A_TITLE;
    this._view.list_award.showItems([...(isS ? vip.getTrialCopySReward(trial) : []), ...ofA]);
  }
}
