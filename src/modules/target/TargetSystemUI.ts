/*
 * Lays out the window of the daily targets: a framed dialog with a head picture, the day tabs and
 * the task list. The tabs get their labels from the module, since the days come from a table.
 */
import { box, dialog, image, tab } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, fontSize } from '../../ui/theme';
import { taskList } from '../../ui/widgets/TaskList';

const { top, side } = dialogInset;
/**
 * Of the task list; the window adds the inset on both sides.
 */
const WIDTH = 864;

export const TargetSystemUI = dialog(
  'ui.modules.target.TargetSystemUI',
  box({ width: WIDTH + 2 * side, height: 640 }, [
    dialogFrame('TargetSystem/title.png'),
    image({ skin: 'TargetSystem/head.png', x: side, y: top }),
    tab({
      name: 'tab_day',
      skin: 'Common/tab.png',
      labelSize: fontSize.body,
      labelColors: `${color.caption},${color.bright},${color.white}`,
      x: side,
      y: 208,
      space: 4,
    }),
    taskList({ name: 'tasks', x: side, y: 256, width: WIDTH, height: 356 }),
  ]),
);
