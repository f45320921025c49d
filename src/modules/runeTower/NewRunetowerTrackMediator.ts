/*
 * Tracks a fight in the tower beside the map: the layer's number, boss, rewards and remaining
 * time. A layer begins when the tracker opens, when the victory window announces the next one, or
 * when monster news names another than the one shown. When the result arrives, the clock stops,
 * the boss is marked and the window for victory or defeat opens. `_layer` holds the fought layer
 * apart from the model, whose counter moves on with a victory.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { box, label, view } from '../../kit/display/layout';
import { AppModule } from '../../ui/AppModule';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import {
  TRACKER_WIDTH,
  trackerFrame,
  trackerHeading,
  trackerHelp,
  trackerInset,
} from '../../ui/copy/trackerFrame';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { color, text } from '../../ui/theme';
import { fitText } from '../../ui/widgets/fitText';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { TIP_RULES } from './climbing';
import { CopyFaileMediator } from './CopyFaileMediator';
import { NewRuneTowerRewardMediator } from './NewRuneTowerRewardMediator';
import { LAYER_BY_LAYER, type RuneTowerVo } from './tables';

const TEXT_TITLE = 3352;
const TEXT_BOSS = 3614;
/** Seconds that show until the server has told the layer's time. */
const FRESH_LAYER = 60;

const { top, side } = trackerInset;
/**
 * The width leaves the same inset on both sides.
 */
const inner = { x: side, width: TRACKER_WIDTH - 2 * side } as const;

export const NewRuneTowerTrackUI = view(
  'ui.modules.Rune.NewRuneTowerTrackUI',
  box({ width: TRACKER_WIDTH, height: 272 }, [
    trackerFrame(),
    trackerHelp(),
    trackerHeading('通关目标', top),
    label({ name: 'lb_boss', ...text.body, ...inner, y: top + 28 }),
    trackerHeading('通关奖励', top + 60),
    rewardRow({ name: 'list_award', ...inner, y: top + 86, align: 'left' }),
  ]),
);

/** Follows the climb from layer to layer, and shows each result. */
export class NewRunetowerTrackMediator extends CopyTracker<InstanceType<typeof NewRuneTowerTrackUI>> {
  /** The layer that is fought; the model is one further as soon as it is won. */
  private _layer: RuneTowerVo | undefined;

  override get mdrName() {
    return 'NewRunetowerTrackMediator';
  }

  protected makeView() {
    const ui = new NewRuneTowerTrackUI();
    ui.lb_time.endText = '';
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    return ui;
  }

  protected override registerN() {
    super.registerN();
    // The event carries true when the victory window goes on to the next layer; without it nothing
    // begins here.
    this.subscribe(EventEnum.BEGING_RUNETOWER, (isNextLayer) => isNextLayer && this.beginLayer());
    this.subscribe(EventEnum.REFRESH_MONSTER, this.onMonster);
    this.subscribe(EventEnum.CROSS_INFO, this.showResult);
  }

  protected override opened() {
    const { currentchallenge, isResultDue, issuccess } = Global.model.runeTower;
    // A victory not yet shown has already moved the counter on: after winning layer 7 it stands at
    // 8, so 7 is shown. A defeat leaves it where it is.
    this.beginLayer(isResultDue && issuccess ? currentchallenge - 1 : currentchallenge);
    super.opened();
    // This comes after beginLayer, which starts the clock and shows the boss as standing;
    // showResult must have the last word on both.
    if (isResultDue) this.showResult();
  }

  /**
   * Once the kills reach the number of monsters, the base's refresh no longer runs.
   */
  protected override refresh() {
    const { killNum, monsterCount } = Global.model.copy;
    if (killNum < monsterCount) super.refresh();
  }

  protected override onBack() {
    this._view.lb_time.stop();
    Global.model.scene.curCopy?.leave();
    // An open victory window answers this event too, by calling its `stay`.
    MessageManager.event(EventEnum.OUT_MAP);
  }

  private beginLayer(number = Global.model.runeTower.currentchallenge) {
    const ui = this._view;
    const { chllangeType, crossCell, runeinfo } = Global.model.runeTower;
    // Set before showBoss, which takes the monster from it.
    this._layer = runeinfo[number];
    ui.lb_time.start(FRESH_LAYER);
    ui.lb_title.text = Lang.get(TEXT_TITLE, chllangeType === LAYER_BY_LAYER ? number : crossCell);
    ui.list_award.showItems(this._layer?.showicon.join(';') ?? []);
    this.showBoss(false);
  }

  private showBoss(isFelled: boolean) {
    const { lb_boss } = this._view;
    const name = Global.model.scene.monsterTemps[this._layer?.monsterId ?? '']?.name ?? '';
    // A name such as "Title·Name" is cut to "Name"; one without the dot is shown whole. The flag
    // becomes 0 or 1 in the text.
    fitText(lb_boss, Lang.get(TEXT_BOSS, name.split('·')[1] ?? name, Number(isFelled)));
    lb_boss.color = isFelled ? color.enough : color.short;
  }

  /** Who cannot go on sees when he is put out; whose page was loaded anew learns only now which layer he fights. */
  private onMonster() {
    const { autoTimer, currentLayer, ischallenge, isFinish } = Global.model.runeTower;
    if (isFinish || !ischallenge) return this._view.lb_time.until(autoTimer);
    // News of the layer already shown must not begin it again, or the clock would start over.
    if (currentLayer === this._layer) return;
    this.beginLayer();
    this.refresh();
  }

  private showResult() {
    const { runeTower } = Global.model;
    const { issuccess } = runeTower;
    // Cleared as soon as the result is taken up, so that opening the tracker again does not show
    // it twice.
    runeTower.isResultDue = false;
    this._view.lb_time.stop();
    this.showBoss(issuccess);
    if (issuccess) AppModule.getInstance().showView(NewRuneTowerRewardMediator);
    else AppModule.getInstance().showView(CopyFaileMediator);
  }
}
