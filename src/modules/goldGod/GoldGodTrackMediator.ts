/*
 * Draws the tracker of the gold god's dungeon along two paths. COPY_INFO_NOTICE redraws the wave
 * or the boss from the message in the model. A loop of one second redraws the time left and works
 * out the phase, because a pause ends by the clock and not by a message. The phase decides whether
 * the countdown bar shows; that bar is a view of its own, so `hide` must take it away along with
 * the loop.
 */
import type { SC1071_MammonCopyDataUpdate } from '#proto/copymap';
import { ActivityIds } from '../../core/ActivityIds';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import { SECOND } from '../../core/timeUnits';
import type { Label } from '../../kit/display/Label';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { HostedView } from '../../ui/HostedView';
import { UiModel } from '../../ui/UiModel';
import { GoldGodCountDown } from './GoldGodCountDown';
import { GoldgodTrackUI } from './GoldgodTrackUI';
import { Phase, phaseOf } from './phases';
import type { TbSingleCopy } from './tables';

const TIP_RULES = 339;
const TEXT_WAVE = 3847;
const TEXT_BOSS = 3848;
const TEXT_TIME = 3849;
const PERCENT = 100;

/** What is left of a wave or of the boss, the activity's time, and the bar of the phase. */
export class GoldGodTrackMediator extends HostedView<InstanceType<typeof GoldgodTrackUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ActivityTrack.atlas`];
  private _phase: Phase = Phase.NONE;

  override get mdrName() {
    return 'GoldGodTrackMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GoldgodTrackUI());
    ui.btn_dropout.on('click', this, this.leave);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.COPY_INFO_NOTICE, this.showWave);
  }

  protected override opened() {
    // A view that was used before may still stand at CLOSING, and `showPhase` would then do
    // nothing.
    this._phase = Phase.NONE;
    this._view.lb_title.text = Global.model.daily.huodongVos[ActivityIds.GOLD_GOD]?.huodongName ?? '';
    this.showWave();
    timer.loop(SECOND, this, this.tick);
    this.tick();
  }

  override hide() {
    timer.clear(this, this.tick);
    AppModule.getInstance().hideView(GoldGodCountDown);
    super.hide();
  }

  private showWave() {
    const ui = this._view;
    const { goldGod } = Global.model;
    const info = goldGod.goldGodCopyInfo;
    ui.box_info.visible = !!info;
    if (!info) return;
    const rows = goldGod.getCopyRefreshByWave(info.wave);
    // A row is a group of monsters, and a wave with exactly one group counts as the boss. A wave
    // without rows is no boss either and leaves both lines empty.
    const isBoss = rows.length === 1;
    ui.box_bossHp.visible = isBoss;
    ui.html_info.html = Lang.get(isBoss ? TEXT_BOSS : TEXT_WAVE);
    showKind(ui.lb_monsterName1, ui.lb_monsterCount1, isBoss ? undefined : rows[0]);
    showKind(ui.lb_monsterName2, ui.lb_monsterCount2, rows[1]);
    // Must come after `showKind`, which empties the name that the boss is about to get.
    if (isBoss) this.showBoss(info, rows[0]);
  }

  private showBoss({ booHpPer, nextWaveTime }: SC1071_MammonCopyDataUpdate, row: TbSingleCopy) {
    const { bar_hp, lb_hp, lb_monsterName1 } = this._view;
    // While the next wave is still ahead the boss counts as down, whatever `booHpPer` says.
    // Otherwise at most two decimals stay, and `Number` drops the zeros at the end: 62.5 becomes
    // "62.50" and then 62.5.
    const health = nextWaveTime > Global.serverTime ? 0 : Number(booHpPer.toFixed(2));
    lb_monsterName1.text = Global.model.copy.getSpawnName(row.monsterId) ?? '';
    lb_hp.text = `${health}%`;
    // A bar 124 wide at 62.5% shows floor(77.5) = 77 pixels.
    ViewTools.showPart(bar_hp, Math.floor((health / PERCENT) * bar_hp.width), bar_hp.height);
  }

  private tick() {
    this.showPhase();
    const closeTime = Global.model.daily.running(ActivityIds.GOLD_GOD)?.closeTime ?? 0;
    // Without a running activity `closeTime` is 0; the lower bound then gives 0 seconds instead of
    // a negative time.
    const left = Math.max(Math.floor((closeTime - Global.serverTime) / SECOND), 0);
    this._view.lb_time.text = Lang.get(TEXT_TIME) + DateUtils.countDownFormat1(left);
    // No time left is not enough to end the loop, since the phase may still have to change.
    if (!left && this._phase === Phase.CLOSING) timer.clear(this, this.tick);
  }

  private showPhase() {
    const { goldGod, selection } = Global.model;
    const info = goldGod.goldGodCopyInfo;
    // CLOSING is final until the view opens again. Once its end time has passed, `phaseOf` would
    // find the single row of the last wave and report the boss anew.
    if (!info || this._phase === Phase.CLOSING) return;
    const state = phaseOf(info, goldGod.getCopyRefreshByWave(info.wave), Global.serverTime);
    [this._phase] = state;
    // A selected target counts as the fight having begun, so the way to the boss is no longer
    // offered. Without a target the bar returns with the next tick.
    const isFighting = this._phase === Phase.NONE || (this._phase === Phase.BOSS && selection.selectEntity);
    if (isFighting) AppModule.getInstance().hideView(GoldGodCountDown);
    else AppModule.getInstance().showOrFreshView(GoldGodCountDown, state);
  }

  /** Who has not begun yet is asked first. */
  private leave() {
    const { copy, scene } = Global.model;
    if (copy.curMonIndex >= 1 && copy.killNum >= 1) scene.curCopy?.leave();
    else scene.curCopy?.onCloseHandler();
  }
}

function showKind(name: Label, count: Label, row: TbSingleCopy | undefined) {
  name.text = count.text = '';
  if (!row) return;
  const { copy, goldGod, scene } = Global.model;
  // Kills are counted by template but a row names a spawn, so the spawn leads to the template
  // first. Where either is unknown the kills are 0.
  const kills = goldGod.goldGodKillMonsters[scene.mosterresPawn[row.monsterId]?.monstermodelid ?? ''] ?? 0;
  name.text = `${copy.getSpawnName(row.monsterId) ?? ''}：`;
  // What is left stands first: 33 monsters with 1 kill read 32/33.
  count.text = `${row.refreshCount - kills}/${row.refreshCount}`;
}
