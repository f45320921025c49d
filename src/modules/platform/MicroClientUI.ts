import { box, button, dialog, image, label, list } from '../../kit/display/layout';
import { PropRender } from '../../ui/cells/PropRender';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';

const { top, side, bottom } = dialogInset;

export const MicroClientUI = dialog(
  'ui.modules.MicroClient.MicroClientUI',
  box({ width: 1050, height: 518 }, [
    dialogFrame('MicroClient/title.png'),
    image({ skin: 'MicroClient/banner.png', x: side, y: top }),
    image({ skin: 'Common/panel.png', left: side, right: side, y: 294, height: 132 }),
    label({ ...text.caption, text: '每个角色限领一次', centerX: 0, y: 306 }),
    list({ name: 'list_award', cell: PropRender, centerX: 0, y: 344, spaceX: 28, selectEnable: false }),
    button({ name: 'btn_award', skin: 'Common/btn_red.png', centerX: 0, bottom, width: 190, height: 56 }, [
      image({ name: 'img_award', skin: 'MicroClient/lingqujiangli.png', centerX: 0, centerY: 0 }),
    ]),
  ]),
);
