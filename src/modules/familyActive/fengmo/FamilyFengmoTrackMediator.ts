/*
 * Tracks the layer of fengmo in progress: title, time limit, rewards and time left. Each `refresh`
 * reads `currentLayer` anew, and the clock runs towards the end time in the copy model.
 */
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { Lang } from '../../../core/Lang';
import { CopyTracker } from '../../../ui/copy/CopyTracker';
import { FengmoTrackUI } from './FengmoTrackUI';
import { currentLayer } from './layer';

const TEXT_WITHIN_SECONDS = 3749;

export class FamilyFengmoTrackMediator extends CopyTracker<InstanceType<typeof FengmoTrackUI>> {
  override get mdrName() {
    return 'FamilyFengmoTrackMediator';
  }

  protected override makeView() {
    return new FengmoTrackUI();
  }

  protected override opened() {
    // Done before the base class opens, so that no rewards of an earlier layer are left standing.
    this._view.list.showItems([]);
    super.opened();
  }

  protected override refresh() {
    const { lb_text1, lb_text2, lb_time, list } = this._view;
    const { title, row } = currentLayer();
    lb_text1.text = title;
    lb_text2.text = row ? row.countDown + Lang.get(TEXT_WITHIN_SECONDS) : '';
    list.show(row?.rewardPars ?? [], row?.rewardValues ?? []);
    if (!row) return lb_time.stop();
    // The end includes the wait before the fight. The second that has begun is not counted.
    lb_time.format = (seconds) =>
      DateUtils.countDownFormat(Math.min(Math.max(seconds - 1, 0), row.countDown));
    // With a limit of 60, 66 seconds left show as 60, 31 as 30, and 0 stays 0.
    lb_time.until(Global.model.copy.endTime);
  }
}
