/*
 * Lays out the two views of the bounties: the page that both boards share, and the small dialog
 * for one task. The mediators reach the parts by the names given here, so a name can't change
 * without them. The banner, the heading and the list of the page come with `taskPage`.
 */
import { box, dialog, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { taskHead, taskPage } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { taskList } from '../../ui/widgets/TaskList';
import { TASK_ROW_HEIGHT } from '../../ui/widgets/TaskRow';

/**
 * The figure reaches from y 64 to 414 and the name starts at 384, so the name lies over its feet
 * and has to come after it.
 */
export const BountyTaskUI = view(
  'ui.modules.bountyTask.BountyTaskUI',
  box(pageSize, [
    taskPage(),
    figureBox({ name: 'figure', x: 12, y: 64, width: 240, height: 350, pedestal: false }),
    label({ name: 'lb_of', ...text.overlay, x: 0, y: 384, width: taskHead.x - gap.item, align: 'center' }),
    label({ name: 'lb_hint', ...text.caption, x: taskHead.x + gap.wide, y: 58 }),
    label({ name: 'lb_count', ...text.heading, right: gap.wide, y: 20, width: 240, align: 'right' }),
  ]),
);

const { top, side } = dialogInset;
/** As wide as on the board: the words need it. */
const TRACK = { width: taskHead.width, height: TASK_ROW_HEIGHT };

/**
 * The list is inset by `side` and the box is wider by twice that, which leaves equal margins. It
 * is one row high, as the dialog lists one entry at most.
 */
export const BountyTaskTrackUI = dialog(
  'ui.modules.bountyTask.BountyTaskTrackUI',
  box({ width: TRACK.width + 2 * side, height: 220 }, [
    dialogFrame('BountyTask/trackTitle.png'),
    taskList({ name: 'tasks', x: side, y: top + gap.item, ...TRACK }),
    label({ name: 'lb_count', ...text.caption, y: 166, width: TRACK.width + 2 * side, align: 'center' }),
  ]),
);
