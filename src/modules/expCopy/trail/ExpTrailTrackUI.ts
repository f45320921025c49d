/*
 * Lays out the trial's tracker: a frame with three lines, one gap.line apart, and a bonus mark in
 * the corner.
 */
import { box, label, view } from '../../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerInset, trackerLine } from '../../../ui/copy/trackerFrame';
import { color, gap, text } from '../../../ui/theme';
import { EXP_BONUS } from '../terms';

const top = trackerInset.top + gap.tight;

/**
 * The mark's text is fixed at the gold card's share, "+30%"; the mediator only shows or hides its
 * box.
 */
export const ExpTrailTrackUI = view(
  'ui.modules.ExpCopyTrack.ExpTrailTrackUI',
  box({ width: TRACKER_WIDTH, height: 210 }, [
    trackerFrame('经验试炼'),
    trackerLine('剩余秒数', 'lb_active', top),
    trackerLine('获得经验', 'fc_getValue', top + gap.line),
    trackerLine('提升等级', 'fc_addLv', top + 2 * gap.line),
    box({ name: 'box_rate', right: 12, y: 16, width: 60, height: 18 }, [
      label({
        ...text.hint,
        color: color.enough,
        text: `+${EXP_BONUS.goldCard}%`,
        width: 60,
        align: 'right',
      }),
    ]),
  ]),
);
