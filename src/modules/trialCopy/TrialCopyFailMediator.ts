/*
 * Lays out and fills the window for a missed trial: the A and S rewards side by side, and a row of
 * links to ways of growing stronger. Registering also asks the server for an activity, and
 * ACTIVITY_INFO runs fill again, so fill must be repeatable: it sets the whole content from the
 * current trial each time. It also stores the link ids that the icons' click handler looks up.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, dialog, label, list } from '../../kit/display/layout';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { FAIL_LINK_SIZE, FailLinkCell, showFailLinks } from '../../ui/copy/FailLinkCell';
import { resultFrame, resultInset, resultLooks, resultSize } from '../../ui/copy/resultFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { A_TITLE } from './terms';

/** The server's activity with the gifts that some of the ways lead to. */
const GIFTS = 'kfhd19';

const { top, side, buttons } = resultInset;
/**
 * Half of the width between the side insets; the A column starts at side, the S column at side +
 * half.
 */
const half = (resultSize.width - 2 * side) / 2;
const heading = { ...text.value, y: top - 4, width: half, align: 'center' } as const;

export const OfficialFailUI = dialog(
  'ui.modules.OfficialCopyTrack.OfficialFailUI',
  box(resultSize, [
    resultFrame('lost'),
    label({ ...heading, text: 'A级奖励', x: side }),
    label({ name: 'lb_s', ...heading, x: side + half }),
    rewardRow({ name: 'list_awardA', x: side, y: top + 24, width: half }),
    rewardRow({ name: 'list_awardS', x: side + half, y: top + 24, width: half }),
    list({
      name: 'list_icon',
      cell: FailLinkCell,
      centerX: 0,
      y: top + 102,
      height: FAIL_LINK_SIZE,
      repeatY: 1,
      spaceX: gap.wide,
    }),
    mainButton({ name: 'btn_sure', label: '确 定', centerX: 0, bottom: buttons }),
  ]),
);

/** The trial's grade was missed: what waits, and ways to grow stronger. Who is dead when it closes revives outside. */
export class TrialCopyFailMediator extends CopyResultWindow<InstanceType<typeof OfficialFailUI>> {
  /**
   * Link ids in the order of the icons shown, so that a clicked index finds its own link.
   */
  private _links: readonly number[] = [];

  override get mdrName() {
    return 'TrialCopyFailMediator';
  }

  protected override get seconds() {
    const { trialCopy } = Global.model;
    // With a trial, the time left is reckoned from the closing time in the model, so a window
    // opened later has fewer seconds; without one, the base class decides.
    return trialCopy.getCurTrial() ? trialCopy.secondsLeft : super.seconds;
  }

  protected makeView() {
    const ui = new OfficialFailUI();
    ui.btn_sure.on('click', this, this.hide);
    // Reads the field at the moment of the click, so links replaced by a later fill apply without
    // a new handler.
    ui.list_icon.clickHandler = (_cell, index) => this.followLink(this._links[index], true);
    return ui;
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.ACTIVITY_INFO, this.fill);
    // Asked for only after subscribing, so that the answer finds its listener.
    Global.model.openActivityProxy.activityRqst(GIFTS);
  }

  protected fill() {
    const ui = this._view;
    const { trialCopy, vip } = Global.model;
    const trial = trialCopy.getCurTrial();
    // With no trial to describe, the view stays as it was.
    if (!trial) return;
    // The boss has fallen, only too late.
    const isA = trialCopy.trialCopyResult?.type === GameEnum.TRIAL_CONDITION_A;
    // An A result gets the A title even in this window, which opens when the grade differs from
    // the trial's passCondition, as with an A where S is asked.
    ui.img_title.skin = isA ? A_TITLE : resultLooks.lost.title;
    ui.lb_s.text = `S级奖励：${trial.conditionTip}`;
    const keys = trialCopy.getTrialCopyFailKey(trial.id);
    const first = vip.getTrialCopyAReward(trial);
    // Links and icons are both mapped from the same keys, which keeps their indexes in step.
    this._links = keys.map((key) => trial.getLink(key));
    showFailLinks(
      ui.list_icon,
      keys.map((key) => ({ icon: trial.getIcon(key) })),
    );
    ui.list_awardA.showItems(first.map(({ data }) => data));
    // One received entry is enough to mark the whole A row as received.
    ui.list_awardA.received = first.some(({ received }) => received);
    ui.list_awardS.showItems(vip.getTrialCopySReward(trial));
  }
}
