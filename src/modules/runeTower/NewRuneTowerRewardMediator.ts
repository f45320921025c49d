import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { RuneTowerVictoryUI } from '../../ui/copy/RuneTowerVictoryUI';
import { meetsLayer, missingLevel } from './climbing';
import { LAYER_BY_LAYER, RuneTowerTip } from './tables';

const TEXT_GO_ON = 3836;
/** From the middle, when both buttons show. */
const BESIDE = -100;

/**
 * A layer is cleared. Left alone, the player goes on to the next; after the last he leaves, and also when he was sent
 * here and somebody waits to hear of it.
 */
export class NewRuneTowerRewardMediator extends CopyResultWindow<InstanceType<typeof RuneTowerVictoryUI>> {
  private _isLast = false;

  override get mdrName() {
    return 'NewRuneTowerRewardMediator';
  }

  protected override get seconds() {
    return Number(Global.model.runeTower.runecontent.outTime?.content) / SECOND || super.seconds;
  }

  protected makeView() {
    const ui = new RuneTowerVictoryUI();
    ui.btn_combat.width = 184;
    ui.btn_sure.on('click', this, this.hide);
    ui.btn_combat.on('click', this, this.goOn);
    return ui;
  }

  protected override registerN() {
    super.registerN();
    // The tracker has asked to leave already.
    this.subscribe(EventEnum.OUT_MAP, this.stay);
  }

  protected fill() {
    const ui = this._view;
    const { crossReward, currentLayer, isFinish } = Global.model.runeTower;
    const missing = !isFinish && currentLayer ? missingLevel(currentLayer) : '';
    const isLast = isFinish || !!missing;
    this._isLast = isLast;
    // The tip that says so is gone before the town is there.
    ui.lb_text.text = missing ? `获得奖励 · 下一层需${missing}` : '获得奖励';
    ui.list_award.showItems(crossReward.map(({ itemId, itemCount }) => [itemId, itemCount]));
    ui.btn_combat.visible = !isLast;
    ui.btn_sure.centerX = isLast ? 0 : BESIDE;
  }

  protected override showSeconds(seconds: number) {
    super.showSeconds(seconds);
    const ui = this._view;
    ui.btn_combat.label = this.goesHome ? '继续挑战' : Lang.get(TEXT_GO_ON, seconds);
    ui.lb_closing.visible = ui.lb_CountDown.visible = this.goesHome;
  }

  /** What he does when left alone. */
  private get goesHome(): boolean {
    return this._isLast || Global.model.branchTask.isErrandDone;
  }

  protected override timeUp() {
    if (this.goesHome) this.hide();
    else this.goOn();
  }

  private goOn() {
    const { runeTower, runeTowerProxy, tips } = Global.model;
    const { currentLayer, isFinish } = runeTower;
    if (isFinish) tips.showTip(RuneTowerTip.ALL_CLEARED);
    if (isFinish || !currentLayer || !meetsLayer(currentLayer)) return this.hide();
    runeTower.chllangeType = LAYER_BY_LAYER;
    runeTowerProxy.cross(runeTower.currentchallenge, 0);
    MessageManager.event(EventEnum.BEGING_RUNETOWER, true);
    this.stay();
  }
}
