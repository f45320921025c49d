/*
 * Lays out the large opening dialog: rays, a ring with the icon, an empty box for an effect, and a
 * hint on closing. The name has two places that overlap, the picture `img_name` and the text
 * `lb_name`, so only one of them should be filled at a time.
 */
import { box, dialog, image, label } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';

/**
 * The x is half of the width of 590. The name label keeps to the same axis: 135 + 320 / 2 = 295.
 */
const middle = { x: 295, y: 310, anchorX: 0.5, anchorY: 0.5 };

export const SysOpen2UI = dialog(
  'ui.modules.sysopen.SysOpen2UI',
  box({ width: 590, height: 690, mouseThrough: true }, [
    image({ name: 'img_rays', skin: 'SysOpen/rays.png', ...middle, scale: 1.6 }),
    image({ skin: 'SysOpen/189-01.png', centerX: 0, y: 20 }),
    box({ name: 'box_ring' }, [
      image({ skin: 'SysOpen/189-07.png', ...middle }),
      image({ name: 'mcImage', ...middle, y: middle.y + 8, width: 150, height: 150 }),
      image({ skin: 'SysOpen/189-04.png', x: 135, y: 490 }),
      image({ name: 'img_name', ...middle, y: 522 }),
      label({
        name: 'lb_name',
        ...text.title,
        x: 135,
        y: 490,
        width: 320,
        height: 62,
        align: 'center',
        valign: 'middle',
      }),
    ]),
    box({ name: 'box_avatar', x: middle.x, y: middle.y }),
    box({ name: 'hint', y: 552, width: 590, height: 36 }, [
      image({ skin: 'Common/band.png', centerX: 0, width: 360, height: 36 }),
      label({ ...text.overlay, text: '点击界面以外区域关闭', centerX: 0, centerY: 0 }),
    ]),
  ]),
);
