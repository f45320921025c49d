import { box, dialog, image, label, list } from '../../kit/display/layout';
import { PropRender } from '../../ui/cells/PropRender';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';

const { top, side, bottom } = dialogInset;

export const MicroClientUI = dialog(
  'ui.modules.MicroClient.MicroClientUI',
  box({ width: 1050, height: 518 }, [
    dialogFrame('MicroClient/title.png'),
    image({ skin: 'MicroClient/banner.png', x: side, y: top }),
    image({ skin: 'Common/panel.png', left: side, right: side, y: 294, height: 132 }),
    label({ ...text.caption, text: '每个角色限领一次', centerX: 0, y: 306 }),
    list({ name: 'list_award', cell: PropRender, centerX: 0, y: 344, spaceX: 28, selectEnable: false }),
    mainButton({ name: 'btn_award', label: '领取奖励', centerX: 0, bottom, width: 190, height: 56 }),
  ]),
);
