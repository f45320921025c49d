/*
 * Extends the common task page with a line for the promotion's needs and a button to the player's
 * red packets; OfficialMediator fills the page and handles the button.
 */
import { box, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { taskHead, taskPage } from '../../ui/frame/taskPage';
import { gap, text } from '../../ui/theme';
import { sideButton } from '../../ui/widgets/controls';

export const OfficialUI = view(
  'ui.modules.VIP.OfficialUI',
  box(pageSize, [
    taskPage(),
    label({ name: 'lb_needs', ...text.body, x: taskHead.x + gap.wide, y: 58 }),
    sideButton({ name: 'btn_packets', label: '我的红包', right: gap.edge, y: 22 }),
  ]),
);
