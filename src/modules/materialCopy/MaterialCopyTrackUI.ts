/*
 * Lays out the tracker shown inside a material dungeon: the goal lines for waves and boss, then
 * the rewards. MaterialCopyTrackMediator fills them, and each offset counts from the frame's top
 * inset.
 */
import { box, view } from '../../kit/display/layout';
import {
  TRACKER_WIDTH,
  trackerFrame,
  trackerHeading,
  trackerInset,
  trackerLine,
} from '../../ui/copy/trackerFrame';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side } = trackerInset;

export const MaterialCopyTrackUI = view(
  'ui.modules.MaterialCopyTrack.MaterialCopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 296 }, [
    trackerFrame(),
    trackerHeading('通关目标', top),
    trackerLine('消灭怪物：', 'lb_wave', top + 28),
    trackerLine('消灭首领：', 'lb_boss', top + 54),
    trackerHeading('副本奖励', top + 86),
    rewardRow({ name: 'list', x: side, y: top + 112, width: TRACKER_WIDTH - 2 * side }),
  ]),
);
