/*
 * Shows how many monsters are still to be killed. `refresh` takes both counts from the copy model,
 * writes their difference into the view's label and then hands on to the base class.
 */
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import { CopyTracker } from './CopyTracker';
import { TRACKER_WIDTH, trackerFrame, trackerInset, trackerLine } from './trackerFrame';

export const MonstersLeftUI = view(
  'ui.modules.TreasureMap.CopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 156 }, [
    trackerFrame('宝藏密室'),
    trackerLine('剩余怪物：', 'lb_remind_monster', trackerInset.top + 8),
  ]),
);

/** For a dungeon whose only goal is to clear it. */
export class MonstersLeftTracker extends CopyTracker<InstanceType<typeof MonstersLeftUI>> {
  protected override makeView() {
    return new MonstersLeftUI();
  }

  protected override refresh() {
    const { monsterCount, killNum } = Global.model.copy;
    // With 30 monsters and 12 killed the label reads "18".
    this._view.lb_remind_monster.text = String(monsterCount - killNum);
    super.refresh();
  }
}
