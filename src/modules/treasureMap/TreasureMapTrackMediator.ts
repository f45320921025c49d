/*
 * Builds the tracker panel of the treasure chamber and, at each refresh, writes the number of
 * monsters left before the inherited refresh runs.
 */
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import { CopyTracker } from '../../ui/copy/CopyTracker';
import { TRACKER_WIDTH, trackerFrame, trackerInset, trackerLine } from '../../ui/copy/trackerFrame';

export const TreasureTrackUI = view(
  'ui.modules.TreasureMap.CopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 156 }, [
    trackerFrame('宝藏密室'),
    trackerLine('剩余怪物：', 'lb_remind_monster', trackerInset.top + 8),
  ]),
);

export class TreasureMapTrackMediator extends CopyTracker<InstanceType<typeof TreasureTrackUI>> {
  override get mdrName() {
    return 'TreasureMapTrackMediator';
  }

  protected override makeView() {
    return new TreasureTrackUI();
  }

  protected override refresh() {
    const { monsterCount, killNum } = Global.model.copy;
    // Derived anew from the copy's two counters, so nothing is kept here: 12 monsters with 5
    // killed show 7.
    this._view.lb_remind_monster.text = String(monsterCount - killNum);
    super.refresh();
  }
}
