import { box, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const { top, side, bottom } = dialogInset;
/** Beside the seal. What several tasks have given has room there. */
const words = { x: 210, width: 380 } as const;

export const TaskZxAwardUI = dialog(
  'ui.modules.task.TaskZxAwardUI',
  box({ width: 640, height: 330 }, [
    dialogFrame('Task/awardTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, y: top, height: 182 }),
    image({ skin: 'Task/done.png', x: side + 4, y: top + 4 }),
    label({ name: 'lb_title', ...text.title, ...words, y: top + 16, align: 'center' }),
    image({ skin: 'Common/line.png', ...words, y: top + 54 }),
    rewardRow({ name: 'list_award', ...words, y: top + 80, names: true }),
    mainButton({ name: 'btn_sure', label: '确 定', width: 190, right: side, bottom }),
  ]),
);
