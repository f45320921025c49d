/*
 * Shows the goal, the boss and the rewards while a stage or trial is being fought. Each refresh
 * reads floor and stage from the copy's extra parameter and looks up the stage's row; when there
 * is none, the current trial supplies the content instead. The shield tip is a separate view that
 * this tracker opens and closes.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, label, view } from '../../kit/display/layout';
import { AppModule } from '../../ui/AppModule';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import {
  TRACKER_WIDTH,
  trackerFrame,
  trackerHeading,
  trackerHelp,
  trackerInset,
  trackerLine,
} from '../../ui/copy/trackerFrame';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { color, text } from '../../ui/theme';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { VipCopyDunTipMediator } from './notices';
import { readStage } from './terms';

const TIP_RULES = 551;
const TEXT_TITLE = 3822;

const { top, side } = trackerInset;

/**
 * The title and the help button are not named here: they come with the shared tracker pieces.
 */
export const OfficialCopyTrackUI = view(
  'ui.modules.OfficialCopyTrack.OfficialCopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 272 }, [
    trackerFrame(),
    trackerHelp(),
    label({ name: 'lb_goal', ...text.value, color: color.gold, x: side, y: top }),
    trackerLine('击败首领：', 'boss_name', top + 28),
    trackerHeading('通关奖励', top + 60),
    rewardRow({ name: 'list_award', x: side, y: top + 86, width: TRACKER_WIDTH - 2 * side }),
  ]),
);

/** For a stage of the VIP trial, and for a trial boss: both have the same type of map. */
export class TrialCopyTrackMediator extends CopyTracker<InstanceType<typeof OfficialCopyTrackUI>> {
  override get mdrName() {
    return 'TrialCopyTrackMediator';
  }

  protected makeView() {
    const ui = new OfficialCopyTrackUI();
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    return ui;
  }

  protected override refresh() {
    super.refresh();
    const ui = this._view;
    const { copy, vipCopy } = Global.model;
    const { floor, stage, hasShield } = readStage(copy.extraParam);
    const row = vipCopy.vipCopyLevelVos[floor]?.find(({ id }) => id === stage);
    // Decided before the row is looked up, so it applies to a trial boss too, and a tip left from
    // an earlier refresh goes once the shield is gone.
    if (hasShield) AppModule.getInstance().showView(VipCopyDunTipMediator);
    else AppModule.getInstance().hideView(VipCopyDunTipMediator);
    // Has to be set before the branch below: `showTrialBoss` reads this text back as its fallback.
    ui.lb_goal.text = '通关目标';
    if (!row) return this.showTrialBoss();
    // The title takes the floor's place counted from 1, not its id, which need not be the same
    // number.
    ui.lb_title.text = Lang.get(TEXT_TITLE, vipCopy.placeOf(floor), stage);
    ui.boss_name.text = copy.getSpawnName(row.monsterRefreshId) ?? '';
    ui.list_award.show(row.rewardMagic, row.rewardParam);
  }

  /** Within which time it passes, its row tells. */
  private showTrialBoss() {
    const ui = this._view;
    const { scene, trialCopy, vip } = Global.model;
    const trial = trialCopy.getCurTrial();
    ui.lb_title.text = scene.currentMap?.name ?? '';
    // An empty tip falls back as well as a missing trial, hence `||` and not `??`.
    ui.lb_goal.text = trial?.conditionTip || ui.lb_goal.text;
    ui.boss_name.text = (trial && scene.monsterTemps[trial.BossId]?.name) ?? '';
    // These are the rewards for an S, with the extra of the player's VIP level included.
    ui.list_award.showItems(trial ? vip.getTrialCopySReward(trial) : []);
  }

  override hide() {
    // The tip is a view of its own and would otherwise stay on screen after the tracker.
    AppModule.getInstance().hideView(VipCopyDunTipMediator);
    super.hide();
  }
}
