/*
 * Ties the activity `WORLD_FIRST` to its view; the countdown and the exit come from
 * `ActivityTracker`.
 */
import { ActivityIds } from '../../core/ActivityIds';
import { ActivityTracker } from './ActivityTracker';
import { WorldFirstTrackUI } from './TrackerUIs';

export class WorldFirstTrackMediator extends ActivityTracker<InstanceType<typeof WorldFirstTrackUI>> {
  protected readonly activityId = ActivityIds.WORLD_FIRST;

  protected makeView() {
    return new WorldFirstTrackUI();
  }
}
