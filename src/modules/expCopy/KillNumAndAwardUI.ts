/*
 * Lays out the dungeon tracker: a titled frame and three lines, set one gap.line apart, whose
 * named values the mediator fills with kills, experience and levels.
 */
import { box, view } from '../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerInset, trackerLine } from '../../ui/copy/trackerFrame';
import { gap } from '../../ui/theme';

const top = trackerInset.top + gap.tight;

export const KillNumAndAwardUI = view(
  'ui.modules.ExpCopyTrack.KillNumAndAwardUI',
  box({ width: TRACKER_WIDTH, height: 210 }, [
    trackerFrame('经验副本'),
    trackerLine('击杀妖物', 'lb_count', top),
    trackerLine('获得经验', 'fc_getValue', top + gap.line),
    trackerLine('提升等级', 'fc_addLv', top + 2 * gap.line),
  ]),
);
