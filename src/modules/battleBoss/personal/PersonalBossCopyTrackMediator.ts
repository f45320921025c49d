/*
 * Shows the goal, the rewards and the remaining time of the solo boss fight that the player is in.
 * The rewards are set once, on opening, while `refresh` redoes the goal, its colour and the clock
 * from the shared copy model. The boss himself is looked up by the current map.
 */
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import { Lang } from '../../../core/Lang';
import { box, label, view } from '../../../kit/display/layout';
import { CopyTracker } from '../../../ui/copy/CopyTracker';
import { TRACKER_WIDTH, trackerFrame, trackerHeading, trackerInset } from '../../../ui/copy/trackerFrame';
import { text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { stateColor } from '../pageParts';
import { personalBossOf } from './personalBossOf';

const TEXT_GOAL = 3107;
const { top, side } = trackerInset;
const inner = { x: side, width: TRACKER_WIDTH - 2 * side } as const;

export const BossCopyTrackUI = view(
  'ui.modules.PersonalBossCopyTrack.BossCopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 272 }, [
    trackerFrame('挑战首领'),
    trackerHeading('通关目标：', top),
    label({ name: 'lb_text2', ...text.body, ...inner, y: top + 28 }),
    trackerHeading('副本奖励：', top + 62),
    rewardRow({ name: 'list', ...inner, y: top + 88 }),
  ]),
);

/** It goes when the time is up; after a victory it stays, and its time stands still. */
export class PersonalBossCopyTrackMediator extends CopyTracker<InstanceType<typeof BossCopyTrackUI>> {
  override get mdrName() {
    return 'PersonalBossCopyTrackMediator';
  }

  protected makeView() {
    const ui = new BossCopyTrackUI();
    ui.btn_back.visible = false;
    return ui;
  }

  protected override opened() {
    this._view.list.showItems(personalBossOf().row?.getRewardStr.join(';') ?? '');
    // `refresh` writes the goal only if the map has a boss row, so without one this empty text
    // stays.
    this._view.lb_text2.text = '';
    super.opened();
  }

  protected override refresh() {
    const { killNum, monsterCount, endTime } = Global.model.copy;
    const { lb_text2, lb_time } = this._view;
    const { row, name } = personalBossOf();
    const isWon = killNum >= monsterCount;
    if (row) lb_text2.text = Lang.get(TEXT_GOAL, name, killNum, monsterCount);
    lb_text2.color = stateColor(isWon);
    if (!isWon) return lb_time.until(endTime, () => this.hide());
    // Past this point the clock was still running, so the sound belongs to the moment of victory.
    // With 0 of 0 killed `isWon` holds too, and a clock that never ran then keeps it silent.
    if (!lb_time.isRunning) return;
    lb_time.freeze();
    ConfigModel.playGameSound('opt_14');
  }
}
