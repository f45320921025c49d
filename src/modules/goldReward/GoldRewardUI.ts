/*
 * Lays out a window of the common page size: the shared task page, and a label placed by its head.
 */
import { box, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { taskHead, taskPage } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';

export const GoldRewardUI = view(
  'ui.modules.GoldReward.GoldRewardUI',
  box(pageSize, [taskPage(), label({ name: 'lb_claimed', ...text.body, x: taskHead.x + gap.wide, y: 58 })]),
);
