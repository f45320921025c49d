/*
 * Shows the first five places of the damage ranking and the player's own. `redraw` takes
 * everything from the model and runs on both events: one brings a new ranking, the other can bring
 * the end of the fight.
 */
import { ActivityIds } from '../../core/ActivityIds';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { color } from '../../ui/theme';
import { ActivityTracker } from './ActivityTracker';
import { endWords } from './terms';
import { DAMAGE_LINE, DamageLineUI, WorldBossTrackUI } from './TrackerUIs';

const LINES = 5;

/** Who has hurt the world boss most, and where the player stands. */
export class WorldBossTrackMediator extends ActivityTracker<InstanceType<typeof WorldBossTrackUI>> {
  protected readonly activityId = ActivityIds.WORLD_BOSS;
  /**
   * Made once and refilled by each `redraw`; `makeView` only hangs them into the box.
   */
  private readonly _lines = Array.from({ length: LINES }, (_, i) =>
    new DamageLineUI().pos(0, i * DAMAGE_LINE.height),
  );

  protected makeView() {
    const ui = new WorldBossTrackUI();
    for (const line of this._lines) ui.box_lines.addChild(line);
    return ui;
  }

  protected override registerN() {
    this.subscribe(EventEnum.QMTL_RANK_INFO, this.redraw);
    this.subscribe(EventEnum.QMTL_ZHANWEI_INFO, this.redraw);
  }

  protected override redraw() {
    const { bossDied, end, myInfo, rankList } = Global.model.worldBossAct;
    const { lb_own, lb_time } = this._view;
    this._lines.forEach(({ lb_rank, lb_name, lb_damage }, i) => {
      const entry = rankList.at(i);
      lb_rank.text = String(entry?.rank ?? i + 1);
      lb_name.text = entry?.name ?? '虚位以待';
      lb_damage.text = entry ? amountText(entry.damage) : '';
      lb_rank.color = lb_name.color = entry ? color.bright : color.faint;
    });
    lb_own.text = myInfo?.rank ? `我：第${myInfo.rank}名\u3000${amountText(myInfo.damage)}` : '我：尚未上榜';
    if (!bossDied) return;
    // Stopped before the text is set, so that the countdown does not write over the words of the
    // end.
    lb_time.stop();
    lb_time.text = endWords(end);
  }
}
