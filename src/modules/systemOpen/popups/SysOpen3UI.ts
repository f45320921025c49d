/*
 * Lays out the summoning dialog: two pictures above a bar, whose filling `img_bar` lies 3 inside
 * its frame on each side and is clipped from outside as time passes.
 */
import { box, dialog, image } from '../../../kit/display/layout';

export const SysOpen3UI = dialog(
  'ui.modules.sysopen.SysOpen3UI',
  box({ width: 308, height: 232, mouseThrough: true }, [
    image({ skin: 'SysOpen/xiake.png', centerX: 0, y: -10 }),
    image({ skin: 'SysOpen/wenzi.png', centerX: 0, y: 150 }),
    image({ skin: 'SysOpen/Summon01.png', x: 27, y: 197, width: 253, height: 25 }),
    image({ name: 'img_bar', skin: 'SysOpen/Summon02.png', x: 30, y: 200, width: 247, height: 19 }),
  ]),
);
