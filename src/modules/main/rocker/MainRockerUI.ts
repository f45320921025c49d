/*
 * Draws the joystick around the origin of `content`, so placing that box at the press point
 * centres the ring there; ring and knob leave a radius of (188 - 84) / 2 = 52.
 */
import { box, button, image, view } from '../../../kit/display/layout';

export const MainRockerUI = view(
  'ui.main.MainOnPhone.MainRockerUI',
  // A press on another part may have become a drag.
  box({ mouseEnabled: false, zOrder: 1 }, [
    box({ name: 'content', visible: false }, [
      image({ name: 'img_bg', skin: 'NewGameMain/fangxiangdi.png', x: -94, y: -94, width: 188, height: 188 }),
      image({ name: 'img_dir', skin: 'NewGameMain/fangxiang.png', anchorX: 0.5, anchorY: 0.5 }),
      button({ name: 'btn_control', skin: 'NewGameMain/fangxianggan.png', width: 84, height: 84 }),
    ]),
  ]),
);
