/*
 * Keeps the small tracker beside the fight up to date with a ranking and the present bonus. While
 * it is open it asks for the boss's state at a fixed interval, and each reply's event redraws the
 * ranking of the chosen tab. Its button opens the inspire dialog, whose lifetime is bound to this
 * tracker.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { CopyTracker } from '../../../ui/copy/CopyTracker';
import { InspireKind } from '../terms';
import { fillRanking } from './damageRanking';
import { FamilyBossGuwuMediator } from './FamilyBossGuwuMediator';
import { FamilyBossTrackUI } from './FamilyBossTrackUI';
import { bonusText, inspireRow } from './inspires';

/** Milliseconds between two requests for the rankings. */
const POLL = 5000;

export class FamilyBossTrackMediator extends CopyTracker<InstanceType<typeof FamilyBossTrackUI>> {
  override get mdrName() {
    return 'FamilyBossTrackMediator';
  }

  protected override makeView() {
    const ui = new FamilyBossTrackUI();
    ui.tab_type.selectHandler = () => this.showRanking();
    ui.btn_guwu.on('click', this, () => AppModule.getInstance().showView(FamilyBossGuwuMediator));
    return ui;
  }

  /**
   * The base class has subscriptions of its own, so the call to super must stay.
   */
  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.FAMILY_BOSS_INFO, this.showRanking);
    this.subscribe(EventEnum.FAMILY_BOSS_GUWU, this.showBonus);
  }

  protected override opened() {
    super.opened();
    // Empties the list at once, so the rows of an earlier fight do not stand there until the first
    // reply.
    this._view.list_rank.array = [];
    this._view.tab_type.selectedIndex = 0;
    this.showBonus();
    // The loop waits a full interval before its first run, so the first request is made by hand.
    this.poll();
    timer.loop(POLL, this, this.poll);
  }

  override hide() {
    timer.clear(this, this.poll);
    // The dialog was opened from here and would otherwise outlive the fight on the screen.
    AppModule.getInstance().hideView(FamilyBossGuwuMediator);
    super.hide();
  }

  private poll() {
    Global.model.familyActiveProxy.send889_FamilyBossInfo();
  }

  private showRanking() {
    // Only index 1 means the players; any other index, also that of no selection, falls back to
    // the guilds.
    fillRanking(this._view, this._view.tab_type.selectedIndex === 1 ? 'player' : 'family');
  }

  private showBonus() {
    this._view.lb_guwu.text = bonusText(inspireRow(InspireKind.COINS, 0), inspireRow(InspireKind.COINS));
  }
}
