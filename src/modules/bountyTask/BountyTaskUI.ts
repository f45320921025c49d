import { box, dialog, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { taskHead, taskPage } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';
import { taskList } from '../../ui/widgets/TaskList';
import { TASK_ROW_HEIGHT } from '../../ui/widgets/TaskRow';

export const BountyTaskUI = view(
  'ui.modules.bountyTask.BountyTaskUI',
  box(pageSize, [
    taskPage(),
    label({ name: 'lb_hint', ...text.caption, x: taskHead.x + gap.wide, y: 58 }),
    label({ name: 'lb_count', ...text.heading, right: gap.wide, y: 20, width: 240, align: 'right' }),
  ]),
);

const { top, side } = dialogInset;

export const BountyTaskTrackUI = dialog(
  'ui.modules.bountyTask.BountyTaskTrackUI',
  box({ width: 740, height: 220 }, [
    dialogFrame('BountyTask/trackTitle.png'),
    taskList({ name: 'tasks', x: side, y: top + gap.item, width: 680, height: TASK_ROW_HEIGHT }),
    label({ name: 'lb_count', ...text.caption, y: 166, width: 740, align: 'center' }),
  ]),
);
