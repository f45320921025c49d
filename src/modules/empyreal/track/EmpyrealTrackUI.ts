import { box, label, view } from '../../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerHelp, trackerLine } from '../../../ui/copy/trackerFrame';
import { color, gap, text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/** Of the part that tells of the layer. */
export const partHeights = { climbing: 124, top: 32 } as const;
export const PART_TOP = 80;
/** The own standing, and the frame's foot. */
export const BELOW_PART = 116;

export const EmpyrealTrackUI = view(
  'ui.modules.EmpyrealTrack.EmpyrealTrackUI',
  box({ width: TRACKER_WIDTH, height: PART_TOP + partHeights.climbing + BELOW_PART }, [
    trackerFrame(),
    trackerHelp(),
    label({ name: 'lb_text', ...text.hint, color: color.urgent, x: gap.edge, y: 54 }),
    box({ name: 'box_climbing', y: PART_TOP }, [
      trackerLine('升层所需击杀', 'txtBar', 0),
      label({ name: 'lb_num', ...text.value, x: gap.edge, y: 28 }),
      rewardRow({
        name: 'list_award',
        x: gap.edge,
        y: 54,
        width: TRACKER_WIDTH - 2 * gap.edge,
        align: 'left',
      }),
    ]),
    label({ name: 'lb_top', ...text.value, text: '已至塔顶，积分最丰', x: gap.edge, y: PART_TOP }),
    box({ name: 'boxRank' }, [
      trackerLine('我的积分', 'lb_score', 0),
      trackerLine('我的排名', 'lb_ranknum', 28),
    ]),
  ]),
);
