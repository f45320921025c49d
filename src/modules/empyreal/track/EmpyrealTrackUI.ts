/*
 * Lays out the tracker: a head, a part that tells of the layer, and the player's standing below.
 * The middle part exists twice in the same place, for climbing and for the top, and
 * EmpyrealTrackModule makes one of them visible. The sizes exported here are what that module uses
 * to place the rest.
 */
import { box, label, view } from '../../../kit/display/layout';
import { TRACKER_WIDTH, trackerFrame, trackerHelp, trackerLine } from '../../../ui/copy/trackerFrame';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, sideButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

/** Of the part that tells of the layer. */
export const partHeights = { climbing: 124, top: 104 } as const;
/**
 * Both forms of the middle part start here, and the place of `boxRank` is reckoned from it.
 */
export const PART_TOP = 80;
/** The own standing, and the frame's foot. */
export const BELOW_PART = 116;

/**
 * Shared by the two action buttons, which differ in their height on the part.
 */
const small = { width: 100, height: gap.thumb, labelSize: fontSize.body, right: gap.item } as const;

/**
 * The height starts as that of a climbing layer, 80 + 124 + 116 = 320, and is set again for each
 * layer drawn. `boxRank` has no `y` here because `showLayer` gives it one.
 */
export const EmpyrealTrackUI = view(
  'ui.modules.EmpyrealTrack.EmpyrealTrackUI',
  box({ width: TRACKER_WIDTH, height: PART_TOP + partHeights.climbing + BELOW_PART }, [
    trackerFrame(),
    trackerHelp(),
    label({ name: 'lb_text', ...text.hint, color: color.urgent, x: gap.edge, y: 54 }),
    box({ name: 'box_climbing', y: PART_TOP, width: TRACKER_WIDTH }, [
      trackerLine('升层所需击杀', 'txtBar', 0),
      label({ name: 'lb_num', ...text.value, x: gap.edge, y: 28 }),
      rewardRow({
        name: 'list_award',
        x: gap.edge,
        y: 54,
        width: TRACKER_WIDTH - 2 * gap.edge,
        align: 'left',
      }),
      mainButton({ name: 'btn_jump', label: '升层', ...small, y: -8 }),
    ]),
    box({ name: 'box_top', y: PART_TOP, width: TRACKER_WIDTH }, [
      box({ name: 'box_effect', x: 40, y: 34, scaleX: 0.25, scaleY: 0.25 }, []),
      label({ ...text.caption, text: '宝箱持有者：', x: 76, y: 6 }),
      label({ name: 'lb_holder', ...text.value, x: 76, y: 36 }),
      sideButton({ name: 'btn_attack', label: '攻击', ...small, y: 58 }),
    ]),
    box({ name: 'boxRank' }, [
      trackerLine('我的积分', 'lb_score', 0),
      trackerLine('我的排名', 'lb_ranknum', 28),
    ]),
  ]),
);
