/*
 * Lays out the wheel's dialog, with the prizes' box, arrow and button in one box around the
 * wheel's middle. LuckyTurnplateMediator reaches the parts by their names, fills the empty
 * box_icons with prize cells and turns img_arrow. Later children lie above earlier ones, so the
 * arrow and the button cover the disc.
 */
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { closeButton } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { centred, wheelButton } from '../../ui/widgets/wheelLayout';

export const LuckyTrunplateUI = dialog(
  'ui.modules.CopyHall.LuckyTrunplateUI',
  box({ width: 600, height: 640 }, [
    // Its origin is the wheel's middle.
    box({ name: 'box_draw', x: 300, y: 270 }, [
      image({ skin: 'bigImage/LuckyTurnplate/wheel.png', ...centred }),
      box({ name: 'box_icons' }),
      image({ name: 'img_arrow', skin: 'LuckyTurnplate/pointer.png', ...centred }),
      button({ name: 'btn_start', skin: 'LuckyTurnplate/hub.png', ...wheelButton, label: '抽奖' }),
      label({ name: 'lb_num', ...text.overlay, x: -60, y: 20, width: 120, align: 'center' }),
    ]),
    image({ name: 'img_tips', skin: 'bigImage/LuckyTurnplate/LuckDrawInfo.png', centerX: 0, y: 544 }),
    closeButton('btn_close'),
  ]),
);
