/*
 * Lays out a tracker panel with a goal text above a row of rewards.
 */
import { box, richText, view } from '../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerHeading, trackerInset } from '../copy/trackerFrame';
import { text } from '../theme';
import { rewardRow } from '../widgets/RewardRow';

/**
 * Heights count down from `top`, so another inset moves all parts together, while the panel stays
 * 292 high.
 */
const { top, side } = trackerInset;
const inner = { x: side, width: TRACKER_WIDTH - 2 * side } as const;

/** For a dungeon with one goal of up to two lines, and rewards. */
export const CopyTrackUI = view(
  'ui.modules.Copy.CopyTrackUI',
  box({ width: TRACKER_WIDTH, height: 292 }, [
    trackerFrame(),
    trackerHeading('通关目标', top),
    richText({ name: 'lb_goal', ...text.body, ...inner, y: top + 28, wordWrap: true }),
    trackerHeading('副本奖励', top + 82),
    rewardRow({ name: 'list_award', ...inner, y: top + 108, align: 'left' }),
  ]),
);
